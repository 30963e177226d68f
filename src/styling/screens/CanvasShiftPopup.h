#pragma once

#include <string_view>

#include "engine/References.h"
#include "ui/popups/PopupPanel.h"

// Offers, once, to move the categories to the other side of the screen.
class CanvasShiftPopup final : public PopupPanel {
 public:
  // The settings then show once where the side is chosen.
  static inline bool showCanvasShiftTutorial = false;

  Ref<Node> handClick;
  FIELDS(handClick, OnClickCloseBtn, OnClickLaterBtn, OnClickShiftBtn)

  void ShowPopup() override;
  bool HandleBackButton() override;

  void OnClickCloseBtn() { Answer("close"); }
  void OnClickLaterBtn() { Answer("later"); }
  void OnClickShiftBtn();

 private:
  void Answer(std::string_view buttonName);
};
