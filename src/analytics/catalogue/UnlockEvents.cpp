#include "analytics/catalogue/UnlockEvents.h"

#include "core/GameDatas.h"

// ---- The news. `unlockedLevels`: "1_10"

void ZelqFireBaseEvents::LogDisplayCongratulationPopup(GameAction action, std::string_view itemType,
                                                       std::string_view itemName, std::string_view source,
                                                       std::string_view buttonName,
                                                       std::string_view specialEventName) {
  const bool namesChallenge =
      specialEventName.empty() && GameDatas::instance.GameMode == GameMode::SpecialChallenge;
  Send("display_congratulation_popup", {ContentName,
                                        Level,
                                        {"item_type", itemType},
                                        {"item_name", itemName},
                                        {"source", source},
                                        IfAny("button_name", buttonName),
                                        IfAny("spl_event_name", specialEventName),
                                        When(namesChallenge, {ModeEvent}),
                                        ThemeTag,
                                        {"action", action}});
}
