#pragma once

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// One level as the player has played it.
struct EventInfo {
  int eventID = 0;
  int multiplayerOfflineID = 0;
  MyGame::EventCategory type = MyGame::EventCategory::StyleDiary;
  MyGame::Category currentCat = MyGame::Category::Dress;
  int Model_No = 0;
  bool isCracked = false;
  float score = 0;
  std::vector<int> AccessoryToBeCleared, JewelleryToBeCleared;
  FIELDS(eventID, multiplayerOfflineID, type, currentCat, Model_No, isCracked, score, AccessoryToBeCleared,
         JewelleryToBeCleared)
};
