#include "analytics/catalogue/SetEvents.h"
#include "challenge/MainChallengeHandler.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "events/screens/SetListManager.h"
#include "state/facades/VideoPlacements.h"

// The list of a challenge's levels, its head and its gifts: what they do otherwise than an event's.
namespace Zelq::SpecialChallenge {

namespace Events = ZelqFireBaseEvents;

class SpecialChallengeProgressHandler final : public SetProgressHandler {
  Manner manner() const override {
    return {.bar = MilestoneBar::Form::MegaOnly,
            .hasCountdown = false,
            .showsModel = false,
            .tellsStarsToNextGift = false,
            .starsFly = true};
  }
};

class MilestonePopup final : public MilestoneGift {
 public:
  MilestonePopup() : MilestoneGift({.mode = GameMode::SpecialChallenge, .opensItself = true}) {}

 private:
  std::string GetPlacementName() const override { return VideoPlacements::MILESTONE_REWARD_DOUBLE; }
};

class MegaMilestonePopup final : public MilestoneGift {
 public:
  MegaMilestonePopup()
      : MilestoneGift({.mode = GameMode::SpecialChallenge,
                       .waitsForTheBox = true,
                       .next = ButtonName::mpc_mega_mile_next}) {}

 private:
  std::string GetPlacementName() const override { return VideoPlacements::MEGA_REWARD_DOUBLE_FFO; }
  bool PaysWhenClosed() const override { return set().IsRewardAvailableToCollect(); }
  void OnPutAway() const override { Events::DisplaySpecialChallengeSource = MegaExit(); }
};

class SpecialChallengeListManager final : public SetListManager {
  static constexpr const char* source = "VuzezozIvarare_levelselect";

  void openInfoPopup() override {
    Events::LogHowToPlay_MPC(false, GameAction::shown, "", Events::GetSpecialChallengeName(), "levelselect");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FTUE_SPECIAL_CHALLENGE);
  }
  void OnGiftTap(int /*starsRequired*/) override { megaRewardInfoPopup->openMegaRewardInfoPopup(set()); }

  // On one just won until the next result.
  bool StandsOnPlayedLevel(int newStars) const override {
    return newStars > 0 || MainChallengeHandler::instance->CanShowSliderProgressionAnimation();
  }
  bool HandsOutOneAtAVisit() const override { return true; }
  void AfterMegaGift() override { LeaveFor(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO); }

  void OnClickPlayMoreSpecialEvents() override {
    Events::LogSetLevelSelect(GameAction::tap, "play_other_event");
    Events::DisplaySpecialChallengeSource = source;
    GoToSelection();
  }
  void LeaveByBackKey() override { GoToSelection(); }
  void GoHome() override {
    Events::DisplaySpecialChallengeSource = source;
    LeaveFor(Strings::SCENE_MAIN_MENU, Strings::SCENE_SPECIAL_CHALLENGE_LISTS);
  }
};

static const ComponentType<SpecialChallengeProgressHandler, SetProgressHandler> headType;
static const ComponentType<MilestonePopup, MilestoneGift> giftType;
static const ComponentType<MegaMilestonePopup, MilestoneGift> megaType;
static const ComponentType<SpecialChallengeListManager, SetListManager> listType;

}  // namespace Zelq::SpecialChallenge
