/*
 * Turns one bar of text into notes with a beat, length, pitch and force. Play tells two notations
 * apart: written notes, which Pen reads sign by sign, and grids, whose signs share the bar's
 * length evenly and take their pitches from the chord at that beat. Both append to the caller's
 * list and also reach back into it, to lengthen notes of earlier bars, so bars have to be played
 * in order.
 */
#include "sound/Bars.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace sound {
namespace {

constexpr std::string_view noteLetters = "CDEFGABcdefgab";
constexpr int drum = 60;
constexpr double softStroke = 0.7, accent = 1.3;

// One note letter or rest anywhere makes a bar written notes. The signs of a grid, such as x, o,
// *, > and digits, include none of these.
bool IsWritten(const std::string& bar) { return bar.find_first_of("ABCDEFGabcdefgzZ") != std::string::npos; }

// Reads the signs of ABC notation one after the other.
class Pen {
 public:
  explicit Pen(const std::string& bar) : rest(bar) {}

  bool Done() {
    while (Take(' ')) {}
    return rest.empty();
  }

  bool Take(char sign) {
    if (rest.empty() || rest.front() != sign) return false;
    rest.remove_prefix(1);
    return true;
  }

  int Pitch(const std::vector<int>& signature) {
    // Kept apart from `marked` because a natural sign also adds 0, yet has to override the
    // signature.
    int accidental = 0;
    bool marked = false;
    for (; !rest.empty() && std::string_view("^_=").find(rest.front()) != std::string_view::npos;
         marked = true)
      accidental += Take('^') ? 1 : Take('_') ? -1 : (Take('='), 0);
    const size_t letter = rest.empty() ? std::string_view::npos : noteLetters.find(rest.front());
    if (letter == std::string_view::npos) throw std::runtime_error("can't read \"" + std::string(rest) + '"');
    rest.remove_prefix(1);

    constexpr int scale[] = {60, 62, 64, 65, 67, 69, 71};
    // Letters from the eighth on are the small ones, an octave higher. With F sharp in the
    // signature, F is 65 + 1 = 66, f is 78 and =F is 65.
    int pitch = scale[letter % 7] + (letter < 7 ? 0 : 12) + (marked ? accidental : signature[letter % 7]);
    while (Take('\'')) pitch += 12;
    while (Take(',')) pitch -= 12;
    return pitch;
  }

  // "3", "3/2", "/2" and "/" as a multiple of the unit.
  double Length() {
    double length = Number(1);
    if (Take('/')) length /= Number(2);
    return length;
  }

 private:
  int Number(int otherwise) {
    int number = 0;
    for (; !rest.empty() && std::isdigit(rest.front()); rest.remove_prefix(1))
      number = number * 10 + (rest.front() - '0');
    return number ? number : otherwise;
  }

  std::string_view rest;
};

// A tied note goes on sounding instead of being struck again.
void AddNote(std::vector<Note>& notes, const Note& note) {
  // Searches from the newest note back, up to the first that began 16 or more beats earlier. The
  // lengthened note takes over the tie of the added one, so a chain of ties grows into a single
  // note.
  for (auto last = notes.rbegin(); last != notes.rend() && last->beat + 16 > note.beat; ++last) {
    if (!last->tied || last->pitch != note.pitch) continue;
    last->length += note.length;
    last->tied = note.tied;
    return;
  }
  notes.push_back(note);
}

}  // namespace

void BarReader::Play(const Bar& bar, double start, const Hand& hand, std::vector<Note>& notes) const {
  if (bar.text.empty() || bar.text == "Z") return;
  IsWritten(bar.text) ? PlayNotes(bar, start, notes) : PlayGrid(bar, start, hand, notes);
}

void BarReader::PlayNotes(const Bar& bar, double start, std::vector<Note>& notes) const {
  Pen pen(bar.text);
  double beat = start;
  int leftOfTriplet = 0;
  while (!pen.Done()) {
    if (pen.Take('(')) {
      leftOfTriplet = 3;
      pen.Take('3');
    }
    const bool isShort = pen.Take('.');
    std::vector<int> pitches;
    if (pen.Take('[')) {
      while (!pen.Take(']')) pitches.push_back(pen.Pitch(signature));
    } else if (!pen.Take('z')) {
      pitches.push_back(pen.Pitch(signature));
    }
    double beats = pen.Length() * unit;
    // Counts down per note, chord or rest. With a unit of 0.5, each of the three lasts 1/3 beat,
    // and together they fill one beat.
    if (leftOfTriplet > 0 && leftOfTriplet--) beats *= 2.0 / 3;
    const bool tied = pen.Take('-');
    const double force = std::lerp(bar.forceBefore, bar.forceAfter, length ? (beat - start) / length : 0);
    // A short note sounds for half its time, but the next one still starts after the whole of it.
    for (int pitch : pitches) AddNote(notes, {beat, isShort ? beats / 2 : beats, pitch, force, tied});
    beat += beats;
  }
  // Thirds don't add up exactly, hence the tolerance. A length of 0 skips the check, and above it
  // keeps the force at forceBefore.
  if (length && std::abs(beat - start - length) > 1e-6)
    throw std::runtime_error("the bar holds " + std::to_string((beat - start) / unit) + " units");
}

