#include "content/Worlds.h"

#include <algorithm>
#include <map>
#include <stdexcept>

const std::vector<World>& Worlds() {
  static const std::vector<World> worlds = {
      {"RedCarpet",
       54,
       "exotic_a",
       "premiere",
       0,
       {"glam", "vintage_waves", "sleek_bun", "chignon", "sleek", "side_swept", "low_ponytail", "curls",
        "half_up", "ringlets", "slanted_bob", "crown_braid"}},
      {"BossLady",
       89,
       "brd_a",
       "office",
       1,
       {"long_bob", "sleek_bun", "side_swept", "low_ponytail", "slanted_bob", "bun", "sleek", "pixie",
        "ponytail", "curtain_bangs", "bob", "long_waves"}},
      {"HelloSummer",
       76,
       "fg_a",
       "beach",
       5,
       {"beach_waves", "half_up_knot", "two_braids", "ponytail", "space_buns", "braid", "long_waves", "curls",
        "pigtails", "curtain_bangs", "bun", "bob"}},
      {"FlowerPower",
       17,
       "brdxl_a",
       "cherry-park",
       2,
       {"half_up", "crown_braid", "long_bangs", "two_braids", "chignon", "bob_bangs", "braid", "long_waves",
        "low_ponytail", "curls", "ringlets", "half_up_knot"}},
      {"WinterWonderland",
       20,
       "bms_a",
       "snow-street",
       18,
       {"sleek", "two_braids", "long_bangs", "crown_braid", "long_waves", "bob_bangs", "low_ponytail", "bun",
        "space_buns", "curtain_bangs", "half_up", "long_bob"}},
      {"Sporty",
       5,
       "mob_a",
       "studio",
       13,
       {"ponytail", "bob", "space_buns", "braid", "pixie", "two_braids", "half_up_knot", "cornrows", "bun",
        "pigtails", "low_ponytail", "long_bob"}},
      {"ItsPartyTime",
       84,
       "brd_a",
       "party",
       8,
       {"glam", "space_buns", "curls", "vintage_waves", "afro", "half_up_knot", "bob_bangs", "beach_waves",
        "ponytail", "sleek", "puffs", "ringlets"},
       true},
      {"TheRoyalStyle",
       107,
       "bms_a",
       "castle-hall",
       10,
       {"ringlets", "chignon", "crown_braid", "half_up", "glam", "sleek_bun", "vintage_waves", "curls", "bun",
        "long_bangs", "sleek", "braid"},
       true},
      {"WomeninStyle",
       111,
       "brm_a",
       "old-town",
       6,
       {"curls", "box_braids", "sleek_bun", "low_ponytail", "chignon", "cornrows", "afro", "half_up",
        "long_bob", "bun", "side_swept", "braid"}},
      {"BohoGirl",
       11,
       "fg_a",
       "festival",
       0,
       {"beach_waves", "braid", "crown_braid", "long_waves", "two_braids", "half_up_knot", "curtain_bangs",
        "curls", "long_bangs", "bun", "space_buns", "pigtails"},
       true},
      {"StreetChic",
       14,
       "mob_a",
       "neon-street",
       1,
       {"box_braids", "puffs", "space_buns", "ponytail", "bob_bangs", "cornrows", "pixie", "afro",
        "two_braids", "slanted_bob", "half_up_knot", "curls"},
       true},
      {"TheCovershot",
       82,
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
  static const std::map<std::string_view, int> numbers = {{"brd_a", 0},  {"bms_a", 3},   {"fg_a", 5},
                                                          {"mob_a", 7},  {"brdxl_a", 8}, {"exotic_a", 9},
                                                          {"brm_a", 11}, {"male_a", 22}};
  return numbers.at(model);
}

int PlaceOf(const World& world) { return int(&world - Worlds().data()); }

std::string DefaultPlaceArchive(const World& world) {
  std::string theme = world.theme;
  std::ranges::transform(theme, theme.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return theme + "_default_bg";
}
