#include "events/SpecialEventProgression.h"

#include "state/facades/PlayCounters.h"
#include "state/facades/PlayerFlags.h"

bool SpecialEventProgression::HasNewLevels() const {
  return IsExclusive() || specialEventType == SPECIAL_EVENT_TYPE::NEW_SPECIAL_EVENT_LEVELS;
}

bool SpecialEventProgression::IsExclusive() const {
  return specialEventType == SPECIAL_EVENT_TYPE::NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS;
}

bool SpecialEventProgression::GivesOnTheWay() const { return PlayerFlags::IsNewUIEventBundle(bundleName); }

void SpecialEventProgression::CountOverall() const { ++PlayCounters::OverallTotalPlayedSElevels; }

std::vector<EntryProgression*> SpecialEventSetProgression::Records() {
  std::vector<EntryProgression*> records;
  for (EntryProgression& record : eventSetsProgression) records.push_back(&record);
  return records;
}

EntryProgression& SpecialEventSetProgression::AddRecord(int kind) {
  eventSetsProgression.emplace_back().specialEventType = static_cast<SPECIAL_EVENT_TYPE>(kind);
  return eventSetsProgression.back();
}

void SpecialEventSetProgression::RemoveRecord(int eventID) {
  std::erase_if(eventSetsProgression, [=](const EntryProgression& each) { return each.eventID == eventID; });
}
