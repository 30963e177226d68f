#pragma once

#include "garments/Part.h"
#include "trims/Trims.h"

// What is worn on the head. All but the hijab is drawn in head units: the crown of the head is at 0.

struct BrimHat {
  Cloth cloth;
  Colour band = "#3a2530";

  Drawing operator()(const Body& body) const;
};

struct Beret {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct Beanie {
  Colour colour;

  Drawing operator()(const Body& body) const;
};

struct HeadBand {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct FlowerCrown {
  Colour flowers, otherFlowers;

  Drawing operator()(const Body& body) const;
};

struct Tiara {
  Colour metal = gold;
  Colour stones = "#9fd3ee";

  Drawing operator()(const Body& body) const;
};

struct Glasses {
  bool areSunglasses = false;
  Colour frame = "#2b1d26";
  Colour lenses = "#4a2b3a";

  Drawing operator()(const Body& body) const;
};

// A head scarf: the face left open, folds under the chin, one end laid over the shoulder.
struct Hijab {
  Cloth cloth;
  bool hasPin = true;

  Drawing operator()(const Body& body) const;
};

struct Turban {
  Cloth cloth;
  Colour stone = "#e9f2f5";

  Drawing operator()(const Body& body) const;
};
