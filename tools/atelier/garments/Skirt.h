#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Relief.h"

// A skirt from the waist down.
struct Skirt {
  Cloth cloth;
  Cut cut;
  Hem hem;
  Drape drape{.folds = 6, .width = 11, .seed = 2};
  double waistband = 14;
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
};

// What shows of the far side of a full skirt, between the waves of its hem.
Drawing DrawFarSide(const Body& body, Cut cut, const Hem& hem, const Cloth& cloth);
