#pragma once

#include "results/screens/DuelCountdown.h"
#include "results/screens/FaceOffAnimation.h"

namespace Zelq::SpecialChallenge {

// Between a duel's submit and its result: counts down, lets the two looks face off, and leaves the player
// time to look at both.
class SpecialChallengeCompareScreen final : public Component {
 public:
  Ref<DuelStage> stage;
  Ref<DuelCountdown> countdown;
  Ref<FaceOffAnimation> show;
  Ref<CanvasGroup> mainCanvas;
  Ref<Node> fullViewCanvas;
  FIELDS(stage, countdown, show, mainCanvas, fullViewCanvas, OnClickNextButton, OnClickPlayerFullViewButton,
         OnClickBotFullViewButton, OnClickClosFullViewButton)

  void OnClickNextButton();
  void OnClickPlayerFullViewButton() { OpenFullViewOfModel(true); }
  void OnClickBotFullViewButton() { OpenFullViewOfModel(false); }
  void OnClickClosFullViewButton();

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  Routine Present();
  void OpenFullViewOfModel(bool isPlayer);
  void ShowFullView(bool shown);

  bool isPlayerZoomed_ = false;
};

}  // namespace Zelq::SpecialChallenge
