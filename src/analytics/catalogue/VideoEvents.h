#pragma once

#include "analytics/ZelqFireBaseEvents.h"

namespace Ads {
struct Impression;
}

// Videos for rewards, what keeps them away, and what advertisements bring.
namespace ZelqFireBaseEvents {

// ---- No video
void TriggerSearchForAdsEvents(std::string_view placement, std::string_view location,
                               std::string_view action);
void TriggerSearchForAdsTryAgianEvents(std::string_view action, std::string_view location,
                                       std::string_view placement);
void TriggerNoInternetEvents(std::string_view type, std::string_view action);
void TriggerNoInternetEventOthers(std::string_view action, std::string_view source);
// Remembers where a video with this placement is offered, and returns it.
const std::string& HandleSource(std::string_view rewardType);

// ---- What a video has brought
// An interstitial may have stood in for it.
void VideoKind(Parameters& parameters);
// `rewardType` is the placement, `eventType` one of these.
inline constexpr int VIDEO_WATCHED = 0, VIDEO_OFFLINE = 1;
void RewardsByWatchVideo(std::string_view rewardType, int eventType, int reward, int coinsEarned,
                         int diamondEarned, int multiplier, std::string_view prizeName, int ticketEarned);
void DoubleCoins();
void RewardMultiplier(std::string_view action, int multiplier);
void FirstTimeRewardMultiplier(std::string_view action);
void FreeGiftEvent(std::string_view item_type, bool isCoin, int rewardCoin, int rewardDiamond);
// Any income, after it was credited; `param` says what for: "levels", "video".
void CurrencyEarned(std::string_view param, MyGame::CurrencyType type, int reward);
void TriggerCurrencyRewardPopup(GameAction action, int itemIndex, std::string_view source,
                                std::string_view currencyType, int Coinamount, int Diamondamount,
                                int TicketCount, std::string_view buttonName);

// ---- Milestones; the attribution service is told too
void WatchRewardsAdsCount(int rewardAdsWatched);
void WatchCombinedAdsCount(int rewardAdsWatched);
void RetentionEvent(int dayCount);

// ---- What advertisements earn: revenue in dollars, totals in cents
void AdValueEvent(std::string_view ad_unit, float revenue, std::string_view precision, float lifetime_revenue,
                  std::string_view placement_id, const Ads::Impression& adInfo);
void LTVCohortEvents(int count, float lifetime_revenue, std::string_view placement_id, float banner_revenue,
                     float interstitial_revenue, float rewarded_revenue);

}  // namespace ZelqFireBaseEvents
