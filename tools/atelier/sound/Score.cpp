#include "sound/Score.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <span>
#include <stdexcept>

#include "sound/Bars.h"
#include "sound/Text.h"

// How a score is written:
//
//   == home, title Sunny Side, metre 4/4, form A B    a piece; one with a form is music, others are effects
//   tune: Flute, level 0, pan 10                      a part, who plays it and how
//   guitar: Ukulele, level -8, from A3                "from" and "root" place the hand
//   low: Cello, like guitar, from A2                  plays what the guitar does, with a hand of its own
//   [A]                                               a section; [B like A] starts as a copy
//   chords     | D        | G A  |                    chords share their bar equally
//   tune mp<f  | A2 d4 f2 | %    |                    notes; % repeats a bar
//   guitar p   | *--*-*-- |                           a grid over the chords
//
// Notes are those of ABC notation, in the key of D unless the piece says otherwise: C is middle C, c the
// octave above, c' and C, go on from there; ^ _ = raise, lower and restore; z rests, Z for the whole bar; a
// number is a length in units (an eighth, unless the piece says otherwise); - ties; [ceg] is a chord; (3abc a
// triplet; a dot before a note shortens it.
//
// A grid cuts the bar into as many steps as it has signs: 1 to 9 is a tone of the chord counted from the
// hand's lowest, * the whole chord (a held one follows the harmony), > a step towards the next bass note, -
// holds, also over the bar line, . is silent; for drums o x X are soft, plain and accented strokes. A line
// shorter than its section is played again.
//
// "== step_?, each D E F" are the pieces step_1, step_2 and step_3, whose notes ? are D, E and F.

namespace sound {
namespace {

constexpr std::pair<std::string_view, double> dynamics[] = {{"pp", 0.34}, {"p", 0.43}, {"mp", 0.52},
                                                            {"mf", 0.61}, {"f", 0.71}, {"ff", 0.82}};

template <class Record>
using Field = std::pair<std::string_view, double Record::*>;

constexpr Field<Score> scoreFields[] = {{"tempo", &Score::tempo},   {"broadening", &Score::broadening},
                                        {"rising", &Score::rising}, {"swing", &Score::swing},
                                        {"hall", &Score::hall},     {"level", &Score::level}};

constexpr Field<Part> partFields[] = {
    {"level", &Part::level},   {"pan", &Part::pan},         {"hall", &Part::hall},
    {"touch", &Part::touch},   {"strum", &Part::strum},     {"late", &Part::late},
    {"lowcut", &Part::lowCut}, {"highcut", &Part::highCut}, {"swell", &Part::swell}};

template <class Record>
bool SetField(std::span<const Field<Record>> fields, Record& record, const std::string& name,
              const std::string& value) {
  const auto field = std::ranges::find(fields, name, &Field<Record>::first);
  if (field == fields.end()) return false;
  record.*field->second = std::stod(value);
  return true;
}

struct Setting {
  std::string name;
  std::string value;
};

// "Flute, level 0, pan 10": what follows the first comma.
std::vector<Setting> ReadSettings(std::string_view text) {
  std::vector<Setting> settings;
  for (const auto& entry : Split(text, ',')) {
    const size_t space = std::min(entry.find(' '), entry.size());
    settings.push_back({entry.substr(0, space), Trim(entry.substr(space))});
  }
  settings.erase(settings.begin());
  return settings;
}

double ReadForce(std::string_view name) {
  const auto found = std::ranges::find(dynamics, name, &std::pair<std::string_view, double>::first);
  if (found == std::end(dynamics)) throw std::runtime_error("unknown dynamic " + std::string(name));
  return found->second;
}

// "3/4" in quarters.
double ReadFraction(const std::string& text) {
  const auto parts = Split(text, '/');
  return std::stod(parts.at(0)) / std::stod(parts.at(1)) * 4;
}

// A piece while it is being read: what each part plays in each section, before the form puts it in order.
class Piece {
 public:
  explicit Piece(const std::string& heading);

  void ReadLine(const std::string& line);
  Score Perform();

