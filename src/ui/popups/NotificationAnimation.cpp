#include "ui/popups/NotificationAnimation.h"

#include "engine/ComponentKind.h"
#include "platform/Preferences.h"
#include "ui/popups/PanelScene.h"

static const ComponentType<NotificationAnimation> type;

void NotificationAnimation::OnEnable() {
  if (!tweenObject) return;
  m_delay_ = delay;
  tweenObject->SetAnchoredPosition({tweenObject->anchoredPosition().x, hideValuePosY});
  ShowNotification();
}

void NotificationAnimation::ShowNotification() {
  MoveY(*tweenObject, showValuePosY, duration, easeType).After(m_delay_).With(*this).OnEnd([this] {
    m_delay_ = 2 * delay;
    HideNotification();
  });
}

void NotificationAnimation::HideNotification() {
  MoveY(*tweenObject, hideValuePosY, duration, easeType).After(m_delay_).With(*this).OnEnd([this] {
    node().GetAbove<PanelScene>()->Unload();
  });
}

bool NotificationAnimation::CanShowNotification(std::string_view notificationKey) {
  return Preferences::Int(notificationKey) == 1;
}
void NotificationAnimation::UpdateShowNotificationKey(std::string_view notificationKey, int value) {
  Preferences::SetInt(notificationKey, value);
  Preferences::Save();
}
