#pragma once

#include "skin/SkinPicture.h"
#include "work/Order.h"

// The look of the game's controls: pictures as ui/NAME.png, and ui/sprites.json, which says for each picture
// that can be stretched how much of its border keeps its size ("border": left, bottom, right, top, in
// pixels).
void MakeSkin(const Order& order);

// One of these pictures, to be used in a larger one.
const SkinPicture& SkinPictureNamed(const std::string& name);
