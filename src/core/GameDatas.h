#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "analytics/Vocabulary.h"
#include "base/Json.h"
#include "base/Request.h"
#include "core/data/GameTypes.h"
#include "engine/graphics/Sprite.h"
#include "wardrobe/Table.h"

// Where the player is in this run of the app: the mode, the level, the last match. Every screen reads and
// writes it; nothing of it is saved.
class GameDatas {
 public:
  static GameDatas instance;

  // Once at the start: brings the saved records, the tables and the texts in, in the order in which they need
  // each other.
  void Init();
  // Has the large files for it read off the frame. It then takes a moment only.
  static std::vector<Request<Nothing>> ReadAhead();

  // ---- The level being played
  ::GameMode GameMode = ::GameMode::SinglePlayer;
  // Its place in the order of its mode, counted from 0; the text is multiplayer's copy.
  int contestId = 0;
  std::string EventCount = "0";
  // The catalogue's id of the level last opened in each mode.
  int SinglePlayerEventID = 0, MultiPlayerEventID = 0, SuperStarStudioEventID = 0, SpecialEventID = 0,
      SpecialChallengeID = 0, VotingEventID = 0;
  // Empty while the level's own isn't on the device.
  static SpritePointer mainEventHeaderSprite;
  static void AssignEventHeaderSprite(int level, ::GameMode gameMode);
  // Of the level last opened in this run, whatever its mode: its name and its theme, for reports.
  std::string eventName, ThemeTagName;
  int HairColorNo = 0;
  int timeSpent = 0;

  // Over which the settings were opened.
  GameScreen SourceScreen = GameScreen::home;

  // ---- The last match, on a scale to 100
  float myCurrentScore = 0, botScore = 0;
  // What the opponent wears, and what the player may buy of somebody else's look.
  std::vector<Table> BotLook, purchasableItems;
  std::string onlineInGameBG;  // behind the winner
  // Multiplayer's list of levels keeps its order here.
  std::map<int, std::string> playedEventSort;

  // ---- What screens leave for each other
  // The language was chosen in the settings, and the texts have changed already.
  static inline bool isSetting = false;
  // For whom the next video counts, and what follows when it was watched after a search for one.
  static std::string video_count_source;
  std::function<void()> OnRewardVideoWatched;

  // ---- What the makers can switch by name; 1 is on. An empty text leaves what is there.
  Json DynamicClearButtonData, DynamicTWIRLOVisibilityData, DynamicInstaButtonVisibilityData,
      DynamicBUDVisibilityData, DynamicPlayAndEarnToggleData, DynamicFreeRelevantToggleData;
  void UpdateClearButtonData(std::string_view json);
  void UpdateTwirloVisibleValues(std::string_view json);
  void UpdateInstaButtonVisibleValues(std::string_view json);
  void UpdateBUDVisiblevalues(std::string_view json);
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
