#include "styling/StylingState.h"

#include "core/GameDatas.h"
#include "core/data/GameDataManager.h"
#include "state/facades/PlayerLooks.h"

void StylingState::SetShown(StylingPanel panel, bool shown) {
  if (!current_) return;
  if (shown)
    current_->shown_.insert(panel);
  else
    current_->shown_.erase(panel);
}

const std::vector<std::string>& StylingState::GetRecommended() const {
  return GameDataManager::GetHotItemsForLevel(PlayerLooks::SelectedEventID, GameDatas::instance.GameMode);
}

const std::vector<std::string>& StylingState::GetMustHave() const {
  return GameDataManager::GetPefectItemsForLevel(PlayerLooks::SelectedEventID, GameDatas::instance.GameMode);
}

const std::vector<std::string>& StylingState::GetRelevant() const {
  return GameDataManager::getRelevantItemsForLevel(PlayerLooks::SelectedEventID,
                                                   GameDatas::instance.GameMode);
}
