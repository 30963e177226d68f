#include "home/BackButtonScript.h"

#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "core/helpers/UpdateManager.h"
#include "devtools/console/DevConsoleHandler.h"
#include "engine/ComponentKind.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "ui/BackKey.h"

static const ComponentType<BackButtonScript> type;

Ref<BackButtonScript> BackButtonScript::instance;
Event<const std::string&> BackButtonScript::onClickOnlineEvents;

void BackButtonScript::OnCreate() { StayAsTheOnlyOne(*this, instance); }
void BackButtonScript::OnEnable() { UpdateManager::OnUpdateAction.Add(*this, &BackButtonScript::OnUpdate); }
void BackButtonScript::OnDisable() { UpdateManager::OnUpdateAction.RemoveAll(*this); }

void BackButtonScript::OnUpdate() {
  if (Input::KeyWentDown("Escape") && Presses::Admit()) backButtonPressed();
}

void BackButtonScript::backButtonPressed() {
  if (!ZelqPlugin::DevConsole::DevConsoleHandler::CloseIfOpen()) BackKey::Press();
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
  co_await Until([] { return !onClickOnlineEvents.empty(); });
  onClickOnlineEvents.Raise("home_screen");
}
