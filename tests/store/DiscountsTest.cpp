#include "../state/SmallGame.h"
#include "engine/World.h"
#include "platform/Files.h"
#include "store/DiscountBonusReward.h"
#include "store/InGameScreenPromotionSeqHandler.h"
#include "store/VideoUnlock.h"
#include "wardrobe/ItemShop.h"

namespace {

using MyGame::CurrencyType;
using Zelq::DiscountBonusReward::DiscountInfo;
using Zelq::DiscountBonusReward::Handler;
using Sequence = InGameScreenPromotionSeqHandler;
using enum CurrencyType;

DiscountInfo Giving(float percent, CurrencyType currency, int modes = 43) {
  DiscountInfo info;
  info.Mode = modes;
  info.DiscountRange.push_back({0, 100000, currency, percent, "", "", ""});
  return info;
}

TEST(DiscountSteps, AreRoundedWithHalvesToEven) {
  const struct {
    CurrencyType currency;
    int price;
    float percent;
    std::vector<int> before, off, after;
  } cases[] = {{Coin, 2000, 30, {2000, 1700}, {300, 300}, {1700, 1400}},
               {Coin, 1100, 25, {1100}, {300}, {800}},
               {Coin, 400, 100, {400}, {400}, {0}},
               {Diamond, 12, 50, {12, 11, 10, 8, 7}, {1, 1, 1, 1, 1}, {11, 10, 8, 7, 6}},
               {Diamond, 3, 50, {3, 2, 2}, {0, 0, 0}, {2, 2, 2}},
               {Ticket, 40, 25, {40}, {10}, {30}},
               {Coin, 100001, 50, {}, {}, {}}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.price);
    const auto steps = Giving(each.percent, each.currency).InitData(each.price, each.currency);
    EXPECT_EQ(steps.StrikeOutAmountList, each.before);
    EXPECT_EQ(steps.displayAmountList, each.off);
    EXPECT_EQ(steps.DiscountAmountList, each.after);
  }
  for (const auto& [price, steps] :
       {std::pair(1499, 1), {1500, 2}, {2999, 2}, {3000, 3}, {4999, 4}, {9000, 5}})
    EXPECT_EQ(Giving(50, Coin).InitData(price, Coin).count(), steps) << price;
  EXPECT_EQ(Giving(12.5f, Coin).GetFinalAmount(990, Coin), 990 - 124);
}

class ItemVideo : public SmallGame {
 protected:
  ItemVideo() { GameDatas::instance.GameMode = GameMode::SinglePlayer; }
  ~ItemVideo() override { Handler::defaultValuesConfig = {}; }
  static LockedPiece Piece(int bag, int coins, LockedPiece::Kind kind = LockedPiece::Kind::TrayItem) {
    return {kind, {Bag(bag).m_label, Coin, coins}, "locked", &Bag(bag)};
  }
};

TEST_F(ItemVideo, UnlocksExactlyWhenNothingIsLeftToPay) {
  const struct {
    int coins;
    float percent;
    std::vector<int> after;
  } cases[] = {
      {900, 60, {350}}, {1450, 60, {600}}, {400, 100, {0}}, {2000, 30, {1700, 1400}}, {2000, 100, {1000, 0}}};
  int bag = 0;
  for (const auto& each : cases) {
    SCOPED_TRACE(++bag);
    Handler::defaultValuesConfig = {{Giving(each.percent, Coin)}};
    const LockedPiece piece = Piece(bag, each.coins);
    for (const int price : each.after) {
      EXPECT_FALSE(Handler::IsDiscountApplied(piece.listed, *piece.row));
      VideoUnlock::CountVideo(piece);
      EXPECT_EQ(piece.Price().amount, price);
      EXPECT_EQ(piece.row->IsUnlocked(), price == 0);
    }
    EXPECT_TRUE(Handler::IsDiscountApplied(piece.listed, *piece.row));
  }
  EXPECT_EQ(*ZelqGameConstants::ItemUnlockCounter, 0) << "what videos win in the tray isn't bought";
}

