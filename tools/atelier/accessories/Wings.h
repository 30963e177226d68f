#pragma once

#include "garments/Part.h"

// Wings stand behind the figure and turn about the point between its shoulder blades.

struct FairyWings {
  enum class Kind { Fairy, Butterfly, Bat, Leaf };
  Kind kind = Kind::Fairy;
  Colour colour = "#bfe0f5";
  Colour root = "#f3c6e8";

  Drawing operator()(const Body& body) const;
};

struct FeatherWings {
  Colour colour = "#f7f2f6";
  Colour tips = "#f7f2f6";

  Drawing operator()(const Body& body) const;
};
