/*
 * Finds how the energy of a sound is spread over its frequencies, and filters sounds by way of
 * their spectra. All of it rests on Transform, which reorders the values and then joins ever
 * longer halves in place. Energies windows a stretch and keeps the power of each frequency, from
 * which OctaveEnergies and Centroid draw their figures; Convolve multiplies spectra block by block
 * and adds up the overlapping answers.
 */
#include "sound/Spectrum.h"

#include <algorithm>
#include <bit>
#include <numeric>

namespace sound {
namespace {

// std::complex multiplies with care for infinities, which costs three quarters of the time.
std::complex<float> Times(std::complex<float> a, std::complex<float> b) {
  return {a.real() * b.real() - a.imag() * b.imag(), a.real() * b.imag() + a.imag() * b.real()};
}

// j counts in mirrored bits, its carry running downwards: for 8 values it goes 4, 2, 6, 1, 5, 3,
// 7. The test i < j swaps each pair just once, here 1 with 4 and 3 with 6.
void SortByReversedBits(Spectrum& values) {
  for (size_t i = 1, j = 0; i < values.size(); ++i) {
    size_t bit = values.size() >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) std::swap(values[i], values[j]);
  }
}

// The energy of every frequency of a window of the sound, both channels together.
std::vector<double> Energies(const Audio& audio, size_t start, size_t length) {
  Spectrum values(std::bit_ceil(length));
  for (size_t i = 0; i < length; ++i) {
    // Falls to almost 0 at both ends, so that the cut edges don't smear energy over other
    // frequencies.
    const auto window = static_cast<float>(0.5 - 0.5 * std::cos(2 * M_PI * (double(i) + 0.5) / double(length)));
    values[i] = window * (audio.channels[0][start + i] + audio.channels[1][start + i]);
  }
  Transform(values);
  std::vector<double> energies(values.size() / 2);
  for (size_t i = 0; i < energies.size(); ++i) energies[i] = std::norm(values[i]);
  return energies;
}

}  // namespace

void Transform(Spectrum& values, bool backwards) {
  SortByReversedBits(values);
  const size_t size = values.size();
  std::vector<std::complex<float>> turns(size / 2);
  for (size_t i = 0; i < turns.size(); ++i)
    turns[i] = std::polar(1.0, (backwards ? 2 : -2) * M_PI * double(i) / double(size));
  for (size_t half = 1; half < size; half *= 2)
    for (size_t start = 0; start < size; start += 2 * half)
      for (size_t i = 0; i < half; ++i) {
        auto& even = values[start + i];
        auto& odd = values[start + i + half];
        // The table fits the last pass; earlier ones take wider steps through it: with 8 values
        // and half 2, turns 0 and 2.
        const auto turned = Times(odd, turns[i * (size / 2 / half)]);
        // odd goes first, as it needs even still unchanged.
        odd = even - turned;
        even += turned;
      }
}

Channel Convolve(const Channel& sound, const Channel& response) {
  // A step and the response's tail just fill a block, so nothing wraps round: a response of 1000
  // gives size 2048 and step 1049, and 1049 + 999 = 2048.
  const size_t size = std::bit_ceil(response.size() * 2), step = size - response.size() + 1;
  Spectrum filter(size);
  std::ranges::copy(response, filter.begin());
  Transform(filter);

  Channel result(sound.size() + response.size() - 1);
  for (size_t start = 0; start < sound.size(); start += step) {
    Spectrum block(size);
    std::copy_n(sound.begin() + long(start), std::min(step, sound.size() - start), block.begin());
    Transform(block);
    for (size_t i = 0; i < size; ++i) block[i] = Times(block[i], filter[i]);
    Transform(block, true);
    for (size_t i = 0; i < std::min(size, result.size() - start); ++i)
      result[start + i] += block[i].real() / static_cast<float>(size);
  }
  return result;
}

std::vector<double> OctaveEnergies(const Audio& audio, size_t start, size_t length) {
  const auto energies = Energies(audio, start, length);
  const double width = sampleRate / 2.0 / double(energies.size());
  std::vector<double> octaves;
  for (double low = 60; low < 10000; low *= 2) {
    const auto first = energies.begin() + long(low / width), last = energies.begin() + long(low * 2 / width);
    // In a short window a band can be narrower than one frequency step; it then still counts one
    // value.
    octaves.push_back(std::accumulate(first, std::max(last, first + 1), 0.0));
  }
  return octaves;
}

double Centroid(const Audio& audio) {
  const auto energies = Energies(audio, 0, audio.Length());
  double sum = 0, weighted = 0;
  for (size_t i = 0; i < energies.size(); ++i) {
    sum += energies[i];
    weighted += energies[i] * double(i);
  }
  return sum > 0 ? weighted / sum * sampleRate / 2.0 / double(energies.size()) : 0;
}

}  // namespace sound
