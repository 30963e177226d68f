#include <array>
#include <set>

#include <gtest/gtest.h>

#include "StoreTest.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "platform/Pictures.h"
#include "platform/Preferences.h"
#include "platform/RemoteConfiguration.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
#include "store/StoreSpecialOfferHandler.h"

using Zelq::SpecialOffer::OfferPack;
using ZelqPlugin::IAP::InAppPurchase;
using Offers = SpecialOfferHandler;

namespace {

const std::string prefix = "com.morvane.qmst.", server = "https://content.styling.example/";

class OffersTest : public StoreTest {
 protected:
  static std::vector<OfferPack>& All() { return Offers::StoreSpecialOfferPack().specialOfferPacks; }
  void ServePicture(const std::string& name) {
    Content().Write(
        name, Pictures::EncodePng({16, 16, std::vector<uint8_t>(16 * 16 * 4)}, Pictures::PngKind::Opaque));
  }
};

// What so much money costs in plain packs, at the best rate that the offer's price reaches.
float Worth(const OfferPack& offer, const std::vector<RewardStruct>& money) {
  float worth = 0;
  for (const auto& [currency, amount] : money) {
    float rate = 1000;
    for (const auto& pack : InAppPurchase::GetRemoteIPAConfig().remoteIAPProductList) {
      const float price = InAppPurchase::GetProduct(pack.productId)->price;
      if (static_cast<int>(InAppPurchase::GetCurrencyTypeBySKU(pack.productId)) ==
              static_cast<int>(currency) &&
          price <= offer.price)
        rate = std::min(rate, price / static_cast<float>(pack.productRewards));
    }
    worth += rate * static_cast<float>(amount);
  }
  return worth;
}

TEST_F(OffersTest, EachIsTheBargainThatItsTagPromises) {
  Launch();
  ASSERT_EQ(All().size(), 10);
  std::set<std::string_view> titles;
  for (const OfferPack& offer : All()) {
    SCOPED_TRACE(offer.sku);
    const std::string_view usual = Offers::GetOfferTitleKey(offer.sku), own = offer.titleKey;
    EXPECT_TRUE(titles.insert(own.empty() ? usual : own).second) << "two offers have one name";
    const float worth = Worth(offer, offer.Grants());
    EXPECT_GT(worth, offer.price * 1.4f);
    if (offer.promotionType == MyGame::PromotionType::DiscountIAP) {
      EXPECT_NEAR(offer.FullPrice().value_or(0), worth, 0.02);
      EXPECT_LE(offer.discount, offer.discountToCalculate);
      continue;
    }
    const bool isFactor = offer.DiscountParameter == MyGame::DiscountParameter::Multiply;
    std::vector<RewardStruct> struck = offer.Grants();
    for (auto& [currency, amount] : struck) {
      const bool isCoin = currency == MyGame::IapRewardType::Coin;
      const float before = isCoin ? offer.StrikeThroughValue : offer.strikeThroughValueDiamond;
      EXPECT_FLOAT_EQ(static_cast<float>(amount),
                      before * (isFactor ? offer.discount : 1 + offer.discount / 100));
      amount = static_cast<int>(before);
    }
    EXPECT_LE(Worth(offer, struck), offer.price + 0.005f) << "the same money doesn't buy what is struck";
  }
}

// The store's packs praise themselves by what the smallest ones would give for the same money.
TEST_F(OffersTest, ThePacksTellTheTruthToo) {
  Launch();
  for (const auto& pack : InAppPurchase::GetRemoteIPAConfig().remoteIAPProductList) {
    const std::string& said = pack.discountTag.discount;
    if (said.empty() && pack.firstPurchaseTag.localizedKey.empty()) continue;
    SCOPED_TRACE(pack.productId);
    const auto currency = InAppPurchase::GetCurrencyTypeBySKU(pack.productId);
    const float price = InAppPurchase::GetProduct(pack.productId)->price,
                inSmallest = InAppPurchase::InSmallestPacks({currency, pack.productRewards});
    const auto usually = static_cast<float>(pack.productRewards) * price / inSmallest;
    EXPECT_LE(pack.firstPurchaseTag.strikeValue, usually);
    const float number = said.empty() ? 0 : std::stof(said);
    if (pack.discountTag.localizedKey == "off_text") EXPECT_LE(number, 100 * (1 - price / inSmallest));
    if (pack.discountTag.localizedKey == "morevalue") EXPECT_LE(number, 100 * (inSmallest / price - 1));
    if (pack.discountTag.localizedKey == "times") EXPECT_LE(number, inSmallest / price);
  }
}

// Wherever and whenever she buys, nothing else gives her more of everything for her money.
TEST_F(OffersTest, NoneMakesWhatElseIsSoldLookFoolish) {
  Launch();
  struct Product {
    std::string sku;
    float price;
    std::array<int, 3> money{};
  };
  std::vector<Product> products;
  for (const auto& pack : InAppPurchase::GetRemoteIPAConfig().remoteIAPProductList) {
    if (!InAppPurchase::GivesMoney(pack.productId)) continue;
    Product& product =
        products.emplace_back(Product{pack.productId, InAppPurchase::GetProduct(pack.productId)->price});
    for (const auto& [currency, amount] : InAppPurchase::GetRewardStructList(pack.productId))
      product.money.at(static_cast<size_t>(currency)) += amount;
  }
  ASSERT_EQ(products.size(), 33u);
  for (const Product& one : products) {
    for (const Product& other : products) {
      const int times = static_cast<int>((one.price + 0.05f) / other.price);
      if (&one == &other || times < 1) continue;
      bool givesAll = true;
      for (size_t i = 0; i < one.money.size(); ++i) givesAll &= other.money[i] * times >= one.money[i];
      EXPECT_FALSE(givesAll) << one.sku << " is worse than " << times << " of " << other.sku;
    }
  }
}

TEST(FullPrice, IsOnlyAPriceAboveTheOneAsked) {
  const auto full = [](float discount, float toCalculate) {
    OfferPack offer;
    offer.price = 4.99f;
    offer.discount = discount;
    offer.discountToCalculate = toCalculate;
    return offer.FullPrice().value_or(0);
  };
  EXPECT_FLOAT_EQ(full(50, 50), 9.98f);
  EXPECT_EQ(full(50, 100) + full(50, 120) + full(50, 0) + full(100, 50) + full(0, 50), 0);
}

TEST_F(OffersTest, ADamagedFileGivesWayAndNonsenseChangesNothing) {
  Files::Data().Write("SpecialOfferData.bin", "rubbish");
  EXPECT_EQ(All().size(), 10);
  EXPECT_FALSE(Offers::CanShowSpecialOfferInStore());
  for (const char* text : {"", "{", "[]", "{}", R"({"specialOfferPacks":5})", R"({"specialOfferPacks":[1]})"})
    EXPECT_FALSE(Offers::DeserializeSpecialOfferPack(text)) << text;
  PromotionsManager::OnRemoteConfigLoaded();
  EXPECT_EQ(All().size(), 10);
  EXPECT_TRUE(Offers::CanShowSpecialOfferInStore());
}

TEST_F(OffersTest, OnlyTheTrayDoesntWaitForWhatTheMakersPublish) {
  using enum MyGame::OfferScreenType;
  Launch();
  PromotionsManager::IsRemoteDataFetched = false;
  for (const OfferPack& offer : All()) {
    EXPECT_FALSE(Offers::OnSaleAt(Store, offer.sku));
    EXPECT_EQ(Offers::OnSaleAt(IngameStore, offer.sku) != nullptr,
              offer.IsListedAt(IngameStore) && Offers::IsSpecialOfferActive(offer));
  }
}

TEST_F(OffersTest, ASaleLastsFromFridayToSundayHoweverOftenItIsFetched) {
  constexpr int64_t day = 24 * 3'600'000;
  RemoteConfiguration::PublishOffersOf(Folder(ASSETS));
  const int64_t monday = (Clock::DeviceMilliseconds() / day + 2) * day;  // the clock starts on a Saturday
  std::string days;
  for (int i = 0; i < 8; ++i, Clock::MoveDeviceDate(day)) {
    Finish(RemoteConfiguration::Fetch(0));
    Finish(RemoteConfiguration::Activate());
    ASSERT_TRUE(Offers::DeserializeSpecialOfferPack(RemoteConfiguration::Text("special_offer_data")));
    const OfferPack& sale = *Offers::GetOfferPackByName("offers2");
    days += Offers::IsSpecialOfferActive(sale) ? "sale " : "- ";
    EXPECT_EQ(sale.timeStamp, i < 6 ? monday : monday + 7 * day) << i;
  }
  EXPECT_EQ(days, "sale sale - - - - sale sale ");
}

TEST_F(OffersTest, OneThatWasPaidForArrivesThoughItWasDropped) {
  Launch();
  PurchaseService::Buy(prefix + "offers");
  RunSeconds(1);
  const int coins = player.CoinBalance;
  Offers::DeserializeSpecialOfferPack(R"({"specialOfferPacks":[]})");
  Launch();
  EXPECT_EQ(player.CoinBalance, coins + 11'000);
}

TEST_F(OffersTest, OneThatNobodyKnowsStaysUnfinished) {
  Launch();
  PurchaseService::Start({{.sku = prefix + "offers11"}});
  RunSeconds(1);
  PurchaseService::Buy(prefix + "offers11");
  RunSeconds(1);
  Launch();
  Offers::DeserializeSpecialOfferPack(
      R"({"specialOfferPacks":[{"sku":"com.morvane.qmst.offers11","rewards":[{"rewardType":2,"quantity":12.9}]}]})");
  Launch();
  EXPECT_EQ(player.BoughtTicket, 12);
}

TEST_F(OffersTest, TheRotatingListMovesOnByOne) {
  All().resize(7);  // five without a limit
  std::string visits;
  for (int visit = 0; visit < 4; ++visit) {
    Node& store = World::Root().AddChild("Store");
    store.SetActive(false);
    store.Add<StoreSpecialOfferHandler>().displayMode =
        StoreSpecialOfferHandler::OfferDisplayMode::RotatingListMode;
    store.SetActive(true);
    visits += Replace(Join(StoreSpecialOfferHandler::visibleOfferList, ""), prefix + "offers", "-") + " ";
  }
  EXPECT_EQ(visits, "--3-5 -3-5-6 -5-6-7 -6-7- ");
}

// ---- Pictures

TEST_F(OffersTest, OnlyPicturesAreKeptEachFromItsOwnAddress) {
  All().resize(2);
  All()[0].imageUrls = {{"promo_creative_url", server + "a.png"},
                        {"promo_creative_url_template_b", server + "b.png"}};
  All()[1].imageUrls = {{"promo_creative_url_template_b", server + "page.png"}};
  ServePicture("b.png");
  Content().Write("page.png", "<html>Sign in to this network</html>");
  ZelqGameConstants::showOfferCreativeTemplate = "B";
  PromotionCacheManager::Instance().Init();
  EXPECT_TRUE(PromotionCacheManager::GetReadyToDisplaySpecialOffers("").empty());
  RunSeconds(2);
  EXPECT_EQ(Files::Data().List("", ".promo"), std::vector<std::string>{"b.promo"});
  EXPECT_EQ(PromotionCacheManager::GetReadyToDisplaySpecialOffers(""), Offers::Offers{&All()[0]});
  EXPECT_EQ(Offers::GetOfferImagePath(server + "../x/b.png?v=../2"), Files::Data().PathOf("b.promo"));
  EXPECT_EQ(Offers::GetOfferImagePath(server), "");
}

TEST_F(OffersTest, AStoppedFetchStaysStopped) {
  ServePicture("offers/offers-store.webp");
  ServePicture("offers/offers10-store.webp");
  Set("web.content", "late:1");
  PromoCaching::LoadAllPromotionData();
  RunSeconds(2.5f);
  PromoCaching::StopPromotionDataCoroutine();
  PromoCaching::LoadAllPromotionData();
  RunSeconds(60);
  EXPECT_EQ(Files::Data().List("", ".promo"), std::vector<std::string>{"offers-store.promo"});
  EXPECT_FALSE(PromoCaching::upsellLoaded);
}

TEST_F(OffersTest, AnotherGameIsRememberedOnlyWithItsPicture) {
  ServePicture("small.png");
  const Json game = Json::Members{{"image_url", server + "missing.png"},
                                  {"small_image_url", server + "small.png"},
                                  {"click_url", "there"}};
  ZelqGameConstants::EndScreenAlsoPlay = Json(Json::Members{{"1", game}}).Write();
  PromoCaching::LoadMoreGame();
  RunSeconds(2);
  EXPECT_TRUE(PromoCaching::alsoplayLoaded);
  EXPECT_EQ(Files::Data().List("", ".alsoplay"), std::vector<std::string>{"smallalsoplay_1.alsoplay"});
  EXPECT_EQ(Preferences::Text("_click_url1"), "\"there\"");
  EXPECT_FALSE(Preferences::Has("_image_url1"));
}

}  // namespace
