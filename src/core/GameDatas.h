#pragma once

#include <string>
#include <string_view>

#include "analytics/Vocabulary.h"
#include "base/Json.h"
#include "core/data/GameTypes.h"

// Where the player is in this run of the app: the mode, the level, the last match. Every screen reads and
// writes it; nothing of it is saved.
class GameDatas {
 public:
  static GameDatas instance;

  // Once at the start: brings the saved records, the tables and the texts in, in the order in which they need
  // each other.
  void Init();

  // ---- The level being played
  ::GameMode GameMode = ::GameMode::SinglePlayer;
  // Its place in the order of its mode, counted from 0; the text is multiplayer's copy.
  int contestId = 0;
  std::string EventCount = "0";
  // The catalogue's id of the level last opened in each mode.
  int SinglePlayerEventID = 0, MultiPlayerEventID = 0, SuperStarStudioEventID = 0, SpecialEventID = 0,
      SpecialChallengeID = 0, VotingEventID = 0;
  std::string eventName, ThemeTagName;
  int HairColorNo = 0;
  int timeSpent = 0;

  // Over which the settings were opened.
  GameScreen SourceScreen = GameScreen::home;

  // ---- The last match, on a scale to 100
  float myCurrentScore = 0, botScore = 0;

  // ---- What the makers can switch by name; 1 is on. An empty text leaves what is there.
  Json DynamicClearButtonData, DynamicTWIRLOVisibilityData, DynamicInstaButtonVisibilityData,
      DynamicBUDVisibilityData, DynamicPlayAndEarnToggleData, DynamicFreeRelevantToggleData;
  void UpdatePlayAndEarnValues(std::string_view json);
  void UpdateFreeRelevantValues(std::string_view json);
  // As the app brings them along.
  void ReadToggles();

  // In small letters; empty until it is known.
  std::string CurrentCountry;

  // Enough for saves and levels.
  static bool DiskSpaceAvailable();
  // A video for a reward was watched to its end: enough of them free the game of advertisements.
  static void ManageNoAdByVideo();
};
