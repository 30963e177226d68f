#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

enum class BagKind {
  Tote,
  Satchel,
  Chain,
  Clutch,
  Bucket,
  Basket,
  Bouquet,
  Hobo,
  Saddle,
  Doctor,
  Round,
  Heart,
  Vanity,
  Beach,
  Pouch,
  Sport,
  Frame,
  Baguette,
  HalfMoon,
  Shell,
  Star,
  Backpack,
  Briefcase,
  Suitcase
};

struct Bag {
  BagKind kind;
  Cloth cloth;
  // Clasp, chain, strings or flowers.
  Colour details = "#d9ad55";
  // Sewn on: a scarf around the handle, a tassel, a bow.
  enum class Extra { None, Scarf, Tassel, Bow, Pompon, Crystals, Fringe, Flower } extra = Extra::None;
  Colour extraColour = "#f48fb1";

  Drawing operator()(const Body& body) const;
};
