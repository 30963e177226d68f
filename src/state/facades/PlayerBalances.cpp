/*
 * Reads a balance by its currency, and adds up what the unlocked items would cost at the prices
 * configured now.
 */
#include "state/facades/PlayerBalances.h"

#include "base/Saturate.h"
#include "core/GameManager.h"
#include "core/data/GameVariables.h"
#include "wardrobe/ItemPriceConfig.h"

int PlayerBalances::GetCurrencyBalance(MyGame::CurrencyType type) {
  switch (type) {
    case MyGame::CurrencyType::Coin: return CoinBalance;
    case MyGame::CurrencyType::Diamond: return DiamondBalance;
    case MyGame::CurrencyType::Ticket: return TicketBalance;
    default: return 0;
  }
}

int PlayerBalances::GetTotalValueSpent(MyGame::CurrencyType currencyType) {
  const PlayerStateScriptObj& player = ScriptableObjectHolder::instance.PlayerStateScriptObj;
  int sum = 0;
  // The two lists are simply added up, so a name that stands in both counts twice.
  for (const auto* names : {&player.itemsUnlocked, &player.itemsUnlocked_SSS}) {
    for (const std::string& name : *names) {
      const auto category = MyGame::GameVariables::GetCategoryFromItemName(name);
      const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(category, name);
      // An item without a price adds nothing. The currency is the configured one as well, so an
      // item whose price moves to another currency moves to that one's sum. The sum stops at the
      // limit of int instead of wrapping round.
      if (price && price->currencyType == currencyType) sum = SaturatedSum(sum, price->currencyValue);
    }
  }
  return sum;
}
