#pragma once

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "levels/screens/UnLockNotifactionSSS.h"
#include "levels/screens/UnLockNotification.h"
#include "results/LevelResult.h"
#include "results/screens/EndScreenNavigation.h"
#include "results/screens/RewardTally.h"
#include "results/screens/ScoreStars.h"
#include "ui/BackKey.h"
#include "ui/widgets/TimerTagHandler.h"

// What both result screens are. The level is paid the moment one opens; then it celebrates: the stars, a word
// of praise, the prize, and at last the ways on. Its nodes are the template "ResultView".
class ResultScreen : public Component {
 public:
  // Whichever is open.
  static Ref<ResultScreen> instance;

  Ref<CanvasGroup> EventSystem;  // takes no touches while the intro plays
  Ref<Node> m_firstTransPanel, scorePanel, confetti;
  Ref<ScoreStars> stars;
  Ref<CanvasGroup> title;
  Ref<Text> m_titleText;
  // In the place of the score, which voting keeps to itself until its time has come.
  Ref<Node> m_votingEndPanel;
  Ref<TimerTagHandler> timerTagHandler;
  // News of a mode, in the place of the claim.
  Ref<UnLockNotification> duelSlab;
  Ref<UnLockNotifactionSSS> studioSlab;
  // ---- What comes after the prize
  Ref<EndScreenNavigation> navigation;
  // In the order in which they turn to the player.
  Ref<Node> m_InstagramBtn, m_levelSelectButton, m_replayButton, m_nextButton, m_homeButton, m_feedbackButton;
  Ref<CanvasGroup> giftBoxGroup, miniGameGroup, m_promoCanvasGroup;
  Ref<Node> column, modeBar;

  float m_starAlphaSpeed = 0.5f;
  bool skipAnimation = false;
  FIELDS(EventSystem, m_firstTransPanel, scorePanel, confetti, stars, title, m_titleText, m_votingEndPanel,
         timerTagHandler, navigation, m_InstagramBtn, m_levelSelectButton, m_replayButton, m_nextButton,
         m_homeButton, m_feedbackButton, giftBoxGroup, miniGameGroup, m_promoCanvasGroup, duelSlab,
         studioSlab, column, modeBar, m_starAlphaSpeed, skipAnimation, DisplayText)

  const LevelResult& result() const { return result_; }
  bool IsAnimationPlaying() const { return isAnimationPlaying_; }
  void HandleBackButton();
  // Tries another title.
  void DisplayText(const std::string& key);

 protected:
  explicit ResultScreen(BackRank rank) : rank_(rank) {}

  virtual LevelResult Judge() const = 0;
  virtual RewardTally& tally() const = 0;
  virtual Routine CongratulationEnterAnimation();
  // After the praise; when it ends, the screen takes touches.
  virtual Routine RewardsAnimation() = 0;
  // Where it would have led on, the player can't go now.
  virtual void OnSlabGone() {}
  virtual bool TakesBackKey() const = 0;
  // On the fast track no popup announces a mode.
  virtual void ReportUnlocks() const;

  void OnCreate() override;
  void OnStart() override;

  // The score makes room for the prize.
  Tween SlideBack() { return MoveY(*m_firstTransPanel, restingHeight_, 0.15f); }
  bool ShowUnlockSlab();
  Routine DisplayBottomPanel();

  LevelResult result_;
  float restingHeight_ = 0;  // of the score
  bool isBottomPanelShown_ = false;

 private:
  Routine BeginAnimation();
  void PrepareAnimation();
  void InitTimer();
  Tween FadeIn(CanvasGroup& group, Ease ease = Ease::Linear) const;
  void OnSlabRefused();
  void AfterIntro();
  Routine NavigationButtonsAnimation();
  void BottomModeSlotAnimation();
  void MakeRoomForTheBar();

  BackRank rank_;
  bool isAnimationPlaying_ = true;
};
