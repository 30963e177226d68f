#pragma once

#include "engine/References.h"
#include "ui/TextLocalize.h"

// Says why the grey preview button can't be used yet: in a bubble that grows above a control, stays a while
// and shrinks away, or in a popup at a fixed place. The hair colours' twin is the same with another
// `fixedHeight`.
class TogglePreviewLockedPopup final : public Component {
 public:
  Ref<Node> PopUp;
  Ref<Node> m_messageAnchor, boxPanel;
  Ref<TextLocalize> descriptionText;
  float tuneDuration = 0.3f, turnOffTime = 4;
  float fixedHeight = -45;
  FIELDS(PopUp, m_messageAnchor, boxPanel, descriptionText, tuneDuration, turnOffTime, fixedHeight,
         OnClickClose)

  // Neither does anything while it is shown.
  void TurnOnPopup(const Node& anchor);
  void TurnOnPopup();

  void OnClickClose();
  void forcedDisable() { node().SetActive(false); }

 protected:
  void OnCreate() override;

 private:
  void Open(bool asBubble);
  void PointAt(const Node& anchor);
  Routine Grow();
  Routine Shrink();
  Routine TurnOffPopup();

  bool isScaleDown_ = false;
};
