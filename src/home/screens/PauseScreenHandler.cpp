#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
#include "styling/screens/InGameScript.h"
#include "ui/popups/NoInternetAlert.h"

namespace {

using Game = ZelqGameConstants;

// Advertisements and purchases take the app to the background too, and the player hasn't left then.
bool CanShowPausePopup() {
  using enum StylingPanel;
  constexpr StylingPanel covers[] = {Preview, Brief, SurpriseReward, Promotion};
  return !ZelqAdHelper::IsInterstitialShowing && !Game::isWatchingVideo && !NoInternetAlert::Instance &&
         !ZelqPlugin::IAP::InAppPurchase::IsPurchaseUnderWay() &&
         std::ranges::none_of(covers, StylingState::Shows);
}

// Pauses the level when the player goes to another app, and once more when she comes back, unless it is a
// duel.
class PauseScreenHandler final : public Component {
 protected:
  void OnPause(bool paused) override {
    const bool isDue = paused ? !Game::isGamePaused : !Game::isMultiPlayerGameplay();
    if (isDue && CanShowPausePopup()) InGameScript::instance->PauseGame("application_focus_lost");
  }
};

const ComponentType<PauseScreenHandler> type;

}  // namespace
