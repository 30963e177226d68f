#pragma once

#include "trims/Trims.h"

// Trims for garments. Their places are counted on the trunk: across from -1 to 1, down in rings (8 is the
// waist).

struct LaceTrim {
  Points line;
  double height;
  Colour colour;

  Drawing operator()(const Body& body) const;
};

struct BowTrim {
  Point at;
  double size;
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct MetalTrim {
  Points line;
  double width;
  Colour colour = gold;

  Drawing operator()(const Body& body) const;
};

// Corset bones, piping and the like.
struct RibbonTrim {
  Points line;
  double width;
  Colour colour;
  double opacity = 1;

  Drawing operator()(const Body& body) const;
};

// Sparkles over the lower part of a garment, from a height in the frame.
struct SparklePrint {
  double from;
  Colour dust;
  double size = 1;

  Drawing operator()(const Body& body) const;
};
