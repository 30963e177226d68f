#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// A chair for the seated model, fitted to the figure: all but its armrests stands behind her.
struct Wheelchair {
  enum class Wheels { Spokes, Star, Discs, Sport };
  Colour frame;
  Cloth seat;
  Wheels wheels = Wheels::Spokes;
  Colour accent = white;
  // Flowers or lights wound around the wheels.
  std::optional<Colour> garland = {};

  Drawing operator()(const Body& body) const;
};