void BarReader::PlayGrid(const Bar& bar, double start, const Hand& hand, std::vector<Note>& notes) const {
  std::string signs = bar.text;
  std::erase(signs, ' ');
  const double step = length / static_cast<double>(signs.size());
  // Dashes at the start of a bar hold what rang up to the bar line. In a bar of 4 beats,
  // "--x-x---" has steps of 0.5, so notes that end at its start last 1 beat longer. A bar of
  // dashes alone holds them throughout.
  const double heldOn = step * static_cast<double>(std::min(signs.find_first_not_of('-'), signs.size()));
  for (Note& note : notes)
    if (std::abs(note.beat + note.length - start) < 1e-6) note.length += heldOn;
  for (size_t i = 0; i < signs.size(); ++i) {
    if (signs[i] == '-' || signs[i] == '.') continue;
    const size_t held = std::min(signs.find_first_not_of('-', i + 1), signs.size());
    const double end = start + step * static_cast<double>(held);
    double beat = start + step * static_cast<double>(i);
    double force = std::lerp(bar.forceBefore, bar.forceAfter, (beat - start) / length);
    if (signs[i] == 'o') force *= softStroke;
    if (signs[i] == 'X') force = std::min(1.0, force * accent);
    while (beat < end - 1e-6) {
      // Only * follows the harmony while held: it is cut at each chord change and struck again
      // with the new chord. Other signs keep the pitches of the chord they began on.
      const double next = signs[i] == '*' ? std::min(end, NextChange(beat)) : end;
      for (int pitch : GridPitches(signs[i], beat, hand)) notes.push_back({beat, next - beat, pitch, force});
      beat = next;
    }
  }
}

std::vector<int> BarReader::GridPitches(char sign, double beat, const Hand& hand) const {
  if (std::string_view("oxX").find(sign) != std::string_view::npos) return {drum};
  if (sign == '>') return {StepTowardsNextBass(beat, hand)};
  const Chord& chord = chords.at(ChordAt(beat)).chord;
  const auto voicing = hand.rooted ? RootedVoicing(chord, hand.lowest) : CloseVoicing(chord, hand.lowest);
  if (sign == '*') return voicing;
  if (!std::isdigit(sign) || sign == '0') throw std::runtime_error(std::string("no sign of a grid: ") + sign);
  // Digits count the voices from the lowest up and go on an octave higher when they run out. With
  // three voices, 5 is finger 4, which gives the second voice plus 12.
  const int finger = sign - '1', fingers = static_cast<int>(voicing.size());
  return {voicing[finger % fingers] + 12 * (finger / fingers)};
}

int BarReader::StepTowardsNextBass(double beat, const Hand& hand) const {
  const size_t now = ChordAt(beat);
  const int from = RootedVoicing(chords[now].chord, hand.lowest).front();
  const int to = RootedVoicing(chords[(now + 1) % chords.size()].chord, hand.lowest).front();
  // The step lies on the side the line comes from, or below when both basses are equal. After the
  // last chord the first one follows.
  const int side = from > to ? 1 : -1;
  const auto inKey = [&](int pitch) {
    constexpr int scale[] = {0, 2, 4, 5, 7, 9, 11};
    // The remainder is only compared with 0, so negative differences work too.
    for (int i = 0; i < 7; ++i)
      if ((scale[i] + signature[i] - pitch) % 12 == 0) return true;
    return false;
  };
  // In D, going from 62 to 57 tries 58, which isn't in the key, and so plays 59.
  return inKey(to + side) ? to + side : to + 2 * side;
}

double BarReader::NextChange(double beat) const {
  const size_t next = ChordAt(beat) + 1;
  return next < chords.size() ? chords[next].beat : HUGE_VAL;
}

size_t BarReader::ChordAt(double beat) const {
  // Needs the chords sorted by beat. The small allowance gives a beat that rounding left just
  // short of a change to the new chord.
  const auto next = std::ranges::upper_bound(chords, beat + 1e-6, {}, &ChordChange::beat);
  if (next == chords.begin()) throw std::runtime_error("a grid needs chords");
  return static_cast<size_t>(next - chords.begin()) - 1;
}

}  // namespace sound
