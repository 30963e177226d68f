#pragma once

#include <string>
#include <vector>

#include "content/Catalogue.h"
#include "work/PictureFile.h"

// An item as it lies in the tray: whole, with nobody in it, and as large as its tile allows.
PictureFile ThumbnailOf(const GameItem& item);

// Many small pictures on one page. A tray draws them all at once.
struct Atlas {
  struct Place {
    std::string name;
    int x = 0, y = 0, width = 0, height = 0;
  };
  std::vector<Place> places;
  std::string page;  // a picture file; none when there is nothing on it
};
struct NamedPicture {
  std::string name;
  PictureFile picture;
};
Atlas MakeAtlas(const std::vector<NamedPicture>& pictures);
