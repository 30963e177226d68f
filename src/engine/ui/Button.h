#pragma once

#include "engine/ui/Selectable.h"

class Button : public Selectable {
 public:
  Event<> tap;
  FIELDS(tap)

  // As if a finger had tapped it, whether it is interactable or not.
  void Tap() { tap.Raise(); }

 protected:
  void Tapped(const Finger&) override { Tap(); }
};
