/*
 * Measures how loud sound seems and how high its wave rises. Both loudness functions start from
 * the filtered power of overlapping blocks: Loudness averages those that pass two gates,
 * MomentaryLoudness takes the strongest. TruePeak works on the unfiltered samples and also
 * estimates the wave between them.
 */
#include "sound/Loudness.h"

#include <algorithm>
#include <numeric>

#include "sound/Filter.h"

namespace sound {
namespace {

constexpr double silence = -70;  // LUFS

// The floor keeps digital silence finite, at about -120.7.
double FromPower(double power) { return -0.691 + 10 * std::log10(std::max(power, 1e-12)); }

// The mean square of every 400 ms, one each 100 ms, as a head would hear it. Beyond its end there is silence.
std::vector<double> BlockPowers(const Audio& audio) {
  const size_t step = Samples(0.1);
  // At least four tenths, so that even a very short effect yields one block. In longer sound a
  // last, incomplete tenth is left out.
  std::vector<double> tenths(std::max<size_t>(audio.Length() / step, 4));
  for (const auto& channel : audio.channels) {
    Filter head = Filter::HighShelf(1681.974450955533, 3.999843853973347, 0.7071752369554196);
    Filter lowEnd = Filter::HighPass(38.13547087602444, 0.5003270373238773);
    const size_t end = std::min(channel.size(), tenths.size() * step);
    for (size_t i = 0; i < end; ++i) {
      const double heard = lowEnd(head(channel[i]));
      tenths[i / step] += heard * heard / double(step);
    }
  }
  std::vector<double> blocks;
  // Neighbouring blocks share three of their four tenths: ten tenths give seven blocks.
  for (size_t i = 0; i + 4 <= tenths.size(); ++i)
    blocks.push_back(std::accumulate(&tenths[i], &tenths[i] + 4, 0.0) / 4);
  return blocks;
}

double MeanAbove(const std::vector<double>& powers, double gate) {
  double sum = 0, count = 0;
  for (double power : powers)
    if (FromPower(power) > gate) sum += power, ++count;
  return count > 0 ? sum / count : 0;
}

}  // namespace

double Loudness(const Audio& audio) {
  const auto powers = BlockPowers(audio);
  // The inner mean leaves out silence; its level less 10 is the gate for the outer one, so quiet
  // passages don't pull the result down.
  return FromPower(MeanAbove(powers, FromPower(MeanAbove(powers, silence)) - 10));
}

double MomentaryLoudness(const Audio& audio) { return FromPower(std::ranges::max(BlockPowers(audio))); }

double TruePeak(const Audio& audio) {
  constexpr int reach = 8, between = 4;
  float taps[between][2 * reach];
  for (int phase = 0; phase < between; ++phase)
    for (int i = 0; i < 2 * reach; ++i) {
      // The distance from sample i to a point `phase` quarters of a sample after the eighth. At
      // phase 0 that point is the eighth sample itself.
      const double x = i - reach + 1 - double(phase) / between;
      taps[phase][i] = static_cast<float>(
          x == 0 ? 1 : std::sin(M_PI * x) / (M_PI * x) * (0.5 + 0.5 * std::cos(M_PI * x / reach)));
    }

  float peak = 0;
  for (const auto& channel : audio.channels)
    for (size_t i = 0; i + 2 * reach <= channel.size(); ++i)
      for (const auto& phase : taps) {
        float value = 0;
        for (int k = 0; k < 2 * reach; ++k) value += channel[i + size_t(k)] * phase[k];
        peak = std::max(peak, std::abs(value));
      }
  return Decibels(peak);
}

}  // namespace sound
