#pragma once

#include "engine/Component.h"
#include "state/facades/Preference.h"

// Counts the days on which the player has come back: starts of the app that are more than a day apart.
class DayTrackEventHandler final : public Component {
 public:
  static constexpr Preference<int> Day{"day_counter_key"};

 protected:
  void OnCreate() override;
};
