#pragma once

#include "ads/screens/SideButtons.h"

// Looks once a second whether it is time for a break in the level, and leads the player through it. It
// decides which of the buttons at the side is seen.
class InGameCheckAdBreak final : public Component {
 public:
  static inline Ref<InGameCheckAdBreak> instance;

  Ref<PlayAndEarnThumbnail> playAndEarnThumbnail;
  Ref<InGameAdIntimate> adIntimate;
  Ref<InGameRemoveAd> removeAd;
  // The preview has no header of its own for a reward to fly to.
  Ref<HeaderCoinHandler> previewPurse;
  FIELDS(playAndEarnThumbnail, adIntimate, removeAd, previewPurse)

  // The player has answered the question about breaks.
  void ManagePlayAndEarn();
  // No break while the look is handed in: the screen would be gone before it could pay.
  void CancelAdInvoke();
  // The next look is a second from now.
  void CallInvoke();
  // The categories have changed sides.
  void ChangeSides();
  // The preview has come or gone.
  void OnPreviewToggled();

 protected:
  void OnCreate() override { instance = *this; }
  void OnStart() override;

 private:
  void CheckAdBreakAvailable();
  Routine ShowAdBreak();
  void Interrupt();
  void OnInterstitialAdClosed();
  void UpdateThumbnail();

  Running announcing_;
};
