#pragma once

#include "cloth/Cloth.h"
#include "garments/Cut.h"
#include "trims/Trims.h"

// The cape that belongs to a gown. It is held on the shoulders, falls behind the arms, and from the hips on
// its edges lie on the sides of the skirt. So it is seen beside the widest one.
struct GownCape {
  Cloth cloth;
  // Of the skirt under it.
  Cut skirt;
  Colour edge = gold;

  Drawing DrawBehind(const Body& body) const;
  // Below the sleeves, which lie on it.
  Drawing DrawOverSkirt(const Body& body) const;
  Drawing DrawOnShoulders(const Body& body) const;
};
