#pragma once

#include <string>
#include <vector>

#include "content/Catalogue.h"
#include "content/LevelLines.h"

// A level worked out: what its tray offers, and what of it suits.
struct GameLevel {
  using Items = std::vector<const GameItem*>;

  const LevelLine* line = nullptr;
  int id = 0;
  int position = 0;  // in its mode's order
  std::string model;
  std::vector<std::string> categories;  // in the order of their buttons
  std::vector<std::string> archives;
  Items offered;  // without skins
  Items perfect, hot, relevant;
  std::vector<Items> looks;  // for opponents, from the best to the plainest
};

// By their ids.
const std::vector<GameLevel>& Levels(Mode mode);
