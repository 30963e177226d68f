#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Selectable.h"

class Toggle;

// Lets only one of its toggles be on at a time.
class ToggleGroup : public Component {
 public:
  // Whether a tap on the one that is on switches it off.
  bool mayBeEmpty = false;
  FIELDS(mayBeEmpty)

  // The one that is on; null: none.
  Toggle* On() const;

 private:
  friend class Toggle;
  std::vector<Toggle*> toggles_;
};

// A switch that is on or off.
class Toggle : public Selectable {
 public:
  bool on = false;
  // When it isn't set: the group on the nearest node above that has one.
  Maybe<ToggleGroup> group;
  // Shown only while it is on, and only while it is off.
  Maybe<Node> onMark, offMark;
  // Slides from the left end of its parent to the right one.
  Maybe<Node> knob;
  // Has these colours.
  Maybe<Graphic> tinted;
  Color onColor, offColor;
  Event<bool> changed;
  Event<> chosen;   // it has gone on
  Event<> touched;  // a finger, and not the code, has switched it
  FIELDS(on, group, onMark, offMark, knob, tinted, onColor, offColor, changed, chosen, touched)

  // Of two toggles of a group, the one going on reports last.
  void SetOn(bool shallBeOn);
  void SetOnQuietly(bool shallBeOn);

  void JoinGroup(ToggleGroup* newGroup);

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnFieldsSet() override;
  void Tapped(const Finger&) override;

 private:
  void Set(bool shallBeOn, bool tells);
  bool IsNeeded() const;
  void ShowState();
  void SlideKnob();
};
