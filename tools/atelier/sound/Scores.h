#pragma once

#include <array>
#include <string_view>

namespace sound {

// Each tells at its head how to hear it; Score.cpp explains the notation.
extern const std::string_view titleScore, homeScore, stylingScore, eveningScore, faceOffScore, resultsScore,
    miniGameScore, effectScores;

inline std::array<std::string_view, 8> AllScores() {
  return {titleScore,   homeScore,    stylingScore,  eveningScore,
          faceOffScore, resultsScore, miniGameScore, effectScores};
}

}  // namespace sound
