#pragma once

#include <string>
#include <vector>

#include "draw/Drawing.h"

// How much of each edge keeps its size when a picture is stretched, in pixels.
struct Border {
  int left = 0, bottom = 0, right = 0, top = 0;

  constexpr Border() = default;
  constexpr explicit Border(int all) : left(all), bottom(all), right(all), top(all) {}
  constexpr Border(int across, int along) : left(across), bottom(along), right(across), top(along) {}
  constexpr Border(int l, int b, int r, int t) : left(l), bottom(b), right(r), top(t) {}
  constexpr bool operator==(const Border&) const = default;
};

// A picture of the game's controls, drawn at one pixel a unit of the 1080 wide screen.
struct SkinPicture {
  std::string name;
  int width = 0, height = 0;
  Drawing drawing = {};
  Border border = {};
  int shadow = 0;  // how wide the room for a shadow is that lies around what counts as its size
};

using SkinPictures = std::vector<SkinPicture>;

SkinPictures Panels();
SkinPictures Buttons();
SkinPictures Controls();
SkinPictures Glyphs();
SkinPictures Treasures();
SkinPictures Packs();
SkinPictures Decorations();
SkinPictures Games();
