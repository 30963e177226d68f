#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// Bags and other things that a figure holds in the hand.
enum class BagKind { Tote, Satchel, Chain, Clutch, Bucket, Basket, Bouquet };

struct Bag {
  BagKind kind;
  Cloth cloth;
  // Clasp, chain, strings or flowers.
  Colour details = "#d9ad55";

  Drawing operator()(const Body& body) const;
};
