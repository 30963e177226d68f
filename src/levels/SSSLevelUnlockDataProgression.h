#pragma once

#include "base/Fields.h"

// The batch of Divorevar Aravov levels that opens next.
struct SSSLevelUnlockDataProgression {
  bool IsLocked = true, ShowNotification = false;
  int CurrentVideoCount = 0, BatchID = 1;
  FIELDS(IsLocked, ShowNotification, CurrentVideoCount, BatchID)
};
