#include "ads/ScreenCover.h"
#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "styling/StylingState.h"
#include "ui/popups/PopupPanel.h"

namespace {

// Explains that some items hide others: "HairMaskPopup", "ShoesMaskPopup" and "AccessoryMaskPopup".
class MaskPopup final : public PopupPanel {
 public:
  // For its report. Empty: the category that is open.
  std::string category;
  bool hidesBanner = false;
  FIELDS(category, hidesBanner, OnClickOkayButton, OnClickCloseButton)

  void OnClickOkayButton() { CloseBy("okay"); }
  void OnClickCloseButton() { CloseBy("close"); }

 protected:
  void OnEnable() override { Cover(true); }
  void OnDisable() override { Cover(false); }

 private:
  void Cover(bool covers) const {
    if (!hidesBanner) return;
    CoverScreen(covers);
  }

  void CloseBy(std::string_view buttonName) {
    const StylingState* styling = StylingState::Current();
    const std::string open = styling ? ToLower(NameOf(styling->currentCategory)) : "";
    ZelqFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", buttonName,
                                                        category.empty() ? open : category);
    Leave();
  }
};

const ComponentType<MaskPopup, PopupPanel> type;

}  // namespace
