#pragma once

#include "analytics/catalogue/DuelEvents.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/CanvasGroup.h"
#include "results/screens/Contender.h"
#include "results/screens/DuelStage.h"
#include "results/screens/FlyingStar.h"

// The show of a face-off: the rivals are introduced, each look gathers its stars, and the winner is crowned.
// All that it moves lies below its node.
class FaceOffAnimation final : public Component {
 public:
  float tweenDuration = 0.3f;
  Ref<DuelStage> stage;
  Ref<AudioSource> sounds;
  Ref<Node> tapToSkip;
  // ---- The introduction
  Ref<CanvasGroup> animationPanel1;
  Ref<Contender> playerProfileObjBig, botProfileObjBig;
  Ref<Node> versusIcon, versusLine;
  // ---- One look at a time
  Ref<Node> animationPanel2, starTarget, commonStar;
  Ref<Contender> playerProfilePanel2, botProfilePanel2;
  Ref<CanvasGroup> versusIcon2, commonBar, commonScore;
  Ref<Slider> commonScoreSlider;
  Ref<Text> commonScoretext;
  Ref<FlyingStar> star;
  // ---- Both
  Ref<Node> finalPanel, vsObject, centerDividerLine, winEffectMain, winPatchObj;
  Ref<Contender> playerScorePanel, botScorePanel;
  Ref<CanvasGroup> finalButtons;
  FIELDS(tweenDuration, stage, sounds, tapToSkip, animationPanel1, playerProfileObjBig, botProfileObjBig,
         versusIcon, versusLine, animationPanel2, starTarget, commonStar, playerProfilePanel2,
         botProfilePanel2, versusIcon2, commonBar, commonScore, commonScoreSlider, commonScoretext, star,
         finalPanel, vsObject, centerDividerLine, winEffectMain, winPatchObj, playerScorePanel, botScorePanel,
         finalButtons, OnClickTapToSkipButton)

  void InitAnimationObjects();
  void Play() { mainAnimationCoroutine_ = Start(StartAnimation()); }
  // Straight to the picture in which the show ends.
  void OnClickTapToSkipButton();

 protected:
  void OnLateFrame() override;

 private:
  Routine StartAnimation();
  Routine StartFirstPanelAnimation();
  Routine Reveal(bool isPlayer);
  void ResetSecondPanel();
  Routine SecondAnimationPanel();
  Routine MoveStarFromModel(bool isPlayer);
  Routine StartBothModelAnimation();
  void ShowBoth(float seconds);
  Tween ShowScores(float seconds);
  void ShowWinner();
  void DisplayFinalScore();

  Running mainAnimationCoroutine_;
  // The phase that a skip would leave.
  ZelqFireBaseEvents::CompareDetails skipped_;
};
