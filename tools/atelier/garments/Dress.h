#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Relief.h"
#include "garments/Sleeve.h"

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
  // The skirt's cloth, if it isn't that of the bodice.
  std::optional<Cloth> skirt = {};
  // Thin cloth over shoulders and neckline.
  std::optional<Cloth> yoke = {};
  // Where on the leg a slit begins.
  std::optional<double> slit = {};
  bool hasWaistSeam = false;
  std::optional<Colour> belt = {};
  // Rows of ruffles over the skirt, from the top.
  std::vector<Colour> tiers = {};
  // Painted on the cloth, and laid on top of it.
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
};
