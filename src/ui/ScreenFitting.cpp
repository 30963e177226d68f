#include "ui/ScreenFitting.h"

#include <algorithm>

#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Screen.h"
#include "ui/Devices.h"

static const ComponentType<NotchDeviceUIFix> notchType;
static const ComponentType<AspectRatioHelper> aspectType;
static const ComponentType<GrowsOnTablets> growsType;
static const ComponentType<iOSResolutionHandler> resolutionType;
static const ComponentType<SetCanvasBounds> boundsType;
static const ComponentType<iOSIntroScreenManager> introType;

void RectData::ApplyGlobalRectData(Node& target, const RectData& input) {
  target.SetSizeDelta(input.SizeDelta);
  target.SetAnchoredPosition(input.AnchoredPosition);
  target.SetAnchors(input.AnchorMin, input.AnchorMax);
  target.SetPivot(input.Pivot);
}

void NotchDeviceUIFix::OnStart() {
  RectData::ApplyGlobalRectData(node(), Devices::IsNotchDevice() ? NotchMode : NormalMode);
}

float AspectRatioHelper::AspecRatio() { return Screen::Size().y / Screen::Size().x; }

void AspectRatioHelper::OnStart() {
  constexpr float wide = 1.7f;
  node().SetAnchoredPosition(AspecRatio() < wide ? targetPositionForLowerAspect
                                                 : targetPositionForHigherAspect);
}

void SetCanvasBounds::OnEnable() {
  if (offsets == Vec2()) return;
  tempOffsestsY_ = {uiElement->offsetMin().y, uiElement->offsetMax().y};
  uiElement->SetAnchors({0, 0}, {1, 1});
}
void SetCanvasBounds::OnDisable() {
  if (offsets == Vec2() || !uiElement) return;
  uiElement->SetOffsets({uiElement->offsetMin().x, tempOffsestsY_.x},
                        {uiElement->offsetMax().x, tempOffsestsY_.y});
}

void iOSIntroScreenManager::OnCreate() {
  constexpr float smallPhone = 1.6f, scaleOnTallPhones = 0.724f;
  const auto any = [](const std::vector<SpritePointer>& sprites) {
    return sprites.empty() ? nullptr : Random::OneOf(sprites);
  };
  if (Devices::IsIPhoneX()) {
    introImage->picture = any(ratio2IntroSprites);
    introImage->node().SetScale({scaleOnTallPhones, scaleOnTallPhones, 0});
  } else if (Devices::IsPhone() || AspectRatioHelper::AspecRatio() == smallPhone) {
    introImage->picture = any(introSprites);
    tapToContinue->SetAnchoredPosition({0, -569});
    progressBar->SetAnchoredPosition({2, -549});
  } else if (!tabletSprite.empty()) {
    introImage->picture = tabletSprite.front();
  }
  introImage->SetNativeSize();
}

void iOSResolutionHandler::OnCreate() {
  if (m_dontUseThis) return;
  struct Values {
    Vec2 position, deltaSize;
    Vec3 scale;
    Vec2 scrollViewDelta;
  };
  const Values tall{position_x, deltaSize_x, scale_x, scrollViewDelta_x};
  const Values phone{position_iPhone, deltaSize_iPhone, scale_iPhone, scrollViewDelta_iPhone};
  const Values tablet{position_iPad + Vec2{0, iPadOffset_Y}, deltaSize_iPad, scale_iPad,
                      scrollViewDelta_iPad};
  const Values& now = Devices::IsIPhoneX() && scale_x.x > 0 ? tall : Devices::IsPhone() ? phone : tablet;

  if (!m_onlyScale && overridePosition) node().SetAnchoredPosition(now.position);
  if (!m_onlyScale && overrideDeltaSize) {
    node().SetSizeDelta(now.deltaSize);
    if (scrollViewRect) scrollViewRect->SetSizeDelta(now.scrollViewDelta);
  }
  if (m_overrideScale) node().SetScale(now.scale);
  if (overrideRotation) {
    node().SetAngles(Devices::IsIPhoneX() ? eulerAngles_iPhoneX
                     : Devices::IsPhone() ? eulerAngles_iPhone
                                          : eulerAngles_iPad);
  }
}

void GrowsOnTablets::OnLateFrame() {
  const float wanted = std::clamp(node().parent()->size().x / phoneWidth, 1.f, most);
  if (node().scale().x != wanted) node().SetScale(wanted);
}
