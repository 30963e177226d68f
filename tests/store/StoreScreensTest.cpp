/*
 * Drives the store's screens in a running world: a shortcut that opens the store, the texts of a
 * bargain, the reward for a watched video and the layout of the packs. Views are instantiated by
 * name or put together by hand, fed with data, and then read back through their own fields. What
 * needs time, such as a glide or a video, gets it from RunSeconds or RunFrames between the action
 * and the check.
 */
#include <gtest/gtest.h>

#include "../ads/AdsTest.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/helpers/DataFormatter.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/StoreRelayManager.h"
#include "store/screens/OfferView.h"
#include "store/screens/StoreScene.h"
#include "store/screens/StoreShuffle.h"
#include "store/screens/StoreWidgets.h"
#include "store/screens/WatchRelayVideoSlot.h"

namespace {

class StoreScreens : public AdsTest {
 protected:
  StoreScreens() { Resources::AddFolder(ART); }
};

TEST_F(StoreScreens, AShortcutOpensOneStoreWhichGlidesToWhatWasAskedFor) {
  Zelq::GameManager::Instance();
  RunSeconds(1);
  Node& button = World::Root().AddChild("shortcut");
  button.SetActive(false);
  VisitStore& shortcut = button.Add<VisitStore>();
  // The target is static and is set before the store exists. Arriving there puts it back to NONE,
  // which is checked below.
  StoreScene::ScrollPoint(StoreSlot::Type::DIAMOND);
  shortcut.OpenStore();
  RunSeconds(0.1f);
  // A second tap 0.1 seconds after the first must not open another store, hence the single event
  // below.
  shortcut.OpenStore();
  for (int frame = 0; frame < 120; ++frame) {
    Canvases::LayOut();
    RunFrames(1);
  }
  EXPECT_EQ(Sent("\"open_store\"").size(), 1);
  EXPECT_EQ(Game::Firebase_Event_OpenEventSource, "home");
  EXPECT_EQ(StoreScene::scrollPointSlotType, StoreSlot::Type::NONE);

  const StoreScene& store = *StoreScene::Instance;
  Vec3 view[4], header[4];
  store.m_scrollRect->node().WorldCorners(view);
  store.m_scrollHeaderList[3]->node().WorldCorners(header);
  // More than 1000 shows that the content really moved; the next check wants header 3 level with
  // the view, to within 2 units.
  EXPECT_GT(store.m_scrollRect->content->anchoredPosition().y, 1000);
  EXPECT_NEAR(header[1].y, view[1].y, 2);
}

TEST_F(StoreScreens, EachPlaceNamesABargainInItsOwnWay) {
  using enum MyGame::PromotionType;
  struct Case {
    const char* view;
    MyGame::PromotionType kind;
    std::string tag, usualWithoutTag;
  };
  const std::string plain = ZelqUtilities::DataFormatter::StrikeThrough("12000");
  // What becomes of 12.5 depends on view and kind: TrayOffer cuts it to 12% for a discount but
  // keeps 12.5% for more value. The last column is the struck-out amount once the discount is 0.
  const Case cases[] = {{"OfferSlot", DiscountIAP, "12%", ""},
                        {"OfferSlot", MoreValueIAP, "12%", ""},
                        {"TrayOffer", DiscountIAP, "12% off_text", ""},
                        {"TrayOffer", MoreValueIAP, "12.5% morevalue", plain},
                        {"UTDiscountPromotion", DiscountIAP, "12.5%", ""},
                        {"UTMoreValuePromotion", MoreValueIAP, "12.5%", plain}};
  for (const Case& each : cases) {
    SCOPED_TRACE(each.view);
    auto& view = *Resources::Instantiate(each.view, World::Root()).Get<OfferView>();
    Zelq::SpecialOffer::OfferPack offer;
    offer.sku = "com.morvane.qmst.offers";
    offer.promotionType = each.kind;
    offer.StrikeThroughValue = 12000;
    offer.discount = 12.5f;
    view.Show(offer);
    EXPECT_EQ((view.m_tagLine ? view.m_tagLine : view.m_tagText)->text, each.tag);
    // The same view is shown again, so a text left over from the first offer would be noticed.
    offer.discount = 0;
    view.Show(offer);
    EXPECT_EQ(view.m_coinStrikeValue->text, each.usualWithoutTag);
  }
}

TEST_F(StoreScreens, AStepOfTheChainIsPaidAndCountedInOneSave) {
  StartKit();
  auto& slot = *Resources::Instantiate("WatchRelayVideoSlot", World::Root()).Get<WatchRelayVideoSlot>();
  // Steps count from 0, so index 2 is the one whose placement below carries a 3.
  slot.InitWatchVideoSlot(StoreSlot::Type::WATCHVIDEO,
                          Zelq::StoreRelayManager::rewardCollectionData().rewards.at(2).Rewards, 2, false);
  slot.SetState(RelayVideoPackState::ReadyToClaim);
  // The count is raised in this callback, so it is only kept if the save comes after it.
  slot.OnWatchedVideo.Add(slot, [&](int, const auto&) { ++player.WatchedVideoForCoinsCount; });
  GameDatas::instance.GameMode = GameMode::Voting;
  const int coins = player.CoinBalance, diamonds = player.DiamondBalance;
  slot.watchButton->Tap();
  RunSeconds(6);
  Close();
  RunSeconds(1);
  RestartGame();
  EXPECT_EQ(WatchRelayVideoSlot::RelayPlacement, "rv_reward_relay_3_vf");
  EXPECT_EQ(player.CoinBalance, coins + 1000);
  EXPECT_EQ(player.DiamondBalance, diamonds + 2);
  EXPECT_EQ(player.CoinsEarnedOverall, 0) << "what is given wasn't earned";
  EXPECT_EQ(player.WatchedVideoForCoinsCount, 1);
}

TEST_F(StoreScreens, PacksAreShuffledIntoTheMakersOrder) {
  Node& top = World::Root().AddChild("packs");
  // Inactive until every reference and position is set, because the shuffle does its work on
  // activation.
  top.SetActive(false);
  StoreShuffle& s = top.Add<StoreShuffle>();
  for (Ref<Node>* slot : {&s.slot_buyAll, &s.slot_valuePack, &s.slot_superSale, &s.slot_hotDeal,
                          &s.slot_steal, &s.slot_bargain, &s.slot_budget, &s.slot_noAds, &s.slot_watchVideo,
                          &s.special_offer, &s.slot_moreOffer, &s.otherPacks, &s.MainHolder}) {
    *slot = top.AddChild("slot");
    // The y of a place is its index, from 0 to 12, and so tells later who got it: slot_watchVideo
    // has index 8 in this list but ends up at 6.
    s.allSlotPositions.push_back({0, static_cast<float>(s.allSlotPositions.size())});
  }
  top.SetActive(true);
  EXPECT_FALSE(s.slot_budget->activeSelf());
  EXPECT_EQ(s.slot_watchVideo->anchoredPosition().y, 6);
  EXPECT_EQ(s.MainHolder->sizeDelta().y, 1960);
}

}  // namespace
