#pragma once

#include "minigames/wordconnect/screens/Framework.h"

namespace ZelqPlugin::WordConnect {

class OkayClosePopup : public Popup {
 public:
  virtual void Answer(const std::string& button) { HideWithAction(button); }
  void OnOkayButtonClicked() { Answer("okay"); }
  void OnCloseButtonClicked() { Answer("close"); }
  FIELDS(OnOkayButtonClicked, OnCloseButtonClicked)
};

// Explains one thing, the first time that the player meets it.
class ToastPopup final : public OkayClosePopup {
 public:
  std::string shownKey;  // among the preferences
  FIELDS(shownKey)

  bool IsPopupShown() const;

 protected:
  void OnShowing(const std::any&) override;
};

}  // namespace ZelqPlugin::WordConnect
