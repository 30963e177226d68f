#include "ui/widgets/UITransition.h"

#include "engine/ComponentKind.h"
#include "ui/Devices.h"

namespace ZelqControls::Utilities {

static const ComponentType<UITransition> type;

void UITransition::OnEnable() {
  if (showOnEnable) Show(true);
}

void UITransition::OnStart() {
  if (!isEnabled_ && pop_.ended()) node().SetScale(0);
}

void UITransition::Show(bool animate, const Callback& onTransitionComplete) {
  Become(true, animate, onTransitionComplete);
}

void UITransition::Hide(bool animate, const Callback& onTransitionComplete) {
  Become(false, animate, onTransitionComplete);
}

float UITransition::ShownScale(bool animate) const {
  if (Devices::GetDeviceType() == Devices::DeviceType::IPAD) return targetScaleOnTablet;
  return !animate && Devices::IsIPhoneX() ? targetScaleOniPhoneX : targetScale;
}

void UITransition::Become(bool shown, bool animate, const Callback& then) {
  if (!pop_.ended() || isEnabled_ == shown) {
    if (then) then();
    return;
  }
  const float scale = shown ? ShownScale(animate) : 0;
  const auto arrive = [this, shown, then] {
    isEnabled_ = shown;
    pop_ = {};
    if (then) then();
  };
  if (!animate) {
    node().SetScale(scale);
    return arrive();
  }
  Tweens::StopOf(node());
  if (shown) node().SetScale(0);
  pop_ = Scale(node(), scale, effectDuration, shown ? Ease::OutBack : Ease::Unset).With(*this).OnEnd(arrive);
}

}  // namespace ZelqControls::Utilities
