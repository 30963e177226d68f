/*
 * Holds stereo sound as two channels of float samples, which are meant to stay equally long since
 * Length looks at the first alone, and converts seconds to samples and decibels to gain.
 */
#pragma once

#include <array>
#include <cmath>
#include <cstddef>
#include <vector>

namespace sound {

constexpr int sampleRate = 44100;

using Channel = std::vector<float>;

// A stretch of stereo sound.
struct Audio {
  std::array<Channel, 2> channels;

  Audio() = default;
  explicit Audio(size_t length) : channels{Channel(length), Channel(length)} {}

  size_t Length() const { return channels[0].size(); }

  void Resize(size_t length) {
    for (auto& channel : channels) channel.resize(length);
  }

  void Scale(float gain) {
    for (auto& channel : channels)
      for (float& sample : channel) sample *= gain;
  }
};

inline size_t Samples(double seconds) { return static_cast<size_t>(std::lround(seconds * sampleRate)); }
inline float Gain(double decibels) { return static_cast<float>(std::pow(10.0, decibels / 20)); }
// The floor keeps the logarithm finite: a gain of 0 gives -180.
inline double Decibels(double gain) { return 20 * std::log10(std::max(gain, 1e-9)); }

}  // namespace sound
