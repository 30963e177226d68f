/*
 * Reads chord symbols, keys and note names, and lays chords out as MIDI notes. Chords are kept as
 * pitch classes from 0 to 11 without an octave; the voicings choose one through AtOrAbove, counted
 * from the lowest note a hand may play. Text that can't be read as a note or chord throws.
 */
#include "sound/Harmony.h"

#include <algorithm>
#include <stdexcept>
#include <string>

namespace sound {
namespace {

constexpr std::string_view letters = "CDEFGAB";
constexpr int semitones[] = {0, 2, 4, 5, 7, 9, 11};

struct Quality {
  std::string_view name;
  std::vector<int> tones;
};

// The order of the tones matters: CloseVoicing drops the first when there are more than three, and
// RootedVoicing looks for a ninth only from the fourth on.
const Quality qualities[] = {
    {"", {0, 4, 7}},
    {"m", {0, 3, 7}},
    {"6", {0, 4, 7, 9}},
    {"m6", {0, 3, 7, 9}},
    {"7", {0, 4, 7, 10}},
    {"m7", {0, 3, 7, 10}},
    {"maj7", {0, 4, 7, 11}},
    {"9", {0, 4, 7, 10, 2}},
    {"m9", {0, 3, 7, 10, 2}},
    {"maj9", {0, 4, 7, 11, 2}},
    {"add9", {0, 4, 7, 2}},
    {"madd9", {0, 3, 7, 2}},
    {"sus", {0, 5, 7}},
    {"sus2", {0, 2, 7}},
    {"7sus", {0, 5, 7, 10}},
    {"9sus", {0, 5, 7, 10, 2}},
    {"13", {0, 4, 10, 2, 9}},
    {"69", {0, 4, 7, 9, 2}},
    {"m7b5", {0, 3, 6, 10}},
    {"dim7", {0, 3, 6, 9}},
    {"7b9", {0, 4, 7, 10, 1}},
    {"+", {0, 4, 8}},
    {"5", {0, 7}},
};

// Reads "F#" or "Bb" off the front of the text.
int TakePitchClass(std::string_view& text) {
  const size_t letter = text.empty() ? std::string_view::npos : letters.find(text.front());
  if (letter == std::string_view::npos) throw std::runtime_error("no note name: " + std::string(text));
  text.remove_prefix(1);
  int pitch = semitones[letter];
  for (; !text.empty() && (text.front() == '#' || text.front() == 'b'); text.remove_prefix(1))
    pitch += text.front() == '#' ? 1 : -1;
  // Cb comes to -1 and wraps to 11, B# comes to 12 and wraps to 0.
  return (pitch + 12) % 12;
}

// The remainder of a negative number is negative in C++, so 12 is added before the second one. For
// C above 57, -57 % 12 is -9, which becomes 3 and gives 60.
int AtOrAbove(int pitchClass, int lowest) { return lowest + ((pitchClass - lowest) % 12 + 12) % 12; }

}  // namespace

Chord ReadChord(std::string_view symbol) {
  std::string_view rest = symbol;
  const int root = TakePitchClass(rest);
  const size_t slash = rest.find('/');
  // Without a slash this is the whole rest, as substr cuts npos down to the end.
  const std::string_view name = rest.substr(0, slash);
  const auto quality = std::ranges::find(qualities, name, &Quality::name);
  if (quality == std::end(qualities)) throw std::runtime_error("unknown chord " + std::string(symbol));

  Chord chord{.tones = quality->tones, .bass = root};
  for (int& tone : chord.tones) tone = (tone + root) % 12;
  if (slash != std::string_view::npos) {
    rest.remove_prefix(slash + 1);
    chord.bass = TakePitchClass(rest);
  }
  return chord;
}

std::vector<int> KeySignature(std::string_view key) {
  constexpr std::string_view sharps = "FCGDAEB", flats = "BEADGCF";
  const bool minor = key.ends_with('m');
  const int tonic = TakePitchClass(key) + (minor ? 3 : 0);
  // A minor key shares the signature of the major key three semitones up. Bm gives 14 * 7 % 12 =
  // 2, two sharps; F gives 35 % 12 = 11, which becomes -1, one flat.
  int fifths = tonic * 7 % 12;
  if (fifths > 6) fifths -= 12;

  std::vector<int> signature(letters.size());
  for (int i = 0; i < std::abs(fifths); ++i)
    signature[letters.find(fifths > 0 ? sharps[i] : flats[i])] = fifths > 0 ? 1 : -1;
  return signature;
}

int ReadPitch(std::string_view name) {
  const int pitchClass = TakePitchClass(name);
  // "F#3" leaves "3" after the pitch class 6, so 6 + 12 * 4 = 54.
  return pitchClass + 12 * (std::stoi(std::string(name)) + 1);
}

std::vector<int> CloseVoicing(const Chord& chord, int lowest) {
  std::vector<int> voicing;
  const size_t left = chord.tones.size() > 3 ? 1 : 0;
  for (size_t i = left; i < chord.tones.size(); ++i) voicing.push_back(AtOrAbove(chord.tones[i], lowest));
  std::ranges::sort(voicing);
  return voicing;
}

std::vector<int> RootedVoicing(const Chord& chord, int lowest) {
  const int bass = AtOrAbove(chord.bass, lowest);
  std::vector<int> voicing{bass};
  for (size_t i = 0; i < chord.tones.size(); ++i) {
    // The bass is in already. A bass foreign to the chord matches no tone and so adds a voice.
    if (chord.tones[i] == chord.bass) continue;
    const int pitch = AtOrAbove(chord.tones[i], bass);
    // For C9 on 48 the tone D lands on 50, less than 3 above the bass, and moves to 62. The second
    // of a sus2 chord is its third tone and stays close.
    const bool ninth = i >= 3 && pitch < bass + 3;
    voicing.push_back(ninth ? pitch + 12 : pitch);
  }
  // Nothing lies below the bass, so it stays at the front, where StepTowardsNextBass picks it up.
  std::ranges::sort(voicing);
  return voicing;
}

}  // namespace sound
