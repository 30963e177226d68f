#pragma once

#include <string>

#include "core/data/GameTypes.h"

// The level that a report speaks of. Its mode, number, name and theme come together, so that they are always
// of the same one.
struct ReportedLevel {
  GameMode mode = GameMode::NONE;
  int number = 1;
  // Empty until a level of the mode was opened in this run of the app.
  std::string name, theme;

  static ReportedLevel Of(GameMode mode, int position);
  // The last one that was opened in the mode being played.
  static ReportedLevel InHand();
  // Before there is one, that of an earlier run.
  static ReportedLevel InHandOrLast();
};
