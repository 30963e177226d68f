#pragma once

#include <string>

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "home/LeaderBoard.h"

// A contest whose winners are known.
class WinnerButtonUtility final : public Component {
 public:
  // Makes it the one that the scene "Winners" tells of.
  static void showWinners(const std::string& picturePath, int id, const std::string& eventName);
  static bool NetworkAvailable(bool showPrompt);
};

// A contest in which the player has won something.
class ResultButtonUtility final : public Component {
 public:
  Ref<Text> eventName, coins;
  FIELDS(eventName, coins, OnTap)

  int id = 0;
  void initWinner(const LeaderBoard::Entry& entry);
  void OnTap();
};
