#pragma once

#include <string_view>

#include "engine/References.h"
#include "engine/Tween.h"

// A banner that slides down from above the screen, stays a moment, slides back and closes the popup scene.
class NotificationAnimation final : public Component {
 public:
  Maybe<Node> tweenObject;
  float showValuePosY = -30, hideValuePosY = 500;
  float duration = 1, delay = 1;
  Ease easeType = Ease::Linear;
  FIELDS(tweenObject, showValuePosY, hideValuePosY, duration, delay, easeType)

  void ShowNotification();
  void HideNotification();

  static bool CanShowNotification(std::string_view notificationKey);
  static void UpdateShowNotificationKey(std::string_view notificationKey, int value);

 protected:
  void OnEnable() override;

 private:
  float m_delay_ = 0;
};
