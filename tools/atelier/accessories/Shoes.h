#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// Shoes are drawn once, in the frame of a foot (ankle at 0, toes downwards, the big toe to the right), for both feet.

struct Pump {
  enum class Trim { None, Bow, Gem };
  Cloth cloth;
  double ankleStrap = 0;
  Trim trim = Trim::None;
  double toe = 119;

  Drawing operator()(const Body& body) const;
};

struct Sandal {
  Cloth cloth;
  // 2 straps the instep, 3 laces the calf.
  int laces = 1;
  bool isFlat = false;

  Drawing operator()(const Body& body) const;
};

struct Boot {
  enum class Toe { Pointed, Round };
  Cloth cloth;
  // The top on the leg: 1 is the knee, 2 the ankle.
  double top = 1.78;
  double ease = 5;
  Toe toe = Toe::Pointed;
  bool hasLaces = false;
  std::optional<Colour> furCuff = {};
  Colour sole = "#2b2024";

  Drawing operator()(const Body& body) const;
};

struct Sneaker {
  Colour colour;
  Colour details = white;
  Colour sole = white;

  Drawing operator()(const Body& body) const;
};

struct Ballerina {
  Cloth cloth;
  bool hasBow = true;

  Drawing operator()(const Body& body) const;
};
