#pragma once

#include "sound/Audio.h"

namespace sound {

// Integrated loudness in LUFS, by ITU-R BS.1770: silence and quiet stretches don't count.
double Loudness(const Audio& audio);

// The loudest 400 ms: how loud a short sound seems.
double MomentaryLoudness(const Audio& audio);

// The highest level in dB that the wave reaches, also between samples.
double TruePeak(const Audio& audio);

}  // namespace sound
