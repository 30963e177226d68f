#include "store/FreeMoney.h"

#include "analytics/GAHelper.h"
#include "analytics/catalogue/VideoEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "state/Wallet.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/VideoPlacements.h"

using MyGame::CurrencyType;

namespace {

struct Gift {
  CurrencyType currency;
  const int& amount;
  std::string_view placement, event, parameter, panel;
};

const Gift& GiftOf(CurrencyType currency) {
  static const Gift coins{CurrencyType::Coin,
                          RunGlobals::StoreWatchVideoRewardCoin,
                          VideoPlacements::STORE_EARN_COIN_ID,
                          "watch_a_video_and_get_coins",
                          "source_store_coins",
                          Strings::POPUP_COIN_ADDED};
  static const Gift diamonds{CurrencyType::Diamond,
                             RunGlobals::StoreWatchVideoRewardDiamond,
                             VideoPlacements::STORE_EARN_DIAMOND_ID,
                             "watch_a_video_and_get_diamonds",
                             "source_store_diamonds",
                             Strings::POPUP_DIAMOND_ADDED};
  return currency == CurrencyType::Diamond ? diamonds : coins;
}

}  // namespace

int FreeMoney::AmountOf(CurrencyType currency) { return GiftOf(currency).amount; }
std::string_view FreeMoney::PlacementOf(CurrencyType currency) { return GiftOf(currency).placement; }

void FreeMoney::VideoWatched(CurrencyType currency) {
  const Gift& gift = GiftOf(currency);
  const int coins = gift.currency == CurrencyType::Coin ? gift.amount : 0;
  GameDatas::video_count_source = "store";
  Wallet::Grant({{gift.currency, gift.amount}}, {}, {.toCloud = true});
  GAHelper::LogFireBaseEvent(gift.event, gift.parameter, gift.amount, true);
  ZelqFireBaseEvents::RewardsByWatchVideo(gift.placement, ZelqFireBaseEvents::VIDEO_WATCHED, coins, coins,
                                          gift.amount - coins, 0, "", 0);
  ZelqFireBaseEvents::CurrencyEarned("video", gift.currency, gift.amount);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, gift.panel);
}
