#pragma once

#include <memory>
#include <vector>

#include "levels/EventsContestScriptableObject.h"

// The levels of one mode: what they ask for, in which order they come, and what each place in that order is
// worth.
struct LevelTables {
  // Where the app keeps them. Modes that borrow their levels, or fetch them, name none.
  struct Files {
    const char *coins = nullptr, *scores = nullptr, *order = nullptr, *headers = nullptr,
               *catalogue = nullptr;
  } files;

  std::shared_ptr<EventsContestScriptableObject> catalogue = {};
  // All by a level's position.
  std::vector<int> order = {}, headers = {};
  std::vector<float> coinMultipliers = {}, scoreMultipliers = {};
};
