#include "content/Worlds.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "GameTypes.h"

using MyGame::SubCategory;

const std::vector<World>& Worlds() {
  static const std::vector<World> worlds = {
      {"RedCarpet",
       int(SubCategory::RedCarpet),
       "exotic_a",
       "premiere",
       0,
       {"glam", "vintage_waves", "sleek_bun", "chignon", "sleek", "side_swept", "low_ponytail", "curls",
        "half_up", "ringlets", "slanted_bob", "crown_braid"}},
      {"BossLady",
       int(SubCategory::BossLady),
       "brd_a",
       "office",
       1,
       {"long_bob", "sleek_bun", "side_swept", "low_ponytail", "slanted_bob", "bun", "sleek", "pixie",
        "ponytail", "curtain_bangs", "bob", "long_waves"}},
      {"HelloSummer",
       int(SubCategory::HelloSummer),
       "fg_a",
       "beach",
       5,
       {"beach_waves", "half_up_knot", "two_braids", "ponytail", "space_buns", "braid", "long_waves", "curls",
        "pigtails", "curtain_bangs", "bun", "bob"}},
      {"FlowerPower",
       int(SubCategory::FlowerPower),
       "brdxl_a",
       "cherry-park",
       2,
       {"half_up", "crown_braid", "long_bangs", "two_braids", "chignon", "bob_bangs", "braid", "long_waves",
        "low_ponytail", "curls", "ringlets", "half_up_knot"}},
      {"WinterWonderland",
       int(SubCategory::WinterWonderland),
       "bms_a",
       "snow-street",
       18,
       {"sleek", "two_braids", "long_bangs", "crown_braid", "long_waves", "bob_bangs", "low_ponytail", "bun",
        "space_buns", "curtain_bangs", "half_up", "long_bob"}},
      {"Sporty",
       int(SubCategory::Sporty),
       "mob_a",
       "studio",
       13,
       {"ponytail", "bob", "space_buns", "braid", "pixie", "two_braids", "half_up_knot", "cornrows", "bun",
        "pigtails", "low_ponytail", "long_bob"}},
      {"ItsPartyTime",
       int(SubCategory::ItsPartyTime),
       "brd_a",
       "party",
       8,
       {"glam", "space_buns", "curls", "vintage_waves", "afro", "half_up_knot", "bob_bangs", "beach_waves",
        "ponytail", "sleek", "puffs", "ringlets"},
       true},
      {"TheRoyalStyle",
       int(SubCategory::TheRoyalStyle),
       "bms_a",
       "castle-hall",
       10,
       {"ringlets", "chignon", "crown_braid", "half_up", "glam", "sleek_bun", "vintage_waves", "curls", "bun",
        "long_bangs", "sleek", "braid"},
       true},
      {"WomeninStyle",
       int(SubCategory::WomeninStyle),
       "brm_a",
       "old-town",
       6,
       {"curls", "box_braids", "sleek_bun", "low_ponytail", "chignon", "cornrows", "afro", "half_up",
        "long_bob", "bun", "side_swept", "braid"}},
      {"BohoGirl",
       int(SubCategory::BohoGirl),
       "fg_a",
       "festival",
       0,
       {"beach_waves", "braid", "crown_braid", "long_waves", "two_braids", "half_up_knot", "curtain_bangs",
        "curls", "long_bangs", "bun", "space_buns", "pigtails"},
       true},
      {"StreetChic",
       int(SubCategory::StreetChic),
       "mob_a",
       "neon-street",
       1,
       {"box_braids", "puffs", "space_buns", "ponytail", "bob_bangs", "cornrows", "pixie", "afro",
        "two_braids", "slanted_bob", "half_up_knot", "curls"},
       true},
      {"TheCovershot",
       int(SubCategory::TheCovershot),
       "male_a",
       "boutique",
       24,
       {"crop", "side_part", "quiff", "slicked_back", "buzz", "curly_top", "short_afro", "man_bun", "surfer",
        "cornrows", "afro", "box_braids"}},
  };
  return worlds;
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
