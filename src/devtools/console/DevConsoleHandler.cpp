#include "devtools/console/DevConsoleHandler.h"

#include "analytics/ZelqFireBaseEvents.h"
#include "base/Clock.h"
#include "base/Format.h"
#include "core/helpers/OnlyOne.h"
#include "core/start/SettingsSO.h"
#include "devtools/Rows.h"
#include "devtools/console/Console.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/World.h"
#include "engine/app/FramePace.h"
#include "engine/ui/Canvas.h"
#include "platform/Ads.h"
#include "ui/Devices.h"

namespace ZelqPlugin::DevConsole {

namespace {
const ComponentType<DevConsoleHandler> type;
const ComponentType<PanelBase> panelType;

constexpr int framesPerSecond = 30;
constexpr float scaleOnTablets = 0.9f;
}  // namespace

Ref<DevConsoleHandler> DevConsoleHandler::instance;

void DevConsoleHandler::CreateIfWanted() {
  if (Console::IsWanted()) Resources::Instantiate("DevConsole", World::Root());
}

bool DevConsoleHandler::CloseIfOpen() {
  if (!instance || !instance->IsConsolePanelActive()) return false;
  instance->ToggleMainConsole(false);
  return true;
}

void DevConsoleHandler::OnCreate() {
  if (!StayAsTheOnlyOne(*this, instance)) return;
  AddTabs();
  openConsoleButton->SetActive(Console::SHOW_OPEN_DEV_CONSOLE_BUTTON);
}

void DevConsoleHandler::AddTabs() {
  for (const Ref<PanelBase>& panel : allDevConsolePanel) {
    panel->node().SetActive(false);
    Node& tab = Rows::Add(*prefabToggle);
    tab.SetName("tab" + std::to_string(&panel - allDevConsolePanel.data()));
    Rows::Write(tab, "label", panel->Name());
    tab.Get<Toggle>()->chosen.Add(*this, [this, panel] { ToggleConsolePanel(*panel); });
    if (!previousPanel_) tab.Get<Toggle>()->SetOn(true);
  }
}

void DevConsoleHandler::OnEnable() {
  Gesture::SwipeManager::OnSwipeDetected.Add(*this, &DevConsoleHandler::OnSwipeDetectedCallback);
  fpsPanel->SetActive(Console::SHOW_FPS);
}

void DevConsoleHandler::OnDisable() { Gesture::SwipeManager::OnSwipeDetected.RemoveAll(*this); }

void DevConsoleHandler::OnStart() {
  FramePace::SetRate(framesPerSecond);
  for (const Ref<PanelBase>& panel : allDevConsolePanel) panel->Init();
  ToggleMainConsole(false);
  if (Devices::GetDeviceType() == Devices::DeviceType::IPAD) {
    Get<Canvas>()->scaling = CanvasScaling::ConstantPixels;
    Get<Canvas>()->pixelsPerUnit = scaleOnTablets;
  }
  if (const auto settings = CustomProjectSettings::SettingsSO::Load())
    appVersionText->SetText(
        Format("Dev Console\n{0}({1})", settings->bundleVersion(), settings->versionCode()));
}

void DevConsoleHandler::OnFrame() {
  if (!fpsPanel->activeSelf()) return;
  deltaTime_ += (Clock::UnscaledDeltaTime() - deltaTime_) * 0.1f;
  if (deltaTime_ > 0) fpsText->SetText(Format("{0:0.0} ms ({1:0} fps)", deltaTime_ * 1000, 1 / deltaTime_));
}

void DevConsoleHandler::ToggleMainConsole(bool active) {
  mainConsolePanel->SetActive(active);
  if (active) return;
  for (const Ref<PanelBase>& panel : allDevConsolePanel) panel->MainPanelDisable();
}

void DevConsoleHandler::ToggleConsolePanel(PanelBase& panel) {
  if (previousPanel_) previousPanel_->node().SetActive(false);
  previousPanel_ = panel;
  panel.node().SetActive(true);
}

void DevConsoleHandler::UpdateConsoleOpenButton(bool canShow) {
  Console::SHOW_OPEN_DEV_CONSOLE_BUTTON = canShow;
  openConsoleButton->SetActive(canShow);
}

void DevConsoleHandler::ToggleShowFPS(bool value) {
  Console::SHOW_FPS = value;
  fpsPanel->SetActive(value);
}

// No screen of the game detects swipes, so that the floating button is the one way in.
void DevConsoleHandler::OnSwipeDetectedCallback(Gesture::Swipe swipeDirection, Vec2 swipeVelocity) {
  if (swipeDirection == Gesture::Swipe::Down && swipeDistance < -swipeVelocity.y) ToggleMainConsole(true);
}

// The dummy stands in for the ad kit, so the ad helper hears of it as of a real video.
void DevConsoleHandler::SetActiveRewardVideo(bool active) {
  dummyRewardAds->SetActive(active);
  if (active) Ads::On().videoOpened.Raise();
}

void DevConsoleHandler::OnClickCloseDummyAdsPanel() {
  SetActiveRewardVideo(false);
  Ads::On().videoRewarded.Raise(ZelqFireBaseEvents::CurrentRewardID);
  Ads::On().videoClosed.Raise();
}

}  // namespace ZelqPlugin::DevConsole
