#pragma once

#include "events/SetLookups.h"
#include "events/SpecialEventSet.h"

// Keeps the set of special events. Beyond the rules that are its own, it only gives the events' names to what
// both twins can do.
class SpecialEventHandler final : public SetLookups {
 public:
  static Ref<SpecialEventHandler> instance;
  SpecialEventHandler();

  // ---- The set and the progress in it
  bool isSpecialEventAvailable() const { return IsAvailable(); }
  int selectedSpecialEventId() const { return selected(); }
  const SpecialEvent* getSpeciEventFromSet(int index) const;
  const SpecialEvent* getFirstSpeciEventFromSet() const { return getSpeciEventFromSet(0); }
  SpecialEventProgression* getEventProgression(int index) const;
  SpecialEventProgression* getCurrentEventProgression() const { return getEventProgression(selected()); }
  SpecialEventProgression* getFirstEventProgression() const { return getEventProgression(0); }
  SpecialEventProgression* getEventProgressionWithEventId(int id) const {
    return getEventProgression(GetSpecialEventIndex(id));
  }
  int64_t getNextEventStartTime() const { return Config().NextEventStartTime(); }
  SetProgression& Progression() const override;

  Request<Nothing> EnterEvent() { return Enter(); }
  void checkAndResetSpecialEvents(bool resetProgression) { CheckAndReset(resetProgression); }

  static int getSpecialEventUnlockLevel();
  // 0 or less: the mode is open.
  static int UnlockLevelRemain();
  // By which a result announces the events, and its bar opens them: Divorevar Aravov counts there.
  static int LevelsPlayedTowardsUnlock();

  // ---- The chosen event's gifts
  const EventMilestoneRewards* getMegaReward() const { return Config().MegaReward(); }
  int getMegaRewardIndex() const { return Config().MegaRewardIndex(); }
  float UpdateActualProgressBar(int totalStar) const { return Config().ProgressInThirds(totalStar); }
  // One that is reached and unclaimed.
  bool IsRewardAvailableToCollect() const override;

  // ---- How an event looks
  Request<SpritePointer> getSpecialEventBanner(int index) const {
    return Picture(index, &EntryFace::listHeader);
  }
  Request<SpritePointer> getNextSpecialEventBanner(int index) const {
    return Picture(index, &EntryFace::next);
  }
  Request<SpritePointer> getSpecialEventChapterSelectBanner(int index) const {
    return Picture(index, &EntryFace::selection);
  }
  Request<SpritePointer> getSpecialEventModel(int index) const { return Picture(index, &EntryFace::model); }
  Vec2 getSpecialEventModelPos(int index) const { return FaceOf(index).modelPos; }
  Vec2 getSpecialEventModelScale(int index) const { return FaceOf(index).modelScale; }
  Color LevelSelectBgColor() const { return BgColor(selected()); }

  // ---- The chosen event's levels
  int getMaxLevels() const { return LevelsData() ? LevelsData()->gettMaxLevels() : 0; }
  const std::vector<int>& getLevelOrder() const { return mode().Tables().order; }
  Level_Type getLevelType(int level) const { return TypeOfLevel(level); }
  static GameMode GetGameModeFromLevelType(Level_Type type) { return GetGameModeByLevelType(type); }
  bool isLevelSinglePlayer(int level) const { return mode().PlayedAs(level) == GameMode::SinglePlayer; }
  bool isMultiplayerGame(int level) const { return mode().HasOpponent(level); }
  bool isLevelSuperstarStudio(int level) const { return mode().PlayedAs(level) == GameMode::SuperstarStudio; }
  int getActualLevelNumber(int level) const { return mode().BaseRow(level).id; }
  int GetEventHeaderIndex(int level) const;
  float getCoinMultiplier(int level) const { return mode().CoinMultiplier(level); }
  // -1 beyond the selected event's list.
  float getCoinMultiplerFromConfig(int levelNumber) const;

  const Catalogue& getEventContest(int level) const { return mode().Row(level).catalogue; }
  std::string getEventName(int level) const { return Ask(&Catalogue::EventName, level); }
  std::string getEventType(int level) const { return Ask(&Catalogue::EventType, level); }
  std::string getThemeTagName(int level) const { return getEventType(level); }
  MyGame::SubCategory getSubCategory(int level) const { return Ask(&Catalogue::SubCategory, level); }
  // Whether it is about make-up or upcycling.
  MyGame::LevelType GetLevelType(int level) const { return Ask(&Catalogue::GetLevelType, level); }
  std::string MoldelId(int level) const { return Ask(&Catalogue::ModelId, level); }
  Names getCanvas(int level) const { return Ask(&Catalogue::Canvas, level); }
  Categories Category(int level, std::span<const MyGame::Category> nonScoreCategories) const {
    return CategoriesOf(level, nonScoreCategories);
  }
  Categories getItemCategoty(int level) const { return CategoriesOf(level, {}); }
  // These two are for duels: of a level reused from Divorevar Aravov they ask the multiplayer catalogue.
  Categories getCategory(int level) const;
  MyGame::CharacterPose CharacterPose(int level) const;
  // By its number, counted from 1.
  const AssetBundleLevelInfo::AssetBundleLevelInfoData* getAssetBundleLevelInfo(int number) const {
    return AssetBundleLevelInfo::GetLevelInfoData(number, twin.mode);
  }

  // ---- Its items. Null: it brings none
  const OutfitFilter* getOutfitFilterForCateogory(int level, MyGame::Category category) const;
  const OutfitDatas* getOutfitData(MyGame::Category category) const { return OwnLayouts(category); }
  const LockedItemCategory* GetItemCost(MyGame::Category category, std::string_view itemName) const;
  bool isItemExclusive(MyGame::Category category, std::string_view itemName) const {
    return GetItemCost(category, itemName) != nullptr;
  }

 private:
  void OnCreate() override;
  SetReader Reader() const override;
  std::string LevelsObject(int /*eventId*/) const override { return "SpecialEventLevelData"; }
  void ReportDownload(bool isCancelled, std::string_view state) const override;
  CatalogueRow DuelRow(int level) const;
};
