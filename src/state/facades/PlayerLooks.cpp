#include "state/facades/PlayerLooks.h"

#include <algorithm>

#include "levels/Mode.h"
#include "voting/VotingEventHandler.h"

using MyGame::EventCategory;

EventInfos PlayerLooks::BotEventInfoList;

MyGame::LevelType PlayerLooks::GetLevelType() {
  const CatalogueRow row = Mode::Played().Row(SelectedEventID);
  return row.catalogue.GetLevelType(row.id);
}

static EventInfos* LooksOf(EventCategory type) {
  const Mode* mode = Mode::Keeping(type);
  return mode ? mode->Looks() : &PlayerLooks::BotEventInfoList;
}

EventInfo* PlayerLooks::GetEventInfo(EventCategory type, int eventID, bool returnNull) {
  if (type == EventCategory::Voting) return &Zelq::Voting::VotingEventHandler::GetEventInfo(eventID);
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
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio})
    Mode::Of(mode).Looks()->sort(
        [&](const EventInfo& a, const EventInfo& b) { return position(a) < position(b); });
}
