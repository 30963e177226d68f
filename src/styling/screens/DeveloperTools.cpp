#include <cmath>

#include "base/AppSettings.h"
#include "base/Format.h"
#include "core/helpers/SpriteXT.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Text.h"
#include "results/ScoreCalculator.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/HairCameraHandler.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/TryOn.h"
#include "styling/screens/TutorialManager.h"
#include "ui/popups/ScreenPopup.h"
#include "wardrobe/screens/ColorSwatchHandler.h"
#include "wardrobe/screens/ThumbnailContentHolderHandler.h"
#include "wardrobe/screens/UnlockOutfitScript.h"

namespace {

const AppSettings::Known settings({"styling.tools"});

TryOn& Fitting() { return *StylingScreen().lockPanels->tryOn; }

// Tells a developer what the look scores, and opens what no step of the game leads to:
//   ./play --scene AnyLevel --set styling.tools=1
class DeveloperTools final : public Component {
 public:
  Ref<Node> scorePatch;
  Ref<Text> scoreText, patchButtonText;
  Ref<UnlockOutfitScript> outfitCell;
  Ref<Image> photo;
  FIELDS(photo, scorePatch, scoreText, patchButtonText, outfitCell, DisplayScore, OnClickToggleScorePatch,
         ShowLastItem, ShowIncorrectItem, ShowSharePanel, ToggleHairLesson, ToggleMakeUpCamera, ShowNote,
         openBG, WearFirstHair, ShowPhoto, UnloadBundles)

  void DisplayScore() {
    scoreText->SetText(Format("SCORE: {0}", std::nearbyint(ScoreCalculator::CalculateScoreV2(false)) / 10));
  }
  void OnClickToggleScorePatch() {
    scorePatch->SetActive(!scorePatch->activeSelf());
    patchButtonText->SetText(scorePatch->activeSelf() ? "Hide" : "Show");
  }

  void ShowLastItem() { outfitCell->initObject(StylingScreen().currentItem); }
  void ShowIncorrectItem() { Fitting().otherCategoryPanel->Show(); }
  void ShowSharePanel() { StylingScreen().preview->gotoNextSharePanel(); }
  void ToggleHairLesson() {
    ThumbnailContentHolderHandler& tray = *Fitting().itemTray;
    teachesHair_ = !teachesHair_;
    ColorSwatchHandler& colors = *Fitting().colorSwatchHandler;
    teachesHair_ ? tray.DisableAllThumbnails() : tray.EnableAllThumbnails();
    teachesHair_ ? colors.DisableColorSelection() : colors.EnableColorSelection();
    TutorialManager& pointer = *StylingScreen().tutorialManager;
    pointer.EndTutorial();
    ThumbnailScript* first = tray.GetThumbail();
    if (!first) return;
    first->EnableHair();
    if (teachesHair_ && first->running())
      pointer.PointObject(first->node(), {}, [&pointer] { pointer.StartTapAnimation(); });
  }
  void ToggleMakeUpCamera() {
    Node& camera = StylingScreen().m_gamelayArea->GetBelow<HairCameraHandler>(true)->node();
    camera.SetActive(!camera.activeSelf());
  }
  void ShowNote(const std::string& panel) {
    if (!notes_) notes_ = Resources::Instantiate("SeveralItemsPanels", *node().parent());
    notes_->Find(panel)->Get<ScreenPopup>()->Show();
  }
  void openBG() { StylingScreen().tabs->openBG(); }
  void WearFirstHair() {
    const ThumbnailScript* first = Fitting().itemTray->GetThumbail();
    if (first && StylingScreen().currentCategory == MyGame::Category::Hair)
      Fitting().takeActionWithColor(first->table());
  }
  // The last one that was taken today.
  void ShowPhoto() {
    const SpritePointer picture = SpriteXT::LoadPNG(ZelqGameConstants::ScreenShotName());
    photo->node().SetActive(picture != nullptr);
    photo->SetPicture(picture);
  }
  void UnloadBundles() { StylingScreen().UnloadBundles(); }

 protected:
  void OnStart() override { node().SetActive(AppSettings::Number("styling.tools", 0) != 0); }

 private:
  Ref<Node> notes_;
  bool teachesHair_ = false;
};

const ComponentType<DeveloperTools> type;

}  // namespace
