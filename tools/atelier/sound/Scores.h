#pragma once

#include <array>
#include <string_view>

namespace sound {

// Each tells at its head how to hear it; Score.cpp explains the notation.
extern const std::string_view titleScore, homeScore, stylingScore, faceOffScore, resultsScore, effectScores;

inline std::array<std::string_view, 6> AllScores() {
  return {titleScore, homeScore, stylingScore, faceOffScore, resultsScore, effectScores};
}

}  // namespace sound
