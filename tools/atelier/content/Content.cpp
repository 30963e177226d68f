/*
 * Carries out the orders: writes the game's tables and texts into the order's folder, or draws
 * sheets of pictures of the looks of levels. Both kinds of sheet go through PhotographOf, which
 * dresses the level's model in the given items.
 */
#include "content/Content.h"

#include <algorithm>

#include "content/Levels.h"
#include "content/Tables.h"
#include "content/Voting.h"
#include "draw/Encoding.h"
#include "work/Look.h"
#include "work/Sheet.h"

void MakeContent(const Order& order) {
  WriteWardrobe(order.folder);
  WriteLevels(order.folder);
  WriteVoting(order.folder);
}

void MakeTexts(const Order& order) { WriteTexts(order.folder); }

static Picture PhotographOf(const GameLevel& level, const GameLevel::Items& items) {
  constexpr Box wholeFigure{190, 180, 890, 1740};
  Look look{.model = level.model};
  // Places, skins and underwear have no wardrobe item and are left out of the photograph.
  for (const GameItem* item : items)
    if (item->item) look.items.push_back(item->item);
  return Photograph(look, wholeFigure, .3);
}

void MakeLevelSheet(const Order& order) {
  constexpr int columns = 10;
  constexpr size_t firstLevels = 40;
  std::vector<const GameLevel*> levels;
  for (Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      // Without names, only the levels at positions 0 to 39 of Mode::Single are shown; with names,
      // levels of every mode can be.
      const bool isFirst = mode == Mode::Single && size_t(level.position) < firstLevels;
      if (order.names.empty() ? isFirst : order.Wants(level.line->title)) levels.push_back(&level);
    }
  }
  std::ranges::sort(levels, {}, &GameLevel::position);
  const auto best = [&](size_t i) { return PhotographOf(*levels[i], levels[i]->picture); };
  SavePng(MakeSheet(columns, levels.size(), best), order.folder / "levels.png");
}

void MakeVotingSheets(const Order& order) {
  constexpr int columns = 8;
  for (const GameLevel* level : VotingLevels()) {
    const std::vector<GameLevel::Items> looks = LooksToVoteOn(*level);
    const Picture sheet =
        MakeSheet(columns, looks.size(), [&](size_t i) { return PhotographOf(*level, looks[i]); });
    // Positions count from 0, so the level at position 0 gives voting-1.png.
    SavePng(sheet, order.folder / ("voting-" + std::to_string(level->position + 1) + ".png"));
  }
}
