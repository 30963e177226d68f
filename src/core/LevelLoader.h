#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Event.h"
#include "core/start/BaseManager.h"

enum class LoadSceneMode {
  Single,    // takes the place of all others
  Additive,  // on top of them
};

// Takes the player from screen to screen: it opens and closes scenes, tells popups which panel to show, and
// remembers where the player came from.
class LevelLoader final : public BaseManager {
 public:
  static Ref<LevelLoader> instance;

  // Both are complete at the start of the next frame.
  static void LoadLevel(std::string_view currentScene, std::string_view prevScene,
                        LoadSceneMode mode = LoadSceneMode::Single);
  // For popups `prevScene` is the panel to show. The callback runs when the next scene is unloaded; there is
  // only one, and a later call replaces it.
  static void LoadLevelAdditive(std::string_view currentScene, std::string_view prevScene,
                                std::function<void()> onLevelUnloaded = {});
  static void UnloadAdditive(std::string_view scene);
  // For a tap: a panel of "PopUp" takes the place of the one that she sees, if any. What answers later closes
  // its own, as another may have come up over it: `PopUp::Dismiss`, `PopupPanel::GiveWayTo`.
  static void ReplacePopup(std::string_view panel);

  // The one under all popups.
  static const std::string& ActiveSceneName();

  static std::string CurrentScene, PreviousScene;
  // The panels that "PopUp", "NoInternet" and "InternalAppRater" show.
  static std::string activePanel, activePanel2, activePanel3;
  static std::function<void()> onAdditiveSceneUnloaded;

  static Event<const std::string&> OnSceneLoadedAction, OnSceneUnloadedAction;
  // Whoever starts a level sets it and refuses further taps while it is set.
  static bool IsLevelLoading;

 protected:
  void OnCreate() override { instance = *this; }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnSceneLoaded(const std::string& scene);
  void OnSceneUnloaded(const std::string& scene);
};
