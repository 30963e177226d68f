#include "analytics/catalogue/PromotionEvents.h"

#include "ads/offers/OfferPack.h"
#include "analytics/catalogue/SetEvents.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/services/DateMaster.h"
#include "home/RecommendationManager.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace ZelqFireBaseEvents {
namespace {

GameMode Played() { return GameDatas::instance.GameMode; }

bool IsOlderMode() {
  return Played() == GameMode::SinglePlayer || Played() == GameMode::Multiplayer ||
         Played() == GameMode::SuperstarStudio;
}

std::string DaysSinceInstall() {
  return ToText(DateMaster::instance ? static_cast<int>(DateMaster::instance->returnDays()) : 0);
}

std::string PositionText(const Zelq::RecommendationList& entry) {
  if (entry.ModeOption == MODEOPTION::SpecialEvents) return "spl_event";
  if (entry.ModeOption == MODEOPTION::SpecialChallenge) return "ffo_event";
  const auto* banner = Zelq::RecommendationManager::GetDataPerMode(entry.ModeOption, entry.Sequence);
  if (!banner) return {};
  return ToLower(entry.ModeOption == MODEOPTION::IAP ? banner->iapName : banner->buttonName);
}

Detail EventName(const Zelq::RecommendationList& entry, const std::string& suffix = "") {
  if (entry.ModeOption == MODEOPTION::SpecialEvents)
    return {"spl_event_name" + suffix, GetSpecialEventName(entry.Sequence)};
  return {"ffo_event_name" + suffix, GetSpecialChallengeName(entry.Sequence)};
}

}  // namespace

// ---- Offers

void UpsellPopup(std::string_view actionType, std::string_view promotionType, std::string_view currentIAPName,
                 std::string_view imageLink, int appearanceCounter) {
  const Detail what =
      promotionType == "AlsoPlay"
          ? Detail("also_play", imageLink)
          : All({When(actionType != "install", {{"IAP", currentIAPName}}), {"image_link", imageLink}});
  Send("display_special_offer_popup", {{"action", actionType},
                                       what,
                                       ContentName,
                                       ModeEvent,
                                       ThemeTag,
                                       Level,
                                       {"source", ZelqGameConstants::Firebase_Event_IAP_Source},
                                       {"appearance_counter", appearanceCounter}});
}

void LogSpecialOffersDisplay(std::string_view action, int pageNumber, std::string_view source,
                             const Zelq::SpecialOffer::OfferPack& offer) {
  using enum MyGame::IapRewardType;
  Detail counts;
  bool coins = false, diamonds = false;
  for (const Zelq::SpecialOffer::Reward& each : offer.rewards) {
    if (each.rewardType != Coin && each.rewardType != Diamond) continue;
    counts.Add({{each.rewardType == Coin ? "count_coins" : "count_diamonds", each.quantity}});
    (each.rewardType == Coin ? coins : diamonds) = true;
  }
  Send("display_special_offer_popup", {counts,
                                       When(coins || diamonds, {WhichCurrencies(coins, diamonds, false)}),
                                       ContentName,
                                       ModeEvent,
                                       ThemeTag,
                                       Level,
                                       {"action", action},
                                       {"source", source},
                                       {"product_id", offer.sku},
                                       {"page_no", pageNumber},
                                       {"iap_price", Saturated<int>(offer.price)},
                                       {"iap_name", offer.offerName}});
}

void PauseScreenPromotions(std::string_view productId) {
  if (!IsOlderMode()) return;
  Send("pausescreen_promotions", {{"action", "shown"},
                                  {"type", "iap"},
                                  {"source", "pausescreen"},
                                  {"product_id", productId},
                                  ContentName,
                                  {"chapter_name", ChapterEventName(Played())},
                                  LevelNameAlways,
                                  Level});
}

// ---- Other games

void DisplayMoreGames(GameAction action, std::string_view buttonName,
                      const std::vector<std::string>& campaign, std::string_view source) {
  Detail campaigns;
  for (int number = 0; const std::string& each : campaign)
    campaigns.Add({{"campaign" + ToText(++number), each}});
  Send("display_more_games", {ContentName,
                              ModeEvent,
                              ThemeTag,
                              Level,
                              {"action", action},
                              IfAny("buttonName", buttonName),
                              campaigns,
                              {"source", source},
                              {"internet", Device::IsOnline() ? 1 : 0}});
}

void DisplayPromotions(std::string_view action, std::string_view campaign, std::string_view source) {
  Send("display_promotions", {{"action", action},
                              {"campaign_type", "twirlo"},
                              {"campaign", campaign},
                              ContentName,
                              ModeEvent,
                              ThemeTag,
                              Level,
                              {"source", source},
                              LevelNameAlways});
}

