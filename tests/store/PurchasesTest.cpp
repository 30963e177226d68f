#include <algorithm>
#include <filesystem>

#include <gtest/gtest.h>

#include "StoreTest.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/screens/PromotionCorners.h"
#include "ads/screens/SideButtons.h"
#include "base/Text.h"
#include "core/LevelLoader.h"
#include "core/services/RemoteConfigManager.h"
#include "events/packs/PackCatalogue.h"
#include "platform/StandIn.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "store/CurrencyFormat.h"
#include "store/InAppPurchase.h"
#include "ui/popups/PopUp.h"

using ZelqPlugin::IAP::InAppPurchase;

namespace {

const std::string coins = "com.morvane.qmst.coinpack1", tickets = "com.morvane.qmst.ticketpack1",
                  noAds = "com.morvane.qmst.removeads";

class Purchases : public StoreTest {
 protected:
  void SetUp() override {
    RemoteConfigManager::IsFirebaseInitialized = true;  // reports go out
    Launch();
  }

  // Ends with "yes" or "no" once the buyer has been told.
  std::string Buy(const std::string& sku, float seconds = 1) {
    std::string told;
    InAppPurchase::PurchaseProduct(sku,
                                   [&](bool success, const std::string&) { told += success ? "yes" : "no"; });
    RunSeconds(seconds);
    return told;
  }
  // The place of the first report with this in it.
  static std::ptrdiff_t Told(std::string_view text) {
    const auto& lines = Outbox::Lines();
    return std::ranges::find_if(lines, [&](const auto& line) { return Contains(line, text); }) -
           lines.begin();
  }
};

TEST_F(Purchases, EndOnceAndPayOnlyWhenDone) {
  struct Case {
    const char *manner, *told;
    int credit;
    bool popup;
  };
  constexpr Case cases[] = {{"", "yes", 500, false},
                            {"late:5", "yes", 500, false},
                            {"refuse", "no", 0, false},
                            {"fail:no such card", "no", 0, true}};
  for (const Case& each : cases) {
    const int before = player.CoinBalance;
    Set("purchase.buy", each.manner);
    ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Coin, 500}};
    EXPECT_EQ(Buy(coins, 6), each.told) << each.manner;
    EXPECT_EQ(player.CoinBalance - before, each.credit) << each.manner;
    EXPECT_EQ(PopUp::IsShowing("IAPResponsePopup"), each.popup) << each.manner;
  }
  EXPECT_EQ(player.BoughtCoin, 1000);
}

TEST_F(Purchases, ThePackOfTheUpsellSequencePaysOnlyWhatItGives) {
  PromotionsManager::UpsellSequence = Json::Parse(R"({"1": {"promoted_iap_cost": ")" + coins + R"("}})");
  ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Diamond, 7}};  // of an earlier purchase
  const int coinsBefore = player.CoinBalance, diamondsBefore = player.DiamondBalance;
  Resources::Instantiate("PausePromotion", World::Root()).Get<PauseScreenPromotion>()->buyProduct();
  RunSeconds(1);
  EXPECT_EQ(player.CoinBalance - coinsBefore, InAppPurchase::GetRemoteIPAConfig().GetReward(coins));
  EXPECT_EQ(player.DiamondBalance, diamondsBefore);
}

TEST_F(Purchases, TheTicketsOfAnOfferAreToldOnlyBesideALockedItem) {
  const std::string offer = "com.morvane.qmst.offers4";
  const auto tellsTickets = [](const std::string& sku, const std::string& item) {
    Outbox::Clear();
    BuyFlow::Buy(World::Root(), {.sku = sku, .source = "store", .itemName = item});
    RunSeconds(1);
    EXPECT_LT(Told("iap_buy"), std::ssize(Outbox::Lines()));
    return Told("total_tickets_earned") < Told("iap_buy");
  };
  EXPECT_FALSE(tellsTickets(offer, ""));
  EXPECT_TRUE(tellsTickets(offer, "dress_1"));
  EXPECT_TRUE(tellsTickets(tickets, ""));
}

TEST_F(Purchases, TheOfferOfNoBreaksGoesAsSoonAsTheyEnd) {
  Node& side = World::Root().AddChild("side");
  side.SetActive(false);
  auto& offer = side.Add<InGameRemoveAd>();
  offer.panelObject = side.AddChild("panel");
  side.SetActive(true);
  RunFrames(1);
  offer.Show();
  Buy(coins);
  EXPECT_TRUE(offer.IsActive());
  offer.Buy();
  RunSeconds(1);
  EXPECT_FALSE(offer.IsActive());
  EXPECT_LT(Told("close"), Told("iap_buy"));
  EXPECT_LT(Told("iap_buy"), std::ssize(Outbox::Lines()));
}

