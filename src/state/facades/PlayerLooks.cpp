#include "state/facades/PlayerLooks.h"

#include <algorithm>

#include "core/GameDataManager.h"
#include "core/GameDatas.h"

using MyGame::EventCategory;

EventInfos PlayerLooks::BotEventInfoList;

MyGame::LevelType PlayerLooks::GetLevelType() {
  return GameDataManager::EventsContest(GameDatas::instance.GameMode).GetLevelType(SelectedEventID);
}

// Null: its features keep them.
static EventInfos* LooksOf(EventCategory type) {
  switch (type) {
    case EventCategory::StyleDiary: return &*PlayerLooks::SinglePlayerEventInfoList;
    case EventCategory::OnlineContest: return &*PlayerLooks::MultiPlayerEventInfoList;
    case EventCategory::SuperStarStudio: return &*PlayerLooks::SuperStarStudioEventInfoList;
    case EventCategory::BotLook: return &PlayerLooks::BotEventInfoList;
    default: return nullptr;
  }
}

EventInfo* PlayerLooks::GetEventInfo(EventCategory type, int eventID, bool returnNull) {
  EventInfos* looks = LooksOf(type);
  if (!looks) return nullptr;
  const auto found = std::ranges::find(*looks, eventID, &EventInfo::eventID);
  if (found != looks->end()) return &*found;
  if (returnNull) return nullptr;
  EventInfo& look = looks->emplace_back();
  look.eventID = eventID;
  look.type = type;
  return &look;
}

void PlayerLooks::SortEventInfoOrder() {
  const auto position = [](const EventInfo& look) { return look.GetlevelOrderIndex(GameMode::SinglePlayer); };
  for (const EventCategory type :
       {EventCategory::StyleDiary, EventCategory::OnlineContest, EventCategory::SuperStarStudio})
    LooksOf(type)->sort([&](const EventInfo& a, const EventInfo& b) { return position(a) < position(b); });
}
