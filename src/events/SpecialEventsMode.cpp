#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "events/SetMode.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"

namespace {

// Sets of levels that come from afar and stay for a while.
class SpecialEventsMode final : public SetMode {
 public:
  SpecialEventsMode()
      : SetMode(GameMode::SpecialEvents, MyGame::EventCategory::SpecialEvents,
                Strings::SCENE_SPECIAL_EVENTS_LISTS, "Profile/SpecialEvents",
                {RunGlobals::SPECIAL_EVENT_MAX_LEVEL, RunGlobals::SpecialEventsLevelsPerSession,
                 "SPECIALEVENT"}) {}

  int& SelectedLevel() const override { return GameDatas::instance.SpecialEventID; }

 private:
  SetProgression& Progression() const override { return *PlayCounters::SpecialEventSetProgression; }
  CatalogueRow NewRow(int level) const override { return Mode::Row(level); }
  bool HasOwnHeaders(const EntryProgression& progress) const override {
    return progress.useNewEventHeadersAndTitles;
  }
} mode;

}  // namespace
