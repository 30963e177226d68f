#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// From the first picture to the home screen: first steps, consent, sign-in, the way to lost progress.
namespace ZelqFireBaseEvents {

// ---- First steps; the attribution service is told too
void FTUE_Tap(std::string_view eventName, std::string_view source);
void FTUE_AdPermission();
void FTUE_ChapterName();
void FTUE_Level(std::string_view eventId, const ReportedLevel& level, GameAction action, bool needContent);
void LogWelcomeScreenAction(GameAction action, int coins, std::string_view buttonName, int ticket,
                            int diamonds);
inline void FTUEGameFlowStart(std::string_view user) { Send("get_ftue_game_flow", {{"user", user}}); }
void FTUETapToStyle(std::string_view source);
// For how many days the game has been there.
void InstallDayCount();

// ---- Privacy and consent
void GDPR_Popup(std::string_view eventName, std::string_view eventType);
void TriggerGoogleCMPEvet(bool newUser);
void TriggerGoogleCMPWaitEvent(GameAction action, std::string_view buttonname);
void LogAttPopupDisplay(std::string_view action, std::string_view buttonName, int sessionCount,
                        std::string_view source);

// ---- The network
void Display_No_Internet_Start(std::string_view source, std::string_view action, int status,
                               std::string_view buttonName);
// After each scene: tells when the player is online again.
void TriggerInternetConnected();

// ---- Signing in, and progress from elsewhere
void SignInPopupEvent(std::string_view action, std::string_view buttonname);
void SignInEvent(std::string_view status);
void ProgressFoundEvent(std::string_view action, std::string_view buttonname, int levelsplayed,
                        std::string_view source);
void ProgressRestoredEvent(std::string_view action, std::string_view buttonname,
                           std::string_view restoretype);
inline void LogProgressRestore(std::string_view action) {
  Send("display_progress_restore", {{"action", action}});
}

void LogLanguageChange(GameAction action, std::string_view defaultLanguage, std::string_view changedLanguage);

}  // namespace ZelqFireBaseEvents
