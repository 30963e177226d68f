#pragma once

#include <string>

#include "draw/Path.h"

struct Font {
  const char* family;
  double size;
  bool isItalic = false;
  double tracking = 0;  // more room between the letters
};

// Words as a shape that can be filled, outlined and shaded. The middle of their line is at the point.
Path Letters(const std::string& words, const Font& font, Point middle);
