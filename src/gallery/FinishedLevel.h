#pragma once

#include "engine/Routine.h"

// The selected level as if it had just been styled: its archives are open, and the player wears one of the
// looks that its opponents do. The scores are on a scale to 100.
Routine FinishLevel(float playerScore, float botScore);
