#pragma once

#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "../state/TablesOfTheModes.h"
#include "core/GameManager.h"
#include "engine/Resources.h"

// The game's hub, which keeps the store's catalogues and finishes its purchases.
class StoreTest : public StateTest {
 protected:
  StoreTest() { Resources::AddFolder(ASSETS); }

  // Also again, as after a restart with all that it had in memory.
  static void Launch() {
    ClearWorld();
    Zelq::GameManager::Instance();
    RunSeconds(1);
  }
  // Between two runs only what was saved is left.
  void Kill() {
    ClearWorld();
    RestartGame();
    Launch();
  }

 private:
  TablesOfTheModes tables_;
};
