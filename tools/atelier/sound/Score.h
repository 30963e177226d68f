#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace sound {

struct Note {
  double beat = 0;
  double length = 0;
  int pitch = 0;
  double force = 0;   // 0 to 1: how hard it is struck or blown
  bool tied = false;  // the next note of this pitch belongs to it
};

// One player of the band: the instrument, the place on the stage, and everything it plays.
struct Part {
  std::string name;
  std::string instrument;
  double level = 0;    // dB beside the other parts, whatever the instrument's own loudness
  double pan = 0;      // -100 left to 100 right
  double hall = 20;    // percent sent into the hall
  double touch = 95;   // percent of a note's length that it sounds
  double strum = 0;    // ms between the strings of a chord
  double late = 0;     // ms behind the beat
  double lowCut = 90;  // Hz below which the part leaves room for the bass
  double highCut = 0;  // Hz above which it is softened; 0 leaves it bright
  double swell = 0;    // percent by which long notes bloom
  std::vector<Note> notes;
};

// A piece of music or an effect, read from notation that is written for musicians. Score.cpp tells the rules,
// scores/ holds the pieces.
struct Score {
  std::string name;
  std::string title;
  std::string source;      // the text it was read from
  bool isMusic = false;    // played by people, to its end; else an effect, which is exact
  bool loops = false;      // goes on from its end into its beginning
  double beats = 0;        // a beat is a quarter
  double lastSection = 0;  // the beat on which it begins
  double metre = 0;        // beats of a bar; 0 where there are no bars
  double tempo = 300;      // beats a minute
  double rising = 0;       // seconds in which it comes up from silence
  double broadening = 0;   // percent by which the last section has slowed down at its end
  double swing = 50;       // percent of a beat taken by its first half
  double hall = 1.5;       // seconds until the hall has died away
  double level = 0;        // dB beside its kind
  std::vector<Part> parts;

  // Seconds into the recording. Music begins a little after it: who is slow to speak starts before the beat.
  double TimeOf(double beat) const;
  double Seconds() const { return TimeOf(beats); }
};

// All scores of a text. Throws with piece, section, part and bar when the notation doesn't add up.
std::vector<Score> ReadScores(std::string_view text);

}  // namespace sound
