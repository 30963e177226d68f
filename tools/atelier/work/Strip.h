#pragma once

#include "work/Order.h"

// Photographs of the game side by side, as screens.webp. The order names their files.
void MakeStrip(const Order& order);
