#include "content/Worlds.h"

#include <algorithm>
#include <map>
#include <stdexcept>

const std::vector<World>& Worlds() {
  static const std::vector<World> worlds = {
      {"Casual",
       3,
       "brd_a",
       "old-town",
       {"long_waves", "curtain_bangs", "ponytail", "long_bob", "half_up_knot", "bob", "braid", "bun",
        "side_swept", "pixie", "puffs", "beach_waves"},
       0},
      {"RedCarpet",
       54,
       "exotic_a",
       "premiere",
       {"glam", "vintage_waves", "sleek_bun", "chignon", "sleek", "side_swept", "low_ponytail", "curls",
        "half_up", "ringlets", "slanted_bob", "crown_braid"},
       1},
      {"CherryBlossom",
       28,
       "bms_a",
       "cherry-park",
       {"half_up", "crown_braid", "long_bangs", "two_braids", "chignon", "bob_bangs", "braid", "space_buns",
        "low_ponytail", "sleek", "ringlets", "half_up_knot"},
       2},
      {"BossLady",
       89,
       "brm_a",
       "office",
       {"curls", "sleek_bun", "box_braids", "afro", "slanted_bob", "low_ponytail", "cornrows", "long_bob",
        "sleek", "bun", "pixie", "side_swept"},
       5},
      {"SummerSplash",
       45,
       "brdxl_a",
       "beach",
       {"beach_waves", "half_up_knot", "two_braids", "ponytail", "space_buns", "braid", "long_waves", "curls",
        "pigtails", "curtain_bangs", "bun", "bob"},
       9},
      {"WinterWonderland",
       20,
       "fg_a",
       "snow-street",
       {"side_swept", "two_braids", "long_bangs", "crown_braid", "long_waves", "bob_bangs", "low_ponytail",
        "bun", "ringlets", "curtain_bangs", "half_up", "long_bob"},
       18},
      {"Sporty",
       5,
       "mob_a",
       "studio",
       {"ponytail", "bob", "space_buns", "braid", "pixie", "two_braids", "half_up_knot", "cornrows", "bun",
        "pigtails", "low_ponytail", "long_bob"},
       13},
      {"JetSetStyle",
       62,
       "male_a",
       "station",
       {"crop", "side_part", "quiff", "slicked_back", "buzz", "curly_top", "short_afro", "man_bun", "surfer",
        "cornrows", "afro", "box_braids"},
       25},
      {"TheRoyalStyle",
       107,
       "brd_a",
       "ballroom",
       {"ringlets", "chignon", "crown_braid", "half_up", "glam", "sleek_bun", "vintage_waves", "curls", "bun",
        "long_bangs", "sleek", "two_braids"},
       7},
      {"Halloween",
       19,
       "fg_a",
       "enchanted-forest",
       {"sleek", "space_buns", "ringlets", "pigtails", "glam", "afro", "half_up_knot", "bob_bangs",
        "vintage_waves", "puffs", "beach_waves", "slanted_bob"},
       34},
      {"PopQueen",
       10,
       "brm_a",
       "festival",
       {"afro", "box_braids", "puffs", "glam", "ponytail", "space_buns", "cornrows", "curls", "beach_waves",
        "bob_bangs", "vintage_waves", "half_up"},
       0},
      {"BohoGirl",
       11,
       "exotic_a",
       "desert",
       {"beach_waves", "braid", "crown_braid", "long_waves", "two_braids", "half_up_knot", "curtain_bangs",
        "curls", "long_bangs", "bun", "space_buns", "pigtails"},
       1},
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
