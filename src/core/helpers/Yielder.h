#pragma once

#include <functional>
#include <string_view>

#include "engine/Component.h"
#include "engine/Tween.h"

// Calls that come later. What is to come once is dropped whenever a scene has been loaded, as the screen that
// asked for it may be gone; what repeats goes on until it is cancelled.
class Yielder final : public Component {
 public:
  using Action = std::function<void()>;

  // After so many real seconds.
  static Tween InvokeAfterYield(Action action, float delay);
  // The first time after both, then at the rate, in game seconds.
  static void InvokeRepeatingAfterYield(Action action, float initialDelay, float repeatRate,
                                        std::string_view id);
  static void CreateRepeatingCall(Action action, float repeatRate, std::string_view id);
  static void CancelRepeatingCall(std::string_view id);

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnQuit() override;

 private:
  void OnSceneLoaded(const std::string& scene);
};
