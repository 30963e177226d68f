#pragma once

#include <vector>

#include "content/AssetBundleLevelInfo.h"
#include "levels/EventInfo.h"
#include "wardrobe/model/HairColorConfiguration.h"

// A look as a player might put it together for a level of that theme.
struct MadeLook {
  std::string theme, model;
  AssetBundleLevelInfo::AssetBundleLevelInfoData level;  // whose archives hold its items
  EventInfo items;
  const ColorOption* hairColor = nullptr;
};

// Looks for all themes in turn, by number; the same number gives the same look.
class LookMaker {
 public:
  LookMaker();
  int count() const;
  // Looks whose numbers lie so far apart are for the same theme.
  int themes() const { return static_cast<int>(themes_.size()); }
  MadeLook Make(int number) const;

 private:
  struct Level {
    GameMode mode;
    int id;
  };
  struct Theme {
    std::string name;
    std::vector<Level> levels;
  };
  std::vector<Theme> themes_;
};
