#pragma once

#include <algorithm>

#include "levels/LevelTables.h"

// How many levels a mode has: updates bring more than the first version had.
inline int AllLevels(const LevelTables& tables, int ofFirstVersion) {
  return std::max(ofFirstVersion, static_cast<int>(tables.order.size()));
}
