#pragma once

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/CanvasPart.h"

// What all controls that answer to a finger share: they give way a little under it, and can be switched off.
class Selectable : public CanvasPart, public PressListener {
 public:
  static constexpr bool makesNode = true;

  bool interactable = true;
  // Laid over the control and everything in it.
  Color normalColor, pressedColor{0.92f, 0.92f, 0.92f, 1}, disabledColor{0.85f, 0.85f, 0.85f, 0.6f};
  // How much smaller it is drawn under a finger; its node keeps its scale.
  float squeeze = 0.05f;
  FIELDS(interactable, normalColor, pressedColor, disabledColor, squeeze)

  // Also false within a group that isn't interactable.
  bool Interactable() const;
  bool pressed() const { return pressed_; }

  Surrounds surrounds() const override { return Surrounds::NodeAndBelow; }
  bool TakesTouches() const override { return true; }
  bool Surround(Surroundings& around) override;
  void BeginDrawing(Painter& painter, const Surroundings& around) override;
  void EndDrawing(Painter& painter) override;

  void OnPress(const Finger&) final;
  void OnRelease(const Finger&) final;
  void OnTap(const Finger& finger) final;

 protected:
  // By a finger, while it may be used.
  virtual void Tapped(const Finger&) {}

 private:
  void SetPressed(bool pressed);
  float Pressure() const;

  bool pressed_ = false;
  double changedAt_ = -1;
  float pressureThen_ = 0;
  Projection outside_;
};
