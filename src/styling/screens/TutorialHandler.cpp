#include <array>

#include "ads/ScreenCover.h"
#include "analytics/catalogue/StylingEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Text.h"
#include "home/screens/MainMenuScript.h"
#include "styling/screens/TutorialManager.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

namespace {

// The scene "Tutorial": how a level is played, in six pictures that a tap turns over, and a last word.
class TutorialHandler final : public Component {
 public:
  // The pointer goes to the node "aim" of each.
  Ref<CanvasGroup> panel1, panel2, panel3, panel3_1, panel4, panel5;
  Ref<Node> slideshow, finalScreen;
  Ref<Text> closetText1, closetText2;
  Ref<TutorialManager> tutorialManager;
  FIELDS(panel1, panel2, panel3, panel3_1, panel4, panel5, slideshow, finalScreen, closetText1, closetText2,
         tutorialManager, panelTapped, finalPressed, skipPressed)

  void panelTapped() {
    ZelqFireBaseEvents::Tutorial(step_, "tap");
    Show(step_ + 1);
  }
  void skipPressed() {
    if (step_ <= panelCount) ZelqFireBaseEvents::Tutorial(step_, "skip");
    removeTutorialScreen();
  }
  void finalPressed() {
    if (MainMenuScript::instance) MainMenuScript::instance->SetActiveMainmenuPanel(true);
    removeTutorialScreen();
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::Tutorial, *this, &TutorialHandler::skipPressed);
    CoverScreen(true);
  }
  void OnStart() override {
    for (Text* tab : {closetText1.get(), closetText2.get()})
      tab->SetText(TextLocalization::Get(DynamicLocalization::Outfit_Closet_Key));
    Show(1);
  }
  void OnDestroy() override { CoverScreen(false); }

 private:
  static constexpr int panelCount = 6;

  void Show(int step) {
    step_ = step;
    ZelqFireBaseEvents::Tutorial(step, "shown");
    slideshow->SetActive(step <= panelCount);
    finalScreen->SetActive(step > panelCount);
    const std::array<Ref<CanvasGroup>, panelCount> panels{panel1, panel2, panel3, panel3_1, panel4, panel5};
    for (int i = 0; i < panelCount; ++i) panels[i]->node().SetActive(i + 1 == step);
    if (step <= panelCount) Start(Present(*panels[step - 1]));
  }

  Routine Present(CanvasGroup& panel) {
    panel.alpha = 0.3f;
    Fade(panel, 1, 0.2f);
    tutorialManager->StopTapAnimation();
    co_await NextFrame();  // by then it is laid out
    if (!panel.running()) co_return;
    tutorialManager->PointObject(*panel.node().FindBelow("aim"), {},
                                 [this] { tutorialManager->StartTapAnimation(); });
  }

  void removeTutorialScreen() { LevelLoader::UnloadAdditive(Strings::SCENE_TUTORIAL); }

  int step_ = 0;  // counted from 1
};

const ComponentType<TutorialHandler> type;

}  // namespace
