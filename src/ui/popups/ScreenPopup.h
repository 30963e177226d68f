#pragma once

#include "base/Event.h"
#include "ui/popups/PopupTransaction.h"

// A popup that is part of one screen, with a veil of its own. It may be shown and hidden at any moment.
class ScreenPopup final : public Component {
 public:
  // What the device's back key does while it is shown. Nothing named: it hides.
  Event<> back;
  FIELDS(Show, Hide, back)

  void Show();
  // With its closing motion.
  void Hide();
  bool IsShown() const { return node().activeSelf() && leaving_.ended(); }

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  PopupTransaction& window() const { return *node().GetBelow<PopupTransaction>(true); }
  Routine Leave();

  Running leaving_;
};
