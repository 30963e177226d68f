#include "analytics/catalogue/ItemEvents.h"

#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/data/GameDataManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"

using MyGame::CurrencyType;
using namespace ZelqFireBaseEvents;

namespace {

// Where on the figure an item of the open category is worn.
Detail PlacementOf(std::string_view itemName) {
  const StylingState* styling = StylingState::Current();
  if (!styling) return {};
  const std::string placement = GameDataManager::GetOutfitPlacement(styling->currentCategory, itemName);
  return When(placement != "none", {IfAny("item_category_placement_name", placement)});
}

// The locked item in hand, and how far videos have lowered its price.
struct Price {
  std::string currency;
  int full, left, videosWatched;

  Detail Amounts() const { return All({{"count_total_" + currency, full}, {"count_" + currency, left}}); }
  Detail Videos() const { return {"count_video", videosWatched}; }
};

std::optional<Price> PriceInHand() {
  const StylingState* styling = StylingState::Current();
  if (!styling || !styling->lockedItemCategory) return {};
  const LockedItemCategory& item = *styling->lockedItemCategory;
  return Price{std::string(CurrencyWord(item.currencyType)), item.currencyValue,
               ZelqGameConstants::GetItemPrice(item.currencyValue, item.itemName, item.currencyType,
                                               styling->VideoCount),
               styling->VideoCount};
}

Detail PriceLeft(std::string_view currency) {
  std::optional<Price> price = PriceInHand();
  if (!price) return {};
  price->currency = currency == "coins" || currency == "tickets" ? currency : "diamonds";
  return All({price->Amounts(), price->Videos()});
}

Detail PricePaid(bool isPaid) {
  const std::optional<Price> price = PriceInHand();
  if (!price) return {};
  if (!isPaid) return price->Videos();
  return All({price->Amounts(),
              When(price->left != price->full, {{"combine_unlock", price->currency + "_video"}}),
              price->Videos()});
}

Detail Offer(std::string_view eventTitle, std::string_view eventCategory, std::string_view itemType,
             std::string_view itemCategory, std::string_view itemName) {
  return All({ContentName,
              Level,
              ModelType,
              ModeEvent,
              ThemeTag,
              {"level_name", eventTitle},
              {"level_category", eventCategory},
              {"item_name", itemName},
              {"item_category", itemCategory},
              {"item_type", itemType}});
}

Detail TrayOffer(std::string_view eventTitle, std::string_view itemName) {
  return All({ContentName,
              Level,
              ModelType,
              ModeEvent,
              ThemeTag,
              {"level_name", eventTitle},
              {"item_name", itemName}});
}

Detail TrayPrice(CurrencyType currency, std::string_view itemType) {
  return All({{"type", ""},
              When(PriceInHand().has_value(), {PriceLeft(CurrencyWord(currency)), {"item_type", itemType}})});
}

}  // namespace

// ---- Taps

void ZelqFireBaseEvents::UnlockItemFree(std::string_view itemCategory, std::string_view itemName) {
  if (GetCurrentLevel() > ZelqPlayerState::GracePlay) return;
  Send("unlock_item_free", {ContentName,
                            Level,
                            ModelType,
                            ModeEvent,
                            ThemeTag,
                            LevelNameAlways,
                            {"item_category", ToLower(itemCategory)},
                            PlacementOf(itemName),
                            {"item_name", ToLower(itemName)}});
}

void ZelqFireBaseEvents::TapItemButton(std::string_view buttonName, std::string_view asset_id,
                                       std::string_view item_category, bool isHot, bool isPerfect,
                                       bool isRelevantFree) {
  const char* kind = isPerfect        ? "perfect_asset_id"
                     : isHot          ? "hot_asset_id"
                     : isRelevantFree ? "relevant_free_asset_id"
                                      : "locked_asset_id";
  Send("tap_item_button", {ContentName,
                           Level,
                           LevelName,
                           ModeEvent,
                           ThemeTag,
                           {"action", "tap"},
                           {"button_name", buttonName},
                           {kind, asset_id},
                           {"item_category", ToLower(item_category)}});
}

// ---- The lock panels

