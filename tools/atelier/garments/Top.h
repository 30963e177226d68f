#pragma once

#include "garments/Detail.h"
#include "garments/Part.h"
#include "garments/Relief.h"
#include "garments/Sleeve.h"

// T-shirts, blouses, sweaters, corsets: all that ends between waist and hips and has no opening in front.
struct Top {
  Cloth cloth;
  Neck neck = Neck::Crew;
  Ring end = Ring::Belly;
  double ease = 4;
  std::optional<double> waistEase = {};
  double shoulder = 3.9;
  std::optional<Sleeve> sleeves = {};
  double straps = 0;
  // The height of a ribbed band at the hem.
  double hemBand = 0;
  Details prints = {};
  Details trims = {};

  Drawing operator()(const Body& body) const;
};

// Shoulder straps of tops and dresses, sewn to a neckline without shoulders.
std::vector<Path> CutStraps(const Body& body, double width);

// A smooth band, or a ruffle if it has gathers, laid around both upper arms.
struct OffShoulder {
  Cloth cloth;
  double height = 34;
  int gathers = 0;

  Drawing operator()(const Body& body) const;
};
