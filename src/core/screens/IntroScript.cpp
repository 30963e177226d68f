#include "core/screens/IntroScript.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/StartEvents.h"
#include "content/MoveContent.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/services/GoogleCMPHandler.h"
#include "core/services/RemoteConfigManager.h"
#include "core/start/Entrance.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/app/App.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "levels/ChapterUnlockHandler.h"
#include "platform/Device.h"
#include "results/LevelResult.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

static const ComponentType<IntroScript> type;

using Zelq::CMP::GoogleCMPHandler;

namespace {

// The title has been left before in this run.
bool hasMovedOn = false;

void ReportNoInternet(std::string_view action, std::string_view button = {}) {
  const int isOnline = action == "tap" && Device::IsOnline() ? 1 : 0;
  ZelqFireBaseEvents::Display_No_Internet_Start("IntroScreen", action, isOnline, button);
}

}  // namespace

Ref<IntroScript> IntroScript::instance;

void IntroScript::OnStart() {
  if (ZelqGameConstants::ftue_intro_shown != 1) {
    GAHelper::LogFireBaseEvent("display_ftue_intro_screen", "shown", "shown", true);
    ZelqGameConstants::ftue_intro_shown = 1;
  }
  LevelResult::UpdatePendingRewards();
  Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEventsBUD("home");
  // Moving the content goes on through the next scenes.
  if (MoveContent::instance) MoveContent::instance->Start(MoveContent::instance->MoveLocalBundles());
  tapToContinue->SetActive(hasMovedOn);
  progressBar->node().SetActive(!hasMovedOn);
  if (!hasMovedOn) Start(FillProgressBar());
}

void IntroScript::OnFrame() {
  if (Input::KeyWentDown("Escape") && !Presses::AreHeld()) noExit();
}

Routine IntroScript::FillProgressBar() {
  for (int step = 0; step < 3; ++step) {
    co_await Seconds(1);
    progressBar->SetValue(progressBar->value + 35);
  }
  co_await Seconds(1);
  checkInternetAndProceed();
}

void IntroScript::OnClickTapToContinue() {
  if (hasMovedOn) checkInternetAndProceed();
}

void IntroScript::checkInternetAndProceed() {
  if (!Device::IsOnline()) {
    if (!NoInternetUI->activeSelf()) ReportNoInternet("shown");
    return NoInternetUI->SetActive(true);
  }
  if (std::exchange(calledTapButton_, true)) return;
  Scenes::Prepare(Strings::SCENE_MAIN_MENU);
  After(0.5f, &IntroScript::onTapped);
}

void IntroScript::retryClicked() {
  constexpr int tries = 3;
  if (!connectionTest->activeSelf()) ReportNoInternet("tap", "Retry");
  if (Device::IsOnline()) {
    if (std::exchange(calledTapButton_, true)) return;
    if (!RemoteConfigManager::HasFetchCompleted && RemoteConfigManager::instance)
      RemoteConfigManager::instance->fetchAgain();
    connectionTest->SetActive(true);
    return After(2, &IntroScript::onTapped);
  }
  CancelCalls(&IntroScript::retryClicked);
  const bool goesOn = triesWithoutNetwork_ < tries;
  connectionTest->SetActive(goesOn);
  triesWithoutNetwork_ = goesOn ? triesWithoutNetwork_ + 1 : 0;
  if (goesOn) After(1, &IntroScript::retryClicked);
}

void IntroScript::onTapped() {
  // New players meet the question on the home screen, after their welcome.
  if (ZelqPlayerState::IsFirstRun || GoogleCMPHandler::CONSENT_REQUESTED())
    CallMainMenu();
  else
    SendCMPRequest();
}

void IntroScript::SendCMPRequest() {
  GoogleCMPHandler::Instance().SendRequest([screen = Ref(*this)](Zelq::CMP::ConsentResult result) {
    using enum Zelq::CMP::ConsentResult;
    if (!screen) return;
    if (result == NotRequired || result == Obtained) {
      ZelqFireBaseEvents::TriggerGoogleCMPEvet(false);
      ZelqAdHelper::InitializeIronSource();
    }
    screen->StopRoutines();
    screen->Start(screen->HandlePleaseWaitUI(result == Unknown || result == Required));
  });
}

Routine IntroScript::HandlePleaseWaitUI(bool wait) {
  co_await Seconds(0.5f);
  cmpLoadingScreen->SetActive(wait);
  if (!wait) CallMainMenu();
}

void IntroScript::CallMainMenu() {
  using Zelq::GameManager;
  hasMovedOn = true;
  ZelqFireBaseEvents::InstallDayCount();
  if (NoInternetUI->activeSelf())
    ReportNoInternet("tap", connectionTest->activeSelf() ? "Retry" : "Connected");
  if (IsFirstTime(ZelqGameConstants::FTUEIntro)) ZelqFireBaseEvents::FTUE_Tap("ftue_intro_screen", "");
  GAHelper::LogFireBaseEvent("screen", "tap_to_continue", "tap", true);
  GameManager::fromIngame = GameManager::doOpenStyleDiary = GameManager::doOpenStyleEvent = false;
  GameDatas::isSetting = false;
  LevelLoader::LoadLevel(Entrance::TakeSceneAfterTitle(), Strings::SCENE_INTRO);
}

void IntroScript::noExit() { exitPanel->SetActive(!exitPanel->activeSelf()); }
void IntroScript::yesExit() { App::Quit(); }
void IntroScript::GameOnExit() {
  if (ZelqGameConstants::NetworkAvailable(true))
    Device::OpenLink(ZelqGameConstants::DEFAULT_VALUES.ExitAdURL);
}
