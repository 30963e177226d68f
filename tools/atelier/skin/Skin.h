#pragma once

#include "skin/SkinPicture.h"
#include "work/Order.h"

// The look of the game's controls: pictures as ui/NAME.png, and ui/sprites.json, which says for each picture
// how much of its edges keeps its size when it is stretched ("border": left, bottom, right, top) and how wide
// the room for its shadow is ("shadow"), in pixels.
void MakeSkin(const Order& order);

// All of them side by side, as skin.png.
void MakeSkinSheet(const Order& order);

// One of these pictures, to be used in a larger one.
const SkinPicture& SkinPictureNamed(const std::string& name);

// Writes a folder's sprites.json: the borders and shadows of its pictures.
void WriteMeasures(const SkinPictures& pictures, const std::filesystem::path& file);
