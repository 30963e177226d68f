#pragma once

#include "garments/Part.h"
#include "garments/Relief.h"
#include "garments/Sleeve.h"

// How the fronts of a jacket meet below the last button.
enum class Front { Rounded, Straight, DoubleBreasted };

// Blazers, coats and leather jackets: tailored, with lapels over a shirt.
struct Jacket {
  Cloth cloth;
  Ring end = Ring::Hip;
  // Goes on down the legs: a coat.
  Cut skirt = {};
  double ease = 9;
  Front front = Front::Rounded;
  Colour shirt = "#fff8f0";
  Colour buttons = "#c9a45c";
  std::optional<Colour> lapels = {};
  std::optional<Colour> belt = {};
  bool hasPockets = true;
  Sleeve sleeves{1.9, {6, 8, 9, 8, 7}};
  std::vector<Part> trims = {};

  Drawing operator()(const Body& body) const;
};
