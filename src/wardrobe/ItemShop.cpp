#include "wardrobe/ItemShop.h"

#include "analytics/GAHelper.h"
#include "base/EnumNames.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameVariables.h"
#include "platform/SavedTogether.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using MyGame::CurrencyType;

ItemPriceConfig& Prices() { return Zelq::GameManager::m_itemPriceConfig; }

// The totals grow by the listed price, whatever videos have taken off it.
void CountAsSpent(const LockedItemCategory& listed) {
  if (listed.IsCoin())
    Game::TotalCoinSpent += listed.currencyValue;
  else if (listed.IsTicket())
    Game::TotalTicketSpent += listed.currencyValue;
  else
    Game::TotalDiamondSpent += listed.currencyValue;
}

// What costs tickets is free in other levels.
bool IsForSale(const Table& row) {
  const LockedItemCategory* listed = Prices().GetItemCost(row.GetCategory, row.m_label);
  return !row.IsUnlocked() && listed && listed->currencyValue >= 1 && !listed->IsTicket();
}

bool HasWholeWardrobe() {
  return std::ranges::none_of(Categories::all, [](MyGame::Category category) {
    return std::ranges::any_of(Player::GetSourceTable(category, false), IsForSale);
  });
}

void HandOver(const Table& row, const LockedItemCategory& listed) {
  Player::UnlockItem(MyGame::GameVariables::GetCategoryName(row.GetCategory), row.m_label, false);
  if (listed.IsTicket()) Player::SetRelevantFreeUnlockedByTicket(row.m_label);
  ItemShop::CountPurchase();
  ItemShop::RecordAsUnlocked(row);
}

}  // namespace

void ItemShop::GrantAchievements() {
  using ZelqPlugin::AchievementHandler;
  if (Game::ItemUnlockCounter >= 100) {
    AchievementHandler::UnlockAchievement(Game::ZRQ_VOTE_100_DESIGNS);
    Game::AchievementBuyHundredItems = true;
  }
  if (!Game::AchievementUnlockedAll && HasWholeWardrobe()) {
    AchievementHandler::UnlockAchievement(Game::ZRQ_UNLOCK_ALL_GARMENT);
    Game::AchievementUnlockedAll = true;
  }
}

Wallet::Amount ItemShop::PriceOf(const LockedItemCategory& listed, int videosWatched) {
  const bool isCoinOrTicket = listed.IsCoin() || listed.IsTicket();
  return {isCoinOrTicket ? listed.currencyType : CurrencyType::Diamond,
          Game::GetItemPrice(listed.currencyValue, listed.itemName, listed.currencyType, videosWatched)};
}

bool ItemShop::CanAfford(const Wallet::Amount& price) {
  return Player::GetCurrencyBalance(price.currency) >= price.amount;
}

bool ItemShop::IsOfferedForVideos(const LockedItemCategory& listed) {
  return Game::HandleOutfitUnlockByViedo(GameDatas::instance.GameMode) == 1 &&
         Game::UnlockItemVideoThreshold(listed.currencyValue, listed.currencyType);
}

ItemShop::Offer ItemShop::OfferOf(const Table& row) {
  Offer offer;
  if (const LockedItemCategory* listed = Prices().GetItemCost(row.GetCategory, row.m_label))
    offer.listed = *listed;
  if (row.IsUnlocked()) {
    offer.state = Offer::State::Owned;
  } else if (offer.listed && offer.listed->currencyValue >= 1) {
    offer.price = PriceOf(*offer.listed, row.VideoCount());
    const bool isWatchedOff = offer.listed->IsTicket() && offer.price.amount < 1;
    if (!isWatchedOff) offer.state = Offer::State::Locked;
  }
  return offer;
}

std::vector<std::string> ItemShop::GetRelevantFreeItemsListForTicket(MyGame::Category category,
                                                                     std::span<const std::string> relevant) {
  std::vector<std::string> items;
  for (const std::string& item : relevant) {
    const LockedItemCategory* listed = Prices().GetItemCost(category, item);
    if (listed && listed->currencyValue < 1 && !Player::IsItemUnlockedByTicket(item)) items.push_back(item);
  }
  return items;
}

void ItemShop::AskTicketsFor(const Table& row) {
  if (row.IsUnlocked()) return;
  Prices().SetItemCost(row.GetCategory, row.m_label, CurrencyType::Ticket, Game::TicketToUnlockFreeRelevant);
}

bool ItemShop::Buy(Table& row) {
  const Offer offer = OfferOf(row);
  if (!offer.IsLocked()) return false;
  const Preferences::OneSave step;
  if (!Pay(*offer.listed, row.VideoCount(), row.GetCategory, [&] { HandOver(row, *offer.listed); }))
    return false;
  Player::SaveItemJsons();
  return true;
}

void ItemShop::CountPurchase() {
  Game::LockedItemCount -= 1;
  ++Game::ItemUnlockCounter;
}

void ItemShop::RecordAsUnlocked(const Table& row) {
  Zelq::GameManager::Instance().UpdatePurchasedItem(row.m_label);
  Player::SetItemUnlockedByCoin(row.m_label, GameDatas::instance.GameMode);
  GrantAchievements();
  GAHelper::UserProperty("unlock_asset", Game::ItemUnlockCounter);
}

bool ItemShop::Pay(const LockedItemCategory& listed, int videosWatched, MyGame::Category category,
                   const Wallet::Settle& handOver) {
  const Wallet::Amount price = PriceOf(listed, videosWatched);
  if (!CanAfford(price)) return false;
  GAHelper::spendVirtualCurrency(listed.currencyValue, price.currency, NameOf(category));
  Wallet::Spend(price, [&] {
    CountAsSpent(listed);
    handOver();
  });
  GAHelper::UserProperty("total_coins_spent", Game::TotalCoinSpent);
  GAHelper::UserProperty("total_coins_balance", Player::CoinBalance);
  GAHelper::UserProperty("total_closet_value", Game::TotalClosetValue);
  return true;
}
