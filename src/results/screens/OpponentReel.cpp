#include "results/screens/OpponentReel.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"

static const ComponentType<OpponentReel> type;

Routine OpponentReel::Shuffle() {
  constexpr int MAX_SHUFFLE_CAP = 16;
  constexpr float step = 0.1f;
  RotateZ(*rim, -360, MAX_SHUFFLE_CAP * step + 0.5f, Ease::InOutSine);
  for (int shuffleCount = 0; shuffleCount < MAX_SHUFFLE_CAP; ++shuffleCount) {
    RollTo(Opponent::Any());
    MoveY(*strip, 0, step, Ease::Linear);
    co_await Seconds(step);
  }
}

void OpponentReel::StopOn(const Opponent& opponent) {
  RollTo(opponent);
  MoveY(*strip, 0, 0.45f, Ease::OutBack).Shaped(2.4f);
  PunchScale(node(), {0.12f, 0.12f, 0}, 0.5f, 4, 0.3f);
  found->SetActive(true);
}

// The next face waits above the window, and the one before it is still seen.
void OpponentReel::RollTo(const Opponent& opponent) {
  Tweens::StopOf(*strip);
  refreshImage->SetActive(false);
  strip->SetActive(true);
  strip->SetAnchoredPosition({0, strip->size().y});
  formerImage->SetPicture(botImage->picture ? botImage->picture : opponent.profile);
  botImage->SetPicture(opponent.profile);
  botName->SetText(opponent.name);
  tick->Play();
}
