#include "ui/popups/ScreenPopup.h"

#include "base/Request.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/BackKey.h"

static const ComponentType<ScreenPopup> type;
static constexpr float fadeSeconds = 0.2f;

void ScreenPopup::OnEnable() {
  BackKey::Take(BackRank::ScreenPopup, *this, [this] { back.empty() ? Hide() : back.Raise(); });
}
void ScreenPopup::OnDisable() { BackKey::Release(BackRank::ScreenPopup, *this); }

void ScreenPopup::Show() {
  if (IsShown()) return;
  node().SetActive(false);
  auto& group = node().GetOrAdd<CanvasGroup>();
  Tweens::StopOf(group);
  Tweens::StopOf(window().node());
  group.alpha = 0;
  node().SetActive(true);
  Fade(group, 1, fadeSeconds).InRealTime();
}

void ScreenPopup::Hide() {
  if (IsShown()) leaving_ = Start(Leave());
}

Routine ScreenPopup::Leave() {
  while (window().isScaling()) co_await NextFrame();
  const Request<bool> closed;
  window().DisablePanel(Finishing(closed));
  Fade(*Get<CanvasGroup>(), 0, fadeSeconds).InRealTime();
  co_await closed;
  node().SetActive(false);
}
