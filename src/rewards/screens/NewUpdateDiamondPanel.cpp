#include "analytics/catalogue/RewardEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "rewards/DailyRewardsManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/PopupPanel.h"

namespace {

// The first diamonds of a player who comes from a version without them. Claiming is the only way out.
class NewUpdateDiamondPanel final : public PopupPanel {
 public:
  Ref<Text> m_diamondText;
  Ref<Node> m_diamondImage;
  Ref<HeaderCoinHandler> m_currencyHeader;
  Ref<CurrencyTransactionAnim> m_currencyTransactionAnim;
  FIELDS(m_diamondText, m_diamondImage, m_currencyHeader, m_currencyTransactionAnim, OnClickClaimButton)

  void ShowPopup() override {
    Zelq::DailyRewards::DailyRewardsManager::isDiamondUpdateShown = true;
    m_totalDiamond_ = ZelqGameConstants::InGameDiamond;
    m_diamondText->SetText(ToText(m_totalDiamond_));
    ZelqFireBaseEvents::DisplayDiamondUpdate("shown", "");
  }

  void OnClickClaimButton() {
    constexpr auto diamond = MyGame::CurrencyType::Diamond;
    if (ZelqPlayerState::IsDiamondUpdateShown) return Leave();
    Presses::Hold(*this);
    ZelqFireBaseEvents::DisplayDiamondUpdate("tap", "claim");
    Wallet::Earn({{diamond, m_totalDiamond_}}, [] { ZelqPlayerState::IsDiamondUpdateShown = true; },
                 {.toCloud = false});
    m_currencyTransactionAnim->StartAnimation(diamond, m_totalDiamond_, m_diamondImage.get(),
                                              m_currencyHeader->DiamondEffectPoint(), [this](bool isOver) {
                                                if (isOver) Leave();
                                              });
  }

 private:
  int m_totalDiamond_ = 0;
};

const ComponentType<NewUpdateDiamondPanel, PopupPanel> type;

}  // namespace
