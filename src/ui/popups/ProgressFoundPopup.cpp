#include "ui/popups/ProgressFoundPopup.h"

#include <utility>

#include "engine/ComponentKind.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {
const ComponentType<RestoreInfoUI> infoType;
const ComponentType<ProgressFoundPopup> foundType;
const ComponentType<ProgressRestoredPopup> restoredType;
}  // namespace

void RestoreInfoUI::SetInfo(const ProgressFoundData& data) {
  coinCount->SetText(std::to_string(data.CoinBalance));
  diamondCount->SetText(std::to_string(data.DiamondBalance));
  ticketCount->SetText(std::to_string(data.TicketBalance));
  levelCount->SetText(std::to_string(data.TotalLevels()));
}

// ---- The choice

void ProgressFoundPopup::SetInfo(const ProgressFoundData& deviceData, const ProgressFoundData& cloudData,
                                 std::string source, std::function<void(bool)> callback) {
  eventCallback_ = std::move(callback);
  sourceEvent_ = std::move(source);
  deviceInfoUI->SetInfo(deviceData);
  cloudInfoUI->SetInfo(cloudData);
  const bool isCloudAhead = cloudData.IsGreaterThan(deviceData);
  cloudBtn->SetPicture(isCloudAhead ? greenSprite : greySprite);
  deviceBtn->SetPicture(isCloudAhead ? greySprite : greenSprite);
  Start(Uncover());
}

Routine ProgressFoundPopup::Uncover() {
  co_await RealSeconds(0.5);
  loadingPatch->SetActive(false);
}

void ProgressFoundPopup::Answer(bool cloud) {
  if (const auto callback = std::exchange(eventCallback_, {})) callback(cloud);
}

// ---- Afterwards

void ProgressRestoredPopup::Init(std::string restoreType, std::function<void()> callback) {
  restoreType_ = std::move(restoreType);
  popupCloseCallback_ = std::move(callback);
}

void ProgressRestoredPopup::OnStart() {
  TextLocalization::GetText("progress_restored", m_title.get());
  TextLocalization::GetText("progress_restore_message", m_description.get());
}

void ProgressRestoredPopup::Finish() {
  const auto callback = std::exchange(popupCloseCallback_, {});
  if (!callback) return;
  ZelqPlayerState::Save(true);
  callback();
}
