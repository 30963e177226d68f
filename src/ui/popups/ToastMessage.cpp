#include "ui/popups/ToastMessage.h"

#include "engine/ComponentKind.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/popups/SpeechBubble.h"

namespace {

const ComponentType<ToastMessage> type;

constexpr double readingSeconds = 4;

void Mirror(Node& node, bool isMirrored) {
  const Vec3 scale = node.scale();
  node.SetScale({isMirrored ? -1.f : 1.f, scale.y, scale.z});
}

}  // namespace

bool ToastMessage::gotOriginalValue = false;
float ToastMessage::OriginalxPose_ = 0;

void ToastMessage::Show(std::string_view message) {
  SetBubble(message, ToastSize::Small, false);
  if (running()) StopRoutines();
  Appear();
}

void ToastMessage::Show(std::string_view message, const Node& anchor, ToastSize size, bool isMirrored) {
  SetBubble(message, size, isMirrored);
  toastAnchor->SetPosition(anchor.position());
  toastAnchor->SetLocalPosition(toastAnchor->localPosition() + offset);
  Appear();
}

void ToastMessage::Show(std::string_view message, const Node& anchor, ToastSize size, bool isMirrored,
                        Vec3 toastOffset) {
  offset = toastOffset;
  if (size != ToastSize::NONE) return Show(message, anchor, size, isMirrored);

  SetBubble(message, size, isMirrored);
  const bool isShifted = ZelqPlayerState::ToggleCanvasPanelShift;
  if (flipPopup) Mirror(*flipPopup, isShifted);
  const Vec3 place = toastAnchor->localPosition();
  if (!gotOriginalValue) OriginalxPose_ = place.x;
  gotOriginalValue = true;
  toastAnchor->SetLocalPosition({isShifted ? -OriginalxPose_ : OriginalxPose_, place.y, place.z});
  Appear();
}

void ToastMessage::SetBubble(std::string_view message, ToastSize size, bool isMirrored) {
  messageText->SetText(message);
  Mirror(*dialogImage, isMirrored);
  Mirror(messageText->node(), isMirrored);
  if (size == ToastSize::Small) dialogImage->SetSize(SMALL_TOAST);
  if (size == ToastSize::Medium) dialogImage->SetSize(MEDIUM_TOAST);
  if (size == ToastSize::Large) dialogImage->SetSize(LARGE_TOAST);
}

void ToastMessage::Appear() {
  node().SetActive(true);
  Start(Present());
}

Routine ToastMessage::Present() {
  SpeechBubble::Grow(*toastAnchor, autoHideDuration);
  co_await Seconds(readingSeconds);
  Start(Shrink());
}

Routine ToastMessage::Shrink() {
  co_await SpeechBubble::Shrink(*toastAnchor, autoHideDuration);
  Hide();
}

void ToastMessage::Hide() {
  node().SetActive(false);
  OnHidden.Raise();
}

void ToastMessage::OnClickClose() {
  StopRoutines();
  Start(Shrink());
}
