#pragma once

#include "work/Order.h"

// The look of the game's controls: pictures as ui/NAME.png, and ui/sprites.json, which says for each picture
// how much of its edges keeps its size when it is stretched ("border": left, bottom, right, top) and how wide
// the room for its shadow is ("shadow"), in pixels.
void MakeSkin(const Order& order);
