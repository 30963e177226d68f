/*
 * Plays the game server inside the app. Answer finds the handler for a question's path; handlers
 * that change something read the whole memory, alter their part and write all of it back. Register
 * gives out user numbers, Submit stores looks, ListWinnings shows a user's looks as finished
 * votings, and Claim marks them as paid out. Lost currency is told per device until it has been
 * claimed.
 */
#include "base/AppSettings.h"
#include "base/Json.h"
#include "base/Text.h"
#include "platform/BuiltInServer.h"
#include "platform/StandIn.h"
#include "platform/web/WebServices.h"

// Remembers who registered and what was submitted in "game-server.json" of the outside folder.
namespace {

constexpr std::string_view memory = "game-server";
constexpr int votingEvents = 5;

WebReply Success(Json::Members details = {}) {
  // Put first, and as the text "true", not as a JSON boolean.
  details.insert(details.begin(), {"success", "true"});
  return {200, Json(std::move(details)).Write()};
}

WebReply Failure(int status, std::string_view field, std::string_view message) {
  // Gives {"errors":[{"field":…,"message":…}]}, a list even though there is just one error.
  const Json error = Json::Members{{"field", field}, {"message", message}};
  return {status, Json(Json::Members{{"errors", Json::Items{error}}}).Write()};
}

Json Award(std::string_view currency, int amount) {
  return Json::Members{{"currencyType", currency}, {"amount", amount}};
}

// Prizes by score band.
Json Rewards() {
  const auto pack = [](std::string_view band, Json::Items awards) -> Json {
    return Json::Members{{"packType", band}, {"awards", std::move(awards)}};
  };
  return Json::Items{pack("pack_1", {Award("coins", 100)}), pack("pack_2", {Award("coins", 250)}),
                     pack("pack_3", {Award("coins", 500), Award("diamond", 2)}),
                     pack("pack_4", {Award("coins", 1000), Award("diamond", 5), Award("tickets", 1)})};
}

// What an event's entry and the result of a look say alike.
Json AboutEvent(int64_t id) {
  return Json::Members{{"event_id", id},
                       {"level_name", "Voting " + ToText(id)},
                       {"level_no", id},
                       {"mode", "ss"},
                       {"cost_to_enter", Award("tickets", 1)},
                       {"participation_reward", Award("coins", 50)},
                       {"award_for_voting", Json::Items{Award("coins", 10)}},
                       {"rewards", Rewards()}};
}

WebReply Register(const WebQuestion& question) {
  Json server = StandIn::Remembered(memory);
  Json users = server["users"];
  const std::string who = question["social_id"];
  if (!users[who]) {
    // The first user gets 1000, the second 1001. Numbers stay unique because no user is ever
    // removed; a known one gets the old number back and nothing is written.
    users.Set(who, static_cast<int64_t>(1000 + users.members().size()));
    server.Set("users", users);
    StandIn::Remember(memory, server);
  }
  return Success({{"user_id", users[who]}});
}

WebReply ListEvents(const WebQuestion&) {
  Json events = Json::Items{};
  for (int id = 1; id <= votingEvents; ++id) {
    Json event = AboutEvent(id);
    event.Set("can_vote", true);
    events.Add(std::move(event));
  }
  return {200, Json(Json::Members{{"events", events}}).Write()};
}

WebReply Submit(const WebQuestion& question) {
  // Checked before the memory is touched, so a refused look leaves no trace.
  if (question["items_applied"].empty()) return Failure(400, "items_applied", "the look is empty");
  Json server = StandIn::Remembered(memory);
  Json looks = server["looks"];
  // Added at the end, because a look's place in this list is its submission number. Removing or
  // reordering looks would change the numbers told before.
  looks.Add(Json::Members{{"user_id", question["user_id"]},
                          {"event_id", ParseWhole(question["event_id"]).value_or(0)},
                          {"items_applied", question["items_applied"]},
                          {"score", ParseWhole(question["score"]).value_or(0)},
                          {"claimed", false}});
  server.Set("looks", looks);
  StandIn::Remember(memory, server);
  return Success();
}

Json ResultOf(const Json& look, int64_t submissionId) {
  Json result = AboutEvent(look["event_id"].Whole());
  // There is no real voting: a look counts as judged as soon as it is listed, with a fixed number
  // of votes, and the score sent along with it serves as both average and automatic score.
  result.Set("voting_ended", true);
  result.Set("reward_claimed", look["claimed"]);
  result.Set("submission", Json::Members{{"submission_id", submissionId},
                                         {"items_applied", look["items_applied"]},
                                         {"total_votes", 25},
                                         {"votes_average", look["score"]},
                                         {"auto_score", look["score"]}});
  return result;
}

// The setting "game.looks" names the scores of looks that a player entered long ago, such as "7,10".
void RecallOldLooks(const std::string& user) {
  Json server = StandIn::Remembered(memory);
  const std::string scores = AppSettings::Get("game.looks");
  // Only while no looks are stored. Otherwise every listing would add the old ones again, or they
  // would replace what was really submitted.
  if (scores.empty() || server["looks"]) return;
  Json looks = Json::Items{};
  for (const std::string& score : Split(scores, ",")) {
    // Events are numbered from 1 by place: "7,10" gives event 1 a score of 7 and event 2 a score
    // of 10.
    const auto event = static_cast<int64_t>(looks.items().size()) + 1;
    looks.Add(Json::Members{{"user_id", user},
                            {"event_id", event},
                            {"score", ParseWhole(score).value_or(0)},
                            {"claimed", false}});
  }
  server.Set("looks", looks);
  StandIn::Remember(memory, server);
}

WebReply ListWinnings(const WebQuestion& question) {
  // Has to come before the memory is read below, or the recalled looks would be missing from this
  // answer.
  RecallOldLooks(question["user_id"]);
  const Json server = StandIn::Remembered(memory);
  Json results = Json::Items{};
  int64_t submissionId = 0;
  for (const Json& look : server["looks"].items()) {
    // Counts the looks of other users too. If users A, B and A have submitted, A is told the
    // numbers 1 and 3.
    ++submissionId;
    if (look["user_id"].Text() == question["user_id"]) results.Add(ResultOf(look, submissionId));
  }
  return {200, Json(Json::Members{{"events", results}}).Write()};
}

WebReply Claim(const WebQuestion& question) {
  // An event that is no number becomes 0, just as in Submit.
  const int64_t event = ParseWhole(question["event_id"]).value_or(0);
  Json server = StandIn::Remembered(memory);
  Json looks = Json::Items{};
  bool claimed = false;
  for (Json look : server["looks"].items()) {
    const bool wanted = look["event_id"].Whole() == event && look["user_id"].Text() == question["user_id"];
    // Has to look at the flag before the next line sets it. One look not yet claimed is enough,
    // and all looks of this user for the event are then marked, so two entries in one event are
    // claimed by a single call.
    claimed = claimed || (wanted && !look["claimed"].Flag());
    if (wanted) look.Set("claimed", true);
    looks.Add(std::move(look));
  }
  // Covers an unknown event as well as a repeated claim; the rebuilt list is dropped unwritten.
  if (!claimed) return Failure(400, "event_id", "there is nothing to claim");
  server.Set("looks", looks);
  StandIn::Remember(memory, server);
  return Success({{"claim_id", event}, {"event_id", event}, {"claim_datetime", ""}});
}

// The setting "game.lost" names what a player has lost: "coins,diamonds,tickets", such as "500,3,1".
WebReply TellLostCurrency(const WebQuestion& question) {
  const std::string lost = AppSettings::Get("game.lost");
  Json currencies = Json::Items{};
  // The loss is told again at each question until ClaimLostCurrency has marked this device; after
  // that, or without the setting, the list is empty.
  if (!lost.empty() && !StandIn::Remembered(memory)["restored"][question["device_user_id"]]) {
    std::vector<std::string> amounts = Split(lost, ",");
    // Makes sure that the places 0 to 2 exist: "500" alone means 500 coins and none of the rest,
    // and a fourth amount is cut off.
    amounts.resize(3);
    const auto amount = [&](size_t i) { return ParseWhole(amounts[i]).value_or(0); };
    currencies.Add(Json::Members{{"lost_coins", amount(0)},
                                 {"lost_diamonds", amount(1)},
                                 {"lost_tickets", amount(2)},
                                 {"bonus_coins", 0},
                                 {"bonus_diamonds", 0},
                                 {"bonus_tickets", 0}});
  }
  return Success({{"currencies", currencies}});
}

WebReply ClaimLostCurrency(const WebQuestion& question) {
  Json server = StandIn::Remembered(memory);
  Json restored = server["restored"];
  // Keyed by the device's user id, not by the number from Register. The mark is what keeps a loss
  // from being paid out twice.
  if (restored[question["device_user_id"]]) return Failure(400, "device_user_id", "already claimed");
  restored.Set(question["device_user_id"], true);
  server.Set("restored", restored);
  StandIn::Remember(memory, server);
  // Here success is a JSON boolean, unlike the text that Success writes.
  return {200, R"({"success":true})"};
}

struct Endpoint {
  std::string_view path;
  WebReply (*answer)(const WebQuestion&);
};
constexpr Endpoint endpoints[] = {{"register", Register},
                                  {"events", ListEvents},
                                  {"events/winnings", ListWinnings},
                                  {"event/submit", Submit},
                                  {"event/claim", Claim},
                                  {"users/get_lost_currency", TellLostCurrency},
                                  {"users/claim_lost_currency", ClaimLostCurrency}};

WebReply Answer(const WebQuestion& question) {
  for (const Endpoint& endpoint : endpoints) {
    // The whole path has to match, so "events" doesn't catch "events/winnings" and the order of
    // the table doesn't matter.
    if (endpoint.path == question.path) return endpoint.answer(question);
  }
  return Failure(404, "path", "there is no " + question.path);
}

}  // namespace

void WebServices::ServeGame() { BuiltInServer::Serve("game", "https://game.styling.example/", Answer); }
