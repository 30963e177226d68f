#include "ui/popups/ProgressFoundPopup.h"

#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {
const ComponentType<RestoreInfoUI> infoType;
const ComponentType<ProgressFoundPopup> foundType;
const ComponentType<ProgressRestoredPopup> restoredType;
}  // namespace

void RestoreInfoUI::SetInfo(const ProgressFoundData& data) {
  coinCount->SetText(ToText(data.CoinBalance));
  diamondCount->SetText(ToText(data.DiamondBalance));
  ticketCount->SetText(ToText(data.TicketBalance));
  levelCount->SetText(ToText(data.TotalLevels()));
}

// ---- The choice

static void Report(std::string_view action, std::string_view button, std::string_view source) {
  const int levels = ProgressFoundData::OfThisDevice().TotalLevels();
  ZelqFireBaseEvents::ProgressFoundEvent(action, button, levels, source);
}

void ProgressFoundPopup::SetInfo(const ProgressFoundData& deviceData, const ProgressFoundData& cloudData,
                                 std::string source, std::function<void(std::optional<bool>)> callback) {
  eventCallback_ = std::move(callback);
  sourceEvent_ = std::move(source);
  deviceInfoUI->SetInfo(deviceData);
  cloudInfoUI->SetInfo(cloudData);
  const bool isCloudAhead = cloudData.IsGreaterThan(deviceData);
  cloudBtn->SetPicture(isCloudAhead ? greenSprite : greySprite);
  deviceBtn->SetPicture(isCloudAhead ? greySprite : greenSprite);
  Start(Uncover());
  Report("shown", "", sourceEvent_);
}

Routine ProgressFoundPopup::Uncover() {
  co_await RealSeconds(0.5);
  loadingPatch->SetActive(false);
}

void ProgressFoundPopup::Answer(bool cloud, std::string_view button) {
  const auto callback = std::exchange(eventCallback_, {});
  if (!callback) return;
  const int levels = ProgressFoundData::OfThisDevice().TotalLevels();  // as they were when she chose
  callback(cloud);
  ZelqFireBaseEvents::ProgressFoundEvent("tap", button, levels, sourceEvent_);
}

void ProgressFoundPopup::Dismiss(std::string_view button) {
  const auto callback = std::exchange(eventCallback_, {});
  if (!callback) return;
  Report("tap", button, sourceEvent_);
  callback({});
}

// ---- Afterwards

void ProgressRestoredPopup::Init(std::string restoreType, std::function<void()> callback) {
  ZelqFireBaseEvents::ProgressRestoredEvent("shown", "", restoreType);
  restoreType_ = std::move(restoreType);
  popupCloseCallback_ = std::move(callback);
}

void ProgressRestoredPopup::OnStart() {
  TextLocalization::GetText("progress_restored", m_title.get());
  TextLocalization::GetText("progress_restore_message", m_description.get());
}

void ProgressRestoredPopup::Finish(std::string_view button) {
  const auto callback = std::exchange(popupCloseCallback_, {});
  if (!callback) return;
  ZelqPlayerState::Save(true);
  ZelqFireBaseEvents::ProgressRestoredEvent("tap", button, restoreType_);
  callback();
}
