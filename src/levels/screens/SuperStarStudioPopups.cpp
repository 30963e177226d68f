// What the player sees of the locks of Divorevar Aravov: the offer to open a batch, and the congratulation.

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "events/SetHandler.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/LevelList.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/screens/ModeLockPopup.h"
#include "levels/screens/ModeUnlockedPopup.h"
#include "levels/screens/SlotHandler.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

namespace {

SuperStarStudioUnlockHandler& Batches() { return SuperStarStudioUnlockHandler::Instance; }

// By the mode whose level has just ended.
std::string LevelEndSource() {
  const GameMode played = GameDatas::instance.GameMode;
  if (played == GameMode::SinglePlayer) return "sss_chapter_locked_popup_sp_levelend";
  return played == GameMode::Multiplayer ? "sss_chapter_locked_popup_mp_levelend" : "";
}

}  // namespace

class SuperStarStudioLockPopup final : public ModeLockPopup {
  Terms terms() const override {
    const SSSLevelUnlockData& batch = Batches().CurrentUnlockData();
    return {.isLocked = Batches().CurrentProgression().IsLocked,
            .levels = batch.UnLockBatchOnLevelComplete,
            .levelsLeft = Batches().UnlockLevelRemain(),
            .videosLeft = Batches().VideoCountRemain(),
            .currency = batch.AmountType,
            .amount = batch.UnLockAmount,
            .price = Batches().UnlockAmountCost()};
  }

  const Words& words() const override {
    static const Words all{
        .mode = GameMode::SuperstarStudio,
        .tag = "sss",
        .allLevels = "sss_playXlevels",
        .oneLevel = "sss_play1morelevel",
        .moreLevels = "sss_playXmorelevels",
        .ticker = {"reducecoinsunlockSSS", "reducediamsunlockSSS", "reducediamsunlockSSS"},
        .covered = {"unlock_sss_desc_2", "unlock_sss_diamond_video", "unlock_sss_diamonds_desc_2"},
        .lacking = {"unlock_sss_desc_youhave", "unlock_sss_diamond_video", "needmorediamonds_SSSunlock"}};
    return all;
  }

  std::string rewardedId() const override {
    if (!isFromHome()) return VideoPlacements::UNLOCK_SUPERSTARSTUDIO_LEVEL;
    return isCoin() ? VideoPlacements::UNLOCK_SUPERSTARSTUDIO
                    : VideoPlacements::UNLOCK_SUPERSTARSTUDIO_DIAMOND;
  }
  std::string itemCategory() const override { return isFromHome() ? "chapter" : "chapter_level"; }
  std::string StoreSource() const override { return sourceEvent(NameOf(sourceScreen)); }
  void CountVideo() override { Batches().OnRewardedVideoWatched(); }
  void Pay() override { Batches().OnUnlockedByAmount(); }

  void PlayAnotherMode() override {
    const GameMode played = GameDatas::instance.GameMode;
    const SetHandler* set = SetHandler::Of(played);
    if (set && set->IsAvailable()) return GoToSelection(*set);
    const std::string source = isFromHome() ? "sss_chapter_locked_popup_home" : LevelEndSource();
    if (!source.empty()) SuperStarStudioUnlockHandler::SetUnlockTypeEvents(source);
    GoToList(played == GameMode::Multiplayer ? GameMode::Multiplayer : GameMode::SinglePlayer, source);
  }

  // Whoever comes from an event or a challenge goes on with those.
  void GoToSelection(const SetHandler& set) {
    Zelq::GameManager::ResetAllDoOpenValue();
    Game::ResetAllClickedOnValue(false);
    if (!Game::NetworkAvailable(true)) return Leave();
    LevelLoader::LoadLevel(set.twin.selectionScene, Strings::SCENE_MAIN_MENU);
    Events::TapFtueChapterOfSet(set.twin.mode, "home");
  }

  void Report(Button button) const override {
    if (isFromHome()) return ModeLockPopup::Report(button);
    if (button == Button::Use) return;
    const std::string names[] = {"", "video_button", "", "buy_" + currencyName(), "close", "lets_play"};
    Events::LogSuperstarStudioLockedBatchPopUp(button == Button::None ? GameAction::shown : GameAction::tap,
                                               NameOf(sourceScreen), names[static_cast<int>(button)],
                                               Batches().UnLockedLevelSet());
  }

