#include "content/Content.h"

#include <algorithm>

#include "content/Levels.h"
#include "content/Tables.h"
#include "draw/Encoding.h"
#include "work/Look.h"
#include "work/Sheet.h"
#include "content/Voting.h"

void MakeContent(const Order& order) {
  WriteWardrobe(order.folder);
  WriteLevels(order.folder);
  WriteVoting(order.folder);
}

void MakeTexts(const Order& order) { WriteTexts(order.folder); }

void MakeLevelSheet(const Order& order) {
  constexpr int columns = 10;
  constexpr size_t firstLevels = 40;
  constexpr Box wholeFigure{190, 180, 890, 1740};
  std::vector<const GameLevel*> levels;
  for (Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      const bool isFirst = mode == Mode::Single && size_t(level.position) < firstLevels;
      if (order.names.empty() ? isFirst : order.Wants(level.line->title)) levels.push_back(&level);
    }
  }
  std::ranges::sort(levels, {}, &GameLevel::position);
  const Picture sheet = MakeSheet(columns, levels.size(), [&](size_t i) {
    const GameLevel& level = *levels[i];
    Look look{.model = level.model};
    for (const GameItem* item : level.looks.front())
      if (item->item) look.items.push_back(item->item);
    return Photograph(look, wholeFigure, .3);
  });
  SavePng(sheet, order.folder / "levels.png");
}
