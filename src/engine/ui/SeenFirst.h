#pragma once

#include "engine/Component.h"

// A window that may open by itself. The player may just be tapping what lay there before, so until she can
// have seen it, nothing in it takes a press but its way out.
class SeenFirst final : public Component {
 public:
  float seconds = 0.7f;
  FIELDS(seconds)

  // From now on again, for so long: what shows itself a little after it is there.
  void Begin(float newSeconds);

  static bool Shields(const Node& control);

 protected:
  void OnEnable() override;

 private:
  double seenAt_ = 0;
};

// On the control that closes the window.
class WayOut final : public Component {};
