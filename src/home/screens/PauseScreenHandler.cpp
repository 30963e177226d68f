#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "engine/ComponentKind.h"
#include "engine/ui/SeenFirst.h"
#include "platform/PurchaseService.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/screens/InGameScript.h"
#include "ui/popups/NoInternetAlert.h"

namespace {

using Game = ZelqGameConstants;

// A level rests under these anyway.
bool IsCovered() {
  using enum StylingPanel;
  constexpr StylingPanel panels[] = {Preview, Brief, SurpriseReward, Promotion, PackOffer, PlayAndEarn};
  return NoInternetAlert::Instance || std::ranges::any_of(panels, StylingState::Shows);
}

// Advertisements and purchases take the app to the background too, and the player hasn't left then.
bool CanShowPausePopup() {
  return !ZelqAdHelper::IsInterstitialShowing && !ZelqAdHelper::IsVideoUnderWay() &&
         !PurchaseService::IsAsking() && !IsCovered();
}

// Pauses the level when the player goes to another app, and once more when she comes back, unless it is a
// duel.
class PauseScreenHandler final : public Component {
 protected:
  void OnPause(bool paused) override {
    if (!CanShowPausePopup()) return;
    // A duel's has been there since she left, and is as new to her.
    SeenFirst::Shield(node(), SeenFirst::usual);
    const bool isDue = paused ? !Game::isGamePaused : !Game::isMultiPlayerGameplay();
    if (isDue) InGameScript::instance->PauseGame("application_focus_lost");
  }
};

const ComponentType<PauseScreenHandler> type;

}  // namespace
