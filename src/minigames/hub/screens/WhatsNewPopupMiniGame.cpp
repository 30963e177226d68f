#include "analytics/catalogue/RewardEvents.h"
#include "engine/ComponentKind.h"
#include "home/screens/WhatsNewPopup.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

namespace Events = ZelqFireBaseEvents;

// Invites to the free games: the player who has come home from a level, or else as a new feature.
class WhatsNewPopupMiniGame final : public WhatsNewPopup {
 public:
  void ShowPopup(std::function<void()> callback) override {
    WhatsNewPopup::ShowPopup(std::move(callback));
    Report(GameAction::shown, "");
  }

  void OnClickClose() override {
    Report(GameAction::tap, "close");
    Close();
  }

  void OpenMiniGameLevelSelect() {
    const GameScreen source =
        ZelqGameConstants::HomeButtonClicked ? Events::MinigamePopupSource : GameScreen::upsell_popup;
    if (!MiniGameLevelSelect::Open(source)) return;
    Report(GameAction::tap, "letsplay");
    node().Destroy();
  }
  FIELDS(OpenMiniGameLevelSelect)

 private:
  static void Report(GameAction action, std::string_view button) {
    ZelqGameConstants::HomeButtonClicked ? Events::LogMiniGameUpsellPopup(action, button)
                                         : Events::LogNewFeaturePopup(action, button);
  }
};

const ComponentType<WhatsNewPopupMiniGame, WhatsNewPopup> type;

}  // namespace
