#pragma once

#include "garments/Part.h"
#include "garments/Relief.h"
#include "garments/Sleeve.h"

// Flowers sewn on a garment: how many between two shares of its width and two of its height.
struct Blossoms {
  struct Patch {
    double left, right, top, bottom;
    int count;
  };
  Colour colour;
  std::vector<Patch> patches;
  double size = 9;
};

// Every dress and gown: a bodice and a skirt in one. The cut begins at the waist.
struct Dress {
  Cloth cloth;
  Neck neck = Neck::Sweetheart;
  Cut cut;
  Hem hem{.sag = 14};
  Drape drape;
  double shoulder = 3.7;
  std::optional<Sleeve> sleeves = {};
  double straps = 0;
  bool hasWaistSeam = false;
  std::optional<Colour> belt = {};
  // Rows of ruffles over the skirt, from the top.
  std::vector<Colour> tiers = {};
  std::optional<Blossoms> blossoms = {};
  // Painted on the cloth, and laid on top of it.
  std::vector<Part> prints = {};
  std::vector<Part> trims = {};

  Drawing operator()(const Body& body) const;
};
