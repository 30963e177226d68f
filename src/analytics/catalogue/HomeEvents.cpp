#include "analytics/catalogue/HomeEvents.h"

#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

std::string StoreSource() {
  if (Scenes::IsLoaded(Strings::SCENE_REWARDS)) return "gift_box";
  return ZelqFireBaseEvents::iapSource.empty() ? ZelqGameConstants::storeAccessed
                                               : ZelqFireBaseEvents::iapSource;
}

std::string StoreOf(std::string_view prefix, MyGame::CurrencyType type) {
  using enum MyGame::CurrencyType;
  return std::string(prefix) + (type == Coin ? "coin" : type == Diamond ? "diamond" : "ticket") + "_store";
}

}  // namespace

void ZelqFireBaseEvents::LogSelectContent(std::string_view state, std::string_view itemName,
                                          std::string_view source, int position, std::string_view action) {
  Send("select_content", {ContentName,
                          ModeEvent,
                          ThemeTag,
                          Level,
                          {"state", state},
                          {"item_name", itemName},
                          IfAny("source", EntrySource(source)),
                          {"action", action},
                          {"position_no", position}});
}

void ZelqFireBaseEvents::LogDisplayVotingButtonEvent(std::string_view state, GameAction action,
                                                     GameScreen source) {
  Send("display_button_voting_feature", {ContentName,
                                         Level,
                                         ThemeTag,
                                         {"action", action},
                                         {"source", source},
                                         {"status", state == "unlocked" ? "inactive" : "active"},
                                         {"state", state}});
}

void ZelqFireBaseEvents::LogDisplaySpecialEvent(std::string_view state, std::string_view status,
                                                std::string_view specialEventName, GameAction action) {
  Send("display_button_special_event", {ContentName,
                                        Level,
                                        IfAny("spl_event_name", specialEventName),
                                        ThemeTag,
                                        {"action", action},
                                        {"status", status},
                                        {"state", state}});
}

void ZelqFireBaseEvents::TriggerOpenEvent(std::string_view eventName, std::string_view action) {
  const std::string source =
      eventName == "open_setting" ? ZelqGameConstants::Firebase_Event_OpenEventSource : StoreSource();
  Send(eventName,
       {Level, ContentName, ModeEvent, ThemeTag, LevelName, {"action", action}, {"source", source}});
}

void ZelqFireBaseEvents::FtueTapStore(MyGame::CurrencyType type) {
  Send(StoreOf("ftue_", type), {Level, ContentName, ModeEvent, ThemeTag, {"source", StoreSource()}});
}
void ZelqFireBaseEvents::TapStore(MyGame::CurrencyType type) {
  Send(StoreOf("tap_", type), {Level, ContentName, ModeEvent, ThemeTag, {"source", StoreSource()}});
}
