#pragma once

#include <optional>

#include "draw/Colour.h"
#include "draw/Point.h"

// What makes a face somebody's own. Faces are drawn in head units: x 0 is the middle of the face, y 0 the
// crown, y 340 the chin; what comes in pairs is given for the right half of the picture.

struct EyeShape {
  Point at = {49, 193};
  double width = 72;
  // How far the lids stand above and below the middle.
  double above = 17, below = 12.5;
  // The outer corner is raised by some degrees.
  double tilt = 5;
  // The distance of the fold over the upper lid; 0 for none.
  double fold = 9;
  double iris = 17.5;
  double lashes = 1;
  Colour colour = "#6a4326";
};

struct BrowShape {
  // Heights of the inner end, the arch and the outer end.
  double inner = 154, arch = 143, outer = 153;
  double width = 8;
  Colour colour = "#4a3026";
};

struct NoseShape {
  double at = 250;
  double width = 18;
  double bridge = 8;
  // How round and bright its tip is.
  double tip = 1;
};

struct LipShape {
  double at = 285;
  double width = 68;
  double upper = 12, lower = 17;
  // The depth of the dip in the upper lip.
  double bow = 3.5;
  // How far the corners are raised, and how much more the right one.
  double smile = 3, wry = 0;
  // How far the mouth is open: teeth show.
  double open = 0;
};

struct Features {
  // Half the outline from the cheekbone to the chin.
  Points jaw;
  EyeShape eyes = {};
  BrowShape brows = {};
  NoseShape nose = {};
  LipShape lips = {};
  bool hasFreckles = false;
  std::optional<Point> mole = {};
  // The shade of a shaven beard, from 0 to 1.
  double beard = 0;
  double cheekbones = 1;
};

// The whole outline of what is given for the right half, from top to bottom.
Points FaceOutline(const Points& half);
// The outline of the whole head.
Points OutlineOf(const Features& features);

// Points given for the right half, on either half.
inline Points OnSide(Points points, int side) { return side > 0 ? points : Mirrored(std::move(points)); }
