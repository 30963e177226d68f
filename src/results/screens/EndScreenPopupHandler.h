#pragma once

#include <string_view>

#include "base/Request.h"
#include "engine/Component.h"

// What is owed to the player after a result, she is told at the start of the next level, one popup after the
// other; `HandlePopups` tells their order. It lives on the styling screen.
class EndScreenPopupHandler final : public Component {
 protected:
  void OnStart() override;

 private:
  Routine HandlePopups();
  Routine CheckFeedBackPopUp();

  // Opens a panel of "PopUp", and ends when that has closed, with all that it led to.
  static Routine Show(std::string_view panel);
  // Ends when the player has been through some other popup of the level.
  Routine AnotherPopup();

  Request<Nothing> popupClosed_;
  bool wasFeedbackShown_ = false;
};
