#pragma once

#include "analytics/EventContext.h"

// From the first picture to the home screen: first steps, consent, sign-in, the way to lost progress.
class StartEvents : public EventContext {
 public:
  // ---- First steps; the attribution service is told too
  static void FTUE_Tap(std::string_view eventName, std::string_view source);
  static void FTUE_AdPermission();
  static void FTUE_ChapterName();
  static void FTUE_Level(std::string_view eventId, int level, std::string_view eventName, GameAction action,
                         bool needContent);
  static void LogWelcomeScreenAction(GameAction action, int coins, std::string_view buttonName, int ticket,
                                     int diamonds);
  static void FTUEGameFlowStart(std::string_view user) { Send("get_ftue_game_flow", {{"user", user}}); }
  static void FTUETapToStyle(std::string_view source);
  // For how many days the game has been there.
  static void InstallDayCount();

  // ---- Privacy and consent
  static void GDPR_Popup(std::string_view eventName, std::string_view eventType);
  static void TriggerGoogleCMPEvet(bool newUser);
  static void TriggerGoogleCMPWaitEvent(GameAction action, std::string_view buttonname);
  static void LogAttPopupDisplay(std::string_view action, std::string_view buttonName, int sessionCount,
                                 std::string_view source);

  // ---- The network
  static void Display_No_Internet_Start(std::string_view source, std::string_view action, int status,
                                        std::string_view buttonName);
  // After each scene: tells when the player is online again.
  static void TriggerInternetConnected();

  // ---- Signing in, and progress from elsewhere
  static void SignInPopupEvent(std::string_view action, std::string_view buttonname);
  static void SignInEvent(std::string_view status);
  static void ProgressFoundEvent(std::string_view action, std::string_view buttonname, int levelsplayed,
                                 std::string_view source);
  static void ProgressRestoredEvent(std::string_view action, std::string_view buttonname,
                                    std::string_view restoretype);
  static void LogProgressRestore(std::string_view action) {
    Send("display_progress_restore", {{"action", action}});
  }

  static void LogLanguageChange(GameAction action, std::string_view defaultLanguage,
                                std::string_view changedLanguage);
};
