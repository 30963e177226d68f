#include "engine/ui/Toggle.h"

#include <algorithm>

#include "engine/Tween.h"

namespace {
const ComponentType<Toggle, Selectable> toggleType;
const ComponentType<ToggleGroup> groupType;
}  // namespace

Toggle* ToggleGroup::On() const {
  const auto found =
      std::find_if(toggles_.begin(), toggles_.end(), [](const Toggle* each) { return each->on; });
  return found == toggles_.end() ? nullptr : *found;
}

void Toggle::OnCreate() {
  if (!group && node().parent()) group = node().parent()->GetAbove<ToggleGroup>();
}
void Toggle::OnEnable() {
  JoinGroup(group.get());
  ShowState();
  Tweens::FinishOf(*this);
}
void Toggle::OnDisable() {
  if (group) std::erase(group->toggles_, this);
}
void Toggle::OnFieldsSet() {
  if (group && on) SetOnQuietly(true);
  ShowState();
}

void Toggle::JoinGroup(ToggleGroup* newGroup) {
  if (group) std::erase(group->toggles_, this);
  group = newGroup;
  if (!group || !running()) return;
  // The one that is on already stays so.
  if (on && group->On()) on = false, ShowState();
  group->toggles_.push_back(this);
}

void Toggle::Tapped(const Finger&) {
  if (on && group && !group->mayBeEmpty) return;
  SetOn(!on);
  touched.Raise();
}

void Toggle::SetOn(bool shallBeOn) { Set(shallBeOn, true); }
void Toggle::SetOnQuietly(bool shallBeOn) { Set(shallBeOn, false); }

// The only one that is on, in a group that wants one.
bool Toggle::IsNeeded() const {
  return group && !group->mayBeEmpty &&
         std::none_of(group->toggles_.begin(), group->toggles_.end(),
                      [this](const Toggle* each) { return each != this && each->on; });
}

void Toggle::Set(bool shallBeOn, bool tells) {
  if (on == shallBeOn || (!shallBeOn && IsNeeded())) return;
  on = shallBeOn;
  ShowState();
  if (on && group) {
    const std::vector<Toggle*> others = group->toggles_;
    for (Toggle* each : others) {
      if (each != this) each->Set(false, tells);
    }
  }
  if (!tells) return;
  changed.Raise(on);
  if (shallBeOn) chosen.Raise();
}

void Toggle::ShowState() {
  if (onMark) onMark->SetActive(on);
  if (offMark) offMark->SetActive(!on);
  if (tinted) tinted->color = on ? onColor : offColor;
  if (knob) SlideKnob();
}

void Toggle::SlideKnob() {
  constexpr float slidingTime = 0.16f;
  const auto place = [this](float at) {
    if (knob) knob->SetAnchors({at, knob->anchorMin().y}, {at, knob->anchorMax().y});
  };
  Tweens::StopOf(*this);
  Number(*this, knob->anchorMin().x, on ? 1.0f : 0.0f, slidingTime, place).InRealTime();
}
