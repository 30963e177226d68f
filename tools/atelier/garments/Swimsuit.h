#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Sleeve.h"

// What is worn at the pool and on the beach, in one piece or in two.
struct Swimsuit {
  Cloth cloth;
  Neck neck = Neck::Sweetheart;
  bool isTwoPiece = false;
  // Of the lower piece, in rings.
  double waist = 8.5;
  std::optional<Cloth> lower = {};
  double straps = 8;
  std::optional<Sleeve> sleeves = {};
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
};

// A cloth tied around the hips.
struct Pareo {
  Cloth cloth;
  double end = .95;

  Drawing operator()(const Body& body) const;
};
