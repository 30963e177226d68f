#pragma once

#include <string>
#include <vector>

#include "engine/app/ScriptCommands.h"

// Plays the game as a person would, by the commands of a script: it sees what is on the screen and touches
// it. Like a person it has some patience: what can't be done yet, because something is still passing by, is
// tried again for a moment.
class ScriptPlayer {
 public:
  // Goes on where an earlier life of the process has ended. Throws std::runtime_error when the script can't
  // be read or understood.
  ScriptPlayer(Continuation& run, const Game& game);

  // Called in each frame. False: the script has come to its end. When a command fails it leaves the picture
  // failed.png, and throws std::runtime_error with the line and the reason.
  bool Play();

  // What scripts can do, for --help.
  static std::string Help();

 private:
  void FailOnUnexpectedErrors();
  const ScriptCommand& Next() const { return script_[static_cast<size_t>(stage_.run.nextCommand)]; }
  bool AtEnd() const { return stage_.run.nextCommand >= static_cast<int>(script_.size()); }
  // False: it has to be tried again.
  bool Try(const ScriptCommand& command);
  [[noreturn]] void Fail(const ScriptCommand& command, const std::string& reason);

  ScriptStage stage_;
  std::vector<ScriptCommand> script_;
  double triedSince_ = 0;
};
