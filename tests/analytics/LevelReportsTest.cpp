#include <gtest/gtest.h>

#include "../state/SmallGame.h"
#include "Sent.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/StoreEvents.h"
#include "analytics/catalogue/StylingEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "base/Text.h"
#include "core/services/RemoteConfigManager.h"
#include "levels/ChapterUnlockHandler.h"
#include "results/ScoreCalculator.h"
#include "store/VideoUnlock.h"
#include "styling/StylingState.h"

namespace {

using namespace ZelqFireBaseEvents;
using MyGame::Category;
using MyGame::CurrencyType;
using Game = ZelqGameConstants;

struct OpenScreen : StylingState {};

class LevelReports : public SmallGame {
 protected:
  LevelReports() {
    RemoteConfigManager::IsFirebaseInitialized = true;
    RemoteConfigManager::OnFirebaseInitedAction.Raise();
    Sent();
  }

  // Each of the parts, in this order.
  static testing::AssertionResult Told(std::initializer_list<std::string_view> parts) {
    const std::string sent = Sent();
    size_t from = 0;
    for (const std::string_view part : parts) {
      from = sent.find(part, from);
      if (from == std::string::npos) return testing::AssertionFailure() << part << " is not in " << sent;
    }
    return testing::AssertionSuccess();
  }

