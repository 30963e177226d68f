#pragma once

#include <functional>
#include <string>

#include "draw/Picture.h"

// A picture as the game loads it: the bytes of its file, and where it goes in the frame it was drawn for.
struct PictureFile {
  int x = 0, y = 0;
  int width = 0, height = 0;
  std::string bytes;

  bool IsEmpty() const { return bytes.empty(); }
  Picture Decoded() const;
};

// Draws and encodes a picture, unless any clone of the project on this machine has done so before.
PictureFile Drawn(const Drawing& drawing, const Box& frame, double scale = 1);

// The same for pictures that are made in another way. The name stands for all that goes into the picture.
PictureFile Kept(const std::string& name, const std::function<PictureFile()>& make);