// Paid for, and the game was closed before it knew.
TEST_F(Purchases, WhatWasPaidForArrivesInTheNextRunOnce) {
  ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Coin, 500}};
  Buy(coins);
  PurchaseService::Buy(tickets);
  RunSeconds(1);
  const int ticketsBefore = player.TicketBalance, coinsBefore = player.CoinBalance;
  const int pack = InAppPurchase::GetRemoteIPAConfig().GetReward(tickets);
  ASSERT_GT(pack, 0);
  for (int run = 0; run < 2; ++run) {
    Kill();
    EXPECT_EQ(player.TicketBalance, ticketsBefore + pack);
    EXPECT_EQ(player.CoinBalance, coinsBefore);
  }
}

// The other device's progress has come here before the store has heard that the purchase was credited.
TEST_F(Purchases, WhatAnotherDeviceHasCreditedIsNotCreditedAgain) {
  PurchaseService::Buy(coins);
  RunSeconds(1);
  const std::string order = StandIn::Remembered("purchases")["open"].members().front().first;
  const int before = player.CoinBalance;
  ScriptableObjectHolder::instance.OnDeviceChosen(R"({"payments":[{"coins":700,"transactionId":")" + order +
                                                  R"("}]})");
  Kill();
  EXPECT_EQ(player.CoinBalance, before + 700);
  EXPECT_TRUE(StandIn::Remembered("purchases")["open"].members().empty());
}

// Nothing can be saved, so the store has to deliver again; what the player got in the meantime counts.
TEST_F(Purchases, AFullDeviceNeitherLosesNorDoublesThem) {
  const int before = player.CoinBalance;
  ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Coin, 500}};
  Set("disk.free", "5");
  EXPECT_EQ(Buy(coins), "yes");
  Set("disk.free", "");
  ZelqPlayerState::Save(false);
  for (int run = 0; run < 2; ++run) {
    Kill();
    EXPECT_EQ(player.CoinBalance, before + 500);
  }
}

// The store is told only when the credit is on the disk, and may not hear it then.
TEST_F(Purchases, AreNeitherLostNorDoubledWhenASaveOrTheStoreFails) {
  const int pack = InAppPurchase::GetRemoteIPAConfig().GetReward(coins);
  const std::filesystem::path inTheWay = Files::Data().PathOf("PlayerState.bin~");
  const auto openPurchases = [] { return StandIn::Remembered("purchases")["open"].members().size(); };
  int expected = player.CoinBalance;
  const auto buy = [&] {
    ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Coin, pack}};
    EXPECT_EQ(Buy(coins), "yes");
    EXPECT_EQ(player.CoinBalance, expected += pack);
    EXPECT_EQ(openPurchases(), 1u);
  };
  const auto playOn = [&] {
    for (int run = 0; run < 2; ++run) {
      Kill();
      EXPECT_EQ(player.CoinBalance, expected);
      EXPECT_EQ(openPurchases(), 0u);
    }
  };

  std::filesystem::create_directory(inTheWay);
  buy();
  std::filesystem::remove(inTheWay);
  playOn();

  std::filesystem::create_directory(inTheWay);
  buy();
  std::filesystem::remove(inTheWay);
  ZelqPlayerState::Save(false);
  RunSeconds(1);
  EXPECT_EQ(openPurchases(), 0u) << "the next save makes up for it";
  playOn();

  Set("purchase.finish", "fail");
  buy();
  Outbox::Clear();
  Set("purchase.finish", "");
  playOn();
  const auto isRevenue = [](const std::string& line) { return line.find(R"("revenue")") != line.npos; };
  EXPECT_TRUE(std::ranges::none_of(Outbox::Lines(), isRevenue)) << "it was reported when it was bought";
  EXPECT_EQ(player.iapPurchased, std::vector<std::string>{coins}) << "a finished one needs no mark";
}

TEST_F(Purchases, WhatIsOwnedForGoodCanBeRestored) {
  std::string told;
  const auto restore = [&] {
    InAppPurchase::RestorePurchases([&](bool restored) { told += restored ? "yes " : "no "; });
    RunSeconds(1);
  };
  restore();
  EXPECT_TRUE(PopUp::IsShowing("NothingToRestore"));
  Set("purchase.restore", "fail");
  restore();
  Set("purchase.restore", "");
  ZelqGameConstants::IapRewardToBeAdded.clear();
  Buy(noAds);
  player = {};
  restore();
  EXPECT_EQ(told, "no yes ");
  EXPECT_EQ(player.RemoveAdsPurchased, 1);
  EXPECT_TRUE(PopUp::IsShowing("RestoreSuccess"));
}

