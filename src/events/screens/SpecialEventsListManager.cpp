#include "analytics/GAHelper.h"
#include "analytics/catalogue/SetEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "events/screens/SetListManager.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqPlayerState.h"

// The list of an event's levels, its head and its gifts: what they do otherwise than a challenge's.

namespace Events = ZelqFireBaseEvents;

static bool IsLayout2() { return ZelqPlayerState::CanshowNewUIFlow(); }

class SpecialEventProgressHandler final : public SetProgressHandler {
  Manner manner() const override {
    const bool isNew = IsLayout2();
    return {.bar = isNew ? MilestoneBar::Form::Thirds : MilestoneBar::Form::Linear,
            .hasCountdown = true,
            .showsModel = isNew,
            .tellsStarsToNextGift = isNew,
            .starsFly = !isNew};
  }
  void OnFinishedShown() const override {
    GAHelper::LogFireBaseEvent("display_spclevnt_compltd_baner_lvlselct", "spl_event_name_",
                               Events::GetSpecialEventName(), true);
  }
};

class MileStoneRewardPopUp final : public MilestoneGift {
 public:
  MileStoneRewardPopUp() : MilestoneGift({.mode = GameMode::SpecialEvents}) {}

 private:
  struct Names {
    const char *placement, *prize;
  };
  Names names() const {
    const int stars = gift().starsRequired;
    if (stars == 6) return {VideoPlacements::MILESTONE_1_REWARD_DOUBLE, "interim_prize_1"};
    if (stars == 18 || stars == 20) return {VideoPlacements::MILESTONE_2_REWARD_DOUBLE, "interim_prize_2"};
    if (stars == 28 || stars == 35) return {VideoPlacements::MEGA_REWARD_DOUBLE, "super_prize"};
    return {"", ""};
  }
  std::string GetPlacementName() const override { return names().placement; }
  std::string GetPrizeName() const override { return Events::SE_REWARD_NAME = names().prize; }
  void OnPutAway() const override {
    Events::DisplaySpecialEventsSource =
        isDubleItused ? "milestone_popup_rv_doubled_close" : "milestone_popup_close";
  }
};

class MegaRewardPopup final : public MilestoneGift {
 public:
  MegaRewardPopup() : MilestoneGift({.mode = GameMode::SpecialEvents, .waitsForTheBox = true}) {}

 private:
  std::string GetPlacementName() const override { return VideoPlacements::MEGA_REWARD_DOUBLE; }
  std::string GetPrizeName() const override { return MilestoneHandler::GetPrizeName(gift().starsRequired); }
  void OnPutAway() const override { Events::DisplaySpecialEventsSource = MegaExit(); }
};

class SpecialEventsListManager final : public SetListManager {
  static void ShowHowToPlay() {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, IsLayout2()
                                                             ? Strings::POPUP_FTUE_SPECIAL_EVENT_OPTION_2
                                                             : Strings::POPUP_FTUE_SPECIAL_EVENT);
  }
  void openInfoPopup() override {
    Events::LogHowToPlay(false, GameAction::shown, "", Events::GetSpecialEventName(),
                         GameScreen::levelselect);
    ShowHowToPlay();
  }
  void OnGiftTap(int starsRequired) override {
    if (!IsLayout2()) return megaRewardInfoPopup->openMegaRewardInfoPopup(set());
    MilestoneHandler::ReportQuestion(starsRequired);
    ShowHowToPlay();
  }

  bool StandsOnPlayedLevel(int newStars) const override { return newStars > 0 && !IsLayout2(); }
  bool HandsOutOneAtAVisit() const override { return false; }
  void AfterGifts() override {
    if (!TellsTheEnd() && set().Current()->isAllLevelsPlayed()) GoToSelection();
  }
  void AfterMegaGift() override { Start(LeadHome()); }
  Routine LeadHome() {
    if (TellsTheEnd()) {
      // The popup's button leads home by itself, the back key only closes it.
      co_await Until([] { return Scenes::IsLoaded(Strings::SCENE_POPUP); });
      co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_POPUP); });
    }
    LeaveFor(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
  }
  // Once, when the event has ended and no other has begun.
  bool TellsTheEnd() {
    if (set().Progression().endPopupShown || !set().Current()->isEventCompletedAndNewEventNotStartedYet())
      return false;
    set().Progression().SetEndPopupShown(true);
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_END_SPECIAL_EVENT);
    return true;
  }

  void OnClickPlayMoreSpecialEvents() override {
    Events::DisplaySpecialEventsSource = "play_more_games_special_event_banner";
    Events::TapPlayMoreSpecialEvent();
    GoToSelection();
  }
  void LeaveByBackKey() override { LeaveFor(Strings::SCENE_MAIN_MENU, Strings::SCENE_SPECIAL_EVENTS_LISTS); }
  void GoHome() override {
    Events::DisplaySpecialEventsSource = "special_event_levelselect_screen";
    LeaveByBackKey();
  }
};

static const ComponentType<SpecialEventProgressHandler, SetProgressHandler> headType;
static const ComponentType<MileStoneRewardPopUp, MilestoneGift> giftType;
static const ComponentType<MegaRewardPopup, MilestoneGift> megaType;
static const ComponentType<SpecialEventsListManager, SetListManager> listType;
