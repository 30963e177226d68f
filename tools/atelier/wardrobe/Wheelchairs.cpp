#include "accessories/Wheelchair.h"
#include "wardrobe/Item.h"

std::vector<Item> Wheelchairs() {
  constexpr auto slot = Slot::Wheelchair;
  return {
      {"wheelchair_rose", slot, {Wheelchair{}}},
      {"wheelchair_sky", slot, {Wheelchair{.frame = "#5aa9d6", .seat = {"#2f4f74", denim}}}},
      {"wheelchair_gold", slot, {Wheelchair{.frame = "#d9ad55", .seat = {"#7a2f63", velvet}, .rims = "#f0dca8"}}},
      {"wheelchair_night", slot, {Wheelchair{.frame = "#3a3844", .seat = {"#a52a44", leather}, .hasArmrests = true}}},
  };
}
