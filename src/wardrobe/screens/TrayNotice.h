#pragma once

#include <string_view>

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "ui/TextLocalize.h"

// A line above the tray that explains something about it, until it is closed.
class TrayNotice final : public Component {
 public:
  Ref<TextLocalize> m_infoText;
  float staysSeconds = 0;  // 0: it doesn't go by itself
  Event<> closed;          // by the player
  FIELDS(m_infoText, staysSeconds, closed, OnClosePopupButton)

  void Show(std::string_view textKey);
  void Hide() { node().SetActive(false); }
  void OnClosePopupButton();

 private:
  Routine Present();
};
