#pragma once

#include <vector>

#include "backgrounds/Camera.h"
#include "work/Order.h"
#include "work/PictureFile.h"

// A place in which the figure stands: 1080 x 2400, out of focus, with room for tall phones above and below.
struct Background {
  const char* name;
  Scene (*make)();
};

const std::vector<Background>& Backgrounds();

const Background& BackgroundNamed(const std::string& name);
// Its picture, kept for the next time.
PictureFile PictureOf(const Background& background);

std::vector<Background> Halls();
std::vector<Background> Towns();
std::vector<Background> Gardens();
std::vector<Background> Shores();

// As backgrounds/NAME.webp.
void MakeBackgrounds(const Order& order);
// All of them side by side, small, as backgrounds.png.
void MakeBackgroundSheet(const Order& order);
