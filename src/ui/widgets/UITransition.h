#pragma once

#include <functional>

#include "engine/Component.h"
#include "engine/Tween.h"

namespace ZelqControls::Utilities {

// Lets its node pop up and shrink away. It begins hidden.
class UITransition final : public Component {
 public:
  using Callback = std::function<void()>;

  bool showOnEnable = false;
  float effectDuration = 0.3f;
  // The one for tall phones counts only where it is shown at once.
  float targetScale = 1, targetScaleOniPhoneX = 1, targetScaleOnTablet = 1;
  FIELDS(showOnEnable, effectDuration, targetScale, targetScaleOniPhoneX, targetScaleOnTablet)

  // While it moves, and when it is that way already, these only call back.
  void Show(bool animate, const Callback& onTransitionComplete = {});
  void Hide(bool animate, const Callback& onTransitionComplete = {});
  bool IsEnabled() const { return isEnabled_; }

 protected:
  void OnEnable() override;
  void OnStart() override;

 private:
  float ShownScale(bool animate) const;
  void Become(bool shown, bool animate, const Callback& then);

  bool isEnabled_ = false;
  Tween pop_;
};

}  // namespace ZelqControls::Utilities
