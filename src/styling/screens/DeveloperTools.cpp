#include <cmath>

#include "base/AppSettings.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Text.h"
#include "results/ScoreCalculator.h"
#include "styling/screens/HairCameraHandler.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/TryOn.h"
#include "ui/popups/ScreenPopup.h"
#include "wardrobe/screens/ThumbnailContentHolderHandler.h"
#include "wardrobe/screens/UnlockOutfitScript.h"

namespace {

const AppSettings::Known settings({"styling.tools"});

InGameScript& Screen() { return *InGameScript::instance; }
TryOn& Fitting() { return *Screen().lockPanels->tryOn; }

// Tells a developer what the look scores, and opens what no step of the game leads to:
//   ./play --scene AnyLevel --set styling.tools=1
class DeveloperTools final : public Component {
 public:
  Ref<Node> scorePatch;
  Ref<Text> scoreText, patchButtonText;
  Ref<UnlockOutfitScript> outfitCell;
  FIELDS(scorePatch, scoreText, patchButtonText, outfitCell, DisplayScore, OnClickToggleScorePatch,
         ShowLastItem, ShowIncorrectItem, ShowSharePanel, ToggleHairLesson, ToggleMakeUpCamera)

  void DisplayScore() {
    scoreText->SetText(Format("SCORE: {0}", std::nearbyint(ScoreCalculator::CalculateScoreV2(false)) / 10));
  }
  void OnClickToggleScorePatch() {
    scorePatch->SetActive(!scorePatch->activeSelf());
    patchButtonText->SetText(scorePatch->activeSelf() ? "Hide" : "Show");
  }

  void ShowLastItem() { outfitCell->initObject(Screen().currentItem); }
  void ShowIncorrectItem() { Fitting().otherCategoryPanel->Show(); }
  void ShowSharePanel() { Screen().preview->gotoNextSharePanel(); }
  void ToggleHairLesson() {
    ThumbnailContentHolderHandler& tray = *Fitting().itemTray;
    teachesHair_ = !teachesHair_;
    teachesHair_ ? tray.DisableAllThumbnails() : tray.EnableAllThumbnails();
    if (ThumbnailScript* first = tray.GetThumbail()) first->EnableHair();
  }
  void ToggleMakeUpCamera() {
    Node& camera = Screen().m_gamelayArea->GetBelow<HairCameraHandler>(true)->node();
    camera.SetActive(!camera.activeSelf());
  }

 protected:
  void OnStart() override { node().SetActive(AppSettings::Number("styling.tools", 0) != 0); }

 private:
  bool teachesHair_ = false;
};

const ComponentType<DeveloperTools> type;

}  // namespace
