#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>

#include "base/Event.h"
#include "core/data/GameTypes.h"

// The free items that the player is waiting for. The waits end with the run.
class RelevantItemTimeHandler {
 public:
  static RelevantItemTimeHandler& OfTheRun();

  // `time`: the end of the wait, in seconds of the game's clock. It takes the place of an earlier one.
  void AddRelevantItemTimer(const std::string& itemID, int64_t time, MyGame::Category category);
  std::optional<int64_t> GetRelevantItemTimer(const std::string& itemID, MyGame::Category category) const;
  void RemoveRelevantItemTimer(const std::string& itemID, MyGame::Category category);

  // A wait has begun, for the thumbnails; and one is over, from its thumbnail.
  Event<> EnableTimer;
  Event<const std::string&> OnTimerFired;

 private:
  std::map<std::pair<MyGame::Category, std::string>, int64_t> relevantItemData_;
};
