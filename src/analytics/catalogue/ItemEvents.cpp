#include "analytics/catalogue/ItemEvents.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/data/GameDataManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"
#include "store/VideoUnlock.h"
#include "styling/StylingState.h"

using MyGame::CurrencyType;
using namespace ZelqFireBaseEvents;
using Discounts = Zelq::DiscountBonusReward::Handler;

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
  int full, left, videosWatched, videosInAll;

  Detail Amounts() const { return All({{"count_total_" + currency, full}, {"count_" + currency, left}}); }
  Detail Videos() const { return All({{"count_total_video", videosInAll}, {"count_video", videosWatched}}); }
};

const LockedItemCategory* ItemInHand() {
  const StylingState* styling = StylingState::Current();
  return styling && styling->lockedItemCategory ? &*styling->lockedItemCategory : nullptr;
}

bool HasDiscounts() { return Discounts::CanShowDiscountVideo(GameDatas::instance.GameMode); }
Detail DiscountShown() {
  return When(HasDiscounts(), {{"discount_by_rv", Saturated<int>(Discounts::discountForEvent)}});
}
bool WasDiscounted() { return HasDiscounts() && !Discounts::onVideoWatchedForItem.empty(); }
Detail DiscountUsed(std::string_view currency) {
  return All({{"combine_unlock", "rv_discount_" + std::string(currency) + "_video"}, DiscountShown()});
}

std::string DiscountPlacementOr(std::string_view type, const LockedItemCategory* item = ItemInHand()) {
  return HasDiscounts() && item ? Discounts::GetPlacementId(*item) : std::string(type);
}

Price PriceOf(const LockedItemCategory& item, int videosWatched) {
  return {
      std::string(CurrencyWord(item.currencyType)), item.currencyValue,
      ZelqGameConstants::GetItemPrice(item.currencyValue, item.itemName, item.currencyType, videosWatched),
      videosWatched, ZelqGameConstants::CalculateRelayVideoCount(item.currencyValue, item.currencyType)};
}

std::optional<Price> PriceInHand() {
  if (!ItemInHand()) return {};
  return PriceOf(*ItemInHand(), StylingState::Current()->VideoCount);
}

Detail PriceLeft() {
  const std::optional<Price> price = PriceInHand();
  return price ? All({price->Amounts(), price->Videos()}) : Detail();
}

Detail PricePaid(bool isPaid) {
  const std::optional<Price> price = PriceInHand();
  if (!price) return {};
  if (!isPaid) return {"count_video", price->videosWatched};
  const Detail how =
      WasDiscounted() ? DiscountUsed(price->currency) : Detail("combine_unlock", price->currency + "_video");
  return All({price->Amounts(), When(price->left != price->full, {how}), price->Videos()});
}

// On the home screen modes are offered, too, and that before the first level of a run.
Detail Offer(std::string_view itemType, std::string_view itemCategory, std::string_view itemName) {
  return All({ContentName,
              Level,
              ModelType,
              ModeEvent,
              ThemeTag,
              IfAny("level_name", LastEventName()),
              IfAny("level_category", LastEventType()),
              {"item_name", itemName},
              {"item_category", itemCategory},
              {"item_type", itemType}});
}

Detail TrayOffer(std::string_view itemName) {
  return All({ContentName, Level, ModelType, ModeEvent, ThemeTag, LevelNameAlways, {"item_name", itemName}});
}

// The relay tells the price that its next video leads to.
Detail TrayPrice(std::string_view itemType) {
  Detail tray = All({DiscountShown(), {"type", DiscountPlacementOr("")}});
  std::optional<Price> price = PriceInHand();
  if (!price) return tray;
  if (const auto steps = Discounts::StepsOf(*ItemInHand()); steps.count() > 0)
    price->left = steps.GetDiscountPrice(price->videosWatched);
  return All({tray, price->Amounts(), price->Videos(), {"item_type", itemType}});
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

void ZelqFireBaseEvents::LogSufficientCurrencyDisplay(GameAction action, std::string_view source,
                                                      std::string_view type, std::string_view currencyType,
                                                      std::string_view itemType,
                                                      std::string_view itemCategory,
                                                      std::string_view itemName, ButtonName buttonName) {
  Send("display_sufficient_currency_popup",
       {Offer(itemType, itemCategory, itemName),
        {"action", action},
        When(buttonName != ButtonName::none, {{"button_name", buttonName}}),
        {"currency_type", currencyType},
        DiscountShown(),
        {"type", DiscountPlacementOr(type)},
        PriceLeft(),
        {"source", source}});
}

void ZelqFireBaseEvents::LogInSufficientCurrencyDisplay(GameAction action, std::string_view source,
                                                        std::string_view type, std::string_view currencyType,
                                                        std::string_view itemType,
                                                        std::string_view itemCategory,
                                                        std::string_view itemName) {
  Send("display_insufficient_currency_popup",
       {Offer(itemType, itemCategory, itemName),
        {"action", action},
        {"currency_type", currencyType},
        DiscountShown(),
        When(currencyType != "tickets", {{"type", DiscountPlacementOr(type)}}),
        PriceLeft(),
        {"source", source}});
}

void ZelqFireBaseEvents::LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                                         MyGame::CurrencyType currencyType,
                                                         std::string_view itemType, std::string_view itemName,
                                                         std::string_view buttonName) {
  Send("sufficient_currency_rvd_tray", {TrayOffer(itemName),
                                        {"action", action},
                                        IfAny("button_name", buttonName),
                                        {"currency_type", NameOf(currencyType)},
                                        TrayPrice(itemType),
                                        {"source", source}});
}

