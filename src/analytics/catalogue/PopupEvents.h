#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// Popups and prompts over any screen.
namespace ZelqFireBaseEvents {

// ---- What the player is told
void DisplayCommonPopup(std::string_view popupType, GameAction action);
inline void TriggerGracePopup() { Send("display_no_internet", {{"action", "shown"}, Level}); }
inline void DisplayFTUEHijabPopup(GameAction action, std::string_view buttonName) {
  Send("display_ftue_hijab_popup",
       {ContentName, Level, ModeEvent, ThemeTag, IfAny("button_name", buttonName), {"action", action}});
}
inline void TriggerDiskSpaceFullEvent(std::string_view action, std::string_view source) {
  Send("display_storage_full_popup",
       {ContentName, ModeEvent, ThemeTag, Level, {"source", source}, {"action", action}});
}
// False: the category has no report of this kind.
bool LogInGameAction(std::string_view source, GameItemCategory category, GameAction action);
inline bool LogInGameAction(GameScreen source, GameItemCategory category, GameAction action) {
  return LogInGameAction(WordFor(source), category, action);
}

// ---- What the player is asked
void LogCustomPNS(GameAction action);
inline void TriggerCameraPermission(std::string_view action) {
  Send("display_camera_permission_popup",
       {ContentName, LevelName, ModeEvent, ThemeTag, Level, {"action", action}});
}
inline void DisplayRateUs(bool shown) { Send("display_rateus", {{"popup", shown ? "shown" : "close"}}); }
inline void RateUsAction(std::string_view actionType) { Send("display_rateus", {{"action", actionType}}); }
// Without a source: whatever needed the network last.
void TriggerInstaEvent(std::string_view action, std::string_view buttonName, std::string_view source = {});
// In stars.
struct Ratings {
  int language = 0, outfit = 0, graphics = 0, character = 0, music = 0;
};
// What she writes is for the makers alone, and only once she sends it.
void FeedbackAction(std::string_view action, const Ratings& ratings, std::string_view type,
                    std::string_view userLanguage);

// ---- Purchases
void LogRestoreSuccess(GameScreen source, GameAction action);
void DisplayServerResponsePopup(bool shown);
void PurchaseFailure(std::string_view error, std::string_view product);

}  // namespace ZelqFireBaseEvents
