#include "minigames/wordconnect/screens/Framework.h"

#include <algorithm>
#include <utility>

#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/popups/ScreenPopup.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<Screen> screenType("WordScreen");
const ComponentType<ScreenManager> screensType("WordScreenManager");
const ComponentType<Popup> popupType("WordPopup");
const ComponentType<PopupManager> popupsType("WordPopupManager");
const ComponentType<SoundManager> soundsType("WordSoundManager");

template <class T>
T* Named(const Node& parent, const std::string& id) {
  const Node* child = parent.Find(id);
  return child ? child->Get<T>() : nullptr;
}

}  // namespace

// ---- Screens

void Screen::Show(const std::any& inData, const std::string& cameBackFrom, bool immediate) {
  auto& group = node().GetOrAdd<CanvasGroup>();
  Tweens::StopOf(group);
  group.alpha = immediate ? 1 : 0;
  group.blocksTouches = true;
  // What plays once as it appears plays again, also when it hadn't quite faded.
  node().SetActive(false);
  node().SetActive(true);
  Fade(group, 1, animationDuration);
  OnShowing(inData, cameBackFrom);
}

void Screen::Hide() {
  auto& group = *Get<CanvasGroup>();
  Tweens::StopOf(group);
  group.blocksTouches = false;
  Fade(group, 0, animationDuration / 2).OnEnd([this] { node().SetActive(false); });
}

void ScreenManager::Show(const std::string& id, std::any inData) {
  if (id == CurrentScreenId()) return;
  Screen* screen = Named<Screen>(*screens, id);
  if (!screen) return LogError("[ScreenController] Could not find screen with the given screenId: " + id);
  if (current_.screen) backStack_.push_back(current_);
  SwitchTo({screen, std::move(inData)}, "");
}

void ScreenManager::Home() {
  Show(homeScreenId);
  ClearBackStack();
}

void ScreenManager::HandleDeviceBackButton() {
  if (CurrentScreenId() != homeScreenId) Back();
}

bool ScreenManager::Back() {
  if (!CanGoBack())
    return LogWarning("[ScreenController] There is no screen on the back stack to go back to."), false;
  Entry previous = std::move(backStack_.back());
  backStack_.pop_back();
  SwitchTo(std::move(previous), CurrentScreenId());
  return true;
}

void ScreenManager::SwitchTo(Entry next, const std::string& cameBackFrom) {
  Log("[ScreenController] Showing screen " + next.screen->id());
  const Ref<Screen> left = std::exchange(current_, std::move(next)).screen;
  if (left) left->Hide();
  current_.screen->Show(current_.data, cameBackFrom, !left);
  OnShowingScreen.Raise(current_.screen->id());
}

// ---- Popups

void Popup::OnCreate() {
  Get<ScreenPopup>()->back.Add(*this, [this] { HideWithAction(""); });
}

void Popup::Show(const std::any& inData, PopupClosed callback) {
  callback_ = std::move(callback);
  isShowing_ = true;
  Get<ScreenPopup>()->Show();
  OnShowing(inData);
}

void Popup::HideWithAction(const std::string& action) {
  if (!std::exchange(isShowing_, false)) return;
  Get<ScreenPopup>()->Hide();
  std::exchange(callback_, {})(action);
}

Popup* PopupManager::Find(const std::string& id) const { return Named<Popup>(*popups, id); }

void PopupManager::Show(const std::string& id, const std::any& inData, Popup::PopupClosed callback) {
  Popup* popup = Find(id);
  if (!popup) return LogError(Format("[PopupController] Popup with id {0} does not exist", id));
  activePopups_.emplace_back(popup);
  popup->Show(inData, [this, popup, callback = std::move(callback)](const std::string& action) {
    std::erase(activePopups_, popup);
    if (callback) callback(action);
  });
}

bool PopupManager::CloseActivePopup() {
  if (!IsActivePopup()) return false;
  activePopups_.back()->HideWithAction("");
  return true;
}

// ---- Sounds

void SoundManager::OnCreate() {
  SingletonComponent::OnCreate();
  settings_ = SaveManager::LoadSave();
  for (const std::string& id : soundInfos) Audio::Prepare("sounds/" + id);
}

void SoundManager::OnPause(bool paused) {
  if (paused) SaveManager::Save(settings_);
}

void SoundManager::Play(const std::string& id) {
  if (std::ranges::count(soundInfos, id) == 0)
    return LogError("[SoundManager] There is no Sound Info with the given id: " + id);
  if (settings_.is_sound_effects_on) node().GetOrAdd<AudioSource>().PlayOnce("sounds/" + id);
}

void SoundManager::SetSoundTypeOnOff(SoundType type, bool isOn) {
  (type == SoundType::Music ? settings_.is_music_on : settings_.is_sound_effects_on) = isOn;
}

}  // namespace ZelqPlugin::WordConnect
