#include "analytics/catalogue/PopupEvents.h"
#include "engine/ComponentKind.h"
#include "ui/popups/PopupPanel.h"

// Tells the player that a purchase didn't go through.
class IAPResponsePopup final : public PopupPanel {
 public:
  void ShowPopup() override { ZelqFireBaseEvents::DisplayServerResponsePopup(true); }

 protected:
  void OnDisable() override { ZelqFireBaseEvents::DisplayServerResponsePopup(false); }
};

static const ComponentType<IAPResponsePopup, PopupPanel> type;
