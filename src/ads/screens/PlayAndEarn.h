#pragma once

#include <string>
#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "ui/popups/ScreenPopup.h"

// Asks whether the player wants breaks in a level, each of which pays. It pays nothing itself.
class PlayAndEarn final : public Component {
 public:
  static inline Ref<PlayAndEarn> instance;
  // The choice may have changed.
  static inline Event<> OnPopupClose;

  Ref<ScreenPopup> playAndEarnPopup;
  Ref<Text> earningsText, rewardCoinText, rewardDiamondText;
  Ref<Node> window, orObject, onTickIcon, offTickIcon;
  Ref<Button> letsTry, notInterested;
  FIELDS(playAndEarnPopup, earningsText, rewardCoinText, rewardDiamondText, window, orObject, onTickIcon,
         offTickIcon, letsTry, notInterested, OnClickLetsTry, OnClickNotInterested, OnClickClose,
         OnDeviceBack)

  // `source` is "auto" when the player hasn't asked for it.
  void Show(std::string_view source);
  bool IsActive() const { return isOpen_; }
  void OnClickLetsTry() { Choose(true, "letstry"); }
  void OnClickNotInterested() { Choose(false, "later"); }
  void OnClickClose() { Close("close"); }
  void OnDeviceBack() { Close("device_backbutton"); }

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void ManageText();
  void ToggleTickIcon();
  void Choose(bool wantsBreaks, std::string_view buttonName);
  void Close(std::string_view buttonName);
  Routine ShrinkInto(Vec3 place);
  void Cover(bool covers);

  std::string sourceForEvent_;
  Ref<PlayAndEarn> covered_;
  bool isOpen_ = false;
};
