#include "home/screens/UpdateAlertPopup.h"

#include <utility>

#include "analytics/GAHelper.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

static const ComponentType<UpdateAlertPopup> type;

Event<> UpdateAlertPopup::OnPopupClosedEvent;

static void Report(const char* action) {
  GAHelper::LogFireBaseEvent("display_update", "action", action, true);
}

void UpdateAlertPopup::OnStart() { GAHelper::LogFireBaseEvent("display_update", "popup", "shown", true); }

void UpdateAlertPopup::OnClickClose() {
  if (!closeCalled_) Report("later");
  Close();
}
void UpdateAlertPopup::OnClickDeviceBackButton() {
  if (!closeCalled_) Report("device_back_button");
  Close();
}

void UpdateAlertPopup::OnClickUpdate() {
  if (!closeCalled_) Report("update_now");
  if (closeCalled_ || !ZelqGameConstants::NetworkAvailable(true)) return;
  // The present waits for the player in the new version.
  ZelqPlayerState::CanGetGameUpdateReward = 1;
  ZelqPlayerState::Save(true);
  Close();
  Device::OpenLink(ZelqGameConstants::DEFAULT_VALUES.UpdateUrl);
}

void UpdateAlertPopup::Close() {
  // While it still opens it can't be closed.
  if (popupTransaction->isScaling() || std::exchange(closeCalled_, true)) return;
  popupTransaction->DisablePanel([this](bool) {
    OnPopupClosedEvent.Raise();
    node().Destroy();
  });
}
