#pragma once

#include "work/Order.h"

// Small coloured pictures of things, as icons/NAME.png: the wardrobe's categories, rewards, places and
// themes.
void MakeIcons(const Order& order);
