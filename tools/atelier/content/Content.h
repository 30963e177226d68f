#pragma once

#include "work/Order.h"

// All that the game knows of its items and levels.
void MakeContent(const Order& order);
// Apart from the rest, as they change most often.
void MakeTexts(const Order& order);
// A sheet of what suits the levels best, by the beginnings of their titles; else of the first ones.
void MakeLevelSheet(const Order& order);
// One for each level of voting, with all looks that the player may be shown.
void MakeVotingSheets(const Order& order);
