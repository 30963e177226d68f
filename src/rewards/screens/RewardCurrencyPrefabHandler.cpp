#include "rewards/screens/RewardCurrencyPrefabHandler.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"

static const ComponentType<RewardCurrencyPrefabHandler> type;

void RewardCurrencyPrefabHandler::Show(const std::vector<Zelq::RewardType>& rewards) {
  for (const auto currency : rewardCurrencies) {
    const int amount = Zelq::TotalOf(rewards, currency);
    PatchOf(currency).SetActive(amount > 0);
    ByCurrency(currency, m_coinCurrencyValue, m_diamondCurrencyValue, m_ticketCurrencyValue)
        ->SetText(ToText(amount));
  }
}

Node& RewardCurrencyPrefabHandler::PatchOf(Zelq::RewardType::Type currency) const {
  return *ByCurrency(currency, m_coinPatch, m_diamondPatch, m_ticketPatch);
}
