#pragma once

#include "engine/Component.h"

// The hand that shows a new player where to tap: on the home screen until she has opened a list of levels,
// anywhere else until she has opened a level.
class FtueTapHandler final : public Component {
 public:
  // The player has tapped. The first time on each of the two screens is noted and reported.
  static void HandleFirbaseEvent();

 protected:
  void OnStart() override;
};
