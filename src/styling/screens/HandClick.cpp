#include "styling/screens/HandClick.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"

static const ComponentType<HandClick> type;

void HandClick::ShowHand(float pos_x, float pos_y, ExtensionsUtility::AnchorPoint anchorPoint) {
  if (anchorPoint != ExtensionsUtility::AnchorPoint::None) {
    const Vec2 anchor = ExtensionsUtility::GetAnchorVector(anchorPoint, true);
    node().SetAnchors(anchor, anchor);
  }
  node().SetAnchoredPosition({pos_x, pos_y});
  ShowHand();
}

void HandClick::OnDisable() { Tweens::StopOf(*this); }

Routine HandClick::PlayHandClick() {
  constexpr float rest = 1.5f;
  Node& hand = handImage->node();
  hand.SetAnchoredPosition(moveOffset);
  handImage->color.a = 0;
  rippleImage->node().SetScale(0);
  co_await Fade(*handImage, 1, 0.1f, Ease::OutExpo).After(ShowDelay ? delay : 0).With(*this);
  while (true) {
    co_await Move(hand, {}, moveTime).With(*this);
    Move(hand, moveOffset, moveTime).With(*this);
    ShowRipple();
    co_await Seconds(moveTime + rest);
  }
}

void HandClick::ShowRipple() {
  rippleImage->color.a = 1;
  rippleImage->node().SetScale(0);
  Scale(rippleImage->node(), 1, rippleEffectTime, Ease::OutSine).With(*this);
  Fade(*rippleImage, 0, 0.7f, Ease::OutExpo).After(0.2f).With(*this);
}
