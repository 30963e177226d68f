#pragma once

#include "engine/Component.h"

// Fades and switches off all controls at and below its node together.
class CanvasGroup : public Component {
 public:
  float alpha = 1;
  bool interactable = true;
  bool blocksTouches = true;
  bool ignoresParents = false;
  FIELDS(alpha, interactable, blocksTouches, ignoresParents)
};
