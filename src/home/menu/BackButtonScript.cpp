#include "home/menu/BackButtonScript.h"

#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/OnlyOne.h"
#include "core/Strings.h"
#include "core/UpdateManager.h"
#include "engine/ComponentKind.h"
#include "engine/input/Input.h"
#include "home/menu/MainMenuScript.h"
#include "ui/loading/LoadingScript.h"
#include "ui/popups/NoInternetAlert.h"
#include "ui/popups/PopUp.h"
#include "ui/popups/PrivacyPolicyScript.h"

namespace {

const ComponentType<BackButtonScript> type;

// Whatever can be open, the uppermost first. Each tells whether it was there to take the key.
constexpr bool (*receivers[])() = {
    [] {
      if (!PopUp::instance) return false;
      if (!PopUp::IsShowing(Strings::POPUP_HAIR_COLOR_FEATURE)) PopUp::instance->OnBackButtonHandler();
      return true;
    },
    [] { return NoInternetAlert::Instance && (NoInternetAlert::Instance->OnBackButtonHandler(), true); },
    [] { return LoadingScript::Instance && (LoadingScript::Instance->OnBackButtonHandler(), true); },
    [] { return MainMenuScript::instance && (MainMenuScript::instance->OnBackButtonHandler(), true); },
};

}  // namespace

Ref<BackButtonScript> BackButtonScript::instance;

void BackButtonScript::OnCreate() { StayAsTheOnlyOne(*this, instance); }
void BackButtonScript::OnEnable() { UpdateManager::OnUpdateAction.Add(*this, &BackButtonScript::OnUpdate); }
void BackButtonScript::OnDisable() { UpdateManager::OnUpdateAction.RemoveAll(*this); }

void BackButtonScript::OnUpdate() {
  if (Input::KeyWentDown("Escape")) backButtonPressed();
}

void BackButtonScript::backButtonPressed() {
  const Ref<PrivacyPolicyScript>& privacy = PrivacyPolicyScript::instance;
  if (privacy && privacy->IsZelqPrivacyPopupActive()) return;
  Guarded("the back key", [] {
    for (const auto offer : receivers) {
      if (offer()) return;
    }
  });
}

void BackButtonScript::showStyleEvents() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  Zelq::GameManager::doOpenStyleEvent = false;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
  Start(OpenStyleEvents());
}

Routine BackButtonScript::OpenStyleEvents() {
  Zelq::GameManager::MainMenuScreenNum = 2;
  co_await NextFrame();  // by then a home screen that was open has gone
  co_await Until([] { return static_cast<bool>(MainMenuScript::instance); });
  MainMenuScript::instance->onClickOnlineEvents("home_screen");
}