// The game was closed before it knew, and the store is slow to say so.
TEST_F(Purchases, ARestoreBringsTheMoneyThatCameWithAPack) {
  const std::string pack = "com.morvane.qmst.faceoff1";
  PurchaseService::Buy(pack);
  RunSeconds(1);
  Set("purchase.start", "never");
  Kill();
  ASSERT_TRUE(PackCatalogue::Of(GameMode::SpecialChallenge)
                  ->Deserialize(R"({"iapDatas":[{"sku":")" + pack +
                                R"(","rewards":[{"rewardType":0,"quantity":2000}]}]})"));
  const int before = player.CoinBalance;
  for (int times = 0; times < 2; ++times) {
    InAppPurchase::RestorePurchases([](bool) {});
    RunSeconds(1);
    EXPECT_EQ(player.CoinBalance, before + 2000);
  }
  EXPECT_TRUE(ZelqPlayerState::IsIAPPurchased(pack));
}

TEST_F(Purchases, WhatWasBoughtOnAnotherDeviceIsGrantedAtTheTap) {
  PurchaseService::Buy(noAds);
  RunSeconds(1);
  ASSERT_EQ(player.RemoveAds, 0);
  EXPECT_EQ(Buy(noAds), "no") << "nothing was bought here";
  EXPECT_EQ(player.RemoveAds, 1);
  EXPECT_TRUE(PopUp::IsShowing("RestoreSuccess"));
}

// A parent has to approve of both.
TEST_F(Purchases, TheSecondDoesNotWaitForTheFirst) {
  const int before = player.CoinBalance;
  std::string told;
  const auto buy = [&](const std::string& sku, int amount, const char* manner) {
    Set("purchase.buy", manner);
    ZelqGameConstants::IapRewardToBeAdded = {{MyGame::IapRewardType::Coin, amount}};
    InAppPurchase::PurchaseProduct(sku, [&told, amount](bool success, const std::string&) {
      told += success ? ToText(amount) + " " : "no ";
    });
  };
  buy(coins, 500, "late:20");
  buy(tickets, 70, "late:10");
  RunSeconds(15);
  EXPECT_EQ(told, "70 ");
  EXPECT_TRUE(InAppPurchase::IsBeingBought(coins));
  RunSeconds(10);
  EXPECT_EQ(told, "70 500 ");
  EXPECT_EQ(player.CoinBalance, before + 570);
}

class PurchasesWithoutService : public Purchases {
  void SetUp() override {
    Set("purchase.start", "fail");
    Launch();
  }
};

TEST_F(PurchasesWithoutService, StartItAnew) {
  EXPECT_EQ(Buy(coins) + "," + Buy(coins), ",");
  EXPECT_FALSE(PopUp::IsShowing("IAPResponsePopup"));
  EXPECT_EQ(Buy(coins), "no");
  EXPECT_TRUE(PopUp::IsShowing("IAPResponsePopup")) << "for ever \"one moment\" is no answer";
  PopUp::Dismiss("IAPResponsePopup");
  Set("purchase.start", "");
  EXPECT_EQ(Buy(coins), "");
  EXPECT_FALSE(PopUp::IsShowing("IAPResponsePopup")) << "it works again";
  EXPECT_EQ(Buy(coins), "yes");
}

TEST_F(PurchasesWithoutService, ASilentOneIsGivenUpAndStartedAnew) {
  Set("purchase.start", "never");
  EXPECT_EQ(Buy(coins, 16), "");
  EXPECT_TRUE(Outbox::Lines().back().starts_with(R"({"sent":"toast")")) << "the button says something";
  Set("purchase.start", "");
  Buy(coins);
  EXPECT_EQ(Buy(coins), "yes");
}

TEST(CurrencyFormat, IsLearntFromAPrice) {
  EXPECT_EQ(InitCurrencySymbolFormat("USD", "$1,234.50"), "${0}");
  EXPECT_EQ(InitCurrencySymbolFormat("EUR", "1.234,50\u00a0€"), "{0} €");
  EXPECT_EQ(InitCurrencySymbolFormat("EUR", "1 234 €"), "{0} €");
  EXPECT_EQ(InitCurrencySymbolFormat("XXX", "Pts 12"), "Pts {0}");
  EXPECT_EQ(InitCurrencySymbolFormat("EGP", "\u200f١٬٢٣٤٫٥٠\u00a0ج.م.\u200f"), "{0} ج.م.");
  EXPECT_EQ(InitCurrencySymbolFormat("XXX", "रु१२.५०"), "रु{0}");
}

}  // namespace
