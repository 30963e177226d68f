#pragma once

#include "ui/popups/PopupTransaction.h"

// A popup that is part of one screen, with a veil of its own. It may be shown and hidden at any moment.
class ScreenPopup final : public Component {
 public:
  FIELDS(Show, Hide)

  void Show();
  // With its closing motion.
  void Hide();
  bool IsShown() const { return node().activeSelf() && leaving_.ended(); }

 private:
  PopupTransaction& window() const { return *node().GetBelow<PopupTransaction>(true); }
  Routine Leave();

  Running leaving_;
};
