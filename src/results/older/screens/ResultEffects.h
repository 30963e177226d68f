#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"

// The lights of the older screens.

// Ten stars that fill slowly, one after the other, up to the score.
class EndScreenStarAnimation final : public Component {
 public:
  float m_fillSpeed = 0.2f;
  std::vector<Ref<Image>> m_starFill;
  FIELDS(m_fillSpeed, m_starFill, ShowStartAnimation)

  void ShowStartAnimation();

 private:
  Routine Fill(float m_starVolume);
};

// One of several kinds of confetti, with the rays that belong to it.
class ConfettiManager final : public Component {
 public:
  std::vector<Ref<Node>> confettiList, godRayList;
  FIELDS(confettiList, godRayList, PlayRandomConfetti)

  void PlayRandomConfetti();
};

// So many sparkles, one after the other.
class starFxController final : public Component {
 public:
  std::vector<Ref<Node>> starFX;
  int ea = 0;
  float delay = 0.1f;
  FIELDS(starFX, ea, delay, Reset)

  void Play(int count);
  void Reset();
  void DoUpdate();

 protected:
  void OnStart() override { Reset(); }
  void OnFrame() override { DoUpdate(); }

 private:
  int currentEa_ = 0;
  float currentDelay_ = 0;
  bool isEnd_ = false;
};
