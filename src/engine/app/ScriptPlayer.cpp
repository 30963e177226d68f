/*
 * Turns a script and the steps it shares into one flat list of commands, and plays that list frame
 * by frame. Play looks for logged errors, moves the hands on, then runs commands until one has to
 * wait or the hands are busy. The position is kept in the Continuation, so that a new life of the
 * process, which reads the script again, goes on at the same index. Whatever goes wrong during
 * play ends in Fail, which throws.
 */
#include "engine/app/ScriptPlayer.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <mutex>
#include <stdexcept>
#include <utility>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Log.h"
#include "engine/app/App.h"

namespace {

std::vector<CommandForm> Forms() {
  std::vector<CommandForm> forms;
  // Keeps the order of the table, because the reader's index into these forms is used as an index
  // into the kinds.
  for (const ScriptCommandKind& kind : ScriptCommandKinds()) forms.push_back(kind.form);
  return forms;
}

bool Is(const ScriptCommand& command, std::string_view name) {
  return ScriptCommandKinds()[command.form].form.name == name;
}

std::string PlaceOf(const ScriptCommand& command) {
  // Together with a reason this reads "run.script:7: tap play: there is no play".
  return command.file + ":" + std::to_string(command.line) + ": " + command.source + ": ";
}

std::vector<ScriptCommand> ReadFile(const std::string& path) {
  std::ifstream file(path);
  const std::string text(std::istreambuf_iterator<char>(file), {});
  // Reading through the buffer's iterators leaves the stream's state alone, so this tells whether
  // the file could be opened; an empty one passes.
  if (!file) throw std::runtime_error("the script " + path + " can't be read");
  try {
    return ReadScript(text, Forms());
  } catch (const std::invalid_argument& mistake) {
    // The mistake already begins with its line number, which completes PATH:LINE.
    throw std::runtime_error(path + ":" + mistake.what());
  }
}

// With the lines of shared steps in the place of each "do".
std::vector<ScriptCommand> Read(const RunOptions& options, const std::string& path, int depth = 0) {
  constexpr int deepest = 8;
  std::vector<ScriptCommand> script;
  for (ScriptCommand& command : ReadFile(path)) {
    command.file = path;
    try {
      // Checked while reading, so that a wrong setting is reported before anything is played.
      if (Is(command, "set")) AppSettings::Check(command.place.name, command.text);
      // The main script has depth 0, so steps may nest eight deep. This also ends steps that call
      // each other in a circle.
      if (Is(command, "do") && depth == deepest) throw std::invalid_argument("these steps never end");
      if (Is(command, "do") && !command.onlyWith.empty())
        throw std::invalid_argument("\"if\" is for one line");
    } catch (const std::invalid_argument& mistake) {
      throw std::runtime_error(PlaceOf(command) + mistake.what());
    }
    // The `do` stays in the list as a command that does nothing. An "if" on it would skip just
    // this one entry and not the inserted lines, hence the refusal above.
    script.push_back(command);
    if (!Is(command, "do")) continue;
    const auto steps = Read(options, FileOfScript(options, command.place.name + ".script"), depth + 1);
    // The steps are read once and copied: four lines done 3 times add 12 entries after the `do`.
    for (int i = 0; i < command.times; ++i) script.insert(script.end(), steps.begin(), steps.end());
  }
  return script;
}

// Workers log too.
std::mutex errorsMutex;
// Filled by the log listener and emptied by FailOnUnexpectedErrors, both under the mutex.
std::vector<std::string> errors;

}  // namespace

ScriptPlayer::ScriptPlayer(Continuation& run, const Game& game)
    : stage_{run, game, {}}, script_(Read(run.options, run.options.script)) {
  KeepLogOn();
  // Without a listener the list of errors stays empty, and Play's check finds nothing.
  if (!run.options.strict) return;
  SetLogListener([](LogKind kind, std::string_view text) {
    std::lock_guard lock(errorsMutex);
    if (kind >= LogKind::Error) errors.emplace_back(text);
  });
}

void ScriptPlayer::FailOnUnexpectedErrors() {
  std::unique_lock lock(errorsMutex);
  const std::vector<std::string> logged = std::exchange(errors, {});
  // Released before Fail can run: its picture may log an error of its own, and the listener would
  // then wait for this mutex forever.
  lock.unlock();
  // An `allow` works only once it is behind the current position: at index 4, from the moment
  // nextCommand is 5.
  const auto played = std::span(script_).first(std::min<size_t>(stage_.run.nextCommand, script_.size()));
  for (const std::string& error : logged) {
    const auto allows = [&](const ScriptCommand& each) {
      return Is(each, "allow") && error.find(each.text) != error.npos;
    };
    if (!script_.empty() && std::ranges::none_of(played, allows))
      Fail(AtEnd() ? script_.back() : Next(), "an error was logged: " + error);
  }
}

bool ScriptPlayer::Play() {
  FailOnUnexpectedErrors();
  // One step for each call, before new commands, so a gesture that ends here lets the next command
  // start in the same frame.
  if (stage_.hands.busy()) stage_.hands.Move();
  while (!stage_.ends && !AtEnd()) {
    if (stage_.hands.busy() || !Try(Next())) return true;
    // Tells Try and HasPressed that another command begins, with its own time and its own count of
    // refused presses.
    stage_.tries = 0;
    ++stage_.run.nextCommand;
  }
  // After the last command or `quit` the script goes on until the last gesture is finished.
  return stage_.hands.busy();
}

bool ScriptPlayer::Try(const ScriptCommand& command) {
  const ScriptCommandKind& kind = ScriptCommandKinds()[command.form];
  // Asked at each try: if the thing goes away while the command still waits, the command is passed
  // over instead of failing.
  if (!command.onlyWith.empty() && !IsThere(command.onlyWith)) return true;
  if (App::Paused() && kind.trait != ScriptCommandKind::InBackgroundToo)
    Fail(command, "the game is in the background; resume it first");
  if (stage_.tries == 0) triedSince_ = Clock::RealTime();
  stage_.waited = Clock::RealTime() - triedSince_;
  const std::string obstacle = kind.tryIt(command, stage_);
  ++stage_.tries;
  if (obstacle.empty()) return true;
  // "wait shop 5" replaces the 30 seconds of the table by 5. For `drag` and `sleep` the seconds
  // mean something else and don't touch the patience.
  const bool isSaid = kind.trait == ScriptCommandKind::PatienceMayBeSaid && command.seconds;
  if (stage_.waited >= (isSaid ? *command.seconds : kind.patience)) Fail(command, obstacle);
  return false;
}

void ScriptPlayer::Fail(const ScriptCommand& command, const std::string& reason) {
  const RunOptions& options = stage_.run.options;
  // Taken before the throw, while the screen still shows what went wrong. The result is ignored so
  // that the reason gets out in any case.
  SaveShot(options, "failed");
  throw std::runtime_error(PlaceOf(command) + reason);
}

std::string ScriptPlayer::Help() {
  std::string help =
      "\nIn a script, one a line (# begins a comment, names may be the tail of a path and have an index: "
      "row[2]/price):\n\n";
  for (const CommandForm& form : Forms()) {
    char line[160];
    const std::string written = std::string(form.name) + " " + std::string(form.arguments);
    // %s needs a terminating zero, which a string_view doesn't promise, hence the copies. A line
    // holds at most 159 characters with its line break.
    std::snprintf(line, sizeof line, "  %-26s %s\n", written.c_str(), std::string(form.help).c_str());
    help += line;
  }
  return help + "  if NAME …                  any of these, only while that is there\n";
}
