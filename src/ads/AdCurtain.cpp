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
  Release();
  touchGuard->SetActive(true);
  BackKey::Hold(*this);
  Start(ShowWait());
}

void AdCurtain::Release() {
  StopRoutines();
  touchGuard->SetActive(false);
  videoWait->node().SetActive(false);
  videoToast->node().SetActive(false);
  BackKey::Release(BackRank::Held, *this);
}

void AdCurtain::Apologise() {
  Release();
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
