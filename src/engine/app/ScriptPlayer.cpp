#include "engine/app/ScriptPlayer.h"

#include <cstdio>
#include <fstream>
#include <iterator>
#include <stdexcept>

#include "base/Clock.h"
#include "engine/app/App.h"

namespace {

std::vector<CommandForm> Forms() {
  std::vector<CommandForm> forms;
  for (const ScriptCommandKind& kind : ScriptCommandKinds()) forms.push_back(kind.form);
  return forms;
}

std::vector<ScriptCommand> Read(const std::string& path) {
  std::ifstream file(path);
  const std::string text(std::istreambuf_iterator<char>(file), {});
  if (!file) throw std::runtime_error("the script " + path + " can't be read");
  try {
    return ReadScript(text, Forms());
  } catch (const std::invalid_argument& mistake) {
    throw std::runtime_error(path + ":" + mistake.what());
  }
}

}  // namespace

ScriptPlayer::ScriptPlayer(Continuation& run) : stage_{run, {}}, script_(Read(run.options.script)) {}

bool ScriptPlayer::Play() {
  if (stage_.hands.busy()) stage_.hands.Move();
  while (!stage_.ends && !AtEnd()) {
    if (stage_.hands.busy() || !Try(Next())) return true;
    stage_.tries = 0;
    ++stage_.run.nextCommand;
  }
  return stage_.hands.busy();
}

bool ScriptPlayer::Try(const ScriptCommand& command) {
  const ScriptCommandKind& kind = ScriptCommandKinds()[command.form];
  if (App::Paused() && kind.trait != ScriptCommandKind::InBackgroundToo)
    Fail(command, "the game is in the background; resume it first");
  if (stage_.tries == 0) triedSince_ = Clock::RealTime();
  stage_.waited = Clock::RealTime() - triedSince_;
  const std::string obstacle = kind.tryIt(command, stage_);
  ++stage_.tries;
  if (obstacle.empty()) return true;
  const bool isSaid = kind.trait == ScriptCommandKind::PatienceMayBeSaid && command.seconds;
  if (stage_.waited >= (isSaid ? *command.seconds : kind.patience)) Fail(command, obstacle);
  return false;
}

void ScriptPlayer::Fail(const ScriptCommand& command, const std::string& reason) {
  const RunOptions& options = stage_.run.options;
  SaveShot(options, "failed");
  throw std::runtime_error(options.script + ":" + std::to_string(command.line) + ": " + command.source +
                           ": " + reason);
}

std::string ScriptPlayer::Help() {
  std::string help =
      "\nIn a script, one a line (# begins a comment, names may be the tail of a path and have an index: "
      "row[2]/price):\n\n";
  for (const CommandForm& form : Forms()) {
    char line[160];
    const std::string written = std::string(form.name) + " " + std::string(form.arguments);
    std::snprintf(line, sizeof line, "  %-26s %s\n", written.c_str(), std::string(form.help).c_str());
    help += line;
  }
  return help;
}
