#pragma once

#include <string_view>
#include <vector>

namespace sound {

// A chord as a musician reads it over a bar, "F#m7" or "A7sus/E": its tones from the root up, and the bass.
// All are pitch classes, C = 0.
struct Chord {
  std::vector<int> tones;
  int bass = 0;
};

Chord ReadChord(std::string_view symbol);

// Semitones by which a key signature raises or lowers each of the letters C D E F G A B.
std::vector<int> KeySignature(std::string_view key);

// "F#3" as a MIDI note; middle C is C4.
int ReadPitch(std::string_view name);

// The hand stays where it is and moves each finger as little as it can: every tone within one octave from
// `lowest` up. Rich chords leave the root to the bass.
std::vector<int> CloseVoicing(const Chord& chord, int lowest);

// The chord built up from its bass note, which lies within one octave from `lowest` up. A ninth stays above
// the octave, so the third tone is the fifth.
std::vector<int> RootedVoicing(const Chord& chord, int lowest);

}  // namespace sound
