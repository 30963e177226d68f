#pragma once

#include "draw/Transform.h"

// Figures are drawn for a screen of this size; wide skirts and wings reach into the margin around it.
constexpr double screenWidth = 1080, screenHeight = 1920, margin = 200;
constexpr Box screen{0, 0, screenWidth, screenHeight};
constexpr Box frame{-margin, -margin, screenWidth + margin, screenHeight + margin};
