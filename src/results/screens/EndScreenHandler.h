#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "levels/screens/UnLockNotifactionSSS.h"
#include "levels/screens/UnLockNotification.h"
#include "results/LevelResult.h"
#include "results/screens/EndScreenGiftManager.h"
#include "results/screens/EndScreenNavigation.h"
#include "results/screens/EndScreenRewardsManager.h"
#include "results/screens/ScoreStars.h"
#include "ui/widgets/TimerTagHandler.h"

// The result screen, after every level of every mode. The level is paid the moment it opens; then it
// celebrates: the stars, a word of praise, the prize and its claim, and at last the ways on.
class EndScreenHandler final : public Component {
 public:
  // Empty while another screen is open.
  static Ref<EndScreenHandler> instance;

  Ref<CanvasGroup> EventSystem;  // takes no touches while the intro plays
  Ref<Node> m_firstTransPanel, scorePanel, confetti;
  Ref<ScoreStars> stars;
  Ref<CanvasGroup> title;
  Ref<Text> m_titleText;
  // In the place of the score, which voting keeps to itself until its time has come.
  Ref<Node> m_votingEndPanel;
  Ref<TimerTagHandler> timerTagHandler;
  Ref<EndScreenRewardsManager> rewardsManager;
  Ref<EndScreenGiftManager> giftManager;
  // News of a mode, in the place of the claim.
  Ref<UnLockNotification> duelSlab;
  Ref<UnLockNotifactionSSS> studioSlab;
  // ---- What comes after the claim
  Ref<EndScreenNavigation> navigation;
  // In the order in which they turn to the player.
  Ref<Node> m_InstagramBtn, m_levelSelectButton, m_replayButton, m_nextButton, m_homeButton, m_feedbackButton;
  Ref<CanvasGroup> giftBoxGroup, miniGameGroup, m_promoCanvasGroup;
  Ref<Node> column, modeBar;

  float m_starAlphaSpeed = 0.5f;
  bool skipAnimation = false;
  FIELDS(EventSystem, m_firstTransPanel, scorePanel, confetti, stars, title, m_titleText, m_votingEndPanel,
         timerTagHandler, rewardsManager, giftManager, navigation, m_InstagramBtn, m_levelSelectButton,
         m_replayButton, m_nextButton, m_homeButton, m_feedbackButton, giftBoxGroup, miniGameGroup,
         m_promoCanvasGroup, duelSlab, studioSlab, column, modeBar, m_starAlphaSpeed, skipAnimation,
         OnClickClaimButton, OnClickClaim2XButton, OnClickBackButton, DisplayText)

  const LevelResult& result() const { return result_; }
  bool IsAnimationPlaying() const { return isAnimationPlaying_; }
  void HandleBackButton();

  // ---- The claim
  void OnClickClaimButton();
  void OnClickClaim2XButton();
  // A plain claim, for a control that leaves the panel.
  void OnClickBackButton();

  // Tries another title.
  void DisplayText(const std::string& key);

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Routine BeginAnimation();
  void PrepareAnimation();
  void InitTimer();
  Routine CongratulationEnterAnimation();
  Routine RewardsAnimation();
  bool ShowUnlockSlab();
  void OnSlabRefused();
  void AfterIntro();

  void ClaimMultipliedRewards();
  Routine Claim(bool isMultiplied);
  Routine DisplayInstantBottomPanel();
  Routine NavigationButtonsAnimation();
  void BottomModeSlotAnimation();
  void MakeRoomForTheBar();

  LevelResult result_;
  float restingHeight_ = 0;
  bool isAnimationPlaying_ = true, isClaimed_ = false, isBottomPanelShown_ = false;
  Request<Nothing> video_;
};
