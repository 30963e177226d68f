/*
 * Synthesizes short effects from a table of patches. Synthesize finds the patch by name and lets
 * Sound add each stroke to both channels, so overlapping strokes sum. Only start, pitch and
 * velocity of a stroke count; how long it sounds follows from the patch.
 */
#include "sound/Patches.h"

#include <algorithm>
#include <numbers>
#include <random>

namespace sound {
namespace {

struct Patch {
  std::string_view name;
  float tone;       // a sine with a little warmth
  float noise;      // air, in a band around the note
  float width;      // of the band: 0 whistles, 1 is a broad rush
  float attack;     // seconds
  float decay;      // seconds to fall to a third
  float glide;      // semitones from which it slides into the note
  float glideTime;  // seconds
};

constexpr Patch patches[] = {
    {"Pop", 1.0f, 0.0f, 0.0f, 0.003f, 0.045f, -9, 0.018f},
    {"Touch", 0.8f, 0.3f, 0.8f, 0.002f, 0.022f, 5, 0.010f},
    {"Rustle", 0.0f, 1.0f, 0.9f, 0.030f, 0.050f, -5, 0.060f},
    {"Gust", 0.0f, 1.0f, 0.6f, 0.160f, 0.110f, -20, 0.200f},
    {"Click", 0.1f, 1.0f, 0.7f, 0.003f, 0.009f, 0, 0.010f},
};

void Sound(const Patch& patch, const Stroke& stroke, unsigned side, Channel& channel) {
  // Seeding by side and pitch gives left and right different noise, while a repeated note gets the
  // same noise again.
  std::mt19937 random(side * 1000 + unsigned(stroke.pitch));
  std::uniform_real_distribution<float> air(-1, 1);
  const float note = 440 * std::exp2(float(stroke.pitch - 69) / 12), loudness = float(stroke.velocity) / 127;
  // By then the sound has all but vanished: Pop stops after 0.372 s, at about 0.0003 of its level.
  const float end = patch.attack * 4 + patch.decay * 8;
  float phase = 0, low = 0, band = 0;
  for (size_t start = Samples(stroke.start), i = 0; i < Samples(end) && start + i < channel.size(); ++i) {
    const float time = float(i) / sampleRate;
    const float frequency = note * std::exp2(patch.glide * std::exp(-time / patch.glideTime) / 12);
    // Summed step by step, since the frequency changes while the note sounds.
    phase += 2 * std::numbers::pi_v<float> * frequency / sampleRate;
    const float tone = std::sin(phase) + 0.15f * std::sin(2 * phase);

    // A state-variable filter follows the gliding note. The cap keeps its coefficient small, as a
    // large one makes it unstable; the 0.1 below keeps it damped at width 0.
    const float tuning = 2 * std::sin(std::numbers::pi_v<float> * std::min(frequency, 7000.0f) / sampleRate);
    low += tuning * band;
    band += tuning * (air(random) - low - (0.1f + patch.width) * band);

    // Squared, the rise starts softly and has reached 0.9 at the end of the attack, where the fall
    // sets in.
    const float rise = 1 - std::exp(-3 * time / patch.attack),
                fall = std::exp(-std::max(0.0f, time - patch.attack) / patch.decay);
    channel[start + i] += loudness * rise * rise * fall * (patch.tone * tone + patch.noise * band);
  }
}

}  // namespace

std::optional<Audio> Synthesize(std::string_view name, const std::vector<Stroke>& strokes, double seconds) {
  const auto patch = std::ranges::find(patches, name, &Patch::name);
  if (patch == std::end(patches)) return std::nullopt;
  Audio audio(Samples(seconds));
  for (const auto& stroke : strokes)
    for (unsigned side : {0, 1}) Sound(*patch, stroke, side, audio.channels[side]);
  return audio;
}

}  // namespace sound
