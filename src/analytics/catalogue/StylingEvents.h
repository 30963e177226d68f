#pragma once

#include <utility>
#include <vector>

#include "analytics/ZelqFireBaseEvents.h"

// The styling screen: its buttons, hints and popups, the preview and the score card.
namespace ZelqFireBaseEvents {

// ---- Categories and the side they are on
// `action`: "category_tap", "category_checked"
void SelectCategory(std::string_view canvasName, std::string_view action);
inline void IngameButton(std::string_view tapType) {
  Send("ingame_buttons", {ContentName, Level, LevelName, ModeEvent, ThemeTag, {"tap", tapType}});
}
inline void TriggerTapArrowGameplay(GameScreen source, GameAction action) {
  Send("tap_arrow_gameplay", {{"source", source},
                              ContentName,
                              LevelName,
                              ModeEvent,
                              ThemeTag,
                              Level,
                              CanvasPanel,
                              {"action", action}});
}
inline void DisplayFTUECanvasShiftPopup(GameScreen source, std::string_view buttonName, GameAction action) {
  Send("display_ftue_canvas_shift_popup", {{"source", source},
                                           ContentName,
                                           LevelName,
                                           ModeEvent,
                                           ThemeTag,
                                           IfAny("button_name", buttonName),
                                           Level,
                                           {"action", action}});
}
inline void DisplayCanvasShiftPopup(GameScreen source, std::string_view buttonName, GameAction action) {
  Send("display_canvas_shift_popup", {{"source", source},
                                      ContentName,
                                      ModeEvent,
                                      ThemeTag,
                                      Level,
                                      IfAny("button_name", buttonName),
                                      {"action", action}});
}

// ---- Taking off
inline void TapClearEvent(std::string_view action, std::string_view item_category, std::string_view item_name,
                          std::string_view item_type) {
  Send("tap_clear", {ContentName,
                     Level,
                     LevelName,
                     ModeEvent,
                     ThemeTag,
                     {"item_category", item_category},
                     {"item_type", item_type},
                     {"item_name", item_name},
                     {"action", action}});
}
inline void ClearButtonStatus(std::string_view item_category, std::string_view item_name,
                              std::string_view item_type, bool dynamic_status) {
  Send("tap_clear", {ContentName,
                     Level,
                     LevelName,
                     ModeEvent,
                     ThemeTag,
                     {"item_category", item_category},
                     {"item_type", item_type},
                     {"dynamic_status", dynamic_status ? "on" : "off"},
                     {"item_name", item_name}});
}

// ---- Looking at the look
void LogZoomFeatureAccess(GameAction action, std::string_view source);
void Preview();
// "before" or "after"
inline void TapViewLook(std::string_view button_name) {
  Send("tap_view_look", {ContentName, Level, ModeEvent, {"action", "tap"}, {"button_name", button_name}});
}
inline void TriggerPreviewMessage(std::string_view action) {
  Send("preview_message",
       {ContentName, Level, ModeEvent, {"action", action}, {"text", "preview_before_after"}});
}
void TapCameraButton();

// ---- The score card
inline void TapStyleScorecard(std::string_view action, std::string_view buttonName) {
  Send("tap_style_scorecard", {Level,
                               ContentName,
                               ModeEvent,
                               ThemeTag,
                               LevelCategory,
                               LevelNameAlways,
                               {"action", action},
                               {"button_name", buttonName}});
}
// In the order of its rows.
using ScoreBoard = std::vector<std::pair<MyGame::Category, int>>;
void DisplayStyleScore(std::string_view action, const ScoreBoard& scoreBoard, std::string_view buttonTap,
                       std::string_view categoryName);

// ---- Toasts and popups
inline void DisplayToastPopup(std::string_view unselectedCanvas, bool letStyle) {
  Send("display_toast_popup", {ContentName,
                               ModeEvent,
                               ThemeTag,
                               LevelName,
                               Level,
                               LevelCategory,
                               {"action", letStyle ? "tap" : "shown"},
                               When(letStyle, {{"button_name", "let's style"}}),
                               {"unselected", unselectedCanvas}});
}
inline void DisplayToastPopup_Undo(std::string_view unselectedCanvas, std::string_view action,
                                   std::string_view item_name, std::string_view item_type) {
  Send("display_toast_popup", {ContentName,
                               Level,
                               LevelCategory,
                               ModeEvent,
                               ThemeTag,
                               LevelName,
                               {"action", action},
                               {"text", "undo"},
                               {"item_name", item_name},
                               {"item_type", item_type},
                               {"unselected", unselectedCanvas}});
}
inline void DisplayMutlipleAccJewToastPopup(std::string_view action, std::string_view buttonname,
                                            std::string_view popup) {
  Send("display_toast_popup", {ContentName,
                               Level,
                               ModeEvent,
                               ThemeTag,
                               LevelName,
                               {"action", action},
                               IfAny("button_name", buttonname),
                               {"popup", popup}});
}
inline void IncorrectItemPopupAction(bool accepted, std::string_view assetID) {
  Send("incorrect_item_Popup_action", {{"action", accepted ? "yes" : "no"}, Level, {"assest_id", assetID}});
}
inline void InCompleteMandatoryItem(std::string_view selectedItem, std::string_view unselectedItem) {
  Send("display_items_mandatory_popup", {ContentName,
                                         Level,
                                         ModeEvent,
                                         ThemeTag,
                                         LevelCategory,
                                         {"selected", selectedItem},
                                         {"unselected", unselectedItem},
                                         {"action", "shown"}});
}

// ---- Lessons
inline void Tutorial(int number, std::string_view action) {
  Send("tutorial", {{"tutorial_no", number}, {"tutorial_action", action}});
}
inline void TriggerFTUECloset(GameAction action, std::string_view buttonName) {
  Send("display_ftue_mycloset",
       {ContentName, Level, ModeEvent, ThemeTag, IfAny("button_name", buttonName), {"action", action}});
}
inline void LogInGameFeatureAccess(InGameEvent gameEvent, GameAction action) {
  Send(WordFor(gameEvent), {{WordFor(action), GetCurrentLevel()}});
}
inline void DisplayExoticLevelIntroPopup(GameAction action, std::string_view buttonName,
                                         std::string_view source) {
  Send("display_ftue_exotic_level_intro", {ContentName,
                                           Level,
                                           ModeEvent,
                                           {"action", action},
                                           IfAny("button_name", buttonName),
                                           {"source", source}});
}

// ---- Upcycling
inline void TapUpcycleButton(std::string_view buttonStatus, std::string_view itemName,
                             std::string_view itemType) {
  Send("tap_upcycle_button", {ContentName,
                              Level,
                              ModeEvent,
                              {"status", buttonStatus},
                              ThemeTag,
                              {"item_name", itemName},
                              {"item_type", itemType},
                              LevelCategory});
}
inline void DisplayUpcycleToastMessage(std::string_view buttonStatus) {
  Send("display_upcycle_toast_message",
       {ContentName, Level, ModeEvent, {"status", buttonStatus}, ThemeTag, LevelCategory});
}
inline void DisplayUpcycledOutfit(std::string_view action, std::string_view itemName,
                                  std::string_view itemType, std::string_view buttonName) {
  Send("display_upcycled_outfit", {ContentName,
                                   Level,
                                   ModeEvent,
                                   {"action", action},
                                   IfAny("button_name", buttonName),
                                   ThemeTag,
                                   {"item_name", itemName.empty() ? "none" : itemName},
                                   {"item_type", itemType.empty() ? "none" : itemType},
                                   LevelCategory});
}

// ---- The companion
bool IsCompanionLevel();
inline void DisplayCompanionScreen(std::string_view action, std::string_view character_id,
                                   std::string_view buttonName) {
  Send("display_companion_character_screen", {ContentName,
                                              Level,
                                              SpecialEvent,
                                              {"action", action},
                                              IfAny("button_name", buttonName),
                                              {"character_ids", character_id}});
}
// Nothing without one.
void GetApplyCompanionCharacter();

}  // namespace ZelqFireBaseEvents
