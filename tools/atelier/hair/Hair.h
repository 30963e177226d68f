#pragma once

#include <string>

#include "body/Body.h"
#include "draw/Drawing.h"

// Hair in five tones. The game recolours the grey one: it looks a pixel's brightness up in the tones of
// another.
struct HairColour {
  std::string name;
  Colour darkest, dark, middle, light, shine;

  // The same hair in the shade of the head.
  HairColour Shaded() const { return {name, darkest, darkest, dark, middle, light}; }
};

const std::vector<HairColour>& HairColours();
const HairColour& HairColourNamed(const std::string& name);

// Locks of hair and their outline, which throws a shadow on skin and clothes.
struct Locks {
  Drawing art;
  Path outline;

  Locks& operator+=(const Locks& above);
  Locks& operator+=(const Drawing& detail);
};
inline Locks operator+(Locks below, const Locks& above) { return below += above; }
inline Locks operator+(Locks below, const Drawing& detail) { return below += detail; }

// A style has one picture behind the body and one in front of it, both in head units.
struct HairPictures {
  Locks behind;
  Locks front;
};

struct HairStyle {
  std::string name;
  HairPictures (*draw)(const HairColour&);
  bool isForMen = false;
};

const std::vector<HairStyle>& HairStyles();
const HairStyle& HairStyleNamed(const std::string& name);

Drawing DrawHairBehind(const Body& body, const HairStyle& style, const HairColour& colour);
Drawing DrawHairInFront(const Body& body, const HairStyle& style, const HairColour& colour);
