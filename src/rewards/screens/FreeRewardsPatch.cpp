#include "ads/screens/PromotionCarouselManager.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "engine/ComponentKind.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

// The home screen's two tiles: all offers, and the free games.
class FreeRewardsPatch final : public Component {
 public:
  Ref<PromotionCarouselManager> promotionCarouselManager;
  Ref<Node> m_badge;
  FIELDS(promotionCarouselManager, m_badge, OnClickMiniGameButton, OnClickSpecialOffer)

  void OnClickMiniGameButton() { MiniGameLevelSelect::Open(GameScreen::home_thumbnail); }

  void OnClickSpecialOffer() {
    static int lastPage = -1;  // for the whole run
    if (!ZelqGameConstants::NetworkAvailable(true)) return;
    ZelqGameConstants::IsAutoOffer = false;
    ZelqFireBaseEvents::UpsellPopupSource = GameScreen::home_thumbnail;
    promotionCarouselManager->Show({.source = GameScreen::home_thumbnail,
                                    .lastPage = &lastPage,
                                    .backAction = PromotionCarouselManager::byButton});
  }

 protected:
  void OnStart() override { m_badge->SetActive(true); }
};

const ComponentType<FreeRewardsPatch> type;

}  // namespace
