#pragma once

#include "ads/ZelqAdHelper.h"
#include "state/facades/RunGlobals.h"
#include "ui/popups/PopupPanel.h"

// A panel of "PopUp" that keeps the banner away while it is there.
class VotingOverlayPanel : public PopupPanel {
 public:
  void ShowPopup() override { Cover(true); }

 protected:
  void OnDestroy() override { Cover(false); }

 private:
  static void Cover(bool isCovered) {
    RunGlobals::tutorialVisible = isCovered;
    ZelqAdHelper::ToggleBanner(!isCovered);
  }
};
