#include "engine/sound/Audio.h"

#include <algorithm>

#include "base/Clock.h"
#include "engine/sound/Clips.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundTime.h"

namespace {

struct State {
  float volume = 1;
  bool paused = false, aside = false;
  double halted = 0;  // seconds in which nothing went on
  double pausedAt = 0;
} state;

void TellDevice() { SoundOutput::Halt(state.paused || state.aside); }

}  // namespace

double SoundTime() { return (state.paused ? state.pausedAt : Clock::RealTime()) - state.halted; }

namespace Audio {

void SetVolume(float volume) { state.volume = std::clamp(volume, 0.0f, 1.0f); }
float Volume() { return state.volume; }

void SetPaused(bool paused) {
  if (state.paused == paused) return;
  if (paused)
    state.pausedAt = Clock::RealTime();
  else
    state.halted += Clock::RealTime() - state.pausedAt;
  state.paused = paused;
  TellDevice();
}
bool Paused() { return state.paused; }

void SetAside(bool aside) {
  state.aside = aside;
  TellDevice();
}

void Prepare(std::string_view clip) {
  if (Clock::Stepped()) return;
  SoundOutput::Find();
  Clips::Bytes(clip);
}

}  // namespace Audio
