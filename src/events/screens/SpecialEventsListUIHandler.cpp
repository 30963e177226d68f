#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "events/screens/SetSelection.h"

namespace Events = ZelqFireBaseEvents;

// The selection of events.
class SpecialEventsListUIHandler final : public SetSelection {
 public:
  static inline float ScrolledPostion = 1;

  SpecialEventsListUIHandler()
      : SetSelection({.mode = GameMode::SpecialEvents,
                      .rank = BackRank::SpecialEvents,
                      .source = Events::DisplaySpecialEventsSource,
                      .ownSource = "specialEventsSelectUI",
                      .reportShown = Events::DisplaySpecialEventSelectScreen,
                      .reportTap = Events::TapSpecialEventSelectScreen,
                      .reportBack = Events::TriggerLevelSelectBackSelectSpecialevnt,
                      .ScrolledPostion = ScrolledPostion}) {}
};

static const ComponentType<SpecialEventsListUIHandler, SetSelection> type;
