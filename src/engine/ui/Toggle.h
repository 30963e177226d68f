#pragma once

#include "base/Event.h"
#include "engine/ui/Selectable.h"

class Toggle;

// Lets only one of its toggles be on at a time.
class ToggleGroup : public Component {
 public:
  // Whether a tap on the one that is on switches it off.
  bool mayBeEmpty = false;
  FIELDS(mayBeEmpty)

  Toggle* On() const;
};

// A switch that is on or off.
class Toggle : public Selectable {
 public:
  bool on = false;
  Ref<ToggleGroup> group;
  // Shown only while it is on, or only while it is off.
  Ref<Node> onMark, offMark;
  FIELDS(on, group, onMark, offMark)
  Event<bool> changed;

  // Of two toggles of a group, the one going on reports last.
  void SetOn(bool shallBeOn);
  void SetOnQuietly(bool shallBeOn);

  void OnTap(const Finger&) override;
};
