#pragma once

#include "engine/Component.h"
#include "engine/ui/Slider.h"

// The first screen: it shows how far the start has come while the game is brought up, and then the title.
class PreloaderScript final : public Component {
 public:
  static Ref<PreloaderScript> instance;

  Ref<Slider> progressBar;  // up to 100
  FIELDS(progressBar)

  // Moves on once the bar is full, or the game is ready.
  static void UpdateProgress(float percent);

 protected:
  void OnCreate() override;
  void OnStart() override { Start(Launch()); }

 private:
  Routine LoadProgress();
  Routine Launch();
  void LoadIntro();

  bool isLeaving_ = false;
};

// Hears how the services come up, and moves the bar.
class BroadCastMessage final : public Component {
 public:
  static Ref<BroadCastMessage> instance;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
};
