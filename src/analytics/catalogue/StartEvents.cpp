/*
 * Turns moments around play, such as first steps, consent, connection, sign-in, recovered progress
 * and a change of language, into named analytics events. Each function stands alone: it builds a
 * list of details from its arguments and from game state as it is at the call, then passes it to
 * Send. Some first steps and the GDPR popup are also told to AdjustEventHandler, by name only.
 * State must therefore be up to date before a call; the one thing remembered here between calls is
 * whether the player was online.
 */
#include "analytics/catalogue/StartEvents.h"

#include <utility>

#include "analytics/AdjustEventHandler.h"
#include "core/GameDatas.h"
#include "core/services/DateMaster.h"
#include "core/services/GoogleCMPHandler.h"
#include "platform/Device.h"
#include "rewards/DailyRewardsManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;

// ---- First steps

void ZelqFireBaseEvents::FTUE_Tap(std::string_view eventName, std::string_view source) {
  // ftue_open_profile goes to Send under that name but to AdjustEventHandler as ftue_profile.
  // Other events keep one name in both places.
  const bool isProfile = eventName == "ftue_open_profile";
  // Only the profile and store taps carry mode and theme. A new event name falls into the shorter
  // branch unless it is added here.
  if (isProfile || eventName == "ftue_open_store")
    Send(eventName, {IfAny("source", source), ModeEvent, ThemeTag, {"tap", "tap"}});
  else
    Send(eventName, {IfAny("source", source), {"tap", "tap"}});
  AdjustEventHandler::TrackEvent(isProfile ? "ftue_profile" : eventName);
}

void ZelqFireBaseEvents::FTUE_AdPermission() {
  Send("ftue_ad_permission", {{"accept", "accept"}});
  AdjustEventHandler::TrackEvent("ftue_ad_permission");
}

void ZelqFireBaseEvents::FTUE_ChapterName() {
  Send("ftue_chapter_name", {ContentName});
  AdjustEventHandler::TrackEvent("ftue_chapter_name");
}

// The level comes from the caller, not from the Level detail used elsewhere. needContent decides
// whether the chapter name is worked out from level.mode; otherwise IfAny gets an empty text.
// AdjustEventHandler learns the id alone, so the id itself has to tell which step it was.
void ZelqFireBaseEvents::FTUE_Level(std::string_view eventId, const ReportedLevel& level, GameAction action,
                                    bool needContent) {
  Send(eventId, {{"level", level.number},
                 IfAny("content_name", needContent ? ChapterEventName(level.mode) : ""),
                 {"action", action},
                 {"level_category", level.theme},
                 {"level_name", level.name}});
  AdjustEventHandler::TrackEvent(eventId);
}

// The amounts are plain ints in a different order from Currencies: here coins, ticket, diamonds,
// there coins, diamonds, ticket. Mixing them up would still compile. Any button name that isn't
// empty is reported as "claim", so two different buttons look the same.
void ZelqFireBaseEvents::LogWelcomeScreenAction(GameAction action, int coins, std::string_view buttonName,
                                                int ticket, int diamonds) {
  Send("display_ftue_tutorial_welcome_reward", {Currencies(coins, diamonds, ticket),
                                                IfAny("button_name", buttonName.empty() ? "" : "claim"),
                                                {"action", action}});
}

void ZelqFireBaseEvents::FTUETapToStyle(std::string_view source) {
  Send("tap_to_style_ftue", {ContentName, ModeEvent, ThemeTag, Level, {"action", "tap"}, {"source", source}});
}

void ZelqFireBaseEvents::InstallDayCount() {
  // Without a DateMaster no event is sent at all, rather than one with a count of 0.
  if (DateMaster::instance)
    Send("install_day_count", {{"count", static_cast<int>(DateMaster::instance->returnInstallationDay())}});
}

// ---- Privacy and consent

void ZelqFireBaseEvents::GDPR_Popup(std::string_view eventName, std::string_view eventType) {
  // The event type is both key and value: "accept" gives the detail accept = "accept". Each new
  // type therefore makes a new parameter and must be usable as a parameter name.
  Send(eventName, {{eventType, eventType}});
  AdjustEventHandler::TrackEvent(eventName);
}

void ZelqFireBaseEvents::TriggerGoogleCMPEvet(bool newUser) {
  // cmpConsent is read at this moment, so the player's answer has to be stored before the call.
  Send("cmp_flag", {{"session_count", Game::SessionCount},
                    {"user_type", newUser ? "new" : "updated"},
                    {"status", Zelq::CMP::GoogleCMPHandler::cmpConsent ? "yes" : "no"}});
}

