#pragma once

#include <complex>
#include <vector>

#include "sound/Audio.h"

namespace sound {

using Spectrum = std::vector<std::complex<float>>;

// The Fourier transform in place; the length is a power of two. Backwards it is not scaled.
void Transform(Spectrum& values, bool backwards = false);

// Every sample of the sound starts the response anew: how a room or a filter answers it.
Channel Convolve(const Channel& sound, const Channel& response);

// Energies of the octave bands from 60 Hz up, of `length` samples from `start`.
std::vector<double> OctaveEnergies(const Audio& audio, size_t start, size_t length);

// The frequency in Hz around which the energy lies: what the ear calls bright or dark.
double Centroid(const Audio& audio);

}  // namespace sound
