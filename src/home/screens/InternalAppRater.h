#pragma once

#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "ui/popups/ScreenPopup.h"

// The scene that asks for a rating in the app store, when `InternalAppRaterConfig` says that it is time.
class InternalAppRater final : public Component {
 public:
  static Ref<InternalAppRater> instance;
  static Event<> OnPopupClosedEvent;

  Ref<ScreenPopup> m_panel;

  void OnClickRateNowButton();
  void OnClickLaterButton() { Answer("later"); }
  void OnClickCloseButton() { Answer("close"); }
  FIELDS(m_panel, OnClickRateNowButton, OnClickLaterButton, OnClickCloseButton)

 protected:
  void OnStart() override;

 private:
  void Answer(std::string_view buttonName);
  Routine HideInternalAppRater();
};
