#include "levels/EventDataCollection.h"

#include <stdexcept>

#include <pugixml.hpp>

#include "base/EnumNames.h"
#include "base/Json.h"
#include "base/Text.h"

namespace {

int ParseId(std::string_view text) {
  const std::optional<int64_t> id = ParseWhole(text);
  if (!id || *id != static_cast<int>(*id)) throw std::invalid_argument("a level's id is no whole number");
  return static_cast<int>(*id);
}

// The sheet may shorten a theme's name.
std::string ThemeNamed(const std::string& type) {
  for (const std::string_view name : EnumNames::Of<MyGame::SubCategory>().all()) {
    const std::string theme = ToLower(name);
    if (!theme.empty() && theme != "shop" && Contains(theme, type)) return theme;
  }
  return type;
}

// A name may tell of several things.
void ReadCell(EventData& level, std::string_view name, const std::string& text, size_t& looks) {
  const std::string plainName = ToLower(name);
  if (Contains(name, "id")) level.id = ParseId(text);
  if (plainName == "type") level.type = text;
  if (Contains(name, "Model")) level.model = text;
  if (Contains(name, "Name")) level.name = text;
  if (Contains(name, "Description")) level.description = text;
  if (Contains(name, "Canvas")) level.canvas = Split(text, ",");
  if (Contains(name, "MakeupLevel")) level.isMakeUpLevel = text == "true";
  if (plainName == "typeoflevel") level.levelType = text.empty() ? "None" : text;
  if (plainName == "companion") level.companion = text.empty() ? "None" : text;
  if (Contains(name, "BestScore")) level.bestScoreType.at(looks++).best = Split(text, ",");
}

}  // namespace

EventData EventDataCollection::Level(const pugi::xml_node& row) {
  const std::vector<pugi::xml_node> cells(row.begin(), row.end());
  const auto cell = [&cells](size_t place) { return place < cells.size() ? cells[place] : pugi::xml_node(); };
  const auto text = [&cell](size_t place) { return std::string(Trim(cell(place).text().get())); };
  EventData level;
  level.id = ParseId(text(0));
  level.name = text(2);
  level.description = text(3);
  level.type = ThemeNamed(text(7));
  level.canvas = Split(cell(8).text().get(), ",");
  for (const pugi::xml_node& look : cell(10)) level.bestScoreType.push_back({Split(look.text().get(), ",")});
  level.model = text(12);
  return level;
}

EventData EventDataCollection::Level(const Json& row) {
  constexpr size_t mostLooks = 3;
  EventData level;
  level.bestScoreType.resize(mostLooks);
  size_t looks = 0;
  try {
    for (const auto& [name, value] : row.members())
      ReadCell(level, name, value.IsText() ? value.Text() : value.Write(), looks);
  } catch (const std::logic_error&) {
    // The rest of the row isn't trusted.
  }
  level.type = ThemeNamed(level.type);
  return level;
}
