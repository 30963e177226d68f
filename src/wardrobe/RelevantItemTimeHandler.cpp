#include "wardrobe/RelevantItemTimeHandler.h"

RelevantItemTimeHandler& RelevantItemTimeHandler::OfTheRun() {
  static RelevantItemTimeHandler timers;
  return timers;
}

void RelevantItemTimeHandler::AddRelevantItemTimer(const std::string& itemID, int64_t time,
                                                   MyGame::Category category) {
  relevantItemData_[{category, itemID}] = time;
  EnableTimer.Raise();
}

std::optional<int64_t> RelevantItemTimeHandler::GetRelevantItemTimer(const std::string& itemID,
                                                                     MyGame::Category category) const {
  const auto found = relevantItemData_.find({category, itemID});
  if (found == relevantItemData_.end()) return {};
  return found->second;
}

void RelevantItemTimeHandler::RemoveRelevantItemTimer(const std::string& itemID, MyGame::Category category) {
  relevantItemData_.erase({category, itemID});
}
