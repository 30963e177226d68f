#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"

// How the command line wants this run to be.
struct RunOptions {
  std::string script;  // a file of commands that plays the game; empty: a person does
  std::string shots = "shots";
  std::string data;  // the folder of everything that the game keeps; empty: the player's own, a fresh one for
                     // a script
  std::string scene;
  int width = 0, height = 0;  // 0: as large as the screen allows
  bool realTime = false;
  bool strict = false;  // an error in the log fails the script
  bool help = false;
  std::vector<std::string> settings;  // each KEY=VALUE
  FIELDS(script, shots, data, scene, width, height, realTime, strict, help, settings)

  // Throws std::invalid_argument with a sentence on what is wrong.
  static RunOptions Of(int count, const char* const* arguments);
  static std::string_view Help();

  // A later value for the same key takes the earlier one's place.
  void Set(const std::string& key, const std::string& value);
};
