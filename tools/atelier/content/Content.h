#pragma once

#include "work/Order.h"

// All that the game knows of its items and levels.
void MakeContent(const Order& order);
