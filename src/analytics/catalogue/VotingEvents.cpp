#include "analytics/catalogue/VotingEvents.h"

#include <algorithm>

#include "analytics/catalogue/VideoEvents.h"
#include "core/GameManager.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/VotingEventHandler.h"

namespace ZelqFireBaseEvents {

namespace {

using Game = ZelqGameConstants;
using MyGame::CurrencyType;
using Zelq::Voting::TotalOf;
using Zelq::Voting::VotingEventHandler;

constexpr const char *feature = "voting_feature", *afterUnlock = "vf_unlock_levelend";
constexpr CurrencyType currencies[] = {CurrencyType::Coin, CurrencyType::Diamond, CurrencyType::Ticket};

Detail Button(ButtonName button, std::string_view key = "button_name") {
  return When(button != ButtonName::none, {{key, button}});
}
Detail Sessions() { return {"count_session", *Game::SessionCount}; }

std::string CountKey(CurrencyType currency) { return "count_" + std::string(CurrencyWord(currency)); }
Detail Counts(const VotingPrize& prize) {
  Detail counts;
  for (const CurrencyType each : currencies) counts.Add({IfPositive(CountKey(each), TotalOf(prize, each))});
  return counts;
}

Detail VotingLevel() {
  return All({{"content_name", feature}, {"level", VotingEventHandler::GetLevelOrder()}, LevelNameAlways});
}
Detail ResultLevel() {
  Detail level("content_name", feature);
  if (const auto& result = VotingEventHandler::Instance().currentResultData) {
    level.Add({{"level", result->actualLevel},
               {"level_name", VotingEventHandler::GetEventName(result->actualLevel)}});
  }
  return level;
}

// What another screen has left is told once.
std::string TakePlayTabSource() {
  using Zelq::Multiplayer::ChapterUnlockHandler;
  if (Zelq::GameManager::fromVotingCongratsPopup) return afterUnlock;
  if (!resultPlaySource.empty()) return resultPlaySource;
  const std::string left = ChapterUnlockHandler::unlockTypeEventsBUD();
  if (left.empty()) return "home";
  ChapterUnlockHandler::SetUnlockTypeEventsBUD("");
  return left;
}

void HowTo(std::string_view topic, bool isFTUE, GameAction action, ButtonName button, Detail levelName) {
  Send((isFTUE ? "display_ftue_vf_" : "display_vf_") + std::string(topic),
       {ContentName,
        {"action", action},
        Button(button, "buttonName"),
        {"source", isFTUE ? "auto" : "levelselect"},
        Sessions(),
        SpecialEvent,
        ThemeTag,
        levelName,
        Level,
        {"levelend", "levels"}});
}

}  // namespace

void VotingEventUnlock() {
  Send("unlock_item",
       {ContentName,
        Level,
        {"item_type", feature},
        {"item_category", "chapter"},
        LevelName,
        {"action", "vf_unlock"},
        {"total_level_sp", *Game::LevelsPlayed},
        {"total_level_mp", *Game::MultiPlayerLevelsPlayed},
        {"total_level_se", Mode::Of(GameMode::SpecialEvents).Plays()},
        {"count_tickets", *Game::InGameTicket},
        {"source", Game::Firebase_Event_No_Internet_Source == "levelend" ? "levelend" : "home"}});
}

void SelectVotingLevel(GameAction action, std::string_view source, std::string_view state, int LevelID) {
  const CatalogueRow row =
      Mode::Played().Row(LevelID == -1 ? int{ZelqPlayerState::SelectedEventID} : LevelID);
  Send("select_voting_level", {ContentName,
                               Level,
                               {"level_name", row.catalogue.EventName(row.id)},
                               {"level_category", row.catalogue.EventType(row.id)},
                               {"action", action},
                               {"state", state},
                               {"source", source}});
}

// ---- The list

void LogVotingDisplayLevelSelectEvent(GameAction action, ButtonName buttonName, int ticketCount,
                                      std::string_view text) {
  const int lastPlayed = Game::GetLastPlayedData->level;
  Send("display_levelselect_vf_event", {{"content_name", GameModeEventName(GameMode::Voting)},
                                        When(lastPlayed > 0, {{"level", lastPlayed}}),
                                        {"action", action},
                                        IfAny("text", text),
                                        When(action == GameAction::tap, {LevelName}),
                                        Button(buttonName),
                                        {"count", ticketCount},
                                        {"source", TakePlayTabSource()},
                                        Sessions()});
}

void LogVotingDisplayLevelSelectVote(GameAction action, std::string_view buttonName, std::string_view text) {
  const std::string usual = Zelq::GameManager::fromVotingCongratsPopup ? afterUnlock : "vf_levelselect";
  Send("display_levelselect_vf_voting",
       {ContentName,
        Level,
        {"action", action},
        IfAny("button_name", buttonName),
        When(action == GameAction::tap, {LevelName}),
        IfAny("text", text),
        {"source", votingLevelSelectOpenedSource.empty() ? usual : votingLevelSelectOpenedSource},
        Sessions()});
}

void LogVotingDisplayLevelSelectResult(GameAction action, std::string_view buttonName,
                                       std::string_view text) {
  Send("display_levelselect_vf_result", {ContentName,
                                         Level,
                                         {"action", action},
                                         IfAny("button_name", buttonName),
                                         When(action != GameAction::shown, {LevelName}),
                                         IfAny("text", text),
                                         {"source", "vf_levelselect"},
                                         Sessions()});
}

void GetBlipNotificationVoting(std::string_view action) {
  Send("get_blip_notification_vf", {{"action", action}});
}

void LogVotingHowToPlay(bool isFTUE, GameAction action, ButtonName buttonName) {
  HowTo("how_to_play", isFTUE, action, buttonName, LevelNameAlways);
}
void LogVotingHowToVote(bool isFTUE, GameAction action, ButtonName buttonName) {
  HowTo("how_to_vote", isFTUE, action, buttonName, LevelName);
}
void LogVotingHowToGetResult(bool isFTUE, GameAction action, ButtonName buttonName) {
  HowTo("result_info_popup", isFTUE, action, buttonName, LevelNameAlways);
}

// ---- The votes

void LogDisplayVotingGameplay(GameAction action, int voteCount, const VotingPrize& awards,
                              std::string_view user, std::string_view buttonName) {
  Detail counts;
  for (const auto& [currency, amount] : awards)
    if (std::ranges::count(currencies, currency) > 0) counts.Add({{CountKey(currency), amount}});
  Send("display_voting_gameplay", {ContentName,
                                   Level,
                                   LevelName,
                                   IfAny("button_name", buttonName),
                                   {"count_vote", voteCount},
                                   counts,
                                   IfAny("user", user),
                                   {"action", action}});
}

void LogVotingIngameBackButton(GameAction action, ButtonName buttonName) {
  Send("tap_ingame_back_button_vf", {ContentName,
                                     Level,
                                     {"action", action},
                                     LevelName,
                                     Button(buttonName),
                                     {"source", GameScreen::levelselect}});
}

void LogDisplayVotingCompleted(GameAction action, const VotingPrize& award, ButtonName buttonName) {
  const auto& level = VotingEventHandler::Instance().currentEventData;
  Send("display_voting_completed_reward_popup",
       {ContentName,
        Level,
        Button(buttonName),
        IfPositive("count_coins", TotalOf(award, CurrencyType::Coin)),
        IfPositive("count_diamond", TotalOf(award, CurrencyType::Diamond)),
        IfPositive("count_tickets", TotalOf(award, CurrencyType::Ticket)),
        level ? Detail("level_name", VotingEventHandler::GetEventName(level->actualLevel)) : Detail(),
        {"action", action}});
}

void LogVotingRewardClaimVideo(std::string_view placement, bool isAttempt, const VotingPrize& award) {
  Send(UnlockEvent(isAttempt), {ContentName,
                                Level,
                                LevelName,
                                {"type", placement},
                                Counts(award),
                                {"multiplier", 2},
                                VideoKind,
                                {"source", "voting_screen"}});
}

// ---- A result

void LogDisplayResultArrivedPopup(GameAction action, std::string_view levelName, ButtonName buttonName) {
  Send("display_result_arrived_popup",
       {ContentName, Level, IfAny("level_name", levelName), Button(buttonName), {"action", action}});
}

void DisplayWaitForResultLevelCard(GameAction action, std::string_view buttonname) {
  Send("display_wait_for_result_level_card",
       {ResultLevel(), IfAny("button_name", buttonname), {"action", action}});
}

void DisplayCheckResultLevelCard(GameAction action, int score, std::string_view buttonname,
                                 const VotingPrize& prize) {
  Send(
      "display_check_result_level_card",
      {ResultLevel(), {"action", action}, Counts(prize), IfAny("button_name", buttonname), {"score", score}});
}

void LogVotingResultVideo(std::string_view itemName, std::string_view placement, bool isAttempt,
                          const VotingPrize& prize) {
  Detail first;
  const auto* won =
      std::ranges::find_if(currencies, [&](CurrencyType each) { return TotalOf(prize, each) > 0; });
  if (won != std::end(currencies))
    first.Add({{"currency_type", CurrencyWord(*won)}, {CountKey(*won), TotalOf(prize, *won)}});
  Send(UnlockEvent(isAttempt), {ContentName,
                                Level,
                                LevelName,
                                {"item_name", itemName},
                                {"type", placement},
                                {"item_type", "vf_multiplier"},
                                first,
                                VideoKind,
                                {"source", "result_screen"}});
}

// ---- Popups

void LogInSufficientTicketDisplay(GameAction action, std::string_view currencyType,
                                  std::string_view event_name, ButtonName buttonName) {
  Send("display_insufficient_currency_popup", {ContentName,
                                               Level,
                                               {"currency_type", currencyType},
                                               {"chapter_name", ChapterName()},
                                               {"vf_event_name", event_name},
                                               {"action", action},
                                               LevelName,
                                               Button(buttonName),
                                               {"source", GameScreen::levelselect}});
}

void LevelResubmitEvent(GameAction action, std::string_view button_name) {
  Send("level_resubmit_popup", {ContentName,
                                {"level", VotingEventHandler::GetLevelOrder()},
                                LevelNameAlways,
                                IfAny("button_name", button_name),
                                {"action", action}});
}

void TriggerEventDisplaySignIn(GameAction action, std::string_view buttonName) {
  Send("display_signin_to_gpgs", {VotingLevel(), IfAny("button_name", buttonName), {"action", action}});
}

void LogVotingAbandonLevel(std::string_view source, std::string_view endReason) {
  Send("abandon_level", {VotingLevel(), {"end_reason", endReason}, {"source", source}});
}

void LogVotingDisplayCongratulationPopup(std::string_view text, GameAction action,
                                         std::string_view buttonName) {
  Send("display_congratulation_popup",
       {VotingLevel(), {"action", action}, {"button_name", buttonName}, {"text", text}});
}

}  // namespace ZelqFireBaseEvents
