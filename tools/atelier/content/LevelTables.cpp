#include <algorithm>
#include <cmath>

#include "content/Headers.h"
#include "content/LevelRows.h"
#include "content/TableFile.h"
#include "content/Tables.h"

namespace {

// ---- Rewards and demands. All grow slowly, so that a level of the second month is worth more than one of
// the first day, and asks for more.

// A level pays the score, from 1 to 10, times this many coins: on the first level, and on the last.
struct Ramp {
  double first, last;
};
constexpr Ramp coins[] = {{45, 75}, {55, 95}, {70, 110}};

// The first looks are judged kindly.
constexpr double kindness = 1.25;
constexpr int kindLevels = 20;

// What an opponent's score is multiplied by. Every fifth one is a little harder, and the next a little
// easier. None gets more than her look is worth.
constexpr Ramp opponents = {.95, .97};
constexpr int opponentsLearnFor = 120;
constexpr int wave = 5;
constexpr double harder = .03, easier = -.03;
constexpr double firstOpponents[easyDuels] = {.55, .6};

// What items are worth for a look, from and to; and the sum that each is measured by.
struct Range {
  int min, max;
};
constexpr Range freeItem{1, 1}, pricedItem{1, 1}, relevantItem{10, 10}, relevantPricedItem{10, 11},
    hotItem{10, 11}, perfectItem{22, 22};
constexpr int fullFrom = 5;         // the level with the greatest demands
constexpr int itemsThatCount = 11;  // the most categories that a level has
constexpr struct {
  const char* mode;
  Range demands;
} scoredModes[] = {{"SP", {10, 13}}, {"MP", {10, 13}}, {"SSS", {10, 13}}, {"SE", {13, 13}}};

// ---- The files

struct ModeFiles {
  const char *contest, *archives, *order, *coins, *scores, *headers, *headerPictures, *wishes;
  int idOffset;  // in the order
};
constexpr ModeFiles files[] = {
    {"EventsContest/OfflineContest", "Offline", "single_player_level_order", "coinMultiplierDataUrl",
     "scoreMultiplierDataUrl", "singleplayer_eventheader", "SP", "customerRequestData_SP", 0},
    {"EventsContest/OnlineContest", "Online", "multi_player_level_order", "multiplayer_coin_multiplier_url",
     "multiplayer_score_multiplier", "multiplayer_eventheader", "MP", "customerRequestData_MP", 1},
    {"EventsContest/SuperStarSudioContest", "SuperstarStudio", "superstar_studio_level_order",
     "superstarstudio_coin_multiplier", "superstarstudio_score_multiplier", "superstarstudio_eventheader",
     "SS", "customerRequestData_SSS", 0},
};
const ModeFiles& FilesOf(Mode mode) { return files[size_t(mode)]; }

double Along(const Ramp& ramp, int position, size_t count) {
  return ramp.first + (ramp.last - ramp.first) * std::min(1.0, position / std::max(1.0, double(count) - 1));
}

void WriteMode(const std::filesystem::path& folder, Mode mode) {
  const ModeFiles& file = FilesOf(mode);
  const std::vector<const GameLevel*> order = InOrder(mode);
  const auto write = [&](const std::string& name, const char* key, const auto& make) {
    WriteTable(folder, name, {{"version", "1.0"}, {key, ListOf(order, make)}});
  };
  WriteTable(folder, file.contest, {{"m_eventDataList", ListOf(Levels(mode), CatalogueRow)}});
  WriteTable(folder, "AssetBundleLevelInfo/" + std::string(file.archives) + "AssetBundleLevelInfoJSON",
             ListOf(Levels(mode), ArchivesRow));
  write("LevelOrder/" + std::string(file.order), "event_no",
        [&](const GameLevel* level) { return level->id + file.idOffset; });
  write("CoinMultiplier/" + std::string(file.coins), "coin_multiplier_per_level",
        [&](const GameLevel* level) {
          return std::round(Along(coins[size_t(mode)], level->position, order.size()));
        });
  write("ScoreMultiplier/" + std::string(file.scores), "score_multiplier_per_level",
        [&](const GameLevel* level) {
          return Along({mode == Mode::Single ? kindness : 1, 1}, level->position, kindLevels);
        });
  write("EventHeader/" + std::string(file.headers), "header_no",
        [](const GameLevel* level) { return HeaderOf(*level).number; });

  WriteTable(folder, "EventHeaderConfigs/EventHeadersConfig_" + std::string(file.headerPictures),
             {{"gameMode", int(mode)},
              {"eventHeaderInfos", ListOf(Levels(mode), [&](const GameLevel& level) -> JsonText {
                 const Header& header = HeaderOf(level);
                 return {{"level", level.id + file.idOffset},
                         {"name", header.Name()},
                         {"localEventHeaderSprite", header.isPacked ? header.PathInApp() : ""}};
               })}});
}

JsonText Opponents() {
  const size_t count = Levels(Mode::Multiplayer).size();
  std::vector<double> factors;
  for (size_t i = 0; i < count; ++i) {
    const int step = int(i) % wave;
    const double mood = step == wave - 1 ? harder : step == 0 ? easier : 0;
    const double factor = Along(opponents, int(i), opponentsLearnFor) + mood;
    factors.push_back(std::min(std::round(100 * factor) / 100, 1.));
  }
  std::ranges::copy(firstOpponents, factors.begin());
  return {{"bot_score_controller", ListOf(factors)}};
}

JsonText Json(const Range& range) { return {{"min", range.min}, {"max", range.max}}; }

void WriteScoring(const std::filesystem::path& folder) {
  for (const auto& [mode, demands] : scoredModes) {
    WriteTable(folder, "Configs/Scoring" + std::string(mode),
               {{"scoreData",
                 {{"topScoreTarget", Json(demands)},
                  {"levelNumberRange", Json({1, fullFrom})},
                  {"freeItemScoreRange", Json(freeItem)},
                  {"relevantUnlockedItemScoreRange", Json(relevantItem)},
                  {"relevantLockedItemScoreRange", Json(relevantPricedItem)},
                  {"lockedItemScoreRange", Json(pricedItem)},
                  {"hotItemScoreRange", Json(hotItem)},
                  {"perfectItemScoreRange", Json(perfectItem)},
                  {"CapForMaxItem", itemsThatCount}}}});
  }
}

JsonText Wishes(Mode mode) { return {{"customerRequestList", ListOf(Levels(mode), WishesRow)}}; }

// These themes came last: their levels say so.
constexpr struct {
  const char* theme;
  int number;  // among the new themes
} newThemes[] = {{"JetSetStyle", 42}, {"TheRoyalStyle", 86}};

JsonText NewThemes() {
  const auto levelsOf = [](Mode mode, std::string_view theme) {
    std::vector<int> ids;
    for (const GameLevel& level : Levels(mode))
      if (level.line->theme == theme) ids.push_back(level.id);
    return ListOf(ids);
  };
  return {{"themesDataList", ListOf(newThemes, [&](const auto& each) -> JsonText {
             return {{"themeName", each.number},
                     {"LocalizedKey", each.theme},
                     {"style_diary_levels", levelsOf(Mode::Single, each.theme)},
                     {"style_challenge_levels", levelsOf(Mode::Multiplayer, each.theme)},
                     {"SSS_levels", levelsOf(Mode::Superstar, each.theme)}};
           })}};
}

}  // namespace

void WriteLevels(const std::filesystem::path& folder) {
  for (Mode mode : modes) WriteMode(folder, mode);
  WriteTable(folder, "multiplayer_bot_score_controller", Opponents());
  WriteScoring(folder);
  WriteTable(folder, "CustomerRequestConfigSO",
             {{files[0].wishes, Wishes(Mode::Single)},
              {files[1].wishes, Wishes(Mode::Multiplayer)},
              {files[2].wishes, Wishes(Mode::Superstar)}});
  WriteTable(folder, "NewThemeLevelsSO", NewThemes());
}
