#include "core/LevelLoader.h"

#include <utility>

#include "core/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "ui/popups/PopUp.h"

namespace {

const ComponentType<LevelLoader, BaseManager> type;

std::string& PanelOf(std::string_view scene) {
  if (scene == "NoInternet") return LevelLoader::activePanel2;
  if (scene == "InternalAppRater") return LevelLoader::activePanel3;
  return LevelLoader::activePanel;
}

// Not everything that the player can tap leads somewhere yet.
bool Exists(std::string_view scene, std::string_view panel) {
  if (scene == Strings::SCENE_POPUP && !PopUp::Exists(panel)) return false;
  return !Resources::File("scenes/" + std::string(scene), {".xml"}).empty();
}

// Says so, where the player is.
void ShowUnavailable(std::string_view scene, std::string_view panel, std::function<void()> then = {}) {
  Log("there is no screen \"" + std::string(scene) + "\" with \"" + std::string(panel) + "\" yet");
  if (scene == Strings::SCENE_NO_INTERNET) return;
  if (Scenes::IsLoaded(Strings::SCENE_LOADING)) LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_FEATURE_UNAVAILABLE,
                                 std::move(then));
}

}  // namespace

Ref<LevelLoader> LevelLoader::instance;
std::string LevelLoader::CurrentScene, LevelLoader::PreviousScene;
std::string LevelLoader::activePanel, LevelLoader::activePanel2, LevelLoader::activePanel3;
std::function<void()> LevelLoader::onAdditiveSceneUnloaded;
Event<const std::string&> LevelLoader::OnSceneLoadedAction, LevelLoader::OnSceneUnloadedAction;
bool LevelLoader::IsLevelLoading = false;

void LevelLoader::LoadLevel(std::string_view currentScene, std::string_view prevScene, LoadSceneMode mode) {
  if (!Exists(currentScene, prevScene)) return ShowUnavailable(currentScene, prevScene);
  CurrentScene = currentScene;
  PreviousScene = prevScene;
  if (mode == LoadSceneMode::Single)
    Scenes::Load(CurrentScene);
  else
    Scenes::LoadAdditive(CurrentScene);
}

void LevelLoader::LoadLevelAdditive(std::string_view currentScene, std::string_view prevScene,
                                    std::function<void()> onLevelUnloaded) {
  if (!Exists(currentScene, prevScene))
    return ShowUnavailable(currentScene, prevScene, std::move(onLevelUnloaded));
  PanelOf(currentScene) = prevScene;
  onAdditiveSceneUnloaded = std::move(onLevelUnloaded);
  LoadLevel(currentScene, prevScene, LoadSceneMode::Additive);
}

void LevelLoader::UnloadAdditive(std::string_view scene) {
  if (scene == "PopUp") activePanel.clear();
  Scenes::Unload(scene);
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
}

void LevelLoader::OnSceneUnloaded(const std::string& scene) {
  IsLevelLoading = false;
  OnSceneUnloadedAction.Raise(scene);
  // Emptied first: the callback may open the next popup, with a callback of its own.
  if (const auto callback = std::exchange(onAdditiveSceneUnloaded, {}))
    Guarded("the callback of a closed scene", callback);
}
