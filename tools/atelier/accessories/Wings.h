#pragma once

#include "garments/Part.h"

// Wings stand behind the figure and turn about the point between its shoulder blades.

struct FairyWings {
  Colour colour = "#bfe0f5";
  Colour root = "#f3c6e8";

  Drawing operator()(const Body& body) const;
};

struct FeatherWings {
  Colour colour = "#f7f2f6";

  Drawing operator()(const Body& body) const;
};
