#include "levels/EventsContestScriptableObject.h"

#include <algorithm>
#include <stdexcept>

#include "core/data/GameVariables.h"

using MyGame::GameVariables;

const EventData& EventsContestScriptableObject::Of(int id) const {
  const auto found = std::ranges::find(m_eventDataList, id, &EventData::id);
  if (found == m_eventDataList.end()) throw std::out_of_range("there is no level " + std::to_string(id));
  return *found;
}

std::string EventsContestScriptableObject::EventName(int id) const {
  const std::string& name = Of(id).name;
  return name.empty() ? "none" : name;
}

MyGame::LevelType EventsContestScriptableObject::GetLevelType(int id) const {
  return GameVariables::GetLevelTypeByLevelTypeName(Of(id).levelType);
}
MyGame::SubCategory EventsContestScriptableObject::SubCategory(int id) const {
  return GameVariables::GetSubCategoryByName(Of(id).type);
}
MyGame::CharacterPose EventsContestScriptableObject::CharacterPose(int id) const {
  return GameVariables::GetCharacterPoseByModelName(Of(id).model);
}

std::vector<MyGame::Category> EventsContestScriptableObject::Category(
    int id, std::span<const MyGame::Category> except) const {
  std::vector<MyGame::Category> categories;
  for (const std::string& name : Of(id).canvas) {
    const MyGame::Category category = GameVariables::GetCategoryByName(name);
    if (std::ranges::find(except, category) == except.end()) categories.push_back(category);
  }
  return categories;
}

std::vector<EventsContestScriptableObject::Names> EventsContestScriptableObject::BestScoreList(
    int id, int type) const {
  std::vector<Names> looks;
  if (type != 1) return looks;
  for (const EventData::BestScore& each : Of(id).bestScoreType) looks.push_back(each.best);
  return looks;
}

const EventsContestScriptableObject::Names& EventsContestScriptableObject::GetHotPerfectData(
    int id, std::string_view tag) const {
  const EventData& level = Of(id);
  return tag == "Hot" ? level.hotItems : tag == "Perfect" ? level.perfectItems : level.relevantItems;
}
