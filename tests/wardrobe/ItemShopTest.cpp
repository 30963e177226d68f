#include "../state/SmallGame.h"
#include "engine/World.h"
#include "wardrobe/HairColorShop.h"
#include "wardrobe/ItemShop.h"
#include "wardrobe/LockTexts.h"
#include "wardrobe/TrayOrder.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using State = ItemShop::Offer::State;
using MyGame::CurrencyType;
using enum CurrencyType;

class Shop : public SmallGame {
 protected:
  static void List(int bag, CurrencyType currency, int price) {
    Zelq::GameManager::m_itemPriceConfig.SetItemCost(MyGame::Category::Bag, Bag(bag).m_label, currency,
                                                     price);
  }
  static void HaveOnly(CurrencyType currency, int amount) {
    Player::CoinBalance = currency == Coin ? amount : 0;
    Player::DiamondBalance = currency == Diamond ? amount : 0;
    Player::TicketBalance = currency == Ticket ? amount : 0;
  }
  static int Spent() { return Game::TotalCoinSpent + Game::TotalDiamondSpent + Game::TotalTicketSpent; }
};

TEST_F(Shop, ThePriceShownIsThePriceCharged) {
  const struct {
    CurrencyType currency;
    int listed, videos, shown;
  } cases[] = {{Coin, 900, 0, 900}, {Coin, 2500, 2, 500}, {Diamond, 7, 0, 7},
               {Diamond, 7, 3, 4},  {Ticket, 5, 0, 5},    {Ticket, 5, 1, 4}};
  int bag = 6, listedSoFar = 0;
  for (const auto& [currency, listed, videos, shown] : cases) {
    SCOPED_TRACE(++bag);
    List(bag, currency, listed);
    Bag(bag).UpdateVideoCount(videos, Table::Count::Replace);
    const ItemShop::Offer offer = ItemShop::OfferOf(Bag(bag));
    EXPECT_EQ(offer.state, State::Locked);
    EXPECT_EQ(offer.price.currency, currency);
    EXPECT_EQ(offer.price.amount, shown);
    EXPECT_EQ(LockTexts::Sufficient({*offer.listed, videos}).amount, shown);
    EXPECT_EQ(LockTexts::NotEnough({*offer.listed, videos}, false).amount, shown);

    HaveOnly(currency, shown - 1);
    EXPECT_FALSE(ItemShop::Buy(Bag(bag)));
    EXPECT_FALSE(Bag(bag).IsUnlocked());
    EXPECT_EQ(Player::GetCurrencyBalance(currency), shown - 1);

    HaveOnly(currency, 2 * shown);
    EXPECT_TRUE(ItemShop::Buy(Bag(bag)));
    EXPECT_FALSE(ItemShop::Buy(Bag(bag)));
    EXPECT_EQ(Player::GetCurrencyBalance(currency), shown);
    EXPECT_EQ(ItemShop::OfferOf(Bag(bag)).state, State::Owned);
    EXPECT_EQ(Player::IsItemUnlockedByTicket(Bag(bag).m_label), currency == Ticket);

    listedSoFar += listed;
    EXPECT_EQ(Spent(), listedSoFar);
    EXPECT_EQ(Game::TotalClosetValue, listedSoFar);
    EXPECT_EQ(Game::OutfitUnlockCount, bag - 6);
    EXPECT_EQ(Game::ItemUnlockCounter, bag - 6);
    EXPECT_EQ(Game::LockedItemCount, 242 - (bag - 6));
  }

  OpenGame();
  for (int each = 7; each <= bag; ++each) EXPECT_TRUE(Bag(each).IsUnlocked());
  EXPECT_EQ(Player::TicketBalance, 4);
}

TEST_F(Shop, ARelevantItemListedForNothingCostsTicketsForTheRun) {
  const std::vector<std::string> relevant{"bag_2", "bag_3", "bag_4", "jewellery_1"};
  List(3, None, 0);
  List(9, None, 0);
  EXPECT_EQ(ItemShop::OfferOf(Bag(2)).state, State::Free);
  EXPECT_EQ(ItemShop::OfferOf(Bag(3)).state, State::Free);
  EXPECT_EQ(ItemShop::GetRelevantFreeItemsListForTicket(MyGame::Category::Bag, relevant),
            std::vector<std::string>{"bag_3"});

  ItemShop::AskTicketsFor(Bag(3));
  EXPECT_EQ(ItemShop::OfferOf(Bag(3)).price.currency, Ticket);
  EXPECT_EQ(ItemShop::OfferOf(Bag(3)).price.amount, Game::TicketToUnlockFreeRelevant);
  Bag(3).UpdateVideoCount(Game::TicketToUnlockFreeRelevant, Table::Count::Replace);
  EXPECT_EQ(ItemShop::OfferOf(Bag(3)).state, State::Free);
}

