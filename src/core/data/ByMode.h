#pragma once

#include <array>
#include <cstddef>

#include "core/data/GameTypes.h"

constexpr size_t modeCount = 6;

// A table with a row for each of the modes, in the order of `GameMode`; none can be left out.
template <class Row>
class ByMode {
 public:
  constexpr ByMode(Row singlePlayer, Row multiplayer, Row superstarStudio, Row specialEvents, Row voting,
                   Row specialChallenge)
      : rows_{singlePlayer, multiplayer, superstarStudio, specialEvents, voting, specialChallenge} {}

  // Until the player has chosen a mode, the game speaks of single player.
  constexpr const Row& operator[](GameMode mode) const {
    return rows_.at(static_cast<size_t>(mode == GameMode::NONE ? GameMode::SinglePlayer : mode));
  }

 private:
  std::array<Row, modeCount> rows_;
};
