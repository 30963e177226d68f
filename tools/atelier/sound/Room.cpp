/*
 * Makes reverberation by convolving the sound with an artificial echo of shaped noise. Reverberate
 * gives each side its own echo, from seeds 1 and 2, so the sides differ while the hall stays the
 * same from call to call.
 */
#include "sound/Room.h"

#include <numeric>
#include <random>

#include "sound/Convolution.h"
#include "sound/Filter.h"

namespace sound {
namespace {

constexpr double firstEcho = 0.014;                 // seconds
constexpr double swelling = 0.02;                   // until all walls answer
constexpr double brightest = 9000, dullest = 1200;  // Hz: air and curtains swallow the high tones first

// Echoes so dense that they are noise, fading by 60 dB and growing darker.
Channel Echoes(double seconds, unsigned side) {
  std::mt19937 random(side);
  std::normal_distribution<double> reflection;
  Channel echoes(Samples(seconds));
  double dark = 0, darker = 0;
  for (size_t i = Samples(firstEcho); i < echoes.size(); ++i) {
    const double time = double(i) / sampleRate - firstEcho, place = time / seconds;
    // The cutoff falls evenly in pitch from 9000 Hz towards 1200; halfway it is about 3286 Hz.
    const double pass =
        1 - std::exp(-2 * M_PI * brightest * std::pow(dullest / brightest, place) / sampleRate);
    // Two equal low-pass stages in a row cut more steeply than one.
    dark += pass * (reflection(random) - dark);
    darker += pass * (dark - darker);
    echoes[i] = static_cast<float>(darker * std::pow(0.001, place) * std::min(1.0, time / swelling));
  }
  Filter noRumble = Filter::HighPass(180);
  for (float& echo : echoes) echo = static_cast<float>(noRumble(echo));
  // Scaling to an energy of 1 keeps a longer hall from being louder. It follows the filter, which
  // takes some energy away.
  const double energy = std::inner_product(echoes.begin(), echoes.end(), echoes.begin(), 0.0);
  for (float& echo : echoes) echo /= static_cast<float>(std::sqrt(energy));
  return echoes;
}

}  // namespace

Audio Reverberate(const Audio& sound, double seconds) {
  constexpr float across = 0.35f;
  Audio hall;
  for (size_t side : {0, 1}) {
    Channel heard = sound.channels[side];
    // Some of the other side is mixed in, so a sound from one side only is answered by both.
    for (size_t i = 0; i < heard.size(); ++i) heard[i] += across * sound.channels[1 - side][i];
    hall.channels[side] = Convolve(heard, Echoes(seconds, static_cast<unsigned>(side) + 1));
  }
  return hall;
}

}  // namespace sound
