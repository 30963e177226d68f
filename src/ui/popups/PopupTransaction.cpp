#include "ui/popups/PopupTransaction.h"

#include <algorithm>
#include <utility>

#include "base/Clock.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/sound/SoundManager.h"

namespace {

const ComponentType<PopupTransaction> type;

constexpr float nothing = 0.001f;
constexpr float fadePerSecond = 3;

}  // namespace

Event<bool> PopupTransaction::OnTransactionCompleteEvent;

void PopupTransaction::OnCreate() {
  originalPos_ = useLocalMove ? panel().localPosition() : panel().position();
  // The panel must not be seen before it opens.
  if (m_startOnEnable && m_transactionType == TransactionType::Scale) panel().SetScale(nothing);
}

void PopupTransaction::OnEnable() {
  if (m_startOnEnable) StartTransaction();
}

// Whatever was under way has ended with the routines.
void PopupTransaction::OnDisable() {
  SetScaling(false);
  m_callback_ = {};
}

void PopupTransaction::EnablePanel(Callback callback) {
  if (m_isScaling_) return;
  m_callback_ = std::move(callback);
  StartTransaction();
}

void PopupTransaction::StartTransaction() {
  if (m_transactionType != TransactionType::Scale) return Complete(true);
  Start(Open());
}

void PopupTransaction::DisablePanel(Callback callback, std::vector<Ref<Image>> fadeImage) {
  if (m_isScaling_ || !running()) return;
  m_callback_ = std::move(callback);
  if (m_transactionType != TransactionType::Scale) return Complete(false);
  SoundManager::PlayOneShot("sounds/popup_close");
  Start(Close(std::move(fadeImage)));
}

Routine PopupTransaction::Open() {
  SetScaling(true);
  panel().SetScale(nothing);
  if (m_canMove) Slide(movePos, originalPos_);
  co_await RealSeconds(0.1);
  if (auto* group = panel().Get<CanvasGroup>()) {
    group->alpha = 1;
    group->blocksTouches = true;
  }
  panel().SetScale(0.3f);
  Scale(panel(), 1, m_effectDuration, scaleEase).InRealTime();
  const double end = EndOfMotion();
  while (panel().scale().x < 0.9f && Clock::RealTime() < end) co_await NextFrame();
  Complete(true);
}

Routine PopupTransaction::Close(std::vector<Ref<Image>> fadeImage) {
  SetScaling(true);
  Tweens::StopOf(panel());
  panel().SetScale(1);
  if (m_canMove) Slide(originalPos_, movePos).After(wait1);
  Scale(panel(), 0.2f, m_effectDuration, scaleEase).InRealTime();
  if (auto* group = panel().Get<CanvasGroup>()) {
    Fade(*group, 0, m_effectDuration / 2).InRealTime();
    group->blocksTouches = false;  // its owner may leave it there, unseen
  }
  const double end = EndOfMotion();
  while (panel().scale().x > 0.25f && Clock::RealTime() < end) {
    for (const Ref<Image>& each : fadeImage) {
      if (each) each->color.a = std::max(0.f, each->color.a - fadePerSecond * Clock::UnscaledDeltaTime());
    }
    co_await NextFrame();
  }
  co_await RealSeconds(waitTime);
  Complete(false);
}

// Presses must come back also when somebody stops the panel's tweens.
double PopupTransaction::EndOfMotion() const { return Clock::RealTime() + m_effectDuration; }

void PopupTransaction::SetScaling(bool isScaling) {
  m_isScaling_ = isScaling;
  if (isScaling)
    Presses::Hold(*this);
  else
    Presses::Release(*this);
}

Tween PopupTransaction::Slide(Vec3 from, Vec3 to) {
  if (useLocalMove) {
    panel().SetLocalPosition(from);
    return MoveLocal(panel(), to, m_effectDuration, moveEase).InRealTime();
  }
  panel().SetPosition(from);
  return MoveWorld(panel(), to, m_effectDuration, moveEase).InRealTime();
}

void PopupTransaction::Complete(bool isOpen) {
  SetScaling(false);
  if (const Callback callback = std::exchange(m_callback_, {})) callback(isOpen);
  OnTransactionCompleteEvent.Raise(isOpen);
}
