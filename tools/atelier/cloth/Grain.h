#pragma once

#include "draw/Drawing.h"

// How a print lies on a piece of cloth: its rows hang between the two sides of the piece, draw together where
// the cloth is gathered, and rise and fall with the folds.
struct Grain {
  // From the top to the hem.
  Points left, right;
  double sag = 0;
  int waves = 0;
  double depth = 0;
  // How far the print goes on above the sides: over shoulders and straps.
  double above = 170;
  double below = 40;
};

Drawing Printed(const Pattern& pattern, const Grain& grain);
