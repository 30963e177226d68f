#pragma once

#include "analytics/EventContext.h"

namespace Ads {
struct Impression;
}

// Videos for rewards, what keeps them away, and what advertisements bring.
class VideoEvents : public EventContext {
 public:
  // ---- No video
  static void TriggerSearchForAdsEvents(std::string_view placement, std::string_view location,
                                        std::string_view action);
  static void TriggerSearchForAdsTryAgianEvents(std::string_view action, std::string_view location,
                                                std::string_view placement);
  static void TriggerNoInternetEvents(std::string_view type, std::string_view action);
  static void TriggerNoInternetEventOthers(std::string_view action, std::string_view source);
  // Remembers where a video with this placement is offered, and returns it.
  static const std::string& HandleSource(std::string_view rewardType);

  // ---- What a video has brought
  static void TriggerCurrencyRewardPopup(GameAction action, int itemIndex, std::string_view source,
                                         std::string_view currencyType, int Coinamount, int Diamondamount,
                                         int TicketCount, std::string_view buttonName);

  // ---- Milestones; the attribution service is told too
  static void WatchRewardsAdsCount(int rewardAdsWatched);
  static void WatchCombinedAdsCount(int rewardAdsWatched);
  static void RetentionEvent(int dayCount);

  // ---- What advertisements earn: revenue in dollars, totals in cents
  static void AdValueEvent(std::string_view ad_unit, float revenue, std::string_view precision,
                           float lifetime_revenue, std::string_view placement_id,
                           const Ads::Impression& adInfo);
  static void LTVCohortEvents(int count, float lifetime_revenue, std::string_view placement_id,
                              float banner_revenue, float interstitial_revenue, float rewarded_revenue);
};
