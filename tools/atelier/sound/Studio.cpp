#include "sound/Studio.h"

#include <algorithm>

#include "sound/Filter.h"
#include "sound/Loudness.h"
#include "sound/Patches.h"
#include "sound/Room.h"

namespace sound {
namespace {

constexpr double ringing = 5;           // seconds the longest note goes on after it is let go
constexpr double musicLoudness = -19;   // LUFS
constexpr double effectLoudness = -10;  // LUFS of the loudest moment: every effect is marked down from there
constexpr double partLoudness = -24;
constexpr double dyingAway = 6;       // seconds in which a piece falls silent from its last bar on
constexpr double restAfterMusic = 1;  // seconds before the next piece may begin

Audio RecordPart(const Score& score, const Part& part, Orchestra& orchestra) {
  const auto strokes = Perform(score, part);
  const double seconds = score.Seconds() + ringing;
  const auto patch = Synthesize(part.instrument, strokes, seconds);
  Audio sound = patch ? *patch : orchestra.Play(part.instrument, strokes, part.swell, seconds);
  if (part.lowCut > 0) Apply(Filter::HighPass(part.lowCut), sound);
  if (part.highCut > 0) Apply(Filter::LowPass(part.highCut, 0.6), sound);
  const double loudness = score.isMusic ? Loudness(sound) : MomentaryLoudness(sound);
  sound.Scale(Gain(partLoudness + part.level - loudness));
  return sound;
}

// Both sides of a stereo instrument stay audible wherever it sits.
void Add(Audio& mix, const Audio& sound, double pan, double gain) {
  const double angle = (pan / 100 + 1) * M_PI / 4;
  const double sides[] = {M_SQRT2 * std::cos(angle), M_SQRT2 * std::sin(angle)};
  for (size_t side : {0, 1})
    for (size_t i = 0; i < sound.Length(); ++i)
      mix.channels[side][i] += static_cast<float>(gain * sides[side]) * sound.channels[side][i];
}

void LayEndOverBeginning(Audio& audio, size_t length) {
  for (auto& channel : audio.channels)
    for (size_t i = length; i < channel.size(); ++i) channel[i % length] += channel[i];
  audio.Resize(length);
}

// An effect's harp would ring for seconds, and over itself at the next tap: a hand is laid on its strings. A
// band lets its last chord go slowly.
void Damp(Audio& audio, size_t from, double seconds) {
  constexpr double decibels = 40;
  const double each = std::pow(10, -decibels / 20 / (seconds * sampleRate));
  for (auto& channel : audio.channels) {
    double level = 1;
    for (size_t i = from; i < channel.size(); ++i) channel[i] *= static_cast<float>(level *= each);
  }
}

void FadeIn(Audio& audio, double seconds) {
  const size_t end = Samples(seconds);
  for (auto& channel : audio.channels)
    for (size_t i = 0; i < end; ++i) channel[i] *= float(std::sin(M_PI / 2 * double(i) / double(end)));
}

void CutSilence(Audio& audio) {
  constexpr float inaudible = 0.0015f;
  constexpr double fading = 0.15;
  size_t end = 0;
  for (const auto& channel : audio.channels)
    for (size_t i = end; i < channel.size(); ++i)
      if (std::abs(channel[i]) > inaudible) end = i;
  audio.Resize(end + 1);
  const size_t fade = std::min(Samples(fading), end + 1);
  for (auto& channel : audio.channels)
    for (size_t i = 0; i < fade; ++i) channel[end - i] *= float(i) / float(fade);
}

}  // namespace

Audio Record(const Score& score, Orchestra& orchestra) {
  Audio mix(Samples(score.Seconds() + ringing)), sent = mix;
  for (const auto& part : score.parts) {
    const Audio sound = RecordPart(score, part, orchestra);
    Add(mix, sound, part.pan, 1);
    Add(sent, sound, part.pan, part.hall / 100);
  }
  const Audio hall = Reverberate(sent, score.hall);
  mix.Resize(hall.Length());
  Add(mix, hall, 0, 1);

  if (score.loops)
    LayEndOverBeginning(mix, Samples(score.Seconds()));
  else if (score.isMusic)
    Damp(mix, Samples(score.TimeOf(score.beats - score.metre)), dyingAway);
  else
    Damp(mix, Samples(score.Seconds()), score.hall);
  mix.Scale(Gain(score.level +
                 (score.isMusic ? musicLoudness - Loudness(mix) : effectLoudness - MomentaryLoudness(mix))));
  if (!score.loops) CutSilence(mix);
  FadeIn(mix, score.rising);
  if (score.isMusic) mix.Resize(mix.Length() + Samples(restAfterMusic));
  return mix;
}

}  // namespace sound
