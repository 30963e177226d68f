#include "ads/AdCurtain.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/BackKey.h"

namespace {

const ComponentType<AdCurtain> type;

constexpr float unnoticed = 0.3f, fading = 0.2f, reading = 3;

Tween Appear(CanvasGroup& group) {
  Tweens::StopOf(group);
  group.alpha = 0;
  group.node().SetActive(true);
  return Fade(group, 1, fading).InRealTime();
}

}  // namespace

void AdCurtain::Hold() {
  Clear();
  touchGuard->SetActive(true);
  BackKey::Hold(*this);
  wait_ = Start(ShowWait());
}

void AdCurtain::Release() {
  wait_.Stop();
  touchGuard->SetActive(false);
  videoWait->node().SetActive(false);
  BackKey::Release(BackRank::Held, *this);
}

void AdCurtain::Clear() {
  Release();
  StopRoutines();
  videoToast->node().SetActive(false);
}

void AdCurtain::Apologise() {
  Clear();
  Start(ShowToast());
}

Routine AdCurtain::ShowWait() {
  co_await RealSeconds(unnoticed);
  Appear(*videoWait);
}

Routine AdCurtain::ShowToast() {
  co_await Appear(*videoToast);
  co_await RealSeconds(reading);
  co_await Fade(*videoToast, 0, fading).InRealTime();
  videoToast->node().SetActive(false);
}
