#pragma once

#include "minigames/wordconnect/LevelData.h"

// For designers: lists the levels whose grids carry coins in "BonusWordLevels.csv" of the data folder.
namespace ZelqPlugin::WordConnect::BonusWordFinder {

void FindBonusWordLevels(const Catalogue& catalogue);

}
