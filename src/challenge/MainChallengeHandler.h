#pragma once

#include "challenge/SpecialChallengeSet.h"
#include "events/SetLookups.h"

namespace Zelq::SpecialChallenge {

using LevelData = SpecialEventLevelsData;
using LevelType = Level_Type;

// Keeps the set of challenges. Beyond the rules that are its own, it only gives the challenges' names to what
// both twins can do.
class MainChallengeHandler final : public SetLookups {
 public:
  static Ref<MainChallengeHandler> instance;
  MainChallengeHandler();

  // ---- The set and the progress in it
  bool IsSpecialChallengeAvailable() const { return IsAvailable(); }
  int SelectedChallengeId() const { return selected(); }
  const SpecialChallengeMeta* GetChallengeMetaFromSet(int index) const;
  SpecialChallengeProgression* GetChallengeProgression(int index) const;
  SpecialChallengeProgression* GetCurrentChallengeProgression() const {
    return GetChallengeProgression(selected());
  }
  SpecialChallengeProgression* GetFirstEventProgression() const { return GetChallengeProgression(0); }
  SpecialChallengeProgression* GetChallengeProgressionByEventId(int id) const {
    return GetChallengeProgression(GetSpecialEventIndex(id));
  }
  int64_t GetNextChallengeStartTime() const { return Config().NextEventStartTime(); }
  int GetUnlockLevel() const { return configSet.unlocksAfterLevel; }
  SetProgression& Progression() const override;

  void ChallengeIdSelected(int index) { Select(index); }
  Request<Nothing> EnterChallenge() { return Enter(); }
  void CheckAndResetSpecialChallenge(bool resetProgression) { CheckAndReset(resetProgression); }

  // ---- Gifts. A negative index stands for the chosen challenge
  const MilestoneReward* GetMegaReward(int index) const { return ConfigOf(index).MegaReward(); }
  int GetMegaRewardIndex(int index) const { return ConfigOf(index).MegaRewardIndex(); }
  static SpritePointer GetRewardIcon(ChallengeRewardType type) { return getRewardIcon(type); }
  // All levels are played, and any gift is unclaimed.
  bool IsRewardAvailableToCollect() const override;
  // The chosen challenge's list is still to show the stars just won.
  bool CanShowSliderProgressionAnimation() const;
  void SetCanShowSliderProgressionAnimation(bool can) const;

  // ---- How a challenge looks
  Request<SpritePointer> GetChapterSelectBanner(int index) const {
    return Picture(index, &EntryFace::homeTile);
  }
  Request<SpritePointer> GetLevelSelectHeaderBanner(int index) const {
    return Picture(index, &EntryFace::listHeader);
  }
  Request<SpritePointer> GetNextChallengeBanner(int index) const { return Picture(index, &EntryFace::next); }
  Request<SpritePointer> GetModelImage(int index) const { return Picture(index, &EntryFace::model); }
  Vec2 GetModelImagePos(int index) const { return FaceOf(index).modelPos; }
  Vec2 GetModelImageScale(int index) const { return FaceOf(index).modelScale; }

  // ---- The chosen challenge's levels
  LevelData* GetLevelsData() const { return LevelsData(); }
  const std::vector<int>& GetLevelOrder() const { return mode().Tables().order; }
  // Until they are loaded, all are multiplayer levels.
  LevelType GetLevelType(int level) const { return TypeOfLevel(level); }
  GameMode GetGameMode(int level) const { return mode().PlayedAs(level); }
  int GetActualLevelNumber(int level) const { return mode().BaseRow(level).id; }
  float GetCoinMultiplier(int level) const { return mode().CoinMultiplier(level); }

  std::string GetEventName(int level) const { return Ask(&Catalogue::EventName, level); }
  std::string GetEventType(int level) const { return Ask(&Catalogue::EventType, level); }
  std::string GetThemeTagName(int level) const { return GetEventType(level); }
  MyGame::SubCategory GetSubCategory(int level) const { return Ask(&Catalogue::SubCategory, level); }
  MyGame::LevelType GetRecycleLevelType(int level) const { return Ask(&Catalogue::GetLevelType, level); }
  std::string GetMoldelId(int level) const { return Ask(&Catalogue::ModelId, level); }
  MyGame::CharacterPose CharacterPose(int level) const { return Ask(&Catalogue::CharacterPose, level); }
  Names GetCanvas(int level) const { return Ask(&Catalogue::Canvas, level); }
  Categories GetItemCategory(int level, std::span<const MyGame::Category> nonScoreCategories) const {
    return CategoriesOf(level, nonScoreCategories);
  }
  std::string EventNameLocalisationKey(int level) const { return mode().OwnTextKey(level, "eventname"); }
  std::string EventDescriptionLocalisationKey(int level) const {
    return mode().OwnTextKey(level, "eventdescription");
  }
  // By its number, counted from 1.
  const AssetBundleLevelInfo::AssetBundleLevelInfoData* GetAssetBundleLevelInfo(int number) const {
    return AssetBundleLevelInfo::GetLevelInfoData(number, twin.mode);
  }
  const OutfitDatas* GetOutfitData(MyGame::Category category) const { return OwnLayouts(category); }

 private:
  void OnCreate() override;
  SetReader Reader() const override;
  std::string LevelsObject(int eventId) const override;
  void ReportDownload(bool isCancelled, std::string_view state) const override;
  const EntryConfig& ConfigOf(int index) const { return Entry(index) ? Entry(index)->Config() : Config(); }
  std::string SliderKey() const;
};

}  // namespace Zelq::SpecialChallenge