TEST_F(Shop, TheLastLockedItemAndTheHundredthAreAchievements) {
  Player::CoinBalance = 3000;
  Player::DiamondBalance = 3;
  Game::LockedItemCount = 1;
  Game::ItemUnlockCounter = 98;
  ItemShop::Buy(Bag(4));
  EXPECT_FALSE(Game::AchievementUnlockedAll || Game::AchievementBuyHundredItems);
  for (const int last : {5, 6}) ItemShop::Buy(Bag(last));
  EXPECT_TRUE(Game::AchievementUnlockedAll && Game::AchievementBuyHundredItems);
}

TEST_F(Shop, AHairColourIsBoughtOnceAndLastsOneLevel) {
  assets.Write("HairColorConfiguration.json", R"({"defaultColorOptions": [{}, {}, {}, {}]})");
  assets.Write("HairColorPurchase.json", R"({"type": ["1,0,1"], "videoCount": ["2,0,2"],
                                             "currencyType": ["0,0,2"], "currencyAmount": ["0,0,3"]})");
  OpenGame();
  const auto colors = HairColorShop::OffersFor("hair_1");
  ASSERT_EQ(colors.size(), 4u);
  EXPECT_EQ(colors[2].listed.itemName, "default_1_color_3");
  EXPECT_EQ(colors[3].state, State::Free);
  EXPECT_EQ(HairColorShop::Wearable("hair_1", "color_3")->number, 2);

  HaveOnly(Diamond, 7);
  EXPECT_FALSE(HairColorShop::Buy(colors[0]));  // only for videos
  EXPECT_TRUE(HairColorShop::Buy(colors[2]));
  EXPECT_FALSE(HairColorShop::Buy(colors[2]));
  EXPECT_EQ(Player::DiamondBalance, 7 - colors[2].Price().amount);
  EXPECT_EQ(HairColorShop::Wearable("hair_2", "color_3")->number, 3);

  Zelq::GameManager::Instance().InitHairColorVideoCount();
  EXPECT_TRUE(HairColorShop::OffersFor("hair_1")[2].IsLocked());
}

TEST_F(Shop, VideosAreForPiecesBelowTheLimits) {
  for (const auto& [currency, price, title] : {std::tuple(Coin, 9999, "buyOrUseCoins"),
                                               {Coin, 10000, "enoughcoins"},
                                               {Diamond, 1, "buyOrUseDiamond"},
                                               {Diamond, 999, "buyOrUseDiamonds"},
                                               {Diamond, 1000, "enoughdiamonds"}})
    EXPECT_EQ(LockTexts::Sufficient({{"bag_7", currency, price}}).key, title) << price;
}

TEST_F(Shop, ThePanelSaysWhatIsMissing) {
  Game::InsufficientTextOption = 1;
  HaveOnly(Coin, 95);
  const LockedItemCategory coins("bag_7", Coin, 100), diamond("bag_7", Diamond, 1);
  using LockTexts::Title;
  EXPECT_EQ(LockTexts::NotEnough({coins}, false), (Title{"youneedtext", 5}));
  EXPECT_EQ(LockTexts::NotEnough({coins}, true), (Title{"insufficient_coins_other", 5}));
  EXPECT_EQ(LockTexts::NotEnough({coins, 0, true}, false), (Title{"sufficient_coins_hair", 5}));
  EXPECT_EQ(LockTexts::NotEnough({diamond, 0, true}, false), (Title{"sufficient_diamond_hair", 1}));
  EXPECT_EQ(LockTexts::UseButton(diamond), "usediamond");
}

TEST_F(Shop, PerfectAndHotItemsChangePlacesWithTheFirst) {
  TrayOrder::Rows rows;
  for (int bag = 1; bag <= 6; ++bag) rows.push_back(&Bag(bag));
  const std::vector<std::string> perfect{"bag_5", "dress_1", "bag_6"}, hot{"bag_6", "bag_4"};
  TrayOrder::SortHotPerfectItems(rows, perfect, hot);
  std::vector<int> order;
  for (const Table* row : rows) order.push_back(row->index);
  EXPECT_EQ(order, (std::vector{5, 6, 4, 3, 1, 2}));
}

}  // namespace
