#pragma once

#include "engine/Component.h"

// A window that may open by itself. The player may just be tapping what lay there before, so until she can
// have seen it, nothing in it takes a press but its way out.
class SeenFirst final : public Component {
 public:
  static constexpr float usual = 0.7f;
  float seconds = usual;
  FIELDS(seconds)

  static bool Shields(const Node& control);
  // The same for any node that is just coming forward, for so long from now on.
  static void Shield(Node& node, double seconds);

 protected:
  void OnEnable() override;

 private:
  double seenAt_ = 0;
};

// On the control that closes the window.
class WayOut final : public Component {};
