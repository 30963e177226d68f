/*
 * Reads a script's text into commands, checked against the forms that the caller supplies.
 * ReadScript cuts the text into lines and drops comments, ReadLine finds the form by the command's
 * name, and ReadArguments walks through the form's kinds and the line's words side by side. Words
 * does the splitting for both of them. Errors are thrown as std::invalid_argument from deep inside
 * and gain the expected form and the line number on their way out.
 */
#include "engine/app/Script.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <stdexcept>

namespace {

// Accepts a text only if all of it is a number: "1.5" is, "1.5s" and "+2" aren't. from_chars also
// reads "inf" and "nan", hence the test for finite values.
std::optional<double> NumberFrom(std::string_view text) {
  double number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (text.empty() || error != std::errc{} || end != text.data() + text.size()) return std::nullopt;
  return std::isfinite(number) ? std::optional(number) : std::nullopt;
}

// "+26h", "-1d12h": seconds.
std::optional<double> SpanFrom(std::string_view text) {
  // The shortest span has three characters, a sign, a digit and a unit.
  if (text.size() < 3 || (text[0] != '+' && text[0] != '-')) return std::nullopt;
  const double sign = text[0] == '-' ? -1 : 1;
  double seconds = 0;
  for (text.remove_prefix(1); !text.empty();) {
    constexpr std::string_view units = "smhd";
    constexpr double lengths[] = {1, 60, 3600, 86400};
    // Each round takes one number and its unit. "-1d12h" adds 1 * 86400 and 12 * 3600, and the
    // sign makes it -129600. Digits without a unit after them, as in "+26", are refused.
    const size_t unit = text.find_first_of(units);
    if (unit == text.npos) return std::nullopt;
    const std::optional<double> number = NumberFrom(text.substr(0, unit));
    if (!number) return std::nullopt;
    seconds += *number * lengths[units.find(text[unit])];
    text.remove_prefix(unit + 1);
  }
  return sign * seconds;
}

// The words of a line; one with blanks in it stands in quotes.
class Words {
 public:
  // Holds only a view, so the line must outlive it. Between calls rest_ begins with a word or is
  // empty, which is what makes empty() reliable.
  explicit Words(std::string_view line) : rest_(line) { SkipBlanks(); }

  bool empty() const { return rest_.empty(); }

  // Gives an empty string when nothing is left. Quotes have no escapes: the next quote mark ends
  // the word.
  std::string Take() {
    std::string_view word;
    if (rest_.starts_with('"')) {
      const size_t end = rest_.find('"', 1);
      if (end == rest_.npos) throw std::invalid_argument("a quote is opened and never closed");
      word = rest_.substr(1, end - 1);
      rest_.remove_prefix(end + 1);
    } else {
      word = rest_.substr(0, rest_.find_first_of(" \t"));
      rest_.remove_prefix(word.size());
    }
    SkipBlanks();
    return std::string(word);
  }

  bool TakeIf(std::string_view word) {
    // Tries on a copy, so a word that doesn't match stays where it is.
    if (Words(*this).Take() != word) return false;
    return Take(), true;
  }

  std::string TakeAll() { return std::string(std::exchange(rest_, {})); }

  std::optional<double> TakeNumber() {
    const std::string_view before = rest_;
    const std::optional<double> number = rest_.starts_with('"') ? std::nullopt : NumberFrom(Take());
    // What isn't a number is put back, so that TakePlace can read it as a name and messages can
    // quote it. A number in quotes counts as a name.
    if (!number) rest_ = before;
    return number;
  }

  // Two numbers are a point, everything else is a name.
  ScriptPlace TakePlace() {
    const std::string_view before = rest_;
    if (const std::optional<double> x = TakeNumber()) {
      if (const std::optional<double> y = TakeNumber())
        return {{}, {static_cast<float>(*x), static_cast<float>(*y)}};
      // For "3 door" the 3 has been taken already; going back makes it the name, and "door"
      // remains for the next argument.
      rest_ = before;
    }
    return {Take(), {}};
  }

 private:
  void SkipBlanks() { rest_.remove_prefix(std::min(rest_.find_first_not_of(" \t"), rest_.size())); }

