#include "styling/screens/DragLineController.h"

#include <algorithm>
#include <utility>

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"

namespace {

const ComponentType<DragLineController> type;

// So much of the handle always stays on the screen.
constexpr float margin = 20;
// A label leaves when the line has come so far towards it from the middle.
constexpr float labelsStay = 84, labelsAway = 281;

void Roll(Node& label, bool& isIn, bool comes, float away) {
  if (std::exchange(isIn, comes) == comes) return;
  Tweens::StopOf(label);
  MoveX(label, comes ? 0 : away, 0.1f, comes ? Ease::OutQuad : Ease::InQuad);
}

}  // namespace

void DragLineController::BackToTheMiddle() {
  for (Node* label : {beforeTextObj.get(), afterTextObj.get()}) {
    Tweens::StopOf(*label);
    label->SetAnchoredPosition({0, label->anchoredPosition().y});
  }
  showsBefore_ = showsAfter_ = true;
  grip_ -= node().anchoredPosition().x;  // a finger that holds it goes on from there
  MoveTo(0);
}

void DragLineController::ShowHint() {
  m_hand->SetActive(true);
  MoveX(*m_hand, m_hand->anchoredPosition().x + 130, 0.8f, Ease::InOutSine).ThereAndBack(-1);
}

float DragLineController::XOf(Vec2 screenPoint) const {
  return node().parent()->world().Inverse().Apply({screenPoint.x, screenPoint.y, 0}).x;
}

void DragLineController::OnDragBegin(const Finger& finger) {
  grip_ = node().anchoredPosition().x - XOf(finger.pressedAt);
  Tweens::StopOf(*m_hand);
  m_hand->SetActive(false);
}

void DragLineController::OnDrag(const Finger& finger) {
  if (finger.moved.x != 0) movedRight_ = finger.moved.x > 0;
  const float reach = node().parent()->size().x / 2 - margin;
  MoveTo(std::clamp(XOf(finger.position) + grip_, -reach, reach));
}

void DragLineController::OnDragEnd(const Finger& /*finger*/) {
  ZelqFireBaseEvents::TapViewLook(movedRight_ ? "after" : "before");
}

void DragLineController::MoveTo(float x) {
  node().SetAnchoredPosition({x, node().anchoredPosition().y});
  Roll(*beforeTextObj, showsBefore_, x >= -labelsStay, -labelsAway);
  Roll(*afterTextObj, showsAfter_, x <= labelsStay, labelsAway);
}
