#include "content/LevelRows.h"

#include <algorithm>
#include <array>

#include "content/Wants.h"
#include "content/Worlds.h"

namespace {

// On her picture, or by something right that doesn't fit on it.
bool IsAnswered(const std::string& want, const GameLevel& level) {
  const std::string_view category = CategoryOfWant(want);
  if (category != "shoes" && category != "companion") return Shows(level.picture, want);
  const std::array right{&level.perfect, &level.hot, &level.relevant};
  return std::ranges::any_of(right, [&](const GameLevel::Items* items) {
    return std::ranges::any_of(*items, [&](const GameItem* item) { return Answers(*item, want); });
  });
}

// Ten of them are an achievement.
bool IsWedding(const LevelLine& line) {
  const auto tells = [&](const char* word) { return line.title.find(word) != std::string::npos; };
  return line.place == "wedding" || tells("Wedding") || tells("Bride");
}

}  // namespace

JsonText IdsOf(const GameLevel::Items& items) {
  return ListOf(items, [](const GameItem* item) { return item->Id(); });
}

JsonText CatalogueRow(const GameLevel& level) {
  const bool hasPet = std::ranges::count(level.categories, "companion") > 0;
  return {{"id", level.id},
          {"name", level.line->title},
          {"description", Told(*level.line)},
          {"type", level.line->theme},
          {"occasion", IsWedding(*level.line) ? "PreWedding" : ""},
          {"model", level.model},
          {"isMakeUpLevel", level.line->kind == "Makeup"},
          {"levelType", level.line->kind},
          {"companion", hasPet ? "comp_a" : "None"},
          {"canvas", ListOf(level.categories)},
          {"hotItems", IdsOf(level.hot)},
          {"perfectItems", IdsOf(level.perfect)},
          {"relevantItems", IdsOf(level.relevant)},
          {"bestScoreType", ListOf(level.looks, [](const GameLevel::Items& look) -> JsonText {
             return {{"best", IdsOf(look)}};
           })}};
}

JsonText ArchivesRow(const GameLevel& level) {
  std::vector<std::string> archives = level.archives;
  archives.push_back(DefaultPlaceArchive(WorldOf(level.line->theme)));
  return {{"level", level.id + 1},
          {"levelName", level.line->title},
          {"eventType", level.line->theme},
          {"modelID", level.model},
          {"assetBundleList", ListOf(archives)}};
}

JsonText WishesRow(const GameLevel& level) {
  std::vector<std::string> keys;
  for (const std::string& want : level.line->wants)
    if (IsAnswered(want, level)) keys.push_back("want_" + want);
  return {{"level", level.id}, {"requests", ListOf(keys)}};
}
