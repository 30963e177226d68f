#pragma once

#include "draw/Picture.h"

// What stands at one distance from the camera. The further it is from the figure, the more it is out of
// focus.
struct Depth {
  double blur = 0;  // the radius of the disc into which a point is spread
  Drawing things;
  // Lamps, windows, sunlight between leaves: `power` times as bright as paint can be. Out of focus each
  // becomes a shining disc.
  Drawing lights = {};
  double power = 8;
};

struct Ground {
  Drawing drawing;
  double line = 1290;  // where the ground begins
  double shine = 0;    // how much of what stands behind it is mirrored there, from 0 to 1
  double blur = 5;     // at its far end; at the figure's feet it is sharp
};

struct Scene {
  std::vector<Depth> behind;  // from far to near
  Ground ground;
  std::vector<Depth> before = {};  // what stands on the ground
  double bloom = 0.25;             // how far bright light spills over its surroundings
  double vignette = 0.35;
};

// The screen and what a tall phone shows above and below it.
constexpr double bleed = 240;
constexpr Box view{0, -bleed, 1080, 1920 + bleed};

Picture TakePicture(const Scene& scene);
