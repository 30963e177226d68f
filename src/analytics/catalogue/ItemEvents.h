#pragma once

#include "analytics/ZelqFireBaseEvents.h"

struct LockedPiece;

// The items of the tray: taken, wished for and bought. `currencyType` as a text is the caller's own word for
// it.
namespace ZelqFireBaseEvents {

// ---- Taps
// Only in the levels that can be played offline.
void UnlockItemFree(std::string_view itemCategory, std::string_view itemName);
inline void TapClosetItem(std::string_view action, std::string_view itemCategory, std::string_view itemType,
                          std::string_view itemName) {
  Send("tap_closet_item", {Level,
                           ContentName,
                           ModeEvent,
                           ThemeTag,
                           {"action", action},
                           {"item_category", itemCategory},
                           {"item_type", itemType},
                           {"item_name", itemName}});
}
inline void TriggerIngameGetButton(std::string_view item_type, std::string_view item_category,
                                   std::string_view item_name) {
  Send("get_button", {ContentName,
                      LevelNameAlways,
                      Level,
                      ModeEvent,
                      {"item_type", item_type},
                      {"item_category", item_category},
                      {"item_name", item_name}});
}
void TapItemButton(std::string_view buttonName, std::string_view asset_id, std::string_view item_category,
                   bool isHot, bool isPerfect, bool isRelevantFree);

// ---- Hair colours
// The strip of colours has come or gone.
inline void LogGameItemAction(GameScreen source, GameAction action, std::string_view itemName) {
  Send("display_hair_color_panel", {ContentName,
                                    ModeEvent,
                                    ThemeTag,
                                    Level,
                                    {"source", source},
                                    {"item_category", "hair"},
                                    {"action", action},
                                    {"item_name", itemName}});
}
// `additionalData`: {"hair_color_no", "3"}
inline void LogGameItemSelection(GameScreen source, GameItemState state, GameAction action,
                                 std::string_view itemName, const Detail& additionalData) {
  Send("select_hair_color", {ContentName,
                             ModeEvent,
                             ThemeTag,
                             Level,
                             {"action", action},
                             {"source", source},
                             {"item_category", "hair"},
                             {"item_name", itemName},
                             additionalData,
                             {"state", WordFor(state)}});
}

// ---- The lock panels
// One has closed.
inline void Assets() { Send("assets", {ModeEvent, ContentName}); }
// `currencyType`: "coins", "diamonds", "tickets", "none"
void LogSufficientCurrencyDisplay(GameAction action, std::string_view source, std::string_view type,
                                  std::string_view currencyType, std::string_view itemType,
                                  std::string_view itemCategory, std::string_view itemName,
                                  ButtonName buttonName);
void LogInSufficientCurrencyDisplay(GameAction action, std::string_view source, std::string_view type,
                                    std::string_view currencyType, std::string_view itemType,
                                    std::string_view itemCategory, std::string_view itemName);
// The same, with videos that lower the price.
void LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source, MyGame::CurrencyType currencyType,
                                     std::string_view itemType, std::string_view itemName,
                                     std::string_view buttonName);
void LogInSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                       MyGame::CurrencyType currencyType, std::string_view itemType,
                                       std::string_view itemName, std::string_view buttonName);

// ---- Unlocked
// For money, or without a currency for waiting. `itemName` is the item's category; `itemType` is empty for an
// item of somebody else's look.
void AssetsUnlockSpecific(std::string_view assetId, std::string_view itemName, int unlockAmount,
                          MyGame::CurrencyType currencyType, std::string_view itemType,
                          std::string_view hairColour = {});

// ---- Unlocked by videos
// After each video as an attempt; after the last once more, followed by `IngameVideoUnlockItem`.
void AssetUnlockByVideo(int videoCount, bool isUnlockAttempt, const LockedPiece& piece,
                        MyGame::CurrencyType currencyType);
void IngameVideoUnlockItem(int totalCount, const LockedPiece& piece, int rvCount, int interstitialCount,
                           MyGame::CurrencyType currencyType);
// A hair colour, which takes `count` videos.
void LogUnlockGameItem(std::string_view source, GameItemCategory category, std::string_view itemName,
                       int count, bool isAttempt, const Detail& additionalData);
// Money from a row of videos, in the store or at a level's end.
void LogUnlockItemStore(std::string_view source, GameItemCategory category, std::string_view itemName,
                        int count, bool isAttempt, int coins, int diamonds, int tickets,
                        const Detail& additionalData = {});

// ---- For reports of what a lock panel leads to
// "sufficient_tray_coins" for `sufficient_tray`, by the locked item in hand; other screens keep their word.
std::string WithTrayCurrency(GameScreen source);

}  // namespace ZelqFireBaseEvents
