#pragma once

#include "state/facades/PlayerBalances.h"
#include "state/facades/PlayerFlags.h"

// The player, as every feature sees them: money, items, looks and flags. Changes count in memory until they
// are saved.
class ZelqPlayerState : public PlayerBalances, public PlayerFlags {
 public:
  static void Save(bool shouldSaveToCloud) {
    ScriptableObjectHolder::instance.SavePlayerState(shouldSaveToCloud);
  }
};
