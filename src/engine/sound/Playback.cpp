#include "engine/sound/Playback.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "base/Clock.h"
#include "engine/sound/Clips.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundTime.h"

Playback::Playback(std::string_view clip, bool loop)
    : clip_(clip), seconds_(Clips::SecondsOf(clip)), loop_(loop), startedAt_(SoundTime()) {}
Playback& Playback::operator=(Playback&& other) noexcept {
  Silence();
  clip_ = std::move(other.clip_);
  seconds_ = std::exchange(other.seconds_, 0);
  loop_ = other.loop_;
  startedAt_ = other.startedAt_, pausedAt_ = other.pausedAt_;
  level_ = other.level_, goal_ = other.goal_, levelsPerSecond_ = other.levelsPerSecond_;
  voice_ = std::move(other.voice_);
  return *this;
}
Playback::~Playback() { Silence(); }

bool Playback::ended() const {
  constexpr float hair = 1e-4f;
  return seconds_ <= 0 || (!loop_ && position() > seconds_ - hair);
}

float Playback::position() const {
  const double passed = (paused() ? pausedAt_ : SoundTime()) - startedAt_;
  const double within =
      loop_ && seconds_ > 0 ? std::fmod(passed, seconds_) : std::min<double>(passed, seconds_);
  return static_cast<float>(within);
}

void Playback::GoTo(float seconds) {
  const float place = std::clamp(seconds, 0.0f, seconds_);
  startedAt_ = (paused() ? pausedAt_ : SoundTime()) - place;
  Silence();  // and is heard again from there
}

void Playback::SetPaused(bool pause) {
  if (pause == paused()) return;
  if (pause) {
    pausedAt_ = SoundTime();
  } else {
    startedAt_ += SoundTime() - pausedAt_;
    pausedAt_ = -1;
  }
  if (voice_) voice_->paused = pause;
}

void Playback::SetLoop(bool loop) {
  if (loop == loop_) return;
  startedAt_ = (paused() ? pausedAt_ : SoundTime()) - position();
  loop_ = loop;
  if (voice_) voice_->loop = loop;
}

void Playback::Fade(float to, float seconds) {
  goal_ = to;
  if (seconds <= 0) level_ = to;
  levelsPerSecond_ = seconds > 0 ? std::abs(to - level_) / seconds : 0;
}

void Playback::Carry(float volume) {
  const float step = levelsPerSecond_ * Clock::UnscaledDeltaTime();
  level_ = std::clamp(goal_, level_ - step, level_ + step);
  // Two sounds that fade over each other leave no hole.
  volume *= std::sin(level_ * std::numbers::pi_v<float> / 2);

  if (!voice_ && !over() && !paused()) {
    Mixer* mixer = SoundOutput::Find();
    const std::shared_ptr<const std::string> bytes = mixer ? Clips::Bytes(clip_) : nullptr;
    if (!bytes) return;
    voice_ = std::make_shared<Voice>();
    voice_->bytes = bytes;
    voice_->loop = loop_;
    voice_->volume = volume;
    // What is only a little late, as after the longest frame, is heard from its start: that is where a tap
    // has its sound.
    constexpr float little = 0.3f;
    if (position() > little) voice_->startAt = position();
    mixer->Add(voice_);
  }
  if (voice_) voice_->volume = volume;
}

// At its end it is left to run out by itself: the device is always a little late.
void Playback::Silence() {
  if (voice_ && !ended()) voice_->stopped = true;
  voice_.reset();
}
