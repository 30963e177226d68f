#pragma once

// By how much the next screen multiplies its reward: all such screens go round one sequence. `otherwise` when
// there is none.
int NextRewardMultiplier(int otherwise);
