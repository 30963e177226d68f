#pragma once

#include "engine/Component.h"
#include "engine/References.h"
#include "engine/input/FingerListeners.h"

// What all controls that answer to a finger share: they give way a little under it, and can be switched off.
class Selectable : public Component, public PressListener {
 public:
  bool interactable = true;
  // Laid over the control and everything in it.
  Color normalColor, pressedColor{0.9f, 0.9f, 0.9f, 1}, disabledColor{0.8f, 0.8f, 0.8f, 0.6f};
  // How much smaller it is under a finger.
  float squeeze = 0.05f;
  FIELDS(interactable, normalColor, pressedColor, disabledColor, squeeze)

  // Also false within a group that isn't interactable.
  bool Interactable() const;
};
