#pragma once

#include "draw/Picture.h"
#include "games/Tableau.h"

// Where two pictures differ: an upright ellipse.
struct Spot {
  Point middle, radius;

  bool Contains(Point point) const;
  bool Overlaps(const Spot& other) const;
};

struct Pair {
  Picture upper, lower;
  std::vector<Spot> spots;
};

// `fineness` goes from 0, where large things change, to 1. Throws when the tableau has too few changes.
Pair DrawPair(const Tableau& tableau, int differences, double fineness, int seed);

// Throws unless the pictures differ clearly inside every spot and nowhere else, and the spots lie apart and
// are large enough for a finger.
void Check(const Pair& pair);
