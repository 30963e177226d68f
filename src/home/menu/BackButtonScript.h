#pragma once

#include "engine/References.h"

// Hands each press of the device's back key to what lies on top: one popup or one screen.
class BackButtonScript final : public Component {
 public:
  static Ref<BackButtonScript> instance;

  // For buttons on the screen that do the same as the key.
  void backButtonPressed();
  // Home, and from there to the levels of multiplayer.
  void showStyleEvents();

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnUpdate();
  Routine OpenStyleEvents();
};
