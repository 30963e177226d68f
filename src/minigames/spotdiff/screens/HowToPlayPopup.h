#pragma once

#include <string_view>

#include "engine/Component.h"

namespace ZelqPlugin::STD {

// Explains spot the difference: by itself at the first visit, and whenever it is asked for.
class HowToPlayPopup final : public Component {
 public:
  static bool FTUE_POPUP_SHOWN();

  void ShowPopup(bool autoOpen);
  void OnClickCloseButton() { ClosePopup("close"); }
  void OnClickLetsGoButton() { ClosePopup("lets_go"); }
  void OnClickDeviceBackButton() { ClosePopup("device_back_button"); }
  FIELDS(OnClickCloseButton, OnClickLetsGoButton, OnClickDeviceBackButton)

 protected:
  void OnDisable() override;

 private:
  void ClosePopup(std::string_view button);
  void Report(std::string_view action, std::string_view button) const;

  bool autoOpen_ = false;
};

}  // namespace ZelqPlugin::STD
