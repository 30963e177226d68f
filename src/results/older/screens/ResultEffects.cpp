/*
 * Plays the lights of the older screens: stars that fill up to the score, a random confetti, and
 * sparkles lit one by one from the frame update.
 */
#include "results/older/screens/ResultEffects.h"

#include <algorithm>

#include "base/Clock.h"
#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/input/Input.h"
#include "state/facades/LookScores.h"

static const ComponentType<EndScreenStarAnimation> starsType;
static const ComponentType<ConfettiManager> confettiType;
static const ComponentType<starFxController> sparklesType;

void EndScreenStarAnimation::ShowStartAnimation() {
  StopRoutines();
  for (const Ref<Image>& star : m_starFill) {
    // A tween left over from an earlier run would go on filling the star after it is emptied.
    Tweens::StopOf(*star);
    star->fill = 0;
  }
  Start(Fill(LookScores::RoundOffScore()));
}

Routine EndScreenStarAnimation::Fill(float m_starVolume) {
  for (const Ref<Image>& star : m_starFill) {
    // Each star takes up to 1 of what is left: 7.5 fills seven stars and half of the eighth. At
    // speed 0.2 a full star takes 5 seconds and the half 2.5, so the pace is even.
    const float target = std::clamp(m_starVolume--, 0.f, 1.f);
    if (target > 0) co_await Change(*star, &Image::fill, target, target / m_fillSpeed, Ease::Linear);
  }
}

void ConfettiManager::PlayRandomConfetti() {
  if (confettiList.empty()) return;
  const auto kind = static_cast<size_t>(Random::Below(0, static_cast<int>(confettiList.size())));
  confettiList[kind]->SetActive(true);
  if (kind < godRayList.size()) godRayList[kind]->SetActive(true);
}

void starFxController::Play(int count) {
  ea = count;
  Reset();
}

void starFxController::Reset() {
  for (const Ref<Node>& sparkle : starFX) sparkle->SetActive(false);
  currentEa_ = 0;
  currentDelay_ = delay;
  isEnd_ = false;
}

void starFxController::DoUpdate() {
  if (Input::KeyWentDown("Down")) Reset();
  if (isEnd_ || (currentDelay_ -= Clock::DeltaTime()) > 0) return;
  currentDelay_ = delay;
  // The end is noticed one delay after the last sparkle. `ea` may exceed the number of sparkles
  // there are.
  isEnd_ = currentEa_ >= std::min(ea, static_cast<int>(starFX.size()));
  if (!isEnd_) starFX[static_cast<size_t>(currentEa_++)]->SetActive(true);
}
