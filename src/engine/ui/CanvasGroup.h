#pragma once

#include "engine/ui/CanvasPart.h"

// Fades and switches off all controls at and below its node together.
class CanvasGroup : public CanvasPart {
 public:
  float alpha = 1;
  bool interactable = true;
  bool blocksTouches = true;
  // Lets groups further up have no say.
  bool ignoresParents = false;
  FIELDS(alpha, interactable, blocksTouches, ignoresParents)

  Surrounds surrounds() const override { return Surrounds::NodeAndBelow; }
  bool Surround(Surroundings& around) override;

  // Whether the groups around a node let it be used.
  static bool AllowUse(const Node& node);
};
