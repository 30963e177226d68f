#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/Component.h"

// Tells on the home screen what an update has brought. Each kind adds the way into its feature.
class WhatsNewPopup : public Component {
 public:
  // The popup's name in the reports.
  std::string analyticsEventText = "new_event_popup";
  virtual void OnClickClose();
  FIELDS(analyticsEventText, OnClickClose)

  // The callback runs when the player closes it, and not when it has led her elsewhere. Either way it
  // removes itself.
  virtual void ShowPopup(std::function<void()> callback);
  void HandleBackButton() { Close(); }

 protected:
  void OnDestroy() override;

  void ReportTap(std::string_view button) const;
  void Close() { Start(Shrink()); }

 private:
  Routine Shrink();

  std::function<void()> closeCallback_;
};
