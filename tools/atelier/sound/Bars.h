#pragma once

#include <string>
#include <vector>

#include "sound/Harmony.h"
#include "sound/Score.h"

namespace sound {

struct ChordChange {
  double beat = 0;
  Chord chord;
};

// The hand that plays a grid: where it lies, and whether it builds the chord up from the bass.
struct Hand {
  int lowest = 57;
  bool rooted = false;
};

struct Bar {
  std::string text;
  double forceBefore = 0;
  double forceAfter = 0;
};

// Turns written bars into notes, within one piece's key, metre and chords.
class BarReader {
 public:
  std::vector<int> signature = KeySignature("D");
  double unit = 0.5;  // beats of a note without a length
  double length = 0;  // beats of a bar; 0 takes any
  std::vector<ChordChange> chords;

  void Play(const Bar& bar, double start, const Hand& hand, std::vector<Note>& notes) const;

 private:
  void PlayNotes(const Bar& bar, double start, std::vector<Note>& notes) const;
  void PlayGrid(const Bar& bar, double start, const Hand& hand, std::vector<Note>& notes) const;
  std::vector<int> GridPitches(char sign, double beat, const Hand& hand) const;
  int StepTowardsNextBass(double beat, const Hand& hand) const;
  double NextChange(double beat) const;
  size_t ChordAt(double beat) const;
};

}  // namespace sound
