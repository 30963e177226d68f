#include "minigames/spotdiff/screens/HowToPlayPopup.h"

#include "ads/ScreenCover.h"
#include "analytics/catalogue/PuzzleEvents.h"
#include "engine/ComponentKind.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/popups/ScreenPopup.h"

namespace ZelqPlugin::STD {

static const ComponentType<HowToPlayPopup> type("SpotHowToPlay");
static constexpr std::string_view shownKey = "HowToPlayPopup_FTUE_POPUP_SHOWN";

bool HowToPlayPopup::FTUE_POPUP_SHOWN() { return Preferences::Int(shownKey) == 1; }

void HowToPlayPopup::ShowPopup(bool autoOpen) {
  autoOpen_ = autoOpen;
  Get<ScreenPopup>()->Show();
  CoverScreen(true);
  Preferences::SetInt(shownKey, 1);
  Report("shown", "");
}

void HowToPlayPopup::ClosePopup(std::string_view button) {
  if (!Get<ScreenPopup>()->IsShown()) return;
  Get<ScreenPopup>()->Hide();
  Report("tap", button);
}

void HowToPlayPopup::OnDisable() { CoverScreen(false); }

void HowToPlayPopup::Report(std::string_view action, std::string_view button) const {
  ZelqFireBaseEvents::HowToPlayScreen_STD(autoOpen_ ? "auto" : "gameplay_screen", action,
                                          GetProgression().currentLevel, button);
}

}  // namespace ZelqPlugin::STD
