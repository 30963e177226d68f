#include "analytics/catalogue/VideoEvents.h"

#include <algorithm>
#include <iterator>
#include <map>

#include "analytics/AdjustEventHandler.h"
#include "base/Format.h"
#include "base/Log.h"
#include "core/GameDatas.h"
#include "engine/Resources.h"
#include "platform/Ads.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;

// ---- No video

void ZelqFireBaseEvents::TriggerSearchForAdsEvents(std::string_view placement, std::string_view location,
                                                   std::string_view action) {
  Send("display_searching_ads_popup", {ContentName,
                                       ModeEvent,
                                       ThemeTag,
                                       {"action", action},
                                       {"ad_unit", ""},
                                       {"type", placement},
                                       {"source", location},
                                       {"count_sec", Game::LookingForAdTime},
                                       LevelCategory,
                                       Level});
}

void ZelqFireBaseEvents::TriggerSearchForAdsTryAgianEvents(std::string_view action, std::string_view location,
                                                           std::string_view placement) {
  Send("display_searching_ads_try_again", {ContentName,
                                           ModeEvent,
                                           ThemeTag,
                                           Level,
                                           LevelCategory,
                                           {"action", action},
                                           {"ad_unit", ""},
                                           {"type", placement},
                                           {"source", location},
                                           {"count_sec", Game::LookingForAdTime}});
}

void ZelqFireBaseEvents::TriggerNoInternetEvents(std::string_view type, std::string_view action) {
  Send("display_no_internet_popup", {ContentName,
                                     ModeEvent,
                                     ThemeTag,
                                     Level,
                                     LevelCategory,
                                     {"action", action},
                                     {"type", type},
                                     {"source", HandleSource(type)}});
}

void ZelqFireBaseEvents::TriggerNoInternetEventOthers(std::string_view action, std::string_view source) {
  const std::string& theme = GameDatas::instance.ThemeTagName;
  Send("display_no_internet_popup", {ContentName,
                                     ModeEvent,
                                     ThemeTag,
                                     {"action", action},
                                     {"source", source},
                                     IfAny("scenario", scenario_param),
                                     {"level_category", theme.empty() ? "Party" : theme},
                                     IfAny("button_name", Game::Firebase_Event_No_Internet_ButtonSource),
                                     Level});
}

const std::string& ZelqFireBaseEvents::HandleSource(std::string_view rewardType) {
  static const std::map<std::string, std::string, std::less<>> sources = [] {
    std::map<std::string, std::string, std::less<>> sourceOf;
    const Json table = Json::Parse(Resources::Text("analytics/VideoSources").value_or(""));
    for (const auto& [source, placements] : table.members()) {
      for (const Json& placement : placements.items()) sourceOf[placement.Text()] = source;
    }
    return sourceOf;
  }();
  if (rewardType == Game::DAILY_REWARD_ID) AD_SOURCE = WordFor(MinigamePopupSource);
  if (const auto found = sources.find(rewardType); found != sources.end()) AD_SOURCE = found->second;
  return AD_SOURCE;
}

// ---- What a video has brought

void ZelqFireBaseEvents::TriggerCurrencyRewardPopup(GameAction action, int itemIndex, std::string_view source,
                                                    std::string_view currencyType, int Coinamount,
                                                    int Diamondamount, int TicketCount,
                                                    std::string_view buttonName) {
  Send("currency_reward_popup", {{"item_name", Format("reward_streak_{0}", itemIndex)},
                                 Level,
                                 {"action", action},
                                 IfAny("button_name", buttonName),
                                 {"source", source},
                                 IfPositive("count_coins", Coinamount),
                                 IfPositive("count_diamonds", Diamondamount),
                                 IfPositive("count_tickets", TicketCount),
                                 {"currency_type", currencyType},
                                 LevelName,
                                 ModeEvent,
                                 ContentName});
}

// ---- Milestones

static bool IsOneOf(const auto& milestones, int count) {
  return std::ranges::find(milestones, count) != std::end(milestones);
}

void ZelqFireBaseEvents::WatchRewardsAdsCount(int rewardAdsWatched) {
  constexpr int milestones[] = {5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100};
  if (!IsOneOf(milestones, rewardAdsWatched)) return;
  const std::string event = Format("watch_rewarded_ads_{0}", rewardAdsWatched);
  Send(event, {{"count", std::to_string(rewardAdsWatched)}});
  AdjustEventHandler::TrackEvent(event);
}

void ZelqFireBaseEvents::WatchCombinedAdsCount(int rewardAdsWatched) {
  constexpr int step = 5, last = 50;
  if (rewardAdsWatched < step || rewardAdsWatched > last || rewardAdsWatched % step != 0) return;
  const std::string event = Format("ads_watched_{0}", rewardAdsWatched);
  Send(event, {ModeEvent,
               {"rewarded_video", std::to_string(Game::RewardVideoCounter)},
               {"interstitials", std::to_string(Game::InterstitialCounter)},
               {"rv_to_interstitials", std::to_string(Game::RewardedInterstitialCounter)}});
  AdjustEventHandler::TrackEvent(event);
}

void ZelqFireBaseEvents::RetentionEvent(int dayCount) {
  constexpr int milestones[] = {1, 2, 3, 7, 14, 21, 28, 45, 90};
  if (!IsOneOf(milestones, dayCount)) return;
  const std::string day = Format("day_{0}", dayCount);
  AdjustEventHandler::TrackEvent(day);
  Send("get_user_" + day, {{"action", day}});
}

// ---- What advertisements earn

void ZelqFireBaseEvents::AdValueEvent(std::string_view ad_unit, float revenue, std::string_view precision,
                                      float lifetime_revenue, std::string_view placement_id,
                                      const Ads::Impression& adInfo) {
  Send("ad_value", {ContentName,
                    Level,
                    {"ad_unit", ad_unit},
                    {"revenue", revenue},
                    {"value", revenue},
                    LevelName,
                    ModeEvent,
                    ThemeTag,
                    LevelCategory,
                    {"currency", "USD"},
                    {"precision", precision},
                    {"lifetime_revenue", lifetime_revenue},
                    {"game_screen", GetSceneForAnalytics()},
                    {"timer", timer},
                    {"type", placement_id}});
  // The analytics service's own event for this, which doesn't wait for anything.
  Guarded("ad_impression", [&] {
    Analytics::LogEvent("ad_impression", {{"ad_platform", "mediation"},
                                          {"ad_source", adInfo.adNetwork},
                                          {"ad_unit_name", adInfo.instanceName},
                                          {"ad_format", adInfo.adUnit},
                                          {"currency", "USD"},
                                          {"value", double{static_cast<float>(adInfo.revenue.value())}}});
  });
}

void ZelqFireBaseEvents::LTVCohortEvents(int count, float lifetime_revenue, std::string_view placement_id,
                                         float banner_revenue, float interstitial_revenue,
                                         float rewarded_revenue) {
  Send(Format("ad_ltv_{0}", count), {ContentName,
                                     Level,
                                     ModeEvent,
                                     ThemeTag,
                                     {"lifetime_revenue", lifetime_revenue},
                                     {"banner_revenue", banner_revenue},
                                     {"interstitial_revenue", interstitial_revenue},
                                     {"rewarded_revenue", rewarded_revenue},
                                     {"game_screen", GetSceneForAnalytics()},
                                     {"type", placement_id}});
}