void ZelqFireBaseEvents::TriggerGoogleCMPWaitEvent(GameAction action, std::string_view buttonname) {
  Send("please_wait_popup", {IfAny("buttoname", buttonname), {"action", action}});
}

// The session count is the caller's, unlike in TriggerGoogleCMPEvet, which reads
// Game::SessionCount itself.
void ZelqFireBaseEvents::LogAttPopupDisplay(std::string_view action, std::string_view buttonName,
                                            int sessionCount, std::string_view source) {
  Send("display_att_popup_custom", {{"action", action},
                                    IfAny("button_name", buttonName),
                                    ContentName,
                                    Level,
                                    {"session_count", sessionCount},
                                    {"source", source}});
}

// ---- The network

void ZelqFireBaseEvents::Display_No_Internet_Start(std::string_view source, std::string_view action,
                                                   int status, std::string_view buttonName) {
  // Equal versions give "New"; only an installed version lower than the application's gives
  // "Updated".
  const bool isUpdated = Game::INSTALLED_VERSION < Game::APPLICATION_VERSION();
  const bool inEvent = GameDatas::instance.GameMode == GameMode::SpecialEvents;
  Send("display_no_internet", {{"source", source},
                               {"status", status},
                               {"user", isUpdated ? "Updated" : "New"},
                               IfAny("spl_event_name", inEvent ? GetSpecialEventName() : ""),
                               IfAny("buttonName", buttonName),
                               {"action", action}});
}

void ZelqFireBaseEvents::TriggerInternetConnected() {
  // Lives as long as the program and starts false, so the first call made online sends the event
  // even if the connection was never lost.
  static bool isReported = false;
  const bool isOnline = Device::IsOnline();
  // The exchange stores the present state and hands back the previous one. It has to stand first:
  // behind !isOnline it would be skipped while offline, and the flag would never be reset. Calls
  // that find offline, online, online, offline, online send at the second and the fifth.
  if (std::exchange(isReported, isOnline) || !isOnline) return;
  Send("internet_on", {ContentName, Level});
}

// ---- Signing in, and progress from elsewhere

void ZelqFireBaseEvents::SignInPopupEvent(std::string_view action, std::string_view buttonname) {
  Send("sign_in_popup",
       {{"action", action},
        {"platform", "android"},
        {"button_name", buttonname},
        {"user_type", Zelq::DailyRewards::DailyRewardsManager::IsNewUser() == 1 ? "updated" : "new"},
        {"session_count", Game::SessionCount}});
}

void ZelqFireBaseEvents::SignInEvent(std::string_view status) {
  Send("sign_in", {{"platform", "google"}, {"status", status}, Session});
}

void ZelqFireBaseEvents::ProgressFoundEvent(std::string_view action, std::string_view buttonname,
                                            int levelsplayed, std::string_view source) {
  constexpr const char* event = "progress_found_popup";
  // For "shown" the balances and levelsplayed are left out; any other action carries them. The
  // match is exact, so "Shown" would take the longer path.
  if (action == "shown")
    return Send(
        event,
        {{"platform", "android"}, {"action", action}, {"source", source}, {"button_name", buttonname}});
  Send(event, {{"platform", "android"},
               {"action", action},
               {"source", source},
               {"diamond_balance", ZelqPlayerState::DiamondBalance},
               {"coin_balance", ZelqPlayerState::CoinBalance},
               {"ticket_balance", ZelqPlayerState::TicketBalance},
               {"levels_played", levelsplayed},
               {"button_name", buttonname}});
}

void ZelqFireBaseEvents::ProgressRestoredEvent(std::string_view action, std::string_view buttonname,
                                               std::string_view restoretype) {
  // Chapter and level are those of the last played data, not the current ones, so that data must
  // be in place before the call. The level goes out as text: 12 becomes "12".
  const auto& last = *Game::GetLastPlayedData;
  Send("progress_restore_popup", {{"content_name", NameOf(last.gameMode)},
                                  {"level", std::to_string(last.level)},
                                  {"action", action},
                                  {"button_name", buttonname},
                                  {"restore_type", restoretype}});
}

void ZelqFireBaseEvents::LogLanguageChange(GameAction action, std::string_view defaultLanguage,
                                           std::string_view changedLanguage) {
  // Only change_language is reported by name; for any other action IfAny gets an empty text.
  Send("language", {ContentName,
                    Level,
                    ModeEvent,
                    ThemeTag,
                    IfAny("action", action == GameAction::change_language ? "change_language" : ""),
                    IfAny("change_language", changedLanguage),
                    {"default_language", defaultLanguage}});
}
