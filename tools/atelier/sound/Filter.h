/*
 * Filters sound sample by sample. A factory works out the five coefficients of a shape, and
 * calling the filter feeds it one sample and returns the next output. Since two values of state
 * carry over between calls, samples have to come in order, and each stream needs a filter of its
 * own.
 */
#pragma once

#include <cmath>

#include "sound/Audio.h"

namespace sound {

// A second-order filter; the factories are the usual analogue shapes.
class Filter {
 public:
  static Filter HighPass(double frequency, double q = M_SQRT1_2) {
    // The tangent puts the corner exactly at `frequency`, which has to lie below half the sample
    // rate. Dividing by `a` makes the first feedback coefficient 1, so it isn't stored.
    const double k = std::tan(M_PI * frequency / sampleRate), a = 1 + k / q + k * k;
    return {1 / a, -2 / a, 1 / a, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a};
  }

  static Filter LowPass(double frequency, double q = M_SQRT1_2) {
    const double k = std::tan(M_PI * frequency / sampleRate), a = 1 + k / q + k * k;
    return {k * k / a, 2 * k * k / a, k * k / a, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a};
  }

  // Leaves the lowest frequencies at a gain of 1 and brings the highest to `high`.
  static Filter HighShelf(double frequency, double decibels, double q = M_SQRT1_2) {
    const double k = std::tan(M_PI * frequency / sampleRate), a = 1 + k / q + k * k;
    const double high = std::pow(10, decibels / 20), middle = std::pow(high, 0.4996667741545416);
    return {(high + middle * k / q + k * k) / a, 2 * (k * k - high) / a, (high - middle * k / q + k * k) / a,
            2 * (k * k - 1) / a, (1 - k / q + k * k) / a};
  }

  double operator()(double in) {
    const double out = b0 * in + s1;
    s1 = b1 * in - a1 * out + s2;
    s2 = b2 * in - a2 * out;
    return out;
  }

 private:
  Filter(double f0, double f1, double f2, double g1, double g2) : b0(f0), b1(f1), b2(f2), a1(g1), a2(g2) {}

  double b0, b1, b2, a1, a2;
  double s1 = 0, s2 = 0;
};

inline void Apply(const Filter& filter, Audio& audio) {
  for (auto& channel : audio.channels) {
    // A fresh copy per channel, so that the left one's state doesn't leak into the right.
    Filter own = filter;
    for (float& sample : channel) sample = static_cast<float>(own(sample));
  }
}

}  // namespace sound
