#pragma once

#include <string>

#include "base/Event.h"
#include "engine/References.h"

// Watches the device's back key for the whole run; who gets it is settled by `BackKey`.
class BackButtonScript final : public Component {
 public:
  static Ref<BackButtonScript> instance;

  // For buttons on the screen that do the same as the key.
  void backButtonPressed();
  // Home, and from there to the levels of multiplayer.
  void showStyleEvents();
  // The home screen listens.
  static Event<const std::string&> onClickOnlineEvents;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnUpdate();
  Routine OpenStyleEvents();
};
