#pragma once

#include "core/data/GameTypes.h"

// The first start of each version of the app: what older ones have saved is brought up to date.
namespace UpdateScenario {

// At each start, when the records and tables have been read.
void HandleUpdateScenario();

// The player state has come from elsewhere, perhaps from an older version.
void HandleRestore();

// Levels may stand in another order than before: the player keeps how many were played, and the scores in the
// order in which they were reached.
void UpdateLevelOrderV2(GameMode gameMode);

// Takes over the looks that old versions kept in a file of their own.
void InitEventInfoPorting();

}  // namespace UpdateScenario
