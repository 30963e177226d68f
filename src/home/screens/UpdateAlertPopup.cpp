#include "home/screens/UpdateAlertPopup.h"

#include <utility>

#include "analytics/GAHelper.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

static const ComponentType<UpdateAlertPopup> type;

Event<> UpdateAlertPopup::OnPopupClosedEvent;

bool UpdateAlertPopup::TakeTurn() {
  constexpr int mostTimes = 4;
  if (Game::UpdateAlertShown || Game::UpdateAlertCount >= mostTimes) return false;
  Game::UpdateAlertShown = true;
  const bool isOld = Game::APPLICATION_VERSION() < Game::LatestVersion;
  Game::UpdateAlertCount = isOld ? Game::UpdateAlertCount + 1 : 0;
  GameDataManager::SavePlayerData(false);
  return isOld;
}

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
  if (closeCalled_ || !Game::NetworkAvailable(true)) return;
  // The present waits for the player in the new version.
  Player::CanGetGameUpdateReward = 1;
  Player::Save(true);
  Close();
  Device::OpenLink(Game::DEFAULT_VALUES.UpdateUrl);
}

void UpdateAlertPopup::Close() {
  // While it still opens it can't be closed.
  if (popupTransaction->isScaling() || std::exchange(closeCalled_, true)) return;
  popupTransaction->DisablePanel([this](bool) {
    OnPopupClosedEvent.Raise();
    node().Destroy();
  });
}
