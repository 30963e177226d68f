#include "Listener.h"

#include <algorithm>
#include <fstream>
#include <iterator>

#include "base/Find.h"
#include "base/Text.h"

namespace {

struct Word {
  std::string_view word, meaning;
};
// Reports have several names for a mode.
constexpr Word modes[] = {
    {"singleplayer", "diary"},     {"style_diary", "diary"},      {"multiplayer", "duels"},
    {"style_events", "duels"},     {"superstarstudio", "studio"}, {"superstar_studio", "studio"},
    {"voting_feature", "voting"},  {"special_event", "event"},    {"vuzezoz_ivarare", "challenge"},
    {"no_chapter", "none"},        {"SinglePlayer", "diary"},     {"Multiplayer", "duels"},
    {"SuperstarStudio", "studio"}, {"SpecialEvents", "event"},    {"SpecialChallenge", "challenge"},
    {"Voting", "voting"},
};
// Reports of a level that isn't in hand, or not yet: it comes in the background, or is just being opened;
// its result waits; its look is seen once more; it was played last. The way back from a list tells how many
// were played.
constexpr std::string_view ofOthers[] = {"get_asset_bundle",
                                         "internet_on",
                                         "display_result_arrived_popup",
                                         "profile_my_looks",
                                         "display_ftue_levelinfo_mp",
                                         "display_levelselect_vf_event",
                                         "tap_levelselect_back_button"};

Json Table(const std::string& path) {
  std::ifstream file(path);
  return Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}));
}

// A key has one meaning from its first use on.
bool Agrees(std::map<std::string, std::string>& known, const std::string& key, const std::string& value) {
  return known.emplace(key, value).first->second == value;
}

}  // namespace

// What a report says of the level that it speaks of.
struct Listener::Report {
  // Some first steps don't tell their mode, which then is that of the report before.
  Report(const Json& line, const std::string& modeBefore)
      : event(line["event"].Text()), told(line["parameters"]) {
    if (line["property"]) told.Set(line["property"].Text(), line["value"]);
    bool isTold = false;
    for (const char* key : {"level_select_screen", "chapter_name", "content_name"}) {
      if (const auto* known = FindBy(modes, told[key].Text(), &Word::word)) mode = known->meaning;
      isTold |= bool(told[key]);
    }
    if (!isTold) mode = modeBefore;
    // As a text it counts how many were played.
    if (told["level"].IsWhole()) number = told["level"].Whole();
    name = told["level_name"].Text();
    theme = told["level_category"].Text();
  }
  bool Has(const char* key, std::string_view value) const { return told[key].Text() == value; }
  bool IsOfAResult() const { return Contains(event, "endscreen") || Contains(event, "end_screen"); }
  bool IsStart() const { return event == "start_level" && told["level_category"]; }
  // By its name, or by its tile in the list of an event.
  bool Chooses() const {
    return !name.empty() || (event.starts_with("display_levelselect") && Has("action", "tap"));
  }
  bool IsOfAnother() const { return Has("state", "locked") || Holds(ofOthers, event); }

  const std::string event;
  Json told;
  std::string mode, name, theme;
  std::optional<int64_t> number;
};

Listener::Listener(const std::string& art) {
  constexpr const char* files[][3] = {{"diary", "single_player", "OfflineContest"},
                                      {"duels", "multi_player", "OnlineContest"},
                                      {"studio", "superstar_studio", "SuperStarSudioContest"}};
  for (const auto& [mode, order, catalogue] : files) {
    const Json ids = Table(art + "/LevelOrder/" + order + "_level_order.json")["event_no"];
    // The order of the duels counts from 1.
    const int first = std::string_view(mode) == "duels" ? 1 : 0;
    std::map<int64_t, int64_t> numbers;
    for (const Json& id : ids.items()) numbers.emplace(id.Whole() - first, std::ssize(numbers) + 1);
    const Json levels = Table(art + "/EventsContest/" + catalogue + ".json")["m_eventDataList"];
    for (const Json& level : levels.items()) {
      const int64_t id = level["id"].Whole();
      levels_[level["name"].Text()] = {mode, level["type"].Text(), numbers[id], id};
    }
  }
}

void Listener::Hear(const Json& line) {
  const std::string kind = line["sent"].Text(), kindBefore = std::exchange(kind_, kind);
  const bool isPutThere = kind == "script";
  // The first scene of a run may have been chosen, too.
  if (isPutThere || (kind == "attribution" && line["start"] && kindBefore != "script")) {
    wasPutThere_ = isPutThere;
    isAGallery_ = Contains(line["opened"].Text(), "Gallery");
    mode_.clear(), inHand_.clear(), played_.reset();
  }
  if (line["event"].Text() == "install_day") balances_.clear();  // a new player, or on a new phone
  if (kind == "analytics") Judge(Report(line, mode_));
}

