// What explains voting: a panel for each tab of its list, and a word before the very first vote.

#include <utility>

#include "analytics/catalogue/VotingEvents.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Slider.h"
#include "state/facades/PlayCounters.h"
#include "ui/popups/MoveScaleAnimation.h"
#include "ui/popups/PanelScene.h"
#include "voting/screens/VotingEventLevelSelectionScreen.h"

namespace {

namespace Events = ZelqFireBaseEvents;

// Over the list it grows out of the help button, and goes back into it.
class VotingHowTo : public PopupPanel {
 public:
  Ref<MoveScaleAnimation> m_moveScaleAnimation;
  FIELDS(m_moveScaleAnimation, OnClickClose, OnClickLetsGo)

  void ShowPopup() override {
    report_(!isSeen_, GameAction::shown, ButtonName::none);
    if (VotingEventLevelSelectionScreen::Instance) Start(Grow());
  }
  bool HandleBackButton() override {
    isSeen_ = true;
    Unload();
    return true;
  }

  void OnClickClose() { CloseBy(report_, ButtonName::close); }
  virtual void OnClickLetsGo() { OnClickClose(); }

 protected:
  using Report = void (*)(bool isFTUE, GameAction, ButtonName);
  VotingHowTo(bool& isSeen, Report report) : isSeen_(isSeen), report_(report) {}

  bool IsSeen() const { return isSeen_; }
  void CloseBy(Report report, ButtonName button) {
    report(!std::exchange(isSeen_, true), GameAction::tap, button);
    if (!VotingEventLevelSelectionScreen::Instance) return Unload();
    Presses::Hold(*this);
    m_moveScaleAnimation->Hide();
  }

 private:
  // The panel's own place is known once the canvas has been laid out.
  Routine Grow() {
    Node& panel = m_moveScaleAnimation->node();
    panel.GetOrAdd<CanvasGroup>().alpha = 0;
    co_await NextFrame();
    panel.Get<CanvasGroup>()->alpha = 1;
    m_moveScaleAnimation->Initilize(VotingEventLevelSelectionScreen::Instance->GetButtonPosition(),
                                    [this](bool isShown) {
                                      if (!isShown) Unload();
                                    });
    m_moveScaleAnimation->Show();
  }
  void Unload() { node().GetAbove<PanelScene>()->Unload(); }

  bool& isSeen_;
  Report report_;
};

class VotingHowToPlayHandler final : public VotingHowTo {
 public:
  VotingHowToPlayHandler()
      : VotingHowTo(PlayCounters::VotingProgressInfo().levelSelectEventsFtue, Events::LogVotingHowToPlay) {}
  void OnClickLetsGo() override { CloseBy(Events::LogVotingHowToPlay, ButtonName::letsplay); }
};

class VotingHowToVoteHandler final : public VotingHowTo {
 public:
  VotingHowToVoteHandler()
      : VotingHowTo(PlayCounters::votingProgression().levelSelectVotingFtue, Events::LogVotingHowToVote) {}
};

class VotingHowToGetResultHandler final : public VotingHowTo {
 public:
  VotingHowToGetResultHandler()
      : VotingHowTo(PlayCounters::votingProgression().levelSelectResultFtue,
                    Events::LogVotingHowToGetResult) {}
  void OnClickLetsGo() override {
    IsSeen() ? CloseBy(Events::LogVotingHowToPlay, ButtonName::letsplay) : OnClickClose();
  }
};

// This lesson leaves by itself when its bar is full.
class FTUEVoteGameplay final : public PopupPanel {
 public:
  float autoCloseAfterSeconds = 5;
  Ref<Slider> autoCloseSlider;
  FIELDS(autoCloseAfterSeconds, autoCloseSlider, OnClickClose, OnClickLetsGo)

  void ShowPopup() override {
    DisplayFtueEnteringVotingGameplay("shown");
    autoCloseSlider->SetRange(0, autoCloseAfterSeconds);
    countdown_ = Slide(*autoCloseSlider, autoCloseAfterSeconds, autoCloseAfterSeconds, Ease::Linear);
    countdown_.OnEnd([this] {
      DisplayFtueEnteringVotingGameplay("timeover");
      Leave();
    });
  }
  void OnClickClose() {
    countdown_.Stop();
    DisplayFtueEnteringVotingGameplay("close");
    Leave();
  }
  void OnClickLetsGo() { OnClickClose(); }

 private:
  static void DisplayFtueEnteringVotingGameplay(std::string_view action) {
    Events::Send("display_ftue_entering_voting_gameplay", {Events::LevelName, {"action", action}});
  }

  Tween countdown_;
};

const ComponentType<VotingHowTo, PopupPanel> howToType;
const ComponentType<VotingHowToPlayHandler, VotingHowTo> playType;
const ComponentType<VotingHowToVoteHandler, VotingHowTo> voteType;
const ComponentType<VotingHowToGetResultHandler, VotingHowTo> resultType;
const ComponentType<FTUEVoteGameplay, PopupPanel> firstVoteType;

}  // namespace
