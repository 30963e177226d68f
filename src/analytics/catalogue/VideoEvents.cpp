#include "analytics/catalogue/VideoEvents.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "ads/VideoLists.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/AdjustEventHandler.h"
#include "analytics/GAHelper.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Log.h"
#include "core/GameDatas.h"
#include "platform/Ads.h"
#include "rewards/FreeGift.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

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
                                     IfAny("type", type),
                                     IfAny("source", HandleSource(type))});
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
  if (rewardType == Game::DAILY_REWARD_ID) AD_SOURCE = WordFor(MinigamePopupSource);
  if (const std::string_view source = VideoLists::SourceOf(rewardType); !source.empty()) AD_SOURCE = source;
  return AD_SOURCE;
}

// ---- What a video has brought

namespace ZelqFireBaseEvents {
namespace {

void Add(Parameters& parameters, std::initializer_list<Detail> details) {
  for (const Detail& each : details) each.AddTo(parameters);
}

// One video and its reward, as both of its reports tell them.
struct VideoReport {
  std::string_view placement;
  bool isWatched;
  int reward, coins, diamonds, tickets, multiplier;

  void RewardsByWatchVideoAttempt(Parameters& parameters) const {
    AD_SOURCE = VideoLists::GivesFreeItem(placement) ? "ingame" : Source();
    Add(parameters, {{"type", placement}, ContentName, Level, ModelType});
    AddReward(parameters);
    AddMilestone(parameters);
    AddCount(parameters);
  }

  void AddResult(Parameters& parameters, std::string_view prizeName) const {
    AD_SOURCE = Source();
    Add(parameters, {{"type", placement}, ContentName});
    AddReward(parameters);
    AddCount(parameters);
    AddMilestone(parameters);
    Add(parameters, {IfAny("reward_type", prizeName), Level});
  }

 private:
  std::string Source() const {
    if (placement == Game::MEGA_REWARD_DOUBLE_FFO) return "ffo_event_mega_reward";
    if (VideoLists::GivesFreeMoney(placement)) return "store";
    if (VideoLists::DoublesMilestone(placement) || placement == Game::MEGA_REWARD_DOUBLE)
      return "spl_event_bonus_reward";
    return VideoLists::SourceOf(placement) == "ingame" ? "ingame" : WordFor(MinigamePopupSource);
  }

  std::string_view CurrencyType() const {
    if (coins > 0 && diamonds > 0) return tickets > 0 ? "coins_diamonds_tickets" : "coins_diamonds";
    if (coins > 0) return "coins";
    if (diamonds > 0) return "diamonds";
    return tickets > 0 ? "tickets" : "";
  }

  void AddReward(Parameters& parameters) const {
    const std::string& theme = GameDatas::instance.ThemeTagName;
    Add(parameters, {ModeEvent,
                     ThemeTag,
                     {"action", "video"},
                     {"level_category", theme.empty() ? "none" : theme},
                     {"source", AD_SOURCE},
                     {"count_coins", coins},
                     CanvasPanel,
                     LevelName});
    if (Game::DiamondRange > 0) {
      Add(parameters,
          {{"count_diamonds", diamonds}, {"count_tickets", tickets}, IfAny("currency_type", CurrencyType())});
    }
    Add(parameters, {IfPositive("multiplier", multiplier)});
    if (FreeGift::openLayout == FreeGift::Layout::First)
      Add(parameters, {{"item_type", FreeGift::isVIPButtonTapped ? "vip_gift" : "free_gift"}});
    if (FreeGift::openLayout == FreeGift::Layout::Second)
      Add(parameters, {{"item_type", "gift_box"}, {"item_name", FreeGift::giftSelected}});
  }

  void AddMilestone(Parameters& parameters) const {
    if (!VideoLists::DoublesMilestone(placement)) return;
    Add(parameters, {{"item_type", "milestone_reward"},
                     {"item_name", "milestone_bonus"},
                     {"item_no", Game::MilestoneRewardCount}});
  }

  void AddCount(Parameters& parameters) const {
    if (isWatched)
      Add(parameters, {{"count", std::to_string(VideoLists::IsCounted(placement) ? reward : 1)}});
  }
};

}  // namespace
}  // namespace ZelqFireBaseEvents

void ZelqFireBaseEvents::VideoKind(Parameters& parameters) {
  Detail("action", ZelqAdHelper::IsRvInterstitial() ? "rv_to_interstitials" : "video").AddTo(parameters);
}

void ZelqFireBaseEvents::RewardsByWatchVideo(std::string_view rewardType, int eventType, int reward,
                                             int coinsEarned, int diamondEarned, int multiplier,
                                             std::string_view prizeName, int ticketEarned) {
  const VideoReport video{
      rewardType, eventType == VIDEO_WATCHED, reward, coinsEarned, diamondEarned, ticketEarned, multiplier};
  Guarded("unlock_item", [&] {
    Parameters parameters;
    video.RewardsByWatchVideoAttempt(parameters);
    // An attempt that came to nothing goes out at the head of the result.
    if (video.isWatched) GAHelper::Send("unlock_item_attempt", std::exchange(parameters, {}));
    video.AddResult(parameters, prizeName);
    GAHelper::Send("unlock_item", std::move(parameters));
  });
  AD_PLACEMENT = rewardType;
}

void ZelqFireBaseEvents::DoubleCoins() { Send("double_coins", {ContentName}); }

void ZelqFireBaseEvents::RewardMultiplier(std::string_view action, int multiplier) {
  Send("display_rewards_multiplier", {ContentName,
                                      LevelName,
                                      ModeEvent,
                                      ThemeTag,
                                      Level,
                                      LevelCategory,
                                      {"action", action},
                                      {"type", "rewards_video_multipler"},
                                      IfPositive("multiplier", multiplier),
                                      {"source", "levelend"}});
}

void ZelqFireBaseEvents::FirstTimeRewardMultiplier(std::string_view action) {
  Send("tap_ftue_claim_now_button",
       {ContentName, ModeEvent, ThemeTag, Level, {"action", action}, {"button_name", "multiplier"}});
}

void ZelqFireBaseEvents::FreeGiftEvent(std::string_view item_type, bool isCoin, int rewardCoin,
                                       int rewardDiamond) {
  Send("select_freegift",
       {{"action", "tap"},
        {"item_type", item_type},
        ContentName,
        LevelName,
        ModeEvent,
        ThemeTag,
        Level,
        isCoin ? Detail("count_coins", rewardCoin) : IfPositive("count_diamonds", rewardDiamond),
        {"source", MinigamePopupSource}});
}

void ZelqFireBaseEvents::CurrencyEarned(std::string_view param, MyGame::CurrencyType type, int reward) {
  if (type == MyGame::CurrencyType::None) return;
  const std::string total = Format("total_{0}_", CurrencyWord(type));
  GAHelper::UserProperty(total + "earned", reward);
  GAHelper::UserProperty(total + "balance", ZelqPlayerState::GetCurrencyBalance(type));
  Send(total + "earned", {ContentName, LevelName, ModeEvent, ThemeTag, Level, {param, reward}});
}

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

void ZelqFireBaseEvents::WatchRewardsAdsCount(int rewardAdsWatched) {
  constexpr int milestones[] = {5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100};
  if (!Holds(milestones, rewardAdsWatched)) return;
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
  if (!Holds(milestones, dayCount)) return;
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
  Guarded("an analytics event", [&] {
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
