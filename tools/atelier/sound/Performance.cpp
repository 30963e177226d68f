/*
 * Turns the written notes of a part into strokes timed in seconds. Perform swings each beat, asks
 * the score for its time, and for music shades the force by accent, chance and pitch. Strum relies
 * on strokes and notes having the same order, so it runs before LiftBeforeRepeating, which sorts
 * the strokes by pitch; music is therefore not returned in order of time.
 */
#include "sound/Performance.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <random>

#include "sound/Hash.h"

namespace sound {
namespace {

constexpr double unsteadiness = 0.005;  // seconds
constexpr double unevenness = 0.035;    // of the force
constexpr double singing = 0.006;       // of the force, for each semitone above the part's middle

double Swung(double beat, double swing) {
  const double whole = std::floor(beat), within = beat - whole, first = swing / 100;
  return whole + (within < 0.5 ? within * 2 * first : first + (within - 0.5) * 2 * (1 - first));
}

double Accent(double beat, double metre) {
  // Takes the distance to the nearest grid line, so rounding to either side is forgiven. A metre
  // of 0 yields NaN and thus no bar accent.
  const auto falls = [&](double grid) { return std::abs(std::remainder(beat, grid)) < 1e-3; };
  if (falls(metre)) return 1.08;
  if (falls(1)) return 1.0;
  return falls(0.5) ? 0.94 : 0.9;
}

double MiddlePitch(const std::vector<Note>& notes) {
  return std::accumulate(notes.begin(), notes.end(), 0.0,
                         [](double sum, auto& note) { return sum + note.pitch; }) /
         static_cast<double>(notes.size());
}

// Strings are struck downwards on the beat and upwards between beats.
void Strum(std::vector<Stroke>& strokes, const std::vector<Note>& notes, double seconds) {
  for (size_t first = 0, end; first < notes.size(); first = end) {
    for (end = first + 1; end < notes.size() && notes[end].beat == notes[first].beat;) ++end;
    const bool upwards = notes[first].beat != std::floor(notes[first].beat);
    // With 20 ms, three strings start at 0, 20 and 40 ms downwards, and at 40, 20 and 0 upwards.
    for (size_t i = first; i < end; ++i)
      strokes[i].start += seconds * static_cast<double>(upwards ? end - 1 - i : i - first);
  }
}

// A string that is struck again has just been let go.
void LiftBeforeRepeating(std::vector<Stroke>& strokes) {
  constexpr double lift = 0.01;
  std::ranges::stable_sort(strokes, {}, [](auto& stroke) { return std::pair(stroke.pitch, stroke.start); });
  for (size_t i = 1; i < strokes.size(); ++i) {
    // A note at 1.0 s lasting 0.5 is cut to 0.49 when its pitch returns at 1.5.
    auto& before = strokes[i - 1];
    if (before.pitch == strokes[i].pitch)
      before.length = std::min(before.length, strokes[i].start - before.start - lift);
  }
}

}  // namespace

std::vector<Stroke> Perform(const Score& score, const Part& part) {
  const double middle = part.notes.empty() ? 0 : MiddlePitch(part.notes);
  // Seeded by the names only, so that new notes in other parts leave this one's chances alone.
  std::mt19937 random(static_cast<uint32_t>(Hash(part.name, Hash(score.name))));
  std::normal_distribution<double> chance;

  std::vector<Stroke> strokes;
  for (const auto& note : part.notes) {
    const double start = score.TimeOf(Swung(note.beat, score.swing));
    const double length = score.TimeOf(Swung(note.beat + note.length, score.swing)) - start;
    double force = note.force;
    if (score.isMusic)
      force *= Accent(note.beat, score.metre) * (1 + unevenness * chance(random)) *
               (1 + singing * (note.pitch - middle));
    // `late` is in milliseconds. Velocity stays above 0, which in MIDI would end a note.
    strokes.push_back({.start = start + part.late / 1000,
                       .length = length * part.touch / 100,
                       .pitch = note.pitch,
                       .velocity = std::clamp(static_cast<int>(std::lround(force * 127)), 1, 127)});
  }
  Strum(strokes, part.notes, part.strum / 1000);
  if (!score.isMusic) return strokes;

  // At most 10 ms either way.
  for (auto& stroke : strokes) stroke.start += unsteadiness * std::clamp(chance(random), -2.0, 2.0);
  LiftBeforeRepeating(strokes);
  return strokes;
}

}  // namespace sound
