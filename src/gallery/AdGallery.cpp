#include "gallery/AdGallery.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "state/Wallet.h"
#include "state/facades/VideoPlacements.h"
#include "ui/currency/HeaderCoinHandler.h"

static const ComponentType<AdGallery> type;

void AdGallery::OnCreate() { ZelqAdHelper::isIngameTimeStarted = true; }

void AdGallery::OnFrame() {
  adClock->SetText(Format("{0} s since the last ad", static_cast<int>(ZelqAdHelper::interstitialTimer)));
}

void AdGallery::WatchForReward() { Watch(VideoPlacements::STORE_EARN_COIN_ID, *paysAtReward); }
void AdGallery::WatchToClose() { Watch(VideoPlacements::UNLOCK_OUTFIT_ID_W_COIN, *paysAtClose); }

void AdGallery::Watch(std::string_view placement, Node& button) {
  ending->SetText("Open");
  ZelqAdHelper::ShowRewardedVideo(*this, placement, [this, placement, &button] {
    Pay(placement, button);
  }).Then(*this, [this](const Request<Nothing>& video) {
    ending->SetText(video.done() ? "Done" : video.ending() == Ending::Refused ? "Refused" : "Failed");
  });
}

void AdGallery::Pay(std::string_view placement, Node& button) {
  constexpr auto coin = MyGame::CurrencyType::Coin;
  constexpr int coins = 100;
  Wallet::Earn({{coin, coins}});
  ZelqFireBaseEvents::RewardsByWatchVideo(placement, ZelqFireBaseEvents::VIDEO_WATCHED, coins, coins, 0, 0,
                                          "", 0);
  ZelqFireBaseEvents::CurrencyEarned("video", coin, coins);
  coinFlight->StartAnimation(coin, coins, &button, node().GetBelow<HeaderCoinHandler>()->CoinEffectPoint());
}

void AdGallery::TakeBreak() { ZelqAdHelper::CheckForInterstitial(ButtonName::next); }
void AdGallery::ShowBanner() { ZelqAdHelper::ToggleBanner(true); }
void AdGallery::HideBanner() { ZelqAdHelper::ToggleBanner(false); }
