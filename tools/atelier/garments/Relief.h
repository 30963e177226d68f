#pragma once

#include "cloth/Cloth.h"
#include "garments/Cut.h"

// The long folds of a skirt, spread between its two sides.
struct Drape {
  int folds = 7;
  double width = 14;
  // The share of the skirt above which there are no folds.
  double from = 0;
  double depth = 1;
  int seed = 1;
};

Folds Draped(const Points& left, const Points& right, const Drape& drape);
// The soft pulls of close cloth above and below the waist.
Folds WaistPulls(const Body& body, double depth = 1);

// Cloth that falls in arcs from shoulder to shoulder.
Folds CowlFolds(const Body& body);

// The body that shows under close cloth.
Drawing BustUnderCloth(const Body& body, Colour cloth, double strength = 1);
// The roundness of a whole garment: broad shade on the right, broad light left of the middle, and a gleam on
// silk.
Drawing Roundness(const Points& left, const Points& right, const Cloth& cloth, double strength = 1);

// Rows of down between two sides: warm jackets, padded bags.
Drawing DrawDown(const Points& left, const Points& right, int rows, Colour colour);
