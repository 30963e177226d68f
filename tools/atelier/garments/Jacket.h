#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Relief.h"
#include "garments/Sleeve.h"

// How the fronts of a jacket meet below the last button.
enum class Front { Rounded, Straight, DoubleBreasted, Zipped, Open };
enum class Collar { Notched, Peaked, Shawl, Shirt, Stand, Fur, Hood, None };
// What is worn under it.
enum class Under { Shirt, Tee, RollNeck, Blouse, Hoodie, Nothing };
enum class Pockets { None, Flaps, Patches, Slanted, Zips };

// Blazers, coats and leather jackets: tailored, with a collar over a shirt.
struct Jacket {
  Cloth cloth;
  Ring end = Ring::Hip;
  // Goes on down the legs: a coat.
  Cut skirt = {};
  double ease = 9;
  Front front = Front::Rounded;
  Collar collar = Collar::Notched;
  // Where the fronts begin to meet, in rings.
  double closing = 6.9;
  Under under = Under::Shirt;
  Colour shirt = "#fff8f0";
  Colour buttons = "#c9a45c";
  std::optional<Colour> lapels = {};
  std::optional<Colour> belt = {};
  std::optional<Colour> fur = {};
  std::optional<Colour> piping = {};
  Pockets pockets = Pockets::Flaps;
  bool hasEpaulettes = false;
  // Rows of down, as in a warm coat.
  int quilting = 0;
  Sleeve sleeves{1.9, {6, 8, 9, 8, 7}};
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
  // Of a skirt under a coat: it doesn't stick out beside it, and spreads again below its hem.
  Path Hides(const Body& body) const;
};
