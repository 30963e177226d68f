#pragma once

#include <vector>

#include "devtools/console/PanelBase.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/widgets/SwipeManager.h"

namespace ZelqPlugin::DevConsole {

// The testers' console: a floating button and a meter on top of every screen, and behind the button a tab for
// each panel. Players never get it.
class DevConsoleHandler final : public Component {
 public:
  static Ref<DevConsoleHandler> instance;

  // For the rest of the run, if that was started with the console.
  static void CreateIfWanted();
  // For the back key. False: it wasn't open.
  static bool CloseIfOpen();

  std::vector<Ref<PanelBase>> allDevConsolePanel;
  Ref<Node> mainConsolePanel, prefabToggle, openConsoleButton, fpsPanel, dummyRewardAds;
  Ref<Text> fpsText, appVersionText;
  float swipeDistance = 300;

  void OnClickOpenPanelButton() { ToggleMainConsole(true); }
  void OnClickClosePanelButton() { ToggleMainConsole(false); }
  void OnClickCloseDummyAdsPanel();
  FIELDS(allDevConsolePanel, mainConsolePanel, prefabToggle, openConsoleButton, fpsPanel, dummyRewardAds,
         fpsText, appVersionText, swipeDistance, OnClickOpenPanelButton, OnClickClosePanelButton,
         OnClickCloseDummyAdsPanel)

  bool IsConsolePanelActive() const { return mainConsolePanel->activeSelf(); }
  void ToggleMainConsole(bool active);
  void ToggleConsolePanel(PanelBase& panel);
  void UpdateConsoleOpenButton(bool canShow);
  void ToggleShowFPS(bool value);
  void SetActiveRewardVideo(bool active);

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  void OnFrame() override;

 private:
  void AddTabs();
  void OnSwipeDetectedCallback(Gesture::Swipe swipeDirection, Vec2 swipeVelocity);

  Ref<PanelBase> previousPanel_;
  float deltaTime_ = 0;  // smoothed
};

}  // namespace ZelqPlugin::DevConsole
