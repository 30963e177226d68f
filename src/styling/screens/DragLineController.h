#pragma once

#include "engine/References.h"
#include "engine/input/FingerListeners.h"

// The line between "before" and "after", which the player drags across the preview.
class DragLineController final : public Component, public DragListener {
 public:
  Ref<Node> beforeTextObj, afterTextObj, m_hand;
  FIELDS(beforeTextObj, afterTextObj, m_hand)

  void BackToTheMiddle();

  void OnDragBegin(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override;

 protected:
  void OnStart() override { ShowHint(); }
  void OnEnable() override { BackToTheMiddle(); }

 private:
  // A hand shows how, until the player has done it in this level.
  void ShowHint();
  // From the middle.
  void MoveTo(float x);
  float XOf(Vec2 screenPoint) const;

  float grip_ = 0;  // from the finger to the line
  bool movedRight_ = false, showsBefore_ = true, showsAfter_ = true;
};
