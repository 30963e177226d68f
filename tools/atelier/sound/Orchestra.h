#pragma once

#include <memory>
#include <string>
#include <vector>

#include <fluidsynth.h>

#include "sound/Audio.h"
#include "sound/Performance.h"

namespace sound {

// The musicians: every instrument of the General MIDI soundfont, in a room without echo.
class Orchestra {
 public:
  Orchestra();

  // The instrument is a preset's name ("Celesta") or a drum ("Shaker", "Brush/Snare"). `swell` is the
  // percentage by which long notes bloom and fade.
  Audio Play(const std::string& instrument, const std::vector<Stroke>& strokes, double swell, double seconds);

 private:
  using Synth = std::unique_ptr<fluid_synth_t, void (*)(fluid_synth_t*)>;

  // A synthesizer remembers what it has played, and a part must sound the same whatever came before it.
  void ComeInFresh();
  void TakeUp(const std::string& preset);

  std::unique_ptr<fluid_settings_t, void (*)(fluid_settings_t*)> settings;
  Synth synth;
  int soundfont = 0;
};

}  // namespace sound
