#include "base/Find.h"
#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"

namespace {

// Those of the event that the player has entered.
LevelTables tables;

// Sets of levels that come from afar and stay for a while.
class SpecialEventsMode final : public Mode {
 public:
  SpecialEventsMode()
      : Mode(GameMode::SpecialEvents, MyGame::EventCategory::SpecialEvents,
             Strings::SCENE_SPECIAL_EVENTS_LISTS, "Profile/SpecialEvents") {}

  LevelTables& Tables() const override { return tables; }
  int MaxLevel() const override { return RunGlobals::SPECIAL_EVENT_MAX_LEVEL; }
  EventInfos* Looks() const override { return nullptr; }
  int LevelsPlayed() const override {
    return SumOf(PlayCounters::SpecialEventSetProgression->eventSetsProgression,
                 &SpecialEventProgression::levelsPlayed);
  }
  int Plays() const override {
    return SumOf(PlayCounters::SpecialEventSetProgression->eventSetsProgression,
                 &SpecialEventProgression::totalLevelPlayed);
  }
  int& SelectedLevel() const override { return GameDatas::instance.SpecialEventID; }
} mode;

}  // namespace
