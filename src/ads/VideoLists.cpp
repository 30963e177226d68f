/*
 * Sorts video placements by looking their names up in the lists of a JSON resource. The resource
 * is parsed at the first question and kept for the run, so later calls only search it. The narrow
 * questions each read one list, while PaysOnClose and IsCounted combine several of them.
 */
#include "ads/VideoLists.h"

#include <algorithm>

#include "base/Json.h"
#include "engine/Resources.h"

namespace {

const Json& Lists() {
  static const Json lists = Json::Parse(Resources::Text("ads/VideoLists").value_or(""));
  return lists;
}

// The match is exact, case included; a list without entries has none.
bool Has(const Json& list, std::string_view placement) {
  return std::ranges::any_of(list.items(), [&](const Json& each) { return each.Text() == placement; });
}

}  // namespace

bool VideoLists::PaysOnClose(std::string_view placement) {
  return SourceOf(placement) == "ingame" || GivesFreeItem(placement) || Has(Lists()["otherItems"], placement);
}
bool VideoLists::GivesFreeItem(std::string_view placement) { return Has(Lists()["freeItems"], placement); }
bool VideoLists::IsVipGift(std::string_view placement) { return Has(Lists()["vipGifts"], placement); }
bool VideoLists::DoublesReward(std::string_view placement) { return Has(Lists()["doubling"], placement); }
bool VideoLists::DoublesVotingReward(std::string_view placement) {
  return Has(Lists()["doublingInVoting"], placement);
}
bool VideoLists::DoublesMilestone(std::string_view placement) {
  return Has(Lists()["milestones"], placement);
}
bool VideoLists::GivesFreeMoney(std::string_view placement) { return Has(Lists()["freeMoney"], placement); }
// A placement found only among the milestones or the free items is not counted.
bool VideoLists::IsCounted(std::string_view placement) {
  return DoublesReward(placement) || DoublesVotingReward(placement) || IsVipGift(placement) ||
         GivesFreeMoney(placement);
}

std::string_view VideoLists::SourceOf(std::string_view placement) {
  for (const auto& [source, placements] : Lists()["sources"].members()) {
    // If two sources list the same placement, the first one met wins.
    if (Has(placements, placement)) return source;
  }
  return {};
}
