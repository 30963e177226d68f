#include "voting/EventResult.h"

#include <algorithm>

#include "base/Text.h"
#include "platform/Preferences.h"
#include "state/facades/PlayCounters.h"

namespace Zelq::Voting {

namespace {

using Look = EventResult::Look;

constexpr const char* shownKey = "RESULT_NOTIFICATION_SHOWN_123";

const std::vector<Look>& Looks() { return PlayCounters::VotingProgressInfo().eventsLooksSubmitted; }
std::vector<std::string> LevelsShown() { return Split(Preferences::Text(shownKey), ","); }

}  // namespace

std::vector<Look> EventResult::GetEvents() {
  std::vector<Look> looks = Looks();
  std::erase_if(looks, [](const Look& look) { return look.resultTime <= 0; });
  return looks;
}

bool EventResult::CanShowNotification() {
  return std::ranges::any_of(Looks(), [shown = LevelsShown()](const Look& look) {
    return look.IsDue() && std::ranges::count(shown, std::to_string(look.level)) == 0;
  });
}

int EventResult::NotificationCount() {
  return static_cast<int>(std::ranges::count_if(Looks(), &Look::IsDue));
}

const Look* EventResult::GetResultDataNotClaimed() {
  const auto first = std::ranges::find_if(Looks(), &Look::IsDue);
  return first == Looks().end() ? nullptr : &*first;
}

void EventResult::MarkNotificationsAsShown() {
  if (Looks().empty()) return;
  std::vector<std::string> due;
  for (const Look& look : Looks())
    if (look.IsDue()) due.push_back(std::to_string(look.level));
  Preferences::SetText(shownKey, Join(due, ","));
}

}  // namespace Zelq::Voting
