#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "events/screens/HowToPlay.h"
#include "events/screens/SetViews.h"
#include "home/screens/MainMenuScript.h"
#include "results/screens/ResultScreen.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

// The panels that tell where the special events stand: locked, open, still to come, over.

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

SetHandler* TheEvents() { return SetHandler::Of(GameMode::SpecialEvents); }

bool IsInMultiplayer() { return GameDatas::instance.GameMode == GameMode::Multiplayer; }

std::string WithPrize(const char* key, const EventMilestoneRewards* mega) {
  if (!mega) return {};
  return Format(TextLocalization::Get(key), mega->GetRewarValue(EventRewardType::Dimonds),
                mega->GetRewarValue(EventRewardType::Coins));
}

// Without a time to tell, only that more is to come.
void ShowNextStart(Text& label, const char* key) {
  const EntryProgression* progress = TheEvents() ? TheEvents()->Current() : nullptr;
  const std::string time = progress ? progress->getRemainingTimeForNextEventStart() : "";
  label.SetText(time.empty() ? TextLocalization::Get("popup_soon_title") : TextLocalization::Get(key) + time);
}

}  // namespace

class SpecialEventsLockedHandler final : public GrandPrizePanel {
 public:
  Ref<Text> unlockTextSpecialEvent, detailsText;
  FIELDS(unlockTextSpecialEvent, detailsText, onClickContinueSpecialEventUnlock,
         onClickCloseSpecialEventLocked)

  SpecialEventsLockedHandler() : GrandPrizePanel(GameMode::SpecialEvents) {}

  void ShowPopup() override {
    GrandPrizePanel::ShowPopup();
    if (set()) unlockTextSpecialEvent->SetText(SetViews::LevelsToJoin(*set()));
    detailsText->SetText(WithPrize("weeklyspecialdescription", mega()));
    Report(GameAction::shown, "");
  }

  void onClickContinueSpecialEventUnlock() {
    Report(GameAction::tap, "play_stylediary");
    Vanish();
    PlayOn();
  }
  void onClickCloseSpecialEventLocked() {
    Report(GameAction::tap, "close");
    Leave();
  }

 private:
  // In the mode that was played last, if that counts towards the events.
  static void PlayOn() {
    constexpr const char* source = "se_chapter_locked_popup";
    const GameMode last = Game::GetLastPlayedData->gameMode;
    const bool isDuel = last == GameMode::Multiplayer;
    if (!isDuel && last != GameMode::SinglePlayer && last != GameMode::NONE) return;
    if (const auto& result = ResultScreen::instance)
      return isDuel ? result->navigation->LoadMPNextLevel() : result->navigation->LoadStyleDiaryNextLevel();
    if (const auto& home = MainMenuScript::instance)
      isDuel ? home->onClickOnlineEvents(source) : home->onClickStyleDiary(source);
  }

  static void Report(GameAction action, const char* button) {
    const bool isInSinglePlayer = GameDatas::instance.GameMode == GameMode::SinglePlayer;
    const char* source = MainMenuScript::instance ? "se_chapter_locked_popup_home"
                         : isInSinglePlayer       ? "se_chapter_locked_popup_sp_levelend"
                         : IsInMultiplayer()      ? "se_chapter_locked_popup_mp_levelend"
                                                  : "";
    Events::LogSpecialEventLockPopup(
        action, Game::SpecialEventSetProgression->unlockPopUpShown ? "unlocked" : "locked", source, button,
        Events::GetSpecialEventName());
  }
};

class SpecialEventUnlockedHandler final : public GrandPrizePanel {
 public:
  Ref<Text> unlockText;
  FIELDS(unlockText, OnClickCloseSpecialEventUnlocked, OnClickLetsPlaySpecialEventUnlocked)

  SpecialEventUnlockedHandler() : GrandPrizePanel(GameMode::SpecialEvents) {}

  void ShowPopup() override {
    GrandPrizePanel::ShowPopup();
    unlockText->SetText(WithPrize("weeklyspecialunlockedmsg_plural", mega()));
    Report(GameAction::shown, "");
    if (Game::TriggeredUnlockSpecialEvent) return;
    Game::TriggeredUnlockSpecialEvent = true;
    GAHelper::UserProperty("unlock_special_event", 1);
    Events::SpecialEventUnlock(false);
  }

  void OnClickCloseSpecialEventUnlocked() {
    Report(GameAction::tap, "close");
    Leave();
  }

