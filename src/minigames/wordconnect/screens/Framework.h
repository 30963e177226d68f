#pragma once

#include <any>
#include <functional>
#include <string>
#include <vector>

#include "base/Event.h"
#include "base/Log.h"
#include "engine/References.h"
#include "minigames/wordconnect/SaveManager.h"

// What the word puzzle's screens stand on. Screens and popups go by the names of their nodes.
namespace ZelqPlugin::WordConnect {

template <class T>
class SingletonComponent : public Component {
 public:
  static inline Ref<T> Instance;

 protected:
  void OnCreate() override {
    if (Instance) return LogWarning("[SingletonComponent] Instance already set for type " + node().name());
    Instance = static_cast<T&>(*this);
  }
};

// Copies of an inactive node, which are used again from level to level.
template <class Item>
class ObjectPool {
 public:
  // Beside the template; they come in the same order each time.
  Item& GetObject(const Item& objectPrefab) {
    if (used_ == items_.size())
      items_.emplace_back(objectPrefab.node().Clone(*objectPrefab.node().parent()).template Get<Item>());
    Item& item = *items_[used_++];
    item.node().SetActive(true);
    return item;
  }
  void ReturnAllObjectsToPool() {
    while (used_ > 0) items_[--used_]->node().SetActive(false);
  }

 private:
  std::vector<Ref<Item>> items_;
  size_t used_ = 0;
};

// Fades in and out; it takes touches only while it is the current one.
class Screen : public Component {
 public:
  static constexpr float animationDuration = 0.25f;

  const std::string& id() const { return node().name(); }
  // `cameBackFrom` is the screen that was left by going back; else empty.
  void Show(const std::any& inData, const std::string& cameBackFrom, bool immediate);
  void Hide();

 protected:
  virtual void OnShowing(const std::any& /*inData*/, const std::string& /*cameBackFrom*/) {}
};

// Shows one screen at a time, and remembers the way back.
class ScreenManager final : public SingletonComponent<ScreenManager> {
 public:
  Ref<Node> screens;
  std::string homeScreenId = "game";
  FIELDS(screens, homeScreenId)

  Event<const std::string&> OnShowingScreen;

  void Show(const std::string& id, std::any inData = {});
  void Home();
  // False: there is nothing to go back to.
  bool Back();
  bool CanGoBack() const { return !backStack_.empty(); }
  void ClearBackStack() { backStack_.clear(); }
  // For a host without rules of its own: the device's back key leads back, but never away from home.
  void HandleDeviceBackButton();

  Screen* CurrentScreen() const { return current_.screen.get(); }
  std::string CurrentScreenId() const { return current_.screen ? current_.screen->id() : ""; }

 private:
  struct Entry {
    Ref<Screen> screen;
    std::any data;
  };
  void SwitchTo(Entry next, const std::string& cameBackFrom);

  Entry current_;
  std::vector<Entry> backStack_;
};

// Stands beside a `ScreenPopup`, and tells whoever has shown it how it was closed.
class Popup : public Component {
 public:
  // Without an action it was cancelled.
  using PopupClosed = std::function<void(const std::string& action)>;

  void Show(const std::any& inData, PopupClosed callback);
  virtual void HideWithAction(const std::string& action);
  FIELDS(HideWithAction)

 protected:
  void OnCreate() override;
  virtual void OnShowing(const std::any& /*inData*/) {}

 private:
  PopupClosed callback_;
  bool isShowing_ = false;
};

class PopupManager final : public SingletonComponent<PopupManager> {
 public:
  Ref<Node> popups;
  FIELDS(popups)

  // Null: there is none.
  Popup* Find(const std::string& id) const;
  void Show(const std::string& id, const std::any& inData = {}, Popup::PopupClosed callback = {});
  // Cancels the newest. False: none is open.
  bool CloseActivePopup();
  bool IsActivePopup() const { return !activePopups_.empty(); }

 private:
  std::vector<Ref<Popup>> activePopups_;
};

// The puzzle's sounds, by the names of their clips. It has no music of its own: the game's plays on.
class SoundManager final : public SingletonComponent<SoundManager> {
 public:
  enum class SoundType { SoundEffect, Music };

  std::vector<std::string> soundInfos;
  FIELDS(soundInfos)

  void Play(const std::string& id);
  void SetSoundTypeOnOff(SoundType type, bool isOn);

 protected:
  void OnCreate() override;
  void OnPause(bool paused) override;
  void OnDestroy() override { SaveManager::Save(settings_); }

 private:
  SaveManager::SoundSettings settings_;
};

}  // namespace ZelqPlugin::WordConnect
