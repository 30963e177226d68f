#pragma once

#include <string_view>
#include <vector>

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "levels/screens/LevelInfoRewardPatch.h"
#include "results/screens/Podium.h"
#include "results/screens/ScoreStars.h"
#include "voting/EventResult.h"
#include "voting/screens/ResultCountdown.h"
#include "voting/screens/VotingPrize.h"

// "VotingResults", over the list: the look that the player has entered, with the time that she still has to
// wait, or with its verdict and its prize.
class VotingResultScreen final : public Component {
 public:
  static Ref<VotingResultScreen> Instance;
  // When its look has been prepared. `modelDisplay`: the result isn't due yet.
  static void ShowPanel(bool modelDisplay, std::string_view currentScene);

  Ref<CanvasGroup> mainCanvas, closeButton, previewBtn;
  Ref<Podium> podium;
  Ref<Node> waitingFrame, resultFrame, resultPanels, previewFrame;
  Ref<Node> headerPanel, closePreviewBtn, titlePanel;
  Ref<HeaderCoinHandler> headerCoinHandler;
  Ref<Text> titleText;
  // ---- While she waits
  Ref<Node> modelDisplayPanel;
  Ref<ResultCountdown> countdown;
  // ---- The verdict
  Ref<Node> mainResultPanel, starScorePanel, rewardsBoxPanel, rewardRows, wonPanel, claimButton,
      claim2XButton;
  Ref<ScoreStars> stars;
  Ref<VotingPrize> prize;
  FIELDS(mainCanvas, closeButton, previewBtn, podium, waitingFrame, resultFrame, resultPanels, previewFrame,
         headerPanel, closePreviewBtn, titlePanel, headerCoinHandler, titleText, modelDisplayPanel, countdown,
         mainResultPanel, starScorePanel, rewardsBoxPanel, rewardRows, wonPanel, claimButton, claim2XButton,
         stars, prize, OnClickClaimRewardBtn, OnClickDoubleRewardBtn, OnClickCloseBtn, OpenPreview,
         ClosePreview)

  void OnClickClaimRewardBtn();
  void OnClickDoubleRewardBtn();
  void OnClickCloseBtn();
  void TogglePreviewLooks(bool preview);
  void OpenPreview() { TogglePreviewLooks(true); }
  void ClosePreview() { TogglePreviewLooks(false); }
  void HandleDeviceBackButton();

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Routine Present();
  void PrepareVerdict();
  Routine Verdict();
  void Report(std::string_view button) const;
  void Collect(int multiply);
  Routine Leave();

  static inline bool isModelDisplay = false;
  Zelq::Voting::EventResult::Look look_;
  // The patches of the bands that hold the score.
  std::vector<Ref<LevelInfoRewardPatch>> reached_;
  Running leaving_;
};