TEST_F(ItemVideo, TakesASingleDiscountOffAtOnce) {
  Handler::defaultValuesConfig = {{Giving(12.5f, Coin)}};
  const LockedPiece piece = Piece(1, 990);
  const auto price = [&] { return Handler::CalculateItemCurrencyValue(piece.listed.itemName, 990, Coin); };
  EXPECT_EQ(price(), std::nullopt);
  VideoUnlock::CountVideo(piece);
  EXPECT_EQ(price(), 990 - 124);
  GameDatas::instance.GameMode = GameMode::SuperstarStudio;
  EXPECT_EQ(price(), std::nullopt) << "a mode without discounts";
}

TEST_F(ItemVideo, ARestoredCountIsDiscountedAndAPriceWithoutARangeIsNot) {
  Handler::defaultValuesConfig = {{Giving(30, Coin)}};
  Bag(1).UpdateVideoCount(2, Table::Count::Replace);
  EXPECT_EQ(Piece(1, 2000).Price().amount, 1400);
  EXPECT_EQ(Piece(1, 200000).Price().amount, 200000);
}

TEST_F(ItemVideo, AnItemOfALookTakesItsPlainNumberOfVideos) {
  Handler::defaultValuesConfig = {{Giving(30, Coin)}};
  const LockedPiece piece = Piece(1, 2000, LockedPiece::Kind::ItemOfALook);
  VideoUnlock::CountVideo(piece);
  EXPECT_FALSE(piece.row->IsUnlocked());
  VideoUnlock::CountVideo(piece);
  EXPECT_TRUE(piece.row->IsUnlocked());
  EXPECT_EQ(*ZelqGameConstants::OutfitUnlockCount, 1);
  EXPECT_EQ(*ZelqGameConstants::ItemUnlockCounter, 1);
  EXPECT_EQ(*ZelqGameConstants::LockedItemCount, 241);
}

TEST_F(ItemVideo, OnlySoundSettingsReplaceTheBuiltInOnes) {
  Handler::defaultValuesConfig = {{Giving(30, Coin, 47)}};
  for (const char* nonsense : {"", "{", R"({"Mode": 63})", "[1]"})
    Handler::defaultValuesConfig.Apply(nonsense);
  EXPECT_TRUE(Handler::CanShowDiscountVideo(GameMode::SpecialChallenge));
  EXPECT_FALSE(Handler::CanShowDiscountVideo(GameMode::Voting));
  EXPECT_FALSE(Handler::CanShowDiscountVideo(GameMode::SuperstarStudio));
  Handler::defaultValuesConfig.Apply(R"([{"Mode": 63}])");
  EXPECT_TRUE(Handler::CanShowDiscountVideo(GameMode::SuperstarStudio));
}

using TraySequence = SmallGame;

TEST_F(TraySequence, TakesTurnsAndOutlivesTheRun) {
  const auto first = [](CurrencyType currency) {
    const auto entries = Sequence::GetInGamePromoData(currency, true);
    return entries.empty() ? "" : entries[0].ProductSKU;
  };
  Sequence::Apply(R"({"promotionSequenceCollectionList": [
      {"InGamePromotionData": [{"ProductSKU": "a"}], "promotionDataDiamond": [{"ProductSKU": "d"}]},
      {"InGamePromotionData": [{"ProductSKU": "b"}]}]})");
  for (const char* nonsense : {"{", "[]", R"({"promotionSequenceCollectionList": 3})"})
    Sequence::Apply(nonsense);
  Sequence::config = {};
  Sequence::Init();

  EXPECT_EQ(first(None), "a");
  Sequence::NextTurn(true);
  EXPECT_EQ(first(Coin), "b");
  EXPECT_EQ(first(Diamond), "d");
  EXPECT_EQ(first(Coin), "a");
  Sequence::TrayCount = 5;
  EXPECT_EQ(first(Coin), "a");
  EXPECT_EQ(first(Ticket), "");
  EXPECT_TRUE(Sequence::GetInGamePromoData(Coin, false).empty());

  Files::Data().WriteLater(Sequence::FILE_NAME, std::string("damaged"));
  Sequence::Init();
  EXPECT_EQ(first(Coin), "");
}

}  // namespace
