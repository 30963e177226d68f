#pragma once

#include "garments/Part.h"
#include "garments/Relief.h"

// A skirt that stands open in front, worn over a dress.
struct Overskirt {
  Cloth cloth;
  Cut cut;
  Hem hem;
  Drape drape;

  Drawing operator()(const Body& body) const;
};

// What hangs behind the figure: the back of a skirt that is short in front, a train, the back of an
// overskirt.
struct BackOfSkirt {
  Cloth cloth;
  Cut cut;
  Hem hem;

  Drawing operator()(const Body& body) const;
};

// From the shoulders down the back.
struct BackOfCape {
  Cloth cloth;
  // Where on the legs it ends, and how far it swings out there.
  double end = 2.2;
  double swing = 90;

  Drawing operator()(const Body& body) const;
};
