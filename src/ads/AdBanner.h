#pragma once

#include <string>

#include "engine/Component.h"

// The ad helper's banner: loaded once in a run, and seen only on screens that have room for it.
class AdBanner final : public Component {
 public:
  static bool HasRoom();

  void LoadBanner();
  void Toggle(bool isOn);
  void Remove();

 protected:
  void OnCreate() override;

 private:
  void OnSceneLoaded(const std::string& scene);
  void ShowIfThereIsRoom();

  bool isBannerCreated_ = false;
};
