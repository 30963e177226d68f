#pragma once

#include <vector>

#include "backgrounds/Camera.h"
#include "work/Order.h"

// A place in which the figure stands: 1080 x 2400, out of focus, with room for tall phones above and below.
struct Background {
  const char* name;
  Scene (*make)();
};

const std::vector<Background>& Backgrounds();

std::vector<Background> Halls();
std::vector<Background> Towns();
std::vector<Background> Gardens();
std::vector<Background> Shores();

// As backgrounds/NAME.webp.
void MakeBackgrounds(const Order& order);
