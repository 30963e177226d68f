#pragma once

#include "ads/ScreenCover.h"
#include "ui/popups/PopupPanel.h"

// A panel of "PopUp" that keeps the banner away while it is there.
class VotingOverlayPanel : public PopupPanel {
 public:
  void ShowPopup() override { CoverScreen(true); }

 protected:
  void OnDestroy() override { CoverScreen(false); }
};
