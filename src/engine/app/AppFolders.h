#pragma once

#include <string>

// Where the game finds what it brought along.
struct AppFolders {
  std::string assets;  // what designers write: scenes, texts, tables
  std::string art;     // what was drawn and composed when the game was built

  // Both belong to the repository that the program was built in, wherever that lies by now. Throws
  // std::runtime_error when it isn't in one, or when the art hasn't all been made.
  static AppFolders Find();
};