void ZelqFireBaseEvents::LogSufficientCurrencyDisplay(
    GameAction action, std::string_view source, std::string_view type, std::string_view currencyType,
    std::string_view eventTitle, std::string_view eventCategory, std::string_view itemType,
    std::string_view itemCategory, std::string_view itemName, ButtonName buttonName) {
  Send("display_sufficient_currency_popup",
       {Offer(eventTitle, eventCategory, itemType, itemCategory, itemName),
        {"action", action},
        When(buttonName != ButtonName::none, {{"button_name", buttonName}}),
        {"currency_type", currencyType},
        {"type", type},
        PriceLeft(currencyType),
        {"source", source}});
}

void ZelqFireBaseEvents::LogInSufficientCurrencyDisplay(
    GameAction action, std::string_view source, std::string_view type, std::string_view currencyType,
    std::string_view eventTitle, std::string_view eventCategory, std::string_view itemType,
    std::string_view itemCategory, std::string_view itemName) {
  Send("display_insufficient_currency_popup",
       {Offer(eventTitle, eventCategory, itemType, itemCategory, itemName),
        {"action", action},
        {"currency_type", currencyType},
        When(currencyType != "tickets", {{"type", type}}),
        PriceLeft(currencyType),
        {"source", source}});
}

void ZelqFireBaseEvents::LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                                         MyGame::CurrencyType currencyType,
                                                         std::string_view eventTitle,
                                                         std::string_view itemType, std::string_view itemName,
                                                         std::string_view buttonName) {
  Send("sufficient_currency_rvd_tray", {TrayOffer(eventTitle, itemName),
                                        {"action", action},
                                        IfAny("button_name", buttonName),
                                        {"currency_type", NameOf(currencyType)},
                                        TrayPrice(currencyType, itemType),
                                        {"source", source}});
}

void ZelqFireBaseEvents::LogInSufficientCurrencyRVDDisplay(
    GameAction action, GameScreen source, MyGame::CurrencyType currencyType, std::string_view eventTitle,
    std::string_view itemType, std::string_view itemName, std::string_view buttonName) {
  Send("insufficient_currency_rvd_tray", {TrayOffer(eventTitle, itemName),
                                          {"action", action},
                                          {"currency_type", NameOf(currencyType)},
                                          IfAny("button_name", buttonName),
                                          TrayPrice(currencyType, itemType),
                                          {"source", source}});
}

// ---- Unlocked

void ZelqFireBaseEvents::AssetsUnlockSpecific(std::string_view assetId, std::string_view itemName,
                                              int unlockAmount, MyGame::CurrencyType currencyType,
                                              std::string_view itemType, std::string_view hairColour) {
  const bool isPaid = currencyType != CurrencyType::None;
  const std::string one = ToLower(NameOf(currencyType)), many = isPaid ? one + "s" : "tickets";
  const std::string_view origin = BoughtOrEarned(unlockAmount, currencyType);
  const Detail waited = When(!isPaid, {{"timer_video", "unlocked"}});
  Send("assets", {{"chapter_name", ChapterName()},
                  ContentName,
                  Level,
                  LevelNameAlways,
                  {"asset_id", assetId},
                  {"buy_now", 1},
                  {"item_name", itemName},
                  IfAny("type", itemType),
                  When(isPaid, {{one + "_value", unlockAmount}, {one + "_source", origin}}),
                  waited});
  const std::string source = (itemType.empty() ? "buy_these_items_" : "assets_tray_") + many;
  Send("unlock_item", {When(isPaid, {{"count_" + many, unlockAmount}}),
                       ContentName,
                       Level,
                       ModeEvent,
                       ThemeTag,
                       LevelCategory,
                       {"source", isPaid ? source : ""},
                       IfAny("hairColour", hairColour),
                       {"item_name", assetId},
                       IfAny("item_type", itemType),
                       {"item_category", itemName},
                       PlacementOf(assetId),
                       {"type", isPaid ? "assets_" + many : ""},
                       {"currency_type", many},
                       {"items_cost", unlockAmount},
                       Session,
                       CanvasPanel,
                       LevelName,
                       PricePaid(isPaid),
                       When(isPaid, {{many + "_spent", origin}}),
                       waited});
}
