/*
 * Tests the choices behind promotions without building a screen: which links are followed, which
 * remote JSON is taken over, and how the sequences advance. Unusable JSON must leave the values in
 * force as they were. Recommendations, pause promotions and special offers move on with each
 * question, so the expected values depend on the order of the calls.
 */
#include <gtest/gtest.h>

#include "../state/StateTest.h"
#include "ads/AdBreaks.h"
#include "ads/offers/PromotedGames.h"
#include "ads/offers/PromotionSequences.h"
#include "base/AppSettings.h"
#include "content/PromotionPictures.h"
#include "engine/Resources.h"
#include "home/RecommendationManager.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqPlayerState.h"

using Zelq::RecommendationManager;

namespace {

class PromotionsTest : public StateTest {
 protected:
  PromotionsTest() { Resources::AddFolder(ASSETS); }

  static MODEOPTION Next(bool isFirst = false) {
    // Looks at the first entry of the chosen set only.
    return RecommendationManager::GetCurrentRecommendation(isFirst).RecommendationList.at(0).ModeOption;
  }
};

TEST_F(PromotionsTest, OnlyWebAndStoreLinksAreFollowed) {
  // The scheme may be in capitals. Refused are a scheme with nothing behind it, a leading space
  // and a line break inside.
  for (const char* good : {"https://a.example/x?y=1", "HTTP://a.example", "market://details?id=a"})
    EXPECT_TRUE(PromotedGames::IsSafeLink(good)) << good;
  for (const char* bad : {"", "https://", "file:///etc/passwd", "javascript:x", " https://a", "https://a\nb"})
    EXPECT_FALSE(PromotedGames::IsSafeLink(bad)) << bad;
}

TEST_F(PromotionsTest, TheListOfGamesEndsAtItsFirstGap) {
  // Keys count up from 1; since 2 is missing, 3 is never reached and one game is left.
  PromoCaching::AlsoPlayData = Json::Parse(R"({"1": {"campaign": "a"}, "3": {"campaign": "c"}})");
  ASSERT_EQ(PromotedGames::All().size(), 1u);
  PromoCaching::AlsoPlayData = Json::Parse("[1, 2]");
  EXPECT_TRUE(PromotedGames::All().empty());
}

TEST_F(PromotionsTest, MalformedSetsChangeNothing) {
  // The texts go from no JSON at all to a right structure with a word where ModeOption needs a
  // number.
  for (const char* text : {"", "{", "[]", R"({"list": []})", R"({"list": [3]})",
                           R"({"list": [{"RecommendationList": [{"ModeOption": "x"}]}]})"}) {
    RecommendationManager::UpdateRecommendationData(text);
    EXPECT_EQ(Next(true), MODEOPTION::SpecialEvents) << text;
  }
}

TEST_F(PromotionsTest, BreaksPayWhatTheMakersPublishIfThatMakesSense) {
  // The last text is well formed, but its 400 is turned down and the timer stays at 3.
  for (const char* text :
       {"", "{", R"({"rewards": []})", R"({"rewards": [{"Rewards": []}]})", R"({"TimerValue": 400})"}) {
    AdBreaks::UpdateFromRemote(text);
    EXPECT_EQ(AdBreaks::Collection().TimerValue, 3) << text;
    EXPECT_EQ(AdBreaks::Collection().rewards.size(), 2u) << text;
  }
  // A usable set replaces the rewards as a whole: one is left where there were two. It needs no
  // TimerValue.
  AdBreaks::UpdateFromRemote(R"({"rewards": [{"Rewards": [{"SelectedType": 1, "Amount": 300}]}]})");
  ASSERT_EQ(AdBreaks::Collection().rewards.size(), 1u);
  EXPECT_EQ(AdBreaks::Collection().rewards.front().Rewards.front().Amount, 300);
}

TEST_F(PromotionsTest, LaterSetsGoRoundAndASingleOneIsNotReadPast) {
  using enum MODEOPTION;
  RecommendationManager::UpdateRecommendationData(R"({"list": [
      {"RecommendationList": [{"ModeOption": 0}]}, {"RecommendationList": [{"ModeOption": 4}]},
      {"RecommendationList": [{"ModeOption": 2}]}, {"RecommendationList": [{"ModeOption": 6}]}]})");
  // Without isFirst the set at the front is left out: the options 4, 2 and 6 come in turn, then 4
  // again, which counts as one loop.
  for (const MODEOPTION expected : {MiniGame, Voting, IAP, MiniGame}) EXPECT_EQ(Next(), expected);
  EXPECT_EQ(ZelqPlayerState::RecommendationPopupLoopCount, 1);
  RecommendationManager::UpdateRecommendationData(
      R"({"list": [{"RecommendationList": [{"ModeOption": 2}]}]})");
  // With a single set there is no later one to give, so the answer is MiniGame; only isFirst
  // reaches the set itself, whose option 2 is Voting.
  EXPECT_EQ(Next(), MiniGame);
  EXPECT_EQ(Next(true), Voting);
}

TEST_F(PromotionsTest, TheOfflinePackDoesNotStayInTheSequence) {
  auto& sequence = PauseScreenPromotionSeqHandler::PauseScreenPromotionCollection();
  AppSettings::Set("device.network", "none");
  // Offline this pack is given in place of the sequence. Back online the three regular entries
  // follow, and it is not among them.
  EXPECT_EQ(sequence.GetPromoData()->id, "com.morvane.qmst.coinpack4");
  AppSettings::Set("device.network", "wifi");
  for (const char* id : {"com.morvane.qmst.diamondpack2", "cupcake_lane", "com.morvane.qmst.coinpack2"})
    EXPECT_EQ(sequence.GetPromoData()->id, id);
  // A collection without entries gives nothing instead of failing.
  EXPECT_FALSE(Zelq::Promotions::PausePromotionSequenceCollection().GetPromoData());
}

TEST_F(PromotionsTest, AStoredPlaceBeyondTheOffersBeginsAnew) {
  Zelq::Promotions::SpecialOfferSequenceCollection offers;
  EXPECT_FALSE(offers.GetOfferData());
  offers.SpecialOfferSeq = {{.specialOfferDataCollection = {{"a"}, {"b"}}}};
  // 7 lies beyond the two offers, so the first question starts at "a" and the next moves on to
  // "b".
  Preferences::SetInt("CurrentSpecialOfferIndex", 7);
  EXPECT_EQ(offers.GetOfferData()->sku, "a");
  EXPECT_EQ(offers.GetOfferData()->sku, "b");
}

}  // namespace