void Listener::Judge(const Report& report) {
  const auto expect = [&](bool isSo, const char* otherwise) {
    if (!isSo) contradictions_.push_back(report.event + ": " + otherwise + ": " + report.told.Write());
  };
  expect(IsOneLevel(report), "its number, name and theme are of different levels");
  expect(IsInHand(report), "no level of this number is in hand in this mode");
  expect(IsBeingPlayed(report), "another level is being played, or has just ended");
  expect(HasOnePrice(report), "the item had another price");
  // What she takes from the cloud isn't earned.
  if (report.event == "progress_found_popup" && report.Has("button_name", "cloud")) balances_.clear();
  for (const auto& [key, value] : report.told.members())
    expect(IsAccountedFor(key, value), "no amounts that were told lead to this balance");
  Remember(report);
}

void Listener::Remember(const Report& report) {
  mode_ = report.mode;
  if (report.number && report.Chooses() && !report.IsOfAnother()) {
    const auto level = levels_.find(report.name);
    const bool isVoted = report.mode == "voting" && level != levels_.end() && level->second.mode == "studio";
    inHand_[report.mode] = isVoted ? level->second.number : *report.number;
  }
  if (report.IsStart()) played_ = {report.mode, *report.number}, isOver_ = false;
  if (report.event == "display_end_screen") isOver_ = true;
  if (report.event == "abandon_level") played_.reset();
}

// ---- The rules

// Whoever sorts levels by their number finds the same ones as by their name, and in one theme. Until a level
// of another mode is opened, the name stays that of the last one.
bool Listener::IsOneLevel(const Report& report) {
  if (!report.number || report.mode.empty() || report.name.empty()) return true;
  if (report.event == "spend_virtual_currency") return true;  // it tells some numbers as they once were
  if (!report.IsStart() && !(played_ && played_->first == report.mode)) return true;
  const bool hasTheme(report.told["level_category"]);
  const std::string title = report.told["spl_event_name"].Text() + report.told["ffo_event_name"].Text();
  // The levels of events and challenges aren't in the tables; they may borrow a name.
  if (report.mode == "event" || report.mode == "challenge")
    return title.empty() || (Agrees(names_, title + ToText(*report.number), report.name) &&
                             (!hasTheme || Agrees(names_, title + report.name, report.theme)));
  const auto level = levels_.find(report.name);
  if (level == levels_.end()) return false;
  const auto& [mode, theme, number, id] = level->second;
  // Voting borrows the studio's levels, and some of its reports tell the id that they have there.
  const bool isVoted = report.mode == "voting" && mode == "studio";
  return (report.mode == mode || isVoted) && (!hasTheme || report.theme == theme) &&
         (report.number == number || (isVoted && report.number == id));
}

// A number without a name is that of the level which was last named; before that, it is 1. Under a result her
// wish for another level may have been refused, so that the one that was played is in hand again.
bool Listener::IsInHand(const Report& report) const {
  if (!report.number || report.mode.empty() || report.Chooses() || report.IsOfAnother()) return true;
  if (isOver_ && played_ == std::pair(report.mode, *report.number)) return true;
  const auto known = inHand_.find(report.mode);
  return known == inHand_.end() ? wasPutThere_ || *report.number == 1 : *report.number == known->second;
}

// From its start to its result a level is the only one that the player can do something in, and the result
// is that of no other.
bool Listener::IsBeingPlayed(const Report& report) const {
  if (isAGallery_ || !played_ || !report.number || report.mode.empty() || report.IsOfAnother() ||
      report.IsStart() || (isOver_ && !report.IsOfAResult()))
    return true;
  return played_ == std::pair(report.mode, *report.number);
}

// Videos lower what is left to pay, but not the price.
bool Listener::HasOnePrice(const Report& report) {
  for (const char* currency : {"coins", "diamonds", "tickets"}) {
    const Json& price = report.told[std::string("count_total_") + currency];
    if (price && !Agrees(prices_, report.told["item_name"].Text(), price.Write() + currency)) return false;
  }
  return true;
}

// A balance changes by what was told since, be it earned or spent, and by few amounts at a time.
bool Listener::IsAccountedFor(const std::string& key, const Json& value) {
  constexpr int mostAtOnce = 4;
  for (const char* currency : {"coin", "diamond", "ticket"}) {
    const std::optional<int64_t> amount =
        value.IsNumber() ? int64_t(value.Number()) : ParseWhole(value.Text());
    if (!amount || !Contains(key, currency)) continue;
    std::set<int64_t>& told = amounts_[currency];
    if (!Contains(key, "_balance")) {
      told.insert(*amount);
      continue;
    }
    const int64_t before = balances_.emplace(currency, *amount).first->second;
    if (*amount == before) continue;
    balances_[currency] = *amount;
    std::set<int64_t> reached{before};
    for (int i = 0; i < mostAtOnce && !reached.contains(*amount); ++i)
      for (const int64_t from : std::set(reached))
        for (const int64_t by : told) reached.insert({from + by, from - by});
    told.clear();
    if (!reached.contains(*amount)) return false;
  }
  return true;
}
