#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "ui/popups/ScreenPopup.h"

namespace {

// Three notes: several accessories can be worn, several jewels, and a hair comes in several colours.
class SeveralItemsPanels final : public Component {
 public:
  Ref<ScreenPopup> multipleAccessoriesPanel, multipleJewelleriesPanel, multiColorPanel;
  FIELDS(multipleAccessoriesPanel, multipleJewelleriesPanel, multiColorPanel, HideMultipleAccessoriesPopup,
         HideMultipleJewelleriesPopup, hideMultiColorPanel)

  void HideMultipleAccessoriesPopup(const std::string& buttonname) {
    ZelqFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", buttonname, "accessories");
    multipleAccessoriesPanel->Hide();
  }
  void HideMultipleJewelleriesPopup(const std::string& buttonname) {
    ZelqFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", buttonname, "jewellery");
    multipleJewelleriesPanel->Hide();
  }
  void hideMultiColorPanel() { multiColorPanel->Hide(); }
};

const ComponentType<SeveralItemsPanels> type;

}  // namespace
