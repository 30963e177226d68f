#pragma once

#include "results/LevelResult.h"

// The level in hand by the rules of the older result screen, which has other bonuses and titles and reports
// less.
namespace OlderResult {

LevelResult OfLevelInHand();

}  // namespace OlderResult
