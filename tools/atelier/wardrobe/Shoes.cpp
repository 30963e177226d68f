#include "accessories/Shoes.h"

#include "trims/Trims.h"
#include "wardrobe/Item.h"

std::vector<Item> Shoes() {
  constexpr auto slot = Slot::Shoes;
  return {
      {"pumps_red", slot, {Pump{{"#c4123f", leather}}}},
      {"pumps_black", slot, {Pump{{"#2a2430", leather}}}},
      {"pumps_strap", slot, {Pump{.cloth = {"#f0b9c4", leather}, .ankleStrap = 6, .trim = Pump::Trim::Bow}}},
      {"sandals_gold", slot, {Sandal{.cloth = {gold, satin}, .laces = 3}}},
      {"sandals_flat", slot, {Sandal{.cloth = {"#b57a4a", satin}, .isFlat = true}}},
      {"boots_ankle", slot, {Boot{{"#2b2228", leather}}}},
      {"boots_knee", slot, {Boot{.cloth = {"#c9c3d9", leather}, .top = 1.12, .ease = 9}}},
      {"boots_lace", slot, {Boot{.cloth = {"#8a5a34", leather}, .top = 1.72, .ease = 6, .toe = Boot::Toe::Round, .hasLaces = true}}},
      {"sneakers", slot, {Sneaker{"#f7f3ef", "#e6b8c2"}}},
      {"flats", slot, {Ballerina{{"#d9a05a", leather}}}},
  };
}
