#pragma once

#include <string>
#include <vector>

#include "body/Body.h"
#include "draw/Drawing.h"

// The tones of one skin. Its shade goes to red and violet, never to grey; its line is a deep tone of the
// skin, never black; the warm tone is for cheeks, knees and lips.
struct Skin {
  std::string name;
  Colour base, shade, deepShade, light, line, warm;
};

const std::vector<Skin>& Skins();
const Skin& SkinNamed(const std::string& name);

// How far they reach over the fingertips, and what they are painted with.
struct Nails {
  Colour colour;
  double length = 4.6;
};

// Trunk, legs and arms; the head is drawn on top of them.
Drawing DrawBody(const Body& body, const Skin& skin, const Nails& nails);

// The shadow under the feet: the lowest picture of a figure.
Drawing DrawGroundShadow(const Body& body);
