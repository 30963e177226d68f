#pragma once

#include <functional>
#include <string_view>

#include "engine/Component.h"

// A panel of the popup scene: what it wants of the scene around it, and what the device's back key does to
// it. Its file is popups/NAME.xml in its subsystem's templates. Panels with a life of their own derive from
// it.
class PopupPanel : public Component {
 public:
  enum class Back {
    Closes,  // with its closing motion, and whoever listens is told
    ClosesAtOnce,
    Stays,
  };

  Back back = Back::Closes;
  // How dark the game behind it becomes; below 0: as always.
  float backdrop = -1;
  bool confetti = false;
  FIELDS(back, backdrop, confetti)

  // The panel has come up.
  virtual void ShowPopup() {}
  // True: it has dealt with the key itself.
  virtual bool HandleBackButton() { return false; }

  // Goes with its closing motion and takes its scene along; then the action follows. From the call on no
  // press counts, so a button that pays and leaves pays once. One that first lets its money fly says
  // `Presses::Hold(*this)`.
  void Leave(std::function<void()> then = {});
  // Goes at once, without a motion.
  void Vanish();
  // Another panel of "PopUp" takes its place.
  void GiveWayTo(std::string_view panelName);
};