void ZelqFireBaseEvents::LogInSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                                           MyGame::CurrencyType currencyType,
                                                           std::string_view itemType,
                                                           std::string_view itemName,
                                                           std::string_view buttonName) {
  Send("insufficient_currency_rvd_tray", {TrayOffer(itemName),
                                          {"action", action},
                                          {"currency_type", NameOf(currencyType)},
                                          IfAny("button_name", buttonName),
                                          TrayPrice(itemType),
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
                  When(isPaid && WasDiscounted(), {DiscountUsed(many)}),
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

// ---- Unlocked by videos

namespace {

bool IsShortOfMoney() { return ZelqGameConstants::InGameVideoFrom == ZelqGameConstants::INGAME_COIN_STORE; }

std::string VideoPlacement(const LockedPiece& piece, CurrencyType currency, bool hasCompanion) {
  const std::string_view usual = piece.itemType == "relevant_free"
                                     ? ZelqGameConstants::GetFreeRelevantPlacement()
                                     : VideoUnlock::TrayPlacement(currency, IsShortOfMoney(), hasCompanion);
  return DiscountPlacementOr(usual, StylingState::Current() ? &piece.listed : nullptr);
}

Detail VideoSource(CurrencyType currency) {
  const std::string tray =
      (IsShortOfMoney() ? "assets_tray_no_" : "assets_tray_") + std::string(CurrencyWord(currency));
  if (Contains(adsEventIngameScource, "searchingAdsPopup"))
    return {"source", tray + "_searching_ads_timer_popup"};
  return All({RetryMarker, {"source", tray + (Contains(adsEventIngameScource, "retry") ? "_retry" : "")}});
}

// By now the player may have another item in hand.
Detail ItemAndPrice(const LockedPiece& piece, const Detail& button = {}) {
  const std::string& name = piece.row->m_label;
  const Price price = PriceOf(piece.listed, piece.VideosWatched());
  return All({{"item_type", piece.itemType},
              {"item_name", name},
              {"item_category", ZelqGameConstants::FirebaseItemName},
              PlacementOf(name),
              When(StylingState::Current(), {price.Amounts(), button, price.Videos()})});
}

Detail RelayVideo(std::string_view source, GameItemCategory category, std::string_view itemName) {
  return All({ContentName,
              Level,
              LevelName,
              ModelType,
              ModeEvent,
              ThemeTag,
              {"action", ZelqAdHelper::lastVideoType},
              {"source", source},
              {"item_category", WordFor(category)},
              {"item_name", itemName},
              PlacementOf(itemName),
              RetryMarker});
}

}  // namespace

void ZelqFireBaseEvents::AssetUnlockByVideo(int videoCount, bool isUnlockAttempt, const LockedPiece& piece,
                                            MyGame::CurrencyType currencyType) {
  if (!isUnlockAttempt) return Send("assets_unlocked_by_video", {ContentName});
  Send("assets_unlock_by_video_attempt", {ModeEvent, ContentName});
  Send("unlock_item_attempt", {ContentName,
                               Level,
                               ModelType,
                               LevelName,
                               ModeEvent,
                               LevelCategory,
                               ThemeTag,
                               CanvasPanel,
                               DiscountShown(),
                               {"button_name", Discounts::buttonNameForEvent},
                               VideoSource(currencyType),
                               {"type", VideoPlacement(piece, currencyType, IsCompanionLevel())},
                               {"action", ZelqAdHelper::lastVideoType},
                               ItemAndPrice(piece),
                               {"count", videoCount}});
}

void ZelqFireBaseEvents::IngameVideoUnlockItem(int totalCount, const LockedPiece& piece, int rvCount,
                                               int interstitialCount, MyGame::CurrencyType currencyType) {
  const char* ads = rvCount < 1 ? "rv_to_Interstitial_video" : interstitialCount >= 1 ? "combine" : "video";
  const bool hasCompanion = GameDatas::instance.GameMode == GameMode::SinglePlayer
                                ? ZelqGameConstants::IsCompanionMode
                                : IsCompanionLevel();
  Send("unlock_item", {ContentName,
                       Level,
                       LevelName,
                       ModeEvent,
                       ThemeTag,
                       {"action", ads},
                       {"count_video", rvCount},
                       {"count_interstitial", interstitialCount},
                       LevelCategory,
                       CanvasPanel,
                       VideoSource(currencyType),
                       {"type", VideoPlacement(piece, currencyType, hasCompanion)},
                       ItemAndPrice(piece, {"button_name", Discounts::buttonNameForEvent}),
                       {"count", totalCount}});
}

void ZelqFireBaseEvents::LogUnlockGameItem(std::string_view source, GameItemCategory category,
                                           std::string_view itemName, int count, bool isAttempt,
                                           const Detail& additionalData) {
  Send(UnlockEvent(isAttempt),
       {RelayVideo(source, category, itemName), additionalData, CanvasPanel, {"count", count}});
}

void ZelqFireBaseEvents::LogUnlockItemStore(std::string_view source, GameItemCategory category,
                                            std::string_view itemName, int count, bool isAttempt, int coins,
                                            int diamonds, int tickets, const Detail& additionalData) {
  Send(UnlockEvent(isAttempt), {RelayVideo(source, category, itemName),
                                additionalData,
                                Currencies(coins, diamonds, tickets),
                                {"count", count}});
}

// ---- For reports of what a lock panel leads to

std::string ZelqFireBaseEvents::WithTrayCurrency(GameScreen source) {
  const std::optional<Price> price = PriceInHand();
  const bool isTray = source == GameScreen::sufficient_tray || source == GameScreen::insufficient_tray;
  return WordFor(source) + (isTray && price ? "_" + price->currency : "");
}
