#pragma once

#include <utility>

#include "levels/EventsContestScriptableObject.h"

class Json;
namespace pugi {
class xml_node;
}

// Levels as the makers' sheet lists them, row by row.
struct EventDataCollection {
  std::vector<EventData> eventDataList;
  FIELDS(eventDataList)

  void AddList(EventData eventData) { eventDataList.push_back(std::move(eventData)); }

  // The cells go by their places. Throws when the id is no whole number.
  static EventData Level(const pugi::xml_node& row);
  // The cells go by their names. What was read before a mistake stays.
  static EventData Level(const Json& row);
};
