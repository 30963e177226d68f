#pragma once

#include <string>

#include "engine/Component.h"

// What is owed to the player after a result, she is told at the start of the next level: one panel at a time,
// and the next when that has closed. It lives on the styling screen.
class EndScreenPopupHandler final : public Component {
 public:
  void HandlePopups();

 protected:
  void OnStart() override;

 private:
  void CheckChapterUnlock();
  void OnSceneUnloadedCallback(const std::string& sceneName);

  // An announcement of this chain is showing.
  bool isChapterUnlockPopupOn_ = false;
};