  void ReportUnlock(bool byVideo, bool isAttempt, const std::string& source) const override {
    const bool isChapter = isFromHome() || Batches().IsSuperStarStudioUnLockedAll();
    Events::SuperstarStudioChapterUnlock(byVideo, isAttempt, Batches().CurrentProgression().CurrentVideoCount,
                                         rewardedId(), source, isChapter ? "chapter_locked" : "level_locked",
                                         terms().amount, terms().currency);
  }
};

class SuperStarStudioUnLockPopUp final : public ModeUnlockedPopup {
  void ShowPopup() override {
    // Who has opened it in the list needs no news of it at the end of a level.
    if (sourceScreen == GameScreen::levelselect) Batches().HideNotification();
    if (levelUnLock) {
      playNowSource_ = LevelEndSource();
      Say("congratulationcaps",
          Batches().IsSuperStarStudioUnLockedAll() ? "unlock_all_popup" : "unlocked_more_levels",
          "lets_try_sss_congratulations",
          static_cast<int>(Batches().CurrentUnlockData().UnLockLevels.size()));
    } else {
      playNowSource_ =
          isAtLevelEnd() ? "sss_congratulation_popup_sp_levelend" : "sss_congratulation_popup_sp_home";
      Say("superstar_studio_unlocked", "unlocked_superstar", "lets_try_sss_congratulations");
    }
    Report(GameAction::shown, "", levelUnLock);
  }

  void Play() override {
    if (!IsOnline(GameMode::SuperstarStudio, playNowSource_, Game::SuperStarStudioPos)) return;
    if (!levelUnLock && !Game::SuperStarStudioUnlocked) return;
    onButtonClicked_ = true;
    Batches().HideNotification();
    if (levelUnLock) {
      if (!playNowSource_.empty()) SuperStarStudioUnlockHandler::SetUnlockTypeEvents(playNowSource_);
      Report(GameAction::tap, "letsplay", true);
      constexpr GameMode studio = GameMode::SuperstarStudio;
      if (isAtLevelEnd())
        Events::SelectSuperstarStudioLevel(GameAction::tap, "level_unlocked_sucess_popup_levelend",
                                           "unlocked",
                                           ReportedLevel::Of(studio, LevelList(studio).NextPosition()));
    } else {
      Report(GameAction::tap, "lets_play", false);
      Events::LogSelectContent("unlocked", "superstarstudio", playNowSource_, Game::SuperStarStudioPos,
                               "tap");
    }
    Mode& studio = Mode::Of(GameDatas::instance.GameMode = GameMode::SuperstarStudio);
    if (sourceScreen == GameScreen::home || LevelList(studio.id).IsHintDue() ||
        studio.LevelsPlayed() >= studio.MaxLevel())
      return ShowList();
    StartGameplay(studio);
  }

  void StartGameplay(Mode& studio) {
    studio.Select(studio.LevelsPlayed());
    Game::LEVELSTARTSOURCE = "end_screen";
    Zelq::GameManager::Instance().StartLevel([self = Ref(*this)](bool ready) {
      // The screen below is another level's, and can't be gone back to.
      if (self && !ready) ShowList();
    });
  }

  static void ShowList() {
    LevelLoader::LoadLevel(Strings::SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  }

  void OnClosed() override {
    SlotHandler::ResetBUD.Raise(false);
    Report(GameAction::tap, "close", false);
  }
  bool HandleBackButton() override { return onButtonClicked_; }

  static void Report(GameAction action, std::string_view button, bool isOfLevels) {
    Events::LogDisplayCongratulationPopup(action, isOfLevels ? "chapter_level" : "chapter", "superstarstudio",
                                          SuperStarStudioUnlockHandler::unlockTypeEvents(), button);
  }

  std::string playNowSource_;
};

static const ComponentType<SuperStarStudioLockPopup, ModeLockPopup> offerType;
static const ComponentType<SuperStarStudioUnLockPopUp, ModeUnlockedPopup> congratulationType;
