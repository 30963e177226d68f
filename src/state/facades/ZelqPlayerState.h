#pragma once

#include "state/facades/PlayerBalances.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/PlayerItems.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/TrayItems.h"

// The player, as every feature sees them: money, items, looks and flags. Changes count in memory until they
// are saved.
class ZelqPlayerState : public PlayerBalances,
                        public PlayerFlags,
                        public PlayerItems,
                        public PlayerLooks,
                        public TrayItems {
 public:
  // Once, when the records have been read.
  static void Init();
  static void Save(bool shouldSaveToCloud) {
    ScriptableObjectHolder::instance.SaveSilently(shouldSaveToCloud);
  }
};
