#include "results/screens/DuelCountdown.h"

#include <algorithm>

#include "analytics/catalogue/ResultEvents.h"
#include "base/Clock.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/TunedValues.h"

static const ComponentType<DuelCountdown> type;

Routine DuelCountdown::Count() {
  const int seconds = TunedValues::TotalCountDownTime_MP;
  ZelqFireBaseEvents::DisplayResultScreen_Countdown(GameAction::shown);
  dial->SetScale(0);
  Scale(*dial, 1, 0.4f, Ease::OutBack);
  co_await Seconds(0.5);

  for (float elapsed = 0; elapsed < static_cast<float>(seconds); elapsed += Clock::DeltaTime()) {
    DisplayTime(elapsed, seconds);
    FillValue(elapsed, seconds);
    co_await NextFrame();
  }
  FillValue(static_cast<float>(seconds), seconds);
  beep->PlayOnce("sounds/countdown_last");
  Scale(*dial, 0, 0.25f, Ease::InBack);
  Fade(*countDownPanel, 0, 0.6f, Ease::OutQuad).OnEnd([this] {
    countDownPanel->node().SetActive(false);
    ZelqFireBaseEvents::DisplayResultScreen_Countdown(GameAction::close);
  });
  co_await Seconds(0.4);
}

void DuelCountdown::DisplayTime(float elapsed, int seconds) {
  const int shown = std::clamp(static_cast<int>(static_cast<float>(seconds) + 1 - elapsed), 1, seconds);
  if (std::exchange(countDownValue_, shown) == shown) return;
  countDownText->SetText(ToText(shown));
  countDownText->node().SetScale(15);
  Scale(countDownText->node(), 0.7f, 0.5f, Ease::OutQuint);
  countDownText->color.a = 0;
  Fade(*countDownText, 1, 0.2f, Ease::InQuad);
  PunchScale(*dial, {-0.07f, -0.07f, 0}, 0.3f, 4, 0.5f).After(0.2f);
  beep->Play();
}

void DuelCountdown::FillValue(float elapsed, int seconds) {
  const int stepsASecond = seconds > 0 ? 200 / seconds : 0;
  progressBar->fill = static_cast<float>(stepsASecond) * elapsed / 200;
  sparkParent->SetAngles({0, 0, -360 * progressBar->fill});
}
