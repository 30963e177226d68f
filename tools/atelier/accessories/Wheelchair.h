#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// The chair of a seated figure, seen from the front and drawn behind it.
struct Wheelchair {
  Colour frame = "#e8607f";
  Cloth seat = {"#4a4458", leather};
  Colour rims = "#d5d8e2";
  bool hasArmrests = false;

  Drawing operator()(const Body& body) const;
};
