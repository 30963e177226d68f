#pragma once

#include "garments/Part.h"
#include "trims/Trims.h"

struct Necklace {
  enum class Kind { Pearls, Pendant, Choker, Statement };
  Kind kind = Kind::Pearls;
  Colour colour = "#f4ece4";
  Colour stone = "#c93756";
  // How far down it hangs, in rings.
  double drop = 4.6;

  Drawing operator()(const Body& body) const;
};

struct Earrings {
  enum class Kind { Drop, Hoop, Pearl, Chandelier };
  Kind kind = Kind::Drop;
  Colour metal = gold;
  Colour stone = "#c93756";

  Drawing operator()(const Body& body) const;
};

// Worn on the arm that carries the bag.
struct Bracelet {
  int count = 1;
  Colour metal = gold;
  bool isPearls = false;

  Drawing operator()(const Body& body) const;
};