  GameDatas& run = GameDatas::instance;
  Zelq::GameManager& match = Zelq::GameManager::Instance();
};

TEST_F(LevelReports, ALookIsToldByHowItsItemsCameToThePlayer) {
  const OpenScreen screen;
  match.UpdatePurchasedItem("bag_4");
  for (const char* bag : {"bag_3", "bag_4", "bag_5", "bag_9"}) match.InitModelAppliedItem(bag, Category::Bag);
  match.InitModelAppliedItem("", Category::Hair);
  match.UpdateAllItemsList();
  EXPECT_EQ(Join(match.AllAppliedItemsList, " "), "bag_3 bag_9 bag_4 bag_5 bag_5");

  FreeAssetSubmit();
  EXPECT_EQ(Sent(), "");
  AssetSubmitLevel();
  EXPECT_TRUE(Told({R"("free_asset_id":"bag_3,bag_9,hair_0","free_asset_count":3)",
                    R"("locked_asset_id":"bag_4,bag_5")", R"("hot_asset_id":"none")",
                    R"("closet_asset_id":"bag_5")", R"("relevant_asset_id":"bag_4")",
                    R"("relevant_free_asset_id":"bag_3")", R"("total_asset_count":6})"}));

  // In the next level the bought bag comes from the closet.
  match.ResetModelAppliedItem();
  match.InitModelAppliedItem("bag_4", Category::Bag);
  EXPECT_EQ(match.applied.general.closet.Ids(), "bag_4");
}

TEST_F(LevelReports, ScoringTellsOfThePlayersLookAlone) {
  EventInfo mine, theirs;
  mine.setValues(Category::Bag, 9);
  mine.setValues(*ZelqPlayerState::GetTable(Category::Jewellery, "jewellery_2"));
  theirs.setValues(Category::Bag, 5);
  match.currentPlayerEvent = &mine;
  match.currentOpponentEvent = &theirs;
  match.ItemCategory = {Category::Bag, Category::Jewellery};
  for (const bool isOpponent : {false, false, true}) ScoreCalculator::CalculateScoreV2(isOpponent);
  FreeAssetSubmit();
  ApplyAssetsJewelleries();
  EXPECT_TRUE(
      Told({R"("locked_item":"no","free_asset_id":"bag_9,jewellery_2")",
            R"("free_asset_id":"jewellery_2","free_category_placement_name":"wrist","free_asset_count":1)"}));
}

TEST_F(LevelReports, ASubmitTellsTheMatchAndTheBalances) {
  run.GameMode = GameMode::Multiplayer;
  run.myCurrentScore = 72;
  run.botScore = 65;
  player.CoinBalance = 100;
  SubmitLook(50, 0, 80.5f, 10, 0);
  EXPECT_TRUE(Told({R"(submit_level{"result":"win","time_spent":0,"bot_score":6,)",
                    R"("closing_coin_balance":160,)", R"("level_time":80.5)"}));

  run.GameMode = GameMode::SinglePlayer;
  gameData.DiamondRange = 0;
  SubmitLevel(50, 0, 80.5f, 10, 0);
  EXPECT_TRUE(Told({R"(submit_level_endscreen{"content_name")",
                    R"("count_coins":50,"closing_coin_balance":100,"count_tickets":0)"}));
}

TEST_F(LevelReports, OneStartTellsHowItsModeWasOpened) {
  run.GameMode = GameMode::Multiplayer;
  Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEvents("by_video");
  for (const char* source : {"ftue", "list", "list"}) StartLevel(source, -1);
  EXPECT_TRUE(Told({R"("source":"ftue")", R"("source":"by_video")", R"("source":"list")"}));

  Game::GamePlayCount = 25;
  SECarouselSource = GameScreen::spl_event_carousel;
  StartLevel("list", -1);
  EXPECT_TRUE(Told({R"("source":"spl_event_carousel"} gameplay_25{"count":25})"}));
}

TEST_F(LevelReports, ALevelThatIsNotKnownIsLeftOut) {
  player.lastPlayedData = {3, GameMode::SpecialEvents};  // in an earlier run
  LogSuperstarStudioLockedBatchPopUp(GameAction::shown, "home", "", "1_10");
  EXPECT_FALSE(Contains(Sent(), "level_name"));
  player.lastPlayedData = {};
  LogVotingDisplayLevelSelectEvent(GameAction::shown, ButtonName::play, 1, "");
  EXPECT_TRUE(Told({R"(display_levelselect_vf_event{"content_name":"voting_feature","action":"shown")"}));
}

TEST_F(LevelReports, TheScoreCardTellsWhatIsMissing) {
  DisplayStyleScore("shown", {{Category::Dress, 3}, {Category::Shoes, 0}, {Category::Bag, 2}}, "", "none");
  EXPECT_TRUE(Told(
      {R"("Dress":3,"Shoes":0,"Bag":2,"selected":"dress,bag","selected_count":2,"unselected":"shoes")"}));
}

TEST_F(LevelReports, AnUnlockTellsWhatWasPaid) {
  OpenScreen screen;
  screen.lockedItemCategory = LockedItemCategory("bag_6", CurrencyType::Diamond, 12);
  screen.VideoCount = 2;
  player.BoughtDiamond = 8;
  AssetsUnlockSpecific("bag_6", "bag", 10, CurrencyType::Diamond, "locked");
  EXPECT_TRUE(Told({R"("diamond_value":10,"diamond_source":"bought"} unlock_item{"count_diamonds":10,)",
                    R"("source":"assets_tray_diamonds")",
                    R"("count_total_diamonds":12,"combine_unlock":"diamonds_video")",
                    R"("diamonds_spent":"bought"})"}));
  AssetsUnlockSpecific("bag_3", "bag", 0, CurrencyType::None, "relevant_free");
  EXPECT_TRUE(Told({R"("timer_video":"unlocked"} unlock_item)", R"("type":"","currency_type":"tickets")"}));

  Game::InGameVideoFrom = Game::INGAME_COIN_STORE;
  ZelqAdHelper::lastVideoType = ZelqAdHelper::RV_REWARDED;
  adsEventIngameScource = "retry_yes";
  AssetUnlockByVideo(2, true, LockedPiece::OfALook(Bag(6), *screen.lockedItemCategory), CurrencyType::Ticket);
  EXPECT_TRUE(Told(
      {R"("source_type":"retry_ads","source":"assets_tray_no_tickets_retry","type":"assets_video_no_diamonds_sp","action":"video")"}));

  MinigamePopupSource = GameScreen::insufficient_tray;
  LogUnlockItemMiniGame("spin_wheel", "", false, 0, 5, 2);
  EXPECT_TRUE(Told(
      {R"("currency_type":"tickets","count_tickets":2,"action":"video","source":"insufficient_tray_diamonds"})"}));
}

TEST_F(LevelReports, AVideoTellsThePriceOfTheItemThatItWasAskedFor) {
  OpenScreen screen;
  const LockedPiece wanted = LockedPiece::OfALook(Bag(4), {"bag_4", CurrencyType::Coin, 1000});
  screen.lockedItemCategory = LockedItemCategory("bag_6", CurrencyType::Diamond, 12);
  AssetUnlockByVideo(1, true, wanted, CurrencyType::Coin);
  EXPECT_TRUE(Told({R"("item_name":"bag_4",)", R"("count_total_coins":1000,)"}));
}

TEST_F(LevelReports, AModeOpenedByPlayingCostsNothing) {
  MultiplayerChapterUnlock(false, false, 0, "", "levels", "chapter_locked", 5000, CurrencyType::Coin);
  EXPECT_TRUE(Told({R"("currency_type":"none","count_video":0,"level_unlocked":"1_367")"}));
  MultiplayerChapterUnlock(true, true, 3, "rv", "home", "chapter_locked", 4, CurrencyType::Ticket);
  EXPECT_TRUE(Told({"unlock_item_attempt",
                    R"("count_tickets":4,"count_video_value_tickets":3000,"count_video":3,"action")"}));
}

TEST_F(LevelReports, APurchaseIsCountedAndTellsItsPack) {
  using enum MyGame::IapRewardType;
  Game::IapRewardToBeAdded = {{Coin, 100}, {Ticket, 0}, {Diamond, 5}};
  IAPBuy("pack", "Pack", "", "store", "none", false);
  EXPECT_TRUE(Told({"bought_iap iap_buy",
                    R"("level":1,"coins_count":100,"diamonds_count":5,"currency_type":"coins_diamonds")"}));
  EXPECT_EQ(player.BuyCounter, 1);
}

TEST_F(LevelReports, TheRowOfModesTellsItsSwitch) {
  constexpr std::pair<const char*, const char*> cases[] = {{R"({"endscreen":0})", R"("off","action":"hide")"},
                                                           {R"({"endscreen":1})", R"("on","action":"tap")"},
                                                           {"{}", R"("off","action":"tap")"}};
  for (const auto& [toggles, told] : cases) {
    run.UpdateBUDVisiblevalues(toggles);
    TriggerDisplayBUD(GameMode::NONE, GameAction::tap, true, -3);
    EXPECT_TRUE(
        Told({"get_bud_dynamics_status", "display_bud_moregames", R"("count_level_remaining":0)", told}));
  }
}

}  // namespace
