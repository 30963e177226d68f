#include "accessories/Shoes.h"

#include "wardrobe/Item.h"

std::vector<Item> Shoes() {
  constexpr auto slot = Slot::Shoes;
  return {
      {"pumps_red", slot, {Shoe{{"#c4123f", leather}}}},
      {"pumps_black", slot, {Shoe{{"#2a2430", leather}}}},
      {"flats", slot, {Shoe{.cloth = {"#d9a05a", leather}, .upper = Shoe::Upper::Ballerina, .heel = Shoe::Heel::Flat, .toe = Shoe::Toe::Round, .trim = Shoe::Trim::Bow}}},
  };
}
