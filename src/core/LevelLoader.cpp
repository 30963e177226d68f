#include "core/LevelLoader.h"

#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "ui/popups/NoInternetAlert.h"
#include "ui/popups/PopUp.h"

namespace {

const ComponentType<LevelLoader, BaseManager> type;

std::string& PanelOf(std::string_view scene) {
  if (scene == "NoInternet") return LevelLoader::activePanel2;
  if (scene == "InternalAppRater") return LevelLoader::activePanel3;
  return LevelLoader::activePanel;
}

PanelScene* Uppermost(std::string_view scene) {
  if (scene == Strings::SCENE_POPUP) return PopUp::instance.get();
  return scene == Strings::SCENE_NO_INTERNET ? NoInternetAlert::Instance.get() : nullptr;
}

}  // namespace

Ref<LevelLoader> LevelLoader::instance;
std::string LevelLoader::CurrentScene, LevelLoader::PreviousScene;
std::string LevelLoader::activePanel, LevelLoader::activePanel2, LevelLoader::activePanel3;
std::function<void()> LevelLoader::onAdditiveSceneUnloaded;
Event<const std::string&> LevelLoader::OnSceneLoadedAction, LevelLoader::OnSceneUnloadedAction;
bool LevelLoader::IsLevelLoading = false;

void LevelLoader::LoadLevel(std::string_view currentScene, std::string_view prevScene, LoadSceneMode mode) {
  CurrentScene = currentScene;
  PreviousScene = prevScene;
  if (mode == LoadSceneMode::Single)
    Scenes::Load(CurrentScene);
  else
    PanelScene::OpenFor(CurrentScene, PreviousScene);
}

void LevelLoader::LoadLevelAdditive(std::string_view currentScene, std::string_view prevScene,
                                    std::function<void()> onLevelUnloaded) {
  onAdditiveSceneUnloaded = std::move(onLevelUnloaded);
  PanelOf(currentScene) = prevScene;
  LoadLevel(currentScene, prevScene, LoadSceneMode::Additive);
}

void LevelLoader::UnloadAdditive(std::string_view scene) {
  if (PanelScene* uppermost = Uppermost(scene)) return uppermost->Unload();
  if (scene == "PopUp") activePanel.clear();
  Scenes::Unload(scene);
}

void LevelLoader::ReplacePopup(std::string_view panel) {
  if (Scenes::IsLoaded(Strings::SCENE_POPUP)) UnloadAdditive(Strings::SCENE_POPUP);
  LoadLevelAdditive(Strings::SCENE_POPUP, panel);
}

const std::string& LevelLoader::ActiveSceneName() { return Scenes::Active(); }

void LevelLoader::OnEnable() {
  Scenes::Loaded().Add(*this, &LevelLoader::OnSceneLoaded);
  Scenes::Unloaded().Add(*this, &LevelLoader::OnSceneUnloaded);
}

void LevelLoader::OnDisable() {
  Scenes::Loaded().Remove(*this, &LevelLoader::OnSceneLoaded);
  Scenes::Unloaded().Remove(*this, &LevelLoader::OnSceneUnloaded);
}

void LevelLoader::OnSceneLoaded(const std::string& scene) {
  IsLevelLoading = false;
  OnSceneLoadedAction.Raise(scene);
  ZelqFireBaseEvents::TriggerInternetConnected();
  if (scene == Strings::SCENE_PRELOADER) GameDatas::instance.GameMode = GameMode::NONE;
}

void LevelLoader::OnSceneUnloaded(const std::string& scene) {
  IsLevelLoading = false;
  OnSceneUnloadedAction.Raise(scene);
  // Emptied first: the callback may open the next popup, with a callback of its own.
  if (const auto callback = std::exchange(onAdditiveSceneUnloaded, {}))
    Guarded("the callback of a closed scene", callback);
}
