#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "ui/ExtensionsUtility.h"

// A hand that shows where to tap. It taps again and again for as long as it is shown; its template is
// "TapHint".
class HandClick final : public Component {
 public:
  Ref<Image> handImage, rippleImage;
  bool ShowDelay = false;
  float delay = 3;
  float moveTime = 0.5f, rippleEffectTime = 0.5f;
  Vec2 moveOffset{10, 10};  // of the lifted hand
  FIELDS(handImage, rippleImage, ShowDelay, delay, moveTime, rippleEffectTime, moveOffset)

  void ShowHand() { node().SetActive(true); }
  void ShowHand(float pos_x, float pos_y, ExtensionsUtility::AnchorPoint anchorPoint);
  void StopHandClick() { node().SetActive(false); }

 protected:
  void OnEnable() override { Start(PlayHandClick()); }
  void OnDisable() override;

 private:
  Routine PlayHandClick();
  void ShowRipple();
};
