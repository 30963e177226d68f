#include "sound/Convolution.h"

#include <algorithm>
#include <bit>
#include <complex>

namespace sound {
namespace {

using Spectrum = std::vector<std::complex<float>>;

// std::complex multiplies with care for infinities, which costs three quarters of the time.
std::complex<float> Times(std::complex<float> a, std::complex<float> b) {
  return {a.real() * b.real() - a.imag() * b.imag(), a.real() * b.imag() + a.imag() * b.real()};
}

// The Fourier transform for one length, which is a power of two.
class Fourier {
 public:
  explicit Fourier(size_t length) : turns(length / 2) {
    for (size_t i = 0; i < turns.size(); ++i)
      turns[i] = std::polar(1.0, -2 * M_PI * double(i) / double(length));
  }

  // In place, and not scaled.
  void Transform(Spectrum& values) const {
    SortByReversedBits(values);
    for (size_t half = 1; half < values.size(); half *= 2)
      for (size_t start = 0; start < values.size(); start += 2 * half)
        for (size_t i = 0; i < half; ++i) {
          auto& even = values[start + i];
          auto& odd = values[start + i + half];
          const auto turned = Times(odd, turns[i * (turns.size() / half)]);
          odd = even - turned;
          even += turned;
        }
  }

 private:
  static void SortByReversedBits(Spectrum& values) {
    for (size_t i = 1, j = 0; i < values.size(); ++i) {
      size_t bit = values.size() >> 1;
      for (; j & bit; bit >>= 1) j ^= bit;
      j ^= bit;
      if (i < j) std::swap(values[i], values[j]);
    }
  }

  Spectrum turns;
};

}  // namespace

Channel Convolve(const Channel& sound, const Channel& response) {
  const size_t size = std::bit_ceil(response.size() * 2), step = size - response.size() + 1;
  const Fourier fourier(size);
  Spectrum filter(size);
  std::ranges::copy(response, filter.begin());
  fourier.Transform(filter);

  // Both are real, so two blocks go through at once: one as the real part, the next as the imaginary.
  Channel result(sound.size() + response.size() - 1);
  const auto sampleAt = [&](size_t i) { return i < sound.size() ? sound[i] : 0; };
  for (size_t start = 0; start < sound.size(); start += 2 * step) {
    Spectrum blocks(size);
    for (size_t i = 0; i < step; ++i) blocks[i] = {sampleAt(start + i), sampleAt(start + step + i)};
    fourier.Transform(blocks);
    // The conjugate before and after makes the same transform run backwards.
    for (size_t i = 0; i < size; ++i) blocks[i] = std::conj(Times(blocks[i], filter[i]));
    fourier.Transform(blocks);
    const float scale = 1 / static_cast<float>(size);
    for (size_t i = 0; i < size; ++i) {
      if (start + i < result.size()) result[start + i] += blocks[i].real() * scale;
      if (start + step + i < result.size()) result[start + step + i] -= blocks[i].imag() * scale;
    }
  }
  return result;
}

}  // namespace sound
