#pragma once

#include "base/Event.h"
#include "engine/ui/Selectable.h"

class Button : public Selectable {
 public:
  Event<> tap;

  // As if a finger had tapped it; whoever calls this doesn't care whether it is interactable.
  void Tap() { tap.Raise(); }

  void OnTap(const Finger&) override;
};
