#include "garments/Jacket.h"
#include "garments/Top.h"
#include "trims/OnTrunk.h"
#include "wardrobe/Item.h"

using enum Ring;

namespace {

Details CorsetTrims() {
  Details trims;
  for (double across : {-.7, -.35, .35, .7})
    trims.push_back(RibbonTrim{{{across, 5.5}, {across * .95, 7}, {across, 9}}, 2.2, "#5a1028", .8});
  for (double down = 6; down < 8.5; down += .4)
    for (double side : sides) trims.push_back(RibbonTrim{{{-.08 * side, down}, {.08 * side, down + .25}}, 2.4, "#f3d9a2"});
  return trims;
}

}  // namespace

std::vector<Item> Tops() {
  return {
      {"tee_white", Slot::TuckedTop, {Top{.cloth = {"#fdf8f3"}, .ease = 5, .sleeves = Sleeve{.62, {4, 7, 8}}}}},
      {"tee_stripe", Slot::TuckedTop,
       {Top{.cloth = {"#fffaf4", cotton, Stripes("#2f3f6e", .95)}, .neck = Neck::Boat, .sleeves = Sleeve{1.3, {4, 6, 6}}}}},
      {"blouse_puff", Slot::Top,
       {Top{.cloth = {"#f6c9cf", satin}, .neck = Neck::V, .end = Waist, .ease = 5, .sleeves = Sleeve{1.9, {8, 24, 20, 22, 6}, 9, 4}}}},
      {"cami_satin", Slot::TuckedTop, {Top{.cloth = {"#3f8a83", satin}, .neck = Neck::Sweetheart, .straps = 6}}},
      {"sweater_cable", Slot::Top,
       {Top{.cloth = {"#e8d3b4", knit, Cable("#e8d3b4")},
            .neck = Neck::High,
            .ease = 9,
            .waistEase = 10,
            .sleeves = Sleeve{1.92, {9, 12, 13, 14, 9}, 13},
            .hemBand = 15}}},
      {"corset", Slot::Top,
       {Top{.cloth = {"#8f1f3f", satin, Lace("#c8637c")}, .neck = Neck::Sweetheart, .ease = 2, .trims = CorsetTrims()}}},
      {"top_ruffle", Slot::Top, {Top{.cloth = {white}, .neck = Neck::Straight, .ease = 5}, OffShoulder{{white}, 62, 9}}},
      {"blazer_navy", Slot::Top, {Jacket{.cloth = {"#3d4a66", wool}}}},
      {"blazer_pink", Slot::Top, {Jacket{.cloth = {"#ef8fa6", wool}, .shirt = white, .buttons = "#fff1d0"}}},
      {"trench", Slot::Top,
       {Jacket{.cloth = {"#c99d6b"}, .skirt = {{.4, 30}, {.9, 52}}, .front = Front::DoubleBreasted, .belt = "#c99d6b"}}},
      {"leather_jacket", Slot::Top,
       {Jacket{.cloth = {"#2c262c", leather},
               .end = Belly,
               .front = Front::Straight,
               .shirt = "#f7f2ee",
               .buttons = "#c9c9d2",
               .pockets = Pockets::Zips}}},
  };
}