  void OnClickLetsPlaySpecialEventUnlocked() {
    Report(GameAction::tap, "let’s play");
    Events::LogSelectContent("unlocked", Events::ChapterEventName(GameMode::SpecialEvents), Source(), 1,
                             "tap");
    Events::DisplaySpecialEventsSource = IsInMultiplayer()
                                             ? "congratulation_popup_specialevent_Opponent_Search"
                                             : "congratulation_popup_specialevent_Level_info";
    GameManager::ResetAllDoOpenValue();
    Game::ResetAllClickedOnValue(false);
    GameManager::doEnterSpecialEvent = true;
    GameDatas::instance.contestId = 0;
    GameDatas::instance.EventCount = "0";
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, "LevelInfo");
  }

 private:
  static const char* Source() { return IsInMultiplayer() ? "Opponent Search" : "Level info"; }
  static void Report(GameAction action, const char* button) {
    Events::LogDisplayCongratulationPopup(action, "chapter",
                                          Events::GameModeEventName(GameMode::SpecialEvents), Source(),
                                          button, Events::GetSpecialEventName());
  }
};

class SpecialEventUnlockedComingSoonHandler final : public PopupPanel {
 public:
  Ref<Text> comingSoonTextSpecialEventUnlock;
  FIELDS(comingSoonTextSpecialEventUnlock, OnClickCloseSpecialEventUnlocked)

  void ShowPopup() override {
    updateComingSoonTimer();
    Every(0.1f, 1, &SpecialEventUnlockedComingSoonHandler::updateComingSoonTimer);
  }
  void OnClickCloseSpecialEventUnlocked() { Vanish(); }

 private:
  void updateComingSoonTimer() { ShowNextStart(*comingSoonTextSpecialEventUnlock, "eventcomingsoonin"); }
};

// Also at the end of a challenge.
class SpecialEventEndHandler final : public PopupPanel {
 public:
  Ref<Image> specialEventEndedBanner, model;
  Ref<Text> SpecialEventEndScreenTimer;
  FIELDS(specialEventEndedBanner, model, SpecialEventEndScreenTimer, closeEndPopup,
         onClickOkaySpecialEventEnded)

  void ShowPopup() override {
    if (TheEvents() && TheEvents()->IsAvailable()) ShowFirstEvent(*TheEvents());
    updateEndScreenTimerSpecialEvents();
    Every(0.1f, 1, &SpecialEventEndHandler::updateEndScreenTimerSpecialEvents);
  }

  void closeEndPopup() { onClickOkaySpecialEventEnded(); }
  // No wish for a mode may be left, or the home screen would lead straight back.
  void onClickOkaySpecialEventEnded() {
    GameManager::ResetAllDoOpenValue();
    Game::ResetAllClickedOnValue(false);
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU,
                           ZelqPlayerState::CanshowNewUIFlow() ? Strings::SCENE_END_SCENE : "ScoreScene");
  }

 private:
  // The banners of the second layout don't have her in them.
  void ShowFirstEvent(const SetHandler& events) {
    SetViews::ShowWhenReady(*specialEventEndedBanner, events.Picture(0, &EntryFace::listHeader));
    if (!ZelqPlayerState::IsNewUIEventBundle(events.Entry(0)->Config().levelsBundleName)) return;
    model->node().SetActive(true);
    SetViews::ShowWhenReady(*model, events.Picture(0, &EntryFace::model));
  }
  void updateEndScreenTimerSpecialEvents() { ShowNextStart(*SpecialEventEndScreenTimer, "startsin"); }
};

class SpecialEventEnterPopupHandler final : public PopupPanel {
 public:
  FIELDS(onEnterSpecialEventClicked, onEnterSpecialEventClose)

  void onEnterSpecialEventClicked() {
    Vanish();
    if (TheEvents() && TheEvents()->IsAvailable()) TheEvents()->Enter();
  }
  void onEnterSpecialEventClose() { Vanish(); }
};

static const ComponentType<SpecialEventsLockedHandler, GrandPrizePanel> locked;
static const ComponentType<SpecialEventUnlockedHandler, GrandPrizePanel> unlocked;
static const ComponentType<SpecialEventUnlockedComingSoonHandler, PopupPanel> comingSoon;
static const ComponentType<SpecialEventEndHandler, PopupPanel> ended;
static const ComponentType<SpecialEventEnterPopupHandler, PopupPanel> enter;
