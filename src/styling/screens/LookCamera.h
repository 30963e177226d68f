#pragma once

#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

// Pictures of the look for the player to keep: in the phone's gallery, or sent to a friend.
class LookCamera final : public Component {
 public:
  Ref<Button> btnScreenshot;
  Ref<Image> cameraEffect;
  Ref<Node> perfectSnapPanel;
  FIELDS(btnScreenshot, cameraEffect, perfectSnapPanel, onclickCameraBtn, onClickPerfectSnapBtn)

  void onclickCameraBtn();
  // Opens the phone's sheet for sharing.
  Routine onClickShareBtn();

  // ---- The note that the picture is in the gallery
  bool IsSnapShown() const { return perfectSnapPanel->activeSelf(); }
  void HidePerfectSnapPopup() { perfectSnapPanel->SetActive(false); }
  void onClickPerfectSnapBtn();

  // The preview is over; a picture that was taken is still kept.
  void PutAway();

 private:
  Routine SaveImage();

  bool isPutAway_ = false;
};
