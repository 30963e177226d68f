#pragma once

#include "hair/Hair.h"

// The styles by kind; a new one is a function and a line in its list.
std::vector<HairStyle> LooseHair();
std::vector<HairStyle> ShortHair();
std::vector<HairStyle> TiedHair();
std::vector<HairStyle> TexturedHair();
std::vector<HairStyle> MensHair();
