/*
 * Builds the promotion screens from resources and checks what they display: the turns of the
 * result corner, the picture that replaces an unreadable one, and the seal on an offer. The corner
 * moves on by one promotion with each HandleDisplayedPromo, so the order of the calls is part of
 * the test.
 */
#include <gtest/gtest.h>

#include "AdsTest.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/screens/AlsoPlayManager.h"
#include "ads/screens/PromotionPages.h"
#include "content/PromotionPictures.h"
#include "core/GameManager.h"
#include "engine/ui/Image.h"
#include "platform/Files.h"

namespace {

class PromotionCorners : public AdsTest {
 protected:
  PromotionCorners() { Resources::AddFolder(ART); }
};

TEST_F(PromotionCorners, TheResultPromotesInTurnWhereTheStreakLeavesRoom) {
  Zelq::GameManager::Instance();
  RunSeconds(1);
  Game::CanShowRewardStreak = false;
  Game::m_alsoPlaySeqList = "no_ads,alsoplay,multiplayer,iap";
  Game::MultiPlayerUnlocked = 1;
  PromotionsManager::IsRemoteDataFetched = PromoCaching::upsellLoaded = PromoCaching::alsoplayLoaded = true;
  PromoCaching::AlsoPlayData = Json::Parse(R"({"1": {"campaign": "first"}, "2": {"campaign": "second"}})");

  auto& corner = *Resources::Instantiate("ResultCorner", World::Root()).Get<AlsoPlayManager>();
  RunFrames(2);
  corner.HandleDisplayedPromo();
  const auto shown = [&] {
    // An active game panel hides the question of the offer; only without it is the pack's sku
    // read.
    return corner.m_alsoPlayPanel->active() ? "game" : corner.endScreenOffer->DisplayOfferPackSku();
  };
  EXPECT_EQ(shown(), "com.morvane.qmst.removeads");
  for (const char* campaign : {"first", "second"}) {
    // Checked before the turn as well, so that the report is tied to the game being shown and not
    // to the data being loaded.
    EXPECT_TRUE(Sent(campaign).empty());
    corner.HandleDisplayedPromo();
    EXPECT_EQ(shown(), "game");
    EXPECT_FALSE(Sent(campaign).empty());
  }
  corner.HandleDisplayedPromo();
  EXPECT_NE(shown().find(".offers"), std::string::npos) << shown();

  player.RemoveAds = 1;
  // The round would begin again with no_ads, but a player without ads gets a game instead.
  corner.HandleDisplayedPromo();
  EXPECT_EQ(shown(), "game");

  // Hidden first, so that the unknown name is seen to leave the panel off.
  corner.HideAlsoPlayPromotion();
  corner.ShowAlsoPlayPromotion("no such game");
  EXPECT_NE(shown(), "game");
  corner.ShowAlsoPlayPromotion("second");
  EXPECT_EQ(shown(), "game");
}

TEST_F(PromotionCorners, ABrokenPictureGivesWayToTheBuiltInOne) {
  // The file exists but holds plain text, so it is the decoding that fails and not the lookup.
  Files::Data().Write("broken.alsoplay", "no picture");
  Node& poster = World::Root().AddChild("poster");
  const Image& image = poster.Add<Image>();
  auto& stored = poster.Add<StoredPicture>();
  stored.builtIn = "promotions/cupcake_lane";
  stored.Show(Files::Data().PathOf("broken.alsoplay"));
  RunSeconds(0.5f);
  EXPECT_EQ(image.picture, Resources::Sprite("promotions/cupcake_lane"));
}

TEST_F(PromotionCorners, OnlyADiscountHasASeal) {
  Zelq::SpecialOffer::OfferPack offer;
  offer.sku = "com.morvane.qmst.offers";
  for (const char* page : {"UTDiscountPromotion", "UTMoreValuePromotion"})
    for (const float discount : {0.f, 50.f}) {
      // Both pages are built with 0 and with 50, and the seal must be there only for 50.
      offer.discount = discount;
      auto& promotion = *Resources::Instantiate(page, World::Root()).Get<InAppPromotion>();
      promotion.Init(offer);
      EXPECT_EQ(promotion.seal->active(), discount > 0) << page;
    }
}

}  // namespace
