#include "styling/screens/TogglePreviewLockedPopup.h"

#include <algorithm>
#include <utility>

#include "engine/ComponentKind.h"
#include "state/facades/PlayerLooks.h"
#include "ui/Devices.h"
#include "ui/popups/SpeechBubble.h"

static const ComponentType<TogglePreviewLockedPopup> type;

void TogglePreviewLockedPopup::OnCreate() {
  if (Devices::GetDeviceType() == Devices::DeviceType::IPAD) boxPanel->SetScale(0.8f);
}

void TogglePreviewLockedPopup::TurnOnPopup(const Node& anchor) {
  if (node().activeSelf()) return;
  const bool isMakeup = PlayerLooks::GetLevelType() == MyGame::LevelType::Makeup;
  descriptionText->key = isMakeup ? "completemakeuplook" : "completelook";
  Open(true);
  descriptionText->OnLocalize();
  PointAt(anchor);
  Start(Grow());
}

void TogglePreviewLockedPopup::TurnOnPopup() {
  if (node().activeSelf()) return;
  PopUp->SetAnchoredPosition({PopUp->anchoredPosition().x, fixedHeight});
  Open(false);
  Start(TurnOffPopup());
}

void TogglePreviewLockedPopup::Open(bool asBubble) {
  PopUp->SetActive(!asBubble);
  m_messageAnchor->SetActive(asBubble);
  node().SetActive(true);
}

// The message keeps clear of the screen's edges, on whichever side the control is.
void TogglePreviewLockedPopup::PointAt(const Node& anchor) {
  constexpr float margin = 20;
  m_messageAnchor->SetPosition(anchor.position());
  const float farthest = (node().size().x - boxPanel->size().x * boxPanel->scale().x) / 2 - margin;
  const Vec2 place = m_messageAnchor->anchoredPosition();
  m_messageAnchor->SetAnchoredPosition({std::clamp(place.x, -farthest, farthest), place.y});
}

Routine TogglePreviewLockedPopup::Grow() {
  isScaleDown_ = false;
  SpeechBubble::Grow(*m_messageAnchor, tuneDuration);
  co_await Seconds(turnOffTime);
  OnClickClose();
}

void TogglePreviewLockedPopup::OnClickClose() {
  if (!std::exchange(isScaleDown_, true)) Start(Shrink());
}

Routine TogglePreviewLockedPopup::Shrink() {
  co_await SpeechBubble::Shrink(*m_messageAnchor, tuneDuration);
  forcedDisable();
}

Routine TogglePreviewLockedPopup::TurnOffPopup() {
  co_await Seconds(3);
  forcedDisable();
}
