#pragma once

#include "engine/World.h"
#include "platform/PlatformTest.h"
#include "state/records/ScriptableObjectHolder.h"

// A phone of its own with the game's saved records on it.
class StateTest : public PlatformTest {
 protected:
  StateTest() { RestartGame(); }
  ~StateTest() override { ClearWorld(); }

  static void ClearWorld() {
    World::Root().DestroyChildren();
    World::EndFrame();
  }

  // What was not saved is lost.
  void RestartGame() {
    Jobs::FinishOrdered();
    StartApp();
    player = {};
    gameData = {};
    holder.Init();
  }

  ScriptableObjectHolder& holder = ScriptableObjectHolder::instance;
  PlayerStateScriptObj& player = holder.PlayerStateScriptObj;
  GameDataScriptObj& gameData = holder.GameDataScriptObj;
};
