#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

// A command that scripts may use, and what follows its name: "FROM to TO [SECONDS]". Words in capitals stand
// for what the script's author fills in, the others for themselves.
struct CommandForm {
  std::string_view name, arguments, help;
};

// A thing on the screen by its name or, when that is empty, a point in pixels from the upper left corner.
struct ScriptPlace {
  std::string name;
  Vec2 point;
};

// One line of a script, understood.
struct ScriptCommand {
  std::string file;
  int line = 0;
  std::string source;    // as the author wrote it
  std::string onlyWith;  // after "if": what must be seen, or the line is passed over
  size_t form = 0;
  ScriptPlace place;
  std::vector<ScriptPlace> targets;
  std::string text;
  std::optional<double> seconds;
  int times = 1;
};

// Reads a whole script before any of it is played. Throws std::invalid_argument, "LINE: what is wrong".
std::vector<ScriptCommand> ReadScript(std::string_view text, std::span<const CommandForm> forms);