void TapPromotions(GameAction action, std::string_view campaign, std::string_view source) {
  Send("tap_promotions", {ContentName,
                          Level,
                          LevelName,
                          ModeEvent,
                          ThemeTag,
                          {"source", source},
                          {"action", action},
                          {"campaign", campaign},
                          {"campaign_type", source == "home" ? "moregames" : "twirlo"}});
}

void LogDisplayPromotions(std::string_view action, std::string_view source, std::string_view campaignType,
                          std::string_view campaign) {
  Send("display_promotions", {ContentName,
                              ModeEvent,
                              LevelName,
                              Level,
                              {"action", action},
                              {"source", source},
                              {"campaign_type", campaignType},
                              {"campaign", campaign}});
}

void LogTapPromotions(std::string_view action, std::string_view source, std::string_view campaignType,
                      std::string_view campaign) {
  Send("tap_promotions", {ContentName,
                          LevelName,
                          ModeEvent,
                          ThemeTag,
                          Level,
                          {"action", action},
                          {"source", source},
                          {"campaign_type", campaignType},
                          {"campaign", campaign}});
}

void AlsoPlayEndscreen(std::string_view action, std::string_view campaign) {
  if (!IsOlderMode()) return;
  Send("alsoplay_endscreen",
       {{"action", action}, {"alsoplay", campaign}, {"chapter_name", ChapterName()}, LevelNameAlways, Level});
}

// The second slot has other names for the same things.
void CrossPromotion(int slot, std::string_view imageUrl) {
  if (!IsOlderMode()) return;
  const bool isFirst = slot == 1;
  Send("cross_promotion",
       {{"slot", slot},
        {"image_url", imageUrl},
        Session,
        {"days_since_install", DaysSinceInstall()},
        {isFirst ? "last_played_chapter" : "last_played_level", ChapterName()},
        {isFirst || Played() == GameMode::Multiplayer ? "last_played_level" : "level", GetCurrentLevel()}});
}

void PromoClicked(std::string_view imageUrl) {
  Send("promo_clicked", {{"image_url", imageUrl},
                         Session,
                         {"days_since_install", DaysSinceInstall()},
                         {"last_played_chapter", ChapterName()},
                         When(IsOlderMode(), {{"last_played_level", GetCurrentLevel()}})});
}

// ---- Recommendations

void TriggerModeUpsellPopup(GameAction action, const std::vector<Zelq::RecommendationList>& data,
                            int buttonPos, std::string buttonName) {
  if (data.empty()) return;
  constexpr const char *popupNames[] = {"events",   "events",   "voting",      "voting",
                                        "minigame", "alsoplay", "specialoffer"},
                       *redirections[] = {"ModeSelect", "LevelSelect", "GamePlay"};
  const Zelq::RecommendationList& first = data.front();
  const bool isPair = data.size() == 2;
  Detail pair;
  if (isPair) {
    const Zelq::RecommendationList& second = data.back();
    const bool areEvents = first.IsOfASet() && second.IsOfASet();
    const bool areAlike = first.ModeOption == second.ModeOption;
    const bool isEventFirst = first.ModeOption == MODEOPTION::SpecialEvents;
    if (areEvents && areAlike) pair.Add({EventName(first, "_1"), EventName(second, "_2")});
    if (areEvents && !areAlike)
      pair.Add({EventName(isEventFirst ? first : second), EventName(isEventFirst ? second : first)});
    if ((!first.IsOfASet() || areAlike) && buttonPos != 0 && !buttonName.empty())
      buttonName += "_" + ToText(buttonPos);
    pair.Add({{"top_pos", PositionText(first)}, {"bottom_pos", PositionText(second)}});
  }
  const auto word = [](const auto& words, auto member) -> std::string {
    const auto index = static_cast<size_t>(member);
    return index < std::size(words) ? words[index] : ToText(static_cast<int>(member));
  };
  const bool recurs = first.PopupType == POPUPTYPE::RECOMMENDATION;
  Send("mode_upsell_popup", {{"action", action},
                             pair,
                             IfAny("button_name", ToLower(buttonName)),
                             {"popup_name", isPair ? word(popupNames, first.ModeOption) : "spl_event"},
                             {"popup_type", recurs ? "RECOMMENDATION" : "FTUE"},
                             {"sequence_no", recurs ? *ZelqPlayerState::RecommendationCounter : 0},
                             {"mode_type", word(redirections, first.Redirection)}});
}

}  // namespace ZelqFireBaseEvents