 private:
  using Section = std::map<std::string, std::vector<Bar>>;

  void OpenSection(const std::string& heading);
  void AddPart(const std::string& name, const std::string& description);
  void AddBars(const std::string& partAndForce, std::string_view bars);
  size_t BarsOf(const std::string& section) const;
  void PlaceChords(const std::string& section, double start);
  void PlaceNotes(const std::string& section, double start, Part& part);

  Score score;
  BarReader reader;
  std::vector<std::string> form{""};
  std::map<std::string, Hand> hands;
  std::map<std::string, std::string> models;  // whose line a part plays that has none of its own
  std::map<std::string, Section> sections;
  std::string open;                // the section being written
  std::vector<std::string> begun;  // its parts that no longer play what they were copied from
};

Piece::Piece(const std::string& heading) {
  score.name = Trim(heading.substr(0, heading.find(',')));
  for (const auto& [name, value] : ReadSettings(heading)) {
    if (name == "title")
      score.title = value;
    else if (name == "key")
      reader.signature = KeySignature(value);
    else if (name == "metre")
      score.metre = reader.length = ReadFraction(value);
    else if (name == "unit")
      reader.unit = ReadFraction(value);
    else if (name == "form")
      form = Words(value), score.isMusic = true;
    else if (name == "loops")
      score.loops = true;
    else if (!SetField<Score>(scoreFields, score, name, value))
      throw std::runtime_error("unknown setting " + name);
  }
}

void Piece::ReadLine(const std::string& line) {
  if (line.starts_with('[')) return OpenSection(line.substr(1, line.find(']') - 1));
  const size_t bars = std::min(line.find('|'), line.size());
  std::string head = Trim(line.substr(0, bars));
  if (const size_t colon = head.find(':'); colon != std::string::npos) {
    const std::string description = head.substr(colon + 1);
    head = colon > 0 ? head.substr(0, colon) : std::to_string(score.parts.size() + 1);
    AddPart(head, description);
  }
  if (bars < line.size()) AddBars(head, std::string_view(line).substr(bars + 1));
}

void Piece::OpenSection(const std::string& heading) {
  const auto words = Words(heading);
  open = words.at(0);
  sections[open] = words.size() == 3 ? sections.at(words[2]) : Section();
  begun.clear();
}

void Piece::AddPart(const std::string& name, const std::string& description) {
  Part part{.name = name, .instrument = Trim(description.substr(0, description.find(',')))};
  for (const auto& [setting, value] : ReadSettings(description)) {
    if (setting == "from" || setting == "root")
      hands[name] = {ReadPitch(value), setting == "root"};
    else if (setting == "like")
      models[name] = value;
    else if (!SetField<Part>(partFields, part, setting, value))
      throw std::runtime_error("unknown setting " + setting);
  }
  score.parts.push_back(std::move(part));
}

void Piece::AddBars(const std::string& partAndForce, std::string_view text) {
  const auto words = Words(partAndForce);
  auto& line = sections[open][words.at(0)];
  if (std::ranges::find(begun, words[0]) == begun.end()) {
    begun.push_back(words[0]);
    line.clear();
  }

  const std::string force = words.size() > 1 ? words[1] : "mf";
  const size_t hairpin = force.find_first_of("<>");
  const double before = ReadForce(force.substr(0, hairpin)), after = ReadForce(force.substr(hairpin + 1));
  auto bars = Split(text.substr(0, text.rfind('|')), '|');
  for (size_t i = 0; i < bars.size(); ++i) {
    if (bars[i] == "%") bars[i] = i > 0 ? bars[i - 1] : line.at(line.size() - 1).text;
    const auto count = static_cast<double>(bars.size()), place = static_cast<double>(i);
    line.push_back(
        {bars[i], std::lerp(before, after, place / count), std::lerp(before, after, (place + 1) / count)});
  }
}

size_t Piece::BarsOf(const std::string& section) const {
  size_t bars = 0;
  for (const auto& [name, line] : sections.at(section)) bars = std::max(bars, line.size());
  return bars;
}

void Piece::PlaceChords(const std::string& section, double start) {
  const auto chords = sections.at(section).find("chords");
  if (chords == sections.at(section).end()) return;
  for (size_t i = 0; i < chords->second.size(); ++i) {
    const auto symbols = Words(chords->second[i].text);
    for (size_t k = 0; k < symbols.size(); ++k)
      if (symbols[k] != ".")
        reader.chords.push_back({start + reader.length * (double(i) + double(k) / double(symbols.size())),
                                 ReadChord(symbols[k])});
  }
}

void Piece::PlaceNotes(const std::string& section, double start, Part& part) {
  const auto model = models.find(part.name);
  const auto line = sections.at(section).find(model == models.end() ? part.name : model->second);
  if (line == sections.at(section).end()) return;
  const size_t written = line->second.size(), bars = BarsOf(section);
  if (bars % written)
    throw std::runtime_error("[" + section + "], " + part.name + ": " + std::to_string(written) +
                             " bars don't fill " + std::to_string(bars));
  for (size_t i = 0; i < bars; ++i) try {
      reader.Play(line->second[i % written], start + reader.length * double(i), hands[part.name], part.notes);
    } catch (const std::exception& error) {
      throw std::runtime_error("[" + section + "], " + part.name + ", bar " + std::to_string(i + 1) + ": " +
                               error.what());
    }
}

Score Piece::Perform() {
  std::vector<double> starts;
  for (const auto& section : form) {
    starts.push_back(score.lastSection = score.beats);
    PlaceChords(section, score.beats);
    score.beats += reader.length * double(BarsOf(section));
  }
  for (auto& part : score.parts)
    for (size_t i = 0; i < form.size(); ++i) PlaceNotes(form[i], starts[i], part);
  if (!score.metre)
    for (const auto& part : score.parts)
      for (const auto& note : part.notes) score.beats = std::max(score.beats, note.beat + note.length);
  return std::move(score);
}

constexpr std::string_view mark = "== ";

Score ReadScore(const std::string& source) {
  const auto lines = Split(source, '\n');
  const std::string heading = lines.front().substr(mark.size());
  try {
    Piece piece(heading);
    for (size_t i = 1; i < lines.size(); ++i)
      if (!lines[i].empty()) piece.ReadLine(lines[i]);
    Score score = piece.Perform();
    score.source = source;
    return score;
  } catch (const std::exception& error) {
    throw std::runtime_error(heading.substr(0, heading.find(',')) + ", " + error.what());
  }
}

// The texts that one with "each" stands for; any other stands for itself.
std::vector<std::string> Variants(std::string_view source) {
  constexpr std::string_view each = ", each ";
  const size_t list = source.substr(0, source.find('\n')).find(each);
  if (list == std::string_view::npos) return {std::string(source)};
  const size_t end = source.find_first_of(",\n", list + each.size());
  std::vector<std::string> variants;
  for (const auto& note : Words(source.substr(list + each.size(), end - list - each.size()))) {
    auto& variant = variants.emplace_back(std::string(source.substr(0, list)) += source.substr(end));
    variant.replace(variant.find('?'), 1, std::to_string(variants.size()));
    for (size_t place; (place = variant.find('?')) != std::string::npos;) variant.replace(place, 1, note);
  }
  return variants;
}

}  // namespace

double Score::TimeOf(double beat) const {
  constexpr double breath = 0.12;
  const double last = std::max(0.0, beat - lastSection);
  const double slower = last > 0 ? broadening / 100 * last * last / (2 * (beats - lastSection)) : 0;
  return (isMusic ? breath : 0) + (beat + slower) * 60 / tempo;
}

std::vector<Score> ReadScores(std::string_view text) {
  std::vector<Score> scores;
  for (size_t start = text.find(mark); start != std::string_view::npos;) {
    const size_t next = text.find(mark, start + mark.size());
    for (const auto& source : Variants(text.substr(start, next - start))) scores.push_back(ReadScore(source));
    start = next;
  }
  return scores;
}

}  // namespace sound
