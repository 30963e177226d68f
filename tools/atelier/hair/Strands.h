#pragma once

#include "hair/Hair.h"

// How a lock is combed.
struct Comb {
  int strands = 26;
  int seed = 1;
  // The swing of its waves, how many there are, and where the first begins.
  double wave = 0;
  double waves = 1.6;
  double phase = 0;
  // Its strands gather in clumps over the last part of their length, by a share of their distance: 1 is a
  // thin string.
  int clumps = 4;
  double tip = .12;
  double gathering = .66;
  double outline = 2.2;
  double gloss = 1;
};

// Strands between two or more guide lines that run from root to tip.
Locks DrawLock(const std::vector<Points>& guides, const HairColour& colour, const Comb& comb);

// A few loose hairs.
Locks DrawWisps(const std::vector<Points>& lines, const HairColour& colour, double width);

// How deep a strand lies in the hair.
enum class Depth { Deep, Low, Middle, Top };
// The light on hair: a shining ring around the crown, depth at the nape, lighter tips.
RadialGradient HairLight(const HairColour& colour, Depth depth);
