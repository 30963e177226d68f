#include "garments/Skirt.h"
#include "garments/Trousers.h"
#include "wardrobe/Item.h"

using enum Ring;

std::vector<Item> Bottoms() {
  constexpr auto slot = Slot::Bottom;
  return {
      {"jeans_slim", slot,
       {Trousers{.cloth = {"#4d6f9e", denim}, .cut = {{.12, 3, 2}, {.5, 3, 3}, {1, 4, 4}, {1.5, 5, 4}, {1.9, 6, 6}}}}},
      {"jeans_flare", slot,
       {Trousers{.cloth = {"#7fa3c9", denim},
                 .cut = {{.12, 3, 2}, {.5, 3, 3}, {1, 5, 4}, {1.5, 22, 16}, {2.12, 48, 34}},
                 .isStraight = true}}},
      {"trousers_navy", slot,
       {Trousers{.cloth = {"#3d4a66", wool}, .cut = {{.12, 5, 3}, {.5, 10, 8}, {1.1, 20, 14}, {1.98, 30, 22}}, .isStraight = true, .hasCrease = true}}},
      {"trousers_wide", slot,
       {Trousers{.cloth = {"#f0e2cc", linen},
                 .cut = {{.12, 8, 4}, {.5, 22, 12}, {1.1, 44, 22}, {2.05, 66, 34}},
                 .isStraight = true,
                 .hasCrease = true,
                 .belt = "#8a5a34"}}},
      {"shorts_denim", slot, {Trousers{.cloth = {"#6f94c2", denim}, .cut = {{.12, 5, 3}, {.34, 12, 5}}}}},
      {"skirt_leather", slot,
       {Skirt{.cloth = {"#2c262c", leather},
              .cut = {{Waist, 3}, {Belly, 4}, {Hip, 6}, {.4, 14}},
              .drape = {.folds = 3, .width = 11, .depth = .5, .seed = 2}}}},
      {"skirt_plaid", slot,
       {Skirt{.cloth = {"#b8323f", wool, Plaid("#2a2f4f", "#f3e3c0", .7)},
              .cut = {{Waist, 3}, {Belly, 14}, {Hip, 26}, {.42, 62}},
              .hem = {10, 8, 5},
              .drape = {.folds = 9, .width = 9, .seed = 2}}}},
      {"skirt_pleated", slot,
       {Skirt{.cloth = {"#9fc3b0", satin},
              .cut = {{Waist, 3}, {Belly, 10}, {Hip, 20}, {.5, 58}, {1.3, 104}},
              .hem = {10, 11, 5},
              .drape = {.folds = 17, .width = 9, .seed = 2}}}},
      {"skirt_tulle", slot,
       {Skirt{.cloth = {"#f2b8c6", chiffon, Sparkle(white, "#fff3c9", 1.1)},
              .cut = {{Waist, 3}, {Belly, 26}, {Hip, 56}, {.5, 138}, {.95, 188}},
              .hem = {10, 9, 8},
              .drape = {.folds = 15, .width = 12, .seed = 2}}}},
  };
}
