#pragma once

#include <functional>
#include <string_view>

#include "engine/Component.h"

// Asks whether the player really wants to leave a puzzle's level. It never closes by itself.
class DontGiveUpGenericPopup final : public Component {
 public:
  // `variant` is the ending of its template's name: "_WordConnect", "_STD".
  static DontGiveUpGenericPopup& ShowPopup(std::function<void()> yes, std::function<void()> no, Node& parent,
                                           std::string_view variant);

  void OnClickYesButton() { Answer(OnClickYesEvent); }
  void OnClickNoButton() { Answer(OnClickNoEvent); }
  void OnClickDevicebackButton() { OnClickNoButton(); }
  FIELDS(OnClickYesButton, OnClickNoButton, OnClickDevicebackButton)

  // The popup shrinks away and is then destroyed; from this call on it takes no answer.
  void Remove();

 protected:
  void OnDisable() override;

 private:
  static void Answer(std::function<void()> action);

  std::function<void()> OnClickYesEvent, OnClickNoEvent;
  bool isRemoved_ = false;
};
