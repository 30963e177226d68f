#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/data/GameTypes.h"
#include "platform/Pictures.h"

// The picture of a look that was handed in. All that is known of it stands in its name:
// "QMST_12_7.5_3.png.bytes" is level 12 with a score of 7.5, the third in its folder.
struct ProfileFile {
  GameMode gameMode = GameMode::SinglePlayer;
  std::string filePath;  // in the data folder
  int sequence = 0;
  int level = 0;  // its position; 0 for one that isn't in the mode's order
  float score = 0;

  // None: the name has too few parts. One that is no number counts as 0.
  static std::optional<ProfileFile> Parse(const std::string& filePath, GameMode gameMode);
  // Oldest first.
  static std::vector<ProfileFile> List(GameMode gameMode);

  int LevelId() const;
  // The level's; without one the mode's.
  std::string Name() const;
  // "Score 8/10"
  std::string ScoreText() const;

  // ---- On any thread. Empty: the file is missing or broken
  Pixels Read() const;
  // Half as wide and half as high.
  static Pixels Halved(const Pixels& picture);
  // Old versions kept small pictures of the model alone.
  static bool LacksBackground(const Pixels& picture) { return picture.width <= 600; }
};
