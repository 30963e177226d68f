#pragma once

#include <optional>

#include "content/Catalogue.h"
#include "work/PictureFile.h"

// The pictures of the game's items, and where the figure wears them. The tables and the archives must both
// ask here: a picture is cut to what is visible, and its place is that of what is left.

// A picture's pixels for each one of the screen.
double DetailOf(const GameItem& item);
// Nothing there: an empty picture.
PictureFile PictureOf(const GameItem& item);
// What hangs behind the figure.
bool HasBack(const GameItem& item);
PictureFile BackOf(const GameItem& item);
// What it hides of the clothes under it, as a black shape.
bool HasMask(const GameItem& item);
PictureFile MaskOf(const GameItem& item);

// From the middle of the screen, up and to the right, in hundreds of pixels: where the picture's middle is.
// Faces and hair have more pixels than the screen needs, since make-up is done from near: they are worn
// smaller.
struct PlaceOnFigure {
  double x = 0, y = 0;
  double size = 1;
};
PlaceOnFigure PlaceOf(const GameItem& item);
