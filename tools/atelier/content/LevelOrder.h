#pragma once

#include <string>
#include <vector>

#include "content/LevelLines.h"

// A level as players know it. The list levels.txt has a line for each, in the order in which they meet them:
//   single 33 2 Two Left Shoes
// which is its mode, its id, the number of its picture (Headers.h) and its title.
struct PublishedLevel {
  int id, picture;
  std::string title;
};
const std::vector<PublishedLevel>& PublishedLevels(Mode mode);
void PublishLevels();

// The lines so that each level's id is its place: first those that are published, then the new ones. Throws
// when a published one is gone.
std::vector<LevelLine> ById(std::vector<LevelLine> lines, const std::vector<PublishedLevel>& published);

// The ids in the order in which players meet the levels.
std::vector<int> OrderOf(const std::vector<LevelLine>& lines, const std::vector<PublishedLevel>& published);
