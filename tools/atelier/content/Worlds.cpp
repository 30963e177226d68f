#include "content/Worlds.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <sstream>
#include <stdexcept>

#include "GameTypes.h"
#include "content/Published.h"
#include "hair/Hair.h"
#include "models/Model.h"

using MyGame::SubCategory;

namespace {

using Names = std::vector<std::string>;

// The published styles of each theme, in the order of their numbers.
std::map<std::string, Names> PublishedHair() {
  std::map<std::string, Names> all;
  for (const std::string& line : PublishedLines("hair")) {
    std::istringstream words(line);
    std::string theme;
    words >> theme;
    all[theme].assign(std::istream_iterator<std::string>(words), {});
  }
  return all;
}

// A style that no theme has yet is new, and comes to all that it suits.
void ChooseHair(std::vector<World>& worlds) {
  const std::map<std::string, Names> published = PublishedHair();
  const auto isIn = [](const std::string& style) {
    return [&](const auto& line) { return std::ranges::count(line.second, style) > 0; };
  };
  for (World& world : worlds) {
    const auto line = published.find(world.theme);
    if (line != published.end()) world.hair = line->second;
    for (const HairStyle& style : HairStyles()) {
      const bool isNew = line == published.end() || std::ranges::none_of(published, isIn(style.name));
      if (isNew && style.isForMen != ModelNamed(world.model).build.hasBust) world.hair.push_back(style.name);
    }
  }
}

}  // namespace

const std::vector<World>& Worlds() {
  static const auto all = [] {
    std::vector<World> worlds = {
        {"RedCarpet", int(SubCategory::RedCarpet), "exotic_a", "premiere", 0},
        {"BossLady", int(SubCategory::BossLady), "brd_a", "office", 1},
        {"HelloSummer", int(SubCategory::HelloSummer), "fg_a", "beach", 5},
        {"FlowerPower", int(SubCategory::FlowerPower), "brdxl_a", "cherry-park", 2},
        {"WinterWonderland", int(SubCategory::WinterWonderland), "bms_a", "snow-street", 18},
        {"Sporty", int(SubCategory::Sporty), "mob_a", "studio", 13},
        {"ItsPartyTime", int(SubCategory::ItsPartyTime), "brd_a", "party", 8, true},
        {"TheRoyalStyle", int(SubCategory::TheRoyalStyle), "bms_a", "castle-hall", 10, true},
        {"WomeninStyle", int(SubCategory::WomeninStyle), "brm_a", "old-town", 6},
        {"BohoGirl", int(SubCategory::BohoGirl), "fg_a", "festival", 0, true},
        {"StreetChic", int(SubCategory::StreetChic), "mob_a", "neon-street", 1, true},
        {"TheCovershot", int(SubCategory::TheCovershot), "male_a", "boutique", 24}};
    ChooseHair(worlds);
    return worlds;
  }();
  return all;
}

void PublishHair() {
  std::string text;
  for (const World& world : Worlds()) {
    text += world.theme;
    for (const std::string& style : world.hair) text += ' ' + style;
    text += '\n';
  }
  WritePublished("hair", text);
}

const World& WorldOf(std::string_view theme) {
  const auto found = std::ranges::find(Worlds(), theme, &World::theme);
  if (found == Worlds().end()) throw std::invalid_argument("No levels know the theme " + std::string(theme));
  return *found;
}

int NumberOfModel(std::string_view model) {
  using enum MyGame::CharacterPose;
  static const std::map<std::string_view, MyGame::CharacterPose> poses = {
      {"brd_a", brd_a},     {"bms_a", bms_a},       {"fg_a", fg_a},   {"mob_a", mob_a},
      {"brdxl_a", brdxl_a}, {"exotic_a", exotic_a}, {"brm_a", brm_a}, {"male_a", male_a}};
  return int(poses.at(model));
}

int PlaceOf(const World& world) { return int(&world - Worlds().data()); }

std::string DefaultPlaceArchive(const World& world) {
  std::string theme = world.theme;
  std::ranges::transform(theme, theme.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return theme + "_default_bg";
}
