#pragma once

#include "events/screens/MilestoneBar.h"
#include "events/screens/SetViews.h"

// On the result of an event's level: the bar of stars fills with what it has won, and says what that brings.
class EndScreenGiftManager final : public Component {
 public:
  Ref<SetPoster> poster;
  Ref<MilestoneBar> milestones;
  Ref<Text> m_seText, prizeText;
  float sliderDuration = 0.5f;
  FIELDS(poster, milestones, m_seText, prizeText, sliderDuration)

  // Only events of the second layout have it.
  static bool IsDue();
  Routine ShowGiftMilestone(float starEarned);

  // The player wants the gift that is waiting.
  Event<> OnGiftTap;

 private:
  void HandleText();
};
