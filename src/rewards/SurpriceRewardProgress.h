#pragma once

#include "base/Fields.h"

namespace Zelq::SupriseReward {

// When the styling screen surprises the player next.
struct SurpriceRewardProgress {
  bool firstPopupShown = false;
  std::vector<int> levelPlayedByMode;
  // The number of levels played from which the next one may come.
  int showPopAt = 0;
  FIELDS(firstPopupShown, levelPlayedByMode, showPopAt)
};

}  // namespace Zelq::SupriseReward
