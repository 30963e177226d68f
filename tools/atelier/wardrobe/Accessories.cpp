#include "accessories/Bags.h"
#include "accessories/Headwear.h"
#include "accessories/Jewellery.h"
#include "accessories/Wings.h"
#include "wardrobe/Item.h"

std::vector<Item> Bags() {
  constexpr auto slot = Slot::Bag;
  return {
      {"tote", slot, {Bag{BagKind::Tote, {"#7c3a2a", leather}}}},
      {"satchel", slot, {Bag{BagKind::Satchel, {"#a8552f", leather}}}},
      {"chain_bag", slot, {Bag{BagKind::Chain, {"#2a1a38", leather}}}},
      {"clutch", slot, {Bag{BagKind::Clutch, {gold, leather}}}},
      {"bucket", slot, {Bag{BagKind::Bucket, {"#e9a13b", leather}}}},
      {"basket", slot, {Bag{BagKind::Basket, {"#dcb173", linen}, "#e7798f"}}},
  };
}

std::vector<Item> Jewellery() {
  return {
      {"pearls", Slot::Necklace, {Necklace{}}},
      {"ruby_chain", Slot::Necklace, {Necklace{Necklace::Kind::Pendant, gold}}},
      {"choker", Slot::Necklace, {Necklace{Necklace::Kind::Choker, "#2a1430"}}},
      {"collar_jade", Slot::Necklace, {Necklace{Necklace::Kind::Statement, "#2f9e8f"}}},
      {"ear_ruby", Slot::Earrings, {Earrings{}}},
      {"ear_hoop", Slot::Earrings, {Earrings{Earrings::Kind::Hoop}}},
      {"ear_pearl", Slot::Earrings, {Earrings{Earrings::Kind::Pearl}}},
      {"ear_jade", Slot::Earrings, {Earrings{.kind = Earrings::Kind::Chandelier, .stone = "#2f9e8f"}}},
      {"bangles", Slot::Bracelet, {Bracelet{.count = 3}}},
  };
}

std::vector<Item> Headwear() {
  return {
      {"hat_straw", Slot::Hat, {BrimHat{{"#efd9a8", wool}}}},
      {"beret", Slot::Hat, {Beret{{"#b3253a", wool}}}},
      {"beanie", Slot::Hat, {Beanie{"#e9a13b"}}},
      {"flower_crown", Slot::Crown, {FlowerCrown{"#e7798f", "#fff0d0"}}},
      {"tiara", Slot::Crown, {Tiara{"#e3c27a", "#9fd3ee"}}},
      {"sunglasses", Slot::Glasses, {Glasses{.areSunglasses = true}}},
      {"glasses_round", Slot::Glasses, {Glasses{}}},
      {"hijab_cream", Slot::Hijab, {Hijab{{"#f1dcc2", chiffon}}}},
      {"hijab_rose", Slot::Hijab, {Hijab{{"#d98a9a", satin}}}},
      {"turban_plum", Slot::Turban, {Turban{{"#7a2f63", satin}}}},
      {"wings_fairy", Slot::Behind, {FairyWings{}}},
      {"wings_angel", Slot::Behind, {FeatherWings{}}},
  };
}
