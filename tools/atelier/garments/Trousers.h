#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Relief.h"

// How wide a trouser leg is at a place on the leg: its distance from the skin outside and between the legs.
struct LegCut {
  double at;
  double outer, inner;
};

// Trousers, jeans and shorts.
struct Trousers {
  Cloth cloth;
  std::vector<LegCut> cut;
  Ring waist = Ring::Waist;
  // Falls straight from one line of the cut to the next, rather than following the leg.
  bool isStraight = false;
  bool hasCrease = false;
  double waistband = 14;
  std::optional<Colour> belt = {};
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
};

struct TrouserCut {
  std::vector<LegCut> legs;
  Ring waist = Ring::Waist;
  bool isStraight = false;
  double crotch = 6;
};
Path CutTrousers(const Body& body, const TrouserCut& cut);
