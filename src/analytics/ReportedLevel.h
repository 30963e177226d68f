#pragma once

#include <string>

#include "core/data/GameTypes.h"

// A level as reports tell it.
struct ReportedLevel {
  GameMode mode = GameMode::NONE;
  int number = 1;
  // Empty until a level of the mode was opened in this run of the app.
  std::string name, theme;

  static ReportedLevel Of(GameMode mode, int position);
  // The last one that was opened in the mode being played.
  static ReportedLevel InHand();
  // The one whose result was shown last, also in an earlier run.
  static ReportedLevel LastPlayed();
};