  std::string_view rest_;
};

void ReadArgument(std::string_view kind, Words& words, ScriptCommand& command) {
  if (kind == "NAME" || kind == "KEY") {
    command.place.name = words.Take();
  } else if (kind == "PLACE" || kind == "FROM") {
    command.place = words.TakePlace();
  } else if (kind == "TO") {
    // Targets are chained by the word "to": "a to b to c" gives three, in that order.
    do command.targets.push_back(words.TakePlace());
    while (words.TakeIf("to"));
  } else if (kind == "TEXT") {
    // Takes the rest of the line as it stands, quotes and blanks included, so no kind that needs a
    // word can follow it.
    command.text = words.TakeAll();
  } else if (kind == "SECONDS") {
    command.seconds = words.TakeNumber();
    if (!command.seconds || *command.seconds < 0)
      throw std::invalid_argument("\"" + words.TakeAll() + "\" is no number of seconds");
  } else if (kind == "TIMES") {
    // Clamped before the cast, because a double too large for an int has no defined result. A
    // missing number becomes 0 and is refused below; 2.9 becomes 2.
    command.times = static_cast<int>(std::clamp(words.TakeNumber().value_or(0), 0., 1e6));
    if (command.times < 1) throw std::invalid_argument("\"" + words.TakeAll() + "\" is no number of times");
  } else if (kind == "SPAN") {
    const std::string span = words.Take();
    command.seconds = SpanFrom(span);
    if (!command.seconds)
      throw std::invalid_argument("a span of time is written like +26h, not \"" + span + "\"");
  } else if (words.Take() != kind) {
    // Any other kind is a fixed word of the form, which the line has to repeat exactly.
    throw std::invalid_argument("\"" + std::string(kind) + "\" is missing");
  }
}

void ReadArguments(const CommandForm& form, Words& words, ScriptCommand& command) {
  // The form is split by the same class as the line. "[SECONDS]" loses its brackets and is read
  // like SECONDS.
  for (Words kinds{form.arguments}; !kinds.empty();) {
    std::string kind = kinds.Take();
    const bool optional = kind.starts_with('[');
    if (optional) kind = kind.substr(1, kind.size() - 2);
    // The first optional argument that is absent ends the reading, so optional ones belong at the
    // end of a form.
    if (words.empty() && optional) return;
    if (words.empty()) throw std::invalid_argument("something is missing");
    ReadArgument(kind, words, command);
  }
  if (!words.empty()) throw std::invalid_argument("\"" + words.TakeAll() + "\" is too much");
}

ScriptCommand ReadLine(std::string_view line, std::span<const CommandForm> forms) {
  ScriptCommand command;
  command.source = line;
  Words words(line);
  std::string name = words.Take();
  // A line may begin with "if" and one more word, which is kept in onlyWith; the command's name
  // comes after them.
  if (name == "if") command.onlyWith = words.Take(), name = words.Take();
  while (command.form < forms.size() && forms[command.form].name != name) ++command.form;
  if (command.form == forms.size())
    throw std::invalid_argument("there is no command \"" + name + "\"; --help lists them");

  const CommandForm& form = forms[command.form];
  try {
    ReadArguments(form, words, command);
  } catch (const std::invalid_argument& error) {
    // Adds how the command is written, which is known only here; an unknown name has thrown before
    // and gets no such hint.
    throw std::invalid_argument(std::string(error.what()) + "; it is written: " + name + " " +
                                std::string(form.arguments));
  }
  return command;
}

}  // namespace

std::vector<ScriptCommand> ReadScript(std::string_view text, std::span<const CommandForm> forms) {
  std::vector<ScriptCommand> script;
  // Blank lines and comments count too, so the number agrees with what an editor shows.
  for (int number = 1; !text.empty(); ++number) {
    std::string_view line = text.substr(0, text.find('\n'));
    // The last line may lack its line break; without the limit, one character too many would be
    // removed.
    text.remove_prefix(std::min(line.size() + 1, text.size()));
    line.remove_prefix(std::min(line.find_first_not_of(" \t"), line.size()));
    // A comment after a command needs a blank on both sides of its mark, so "#" within a word
    // stays. This also cuts inside quotes.
    line = line.substr(0, line.find(" # "));
    // Also drops the carriage return of Windows line ends. If nothing but blanks is left, npos + 1
    // wraps to 0 and the line becomes empty.
    line = line.substr(0, line.find_last_not_of(" \t\r") + 1);
    if (line.empty() || line.starts_with('#')) continue;
    try {
      script.push_back(ReadLine(line, forms));
      script.back().line = number;
    } catch (const std::invalid_argument& error) {
      throw std::invalid_argument(std::to_string(number) + ": " + error.what());
    }
  }
  return script;
}
