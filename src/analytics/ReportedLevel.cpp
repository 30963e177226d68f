#include "analytics/ReportedLevel.h"

#include "base/Find.h"
#include "core/GameDatas.h"
#include "events/SetMode.h"
#include "state/facades/PlayCounters.h"

ReportedLevel ReportedLevel::Of(GameMode mode, int position) {
  const Mode& list = Mode::Of(mode);
  const CatalogueRow row = list.Row(list.LevelAt(position));
  // An event's levels come when it is entered, and go when it has ended.
  const bool isThere = !SetMode::Of(mode) || SetMode::LevelsOf(mode);
  if (!isThere || !FindBy(row.catalogue.m_eventDataList, row.id, &EventData::id))
    return {mode, position + 1, "", ""};
  return {mode, position + 1, row.catalogue.EventName(row.id), row.catalogue.EventType(row.id)};
}

ReportedLevel ReportedLevel::InHand() {
  const GameMode mode = GameDatas::instance.GameMode;
  const std::optional<int> opened = Mode::Of(mode).opened;
  return opened ? Of(mode, *opened) : ReportedLevel{.mode = mode};
}

ReportedLevel ReportedLevel::LastPlayed() {
  const auto& last = *PlayCounters::GetLastPlayedData;
  return last.level > 0 ? Of(last.gameMode, last.level - 1) : ReportedLevel{.mode = last.gameMode};
}
