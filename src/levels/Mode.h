#pragma once

#include <memory>
#include <optional>
#include <string_view>

#include "core/data/GameTypes.h"
#include "levels/EventInfo.h"
#include "levels/LevelTables.h"

// Where a level is described. Events and challenges borrow rows of the other modes' catalogues.
struct CatalogueRow {
  const EventsContestScriptableObject& catalogue;
  GameMode owner;
  int id;
};

// One way to play: where its levels come from, and where their progress is kept. What two subsystems ask of a
// mode is asked here; the words of one screen are a `ByMode` table beside that screen.
//
// A level goes by its position in the mode's order, counted from 0, or by its id, which is called `level`.
class Mode {
 public:
  // Single player until the player has chosen a mode.
  static Mode& Of(GameMode mode);
  static Mode& Played();
  // Null for the opponents' looks, which no mode keeps.
  static Mode* Keeping(MyGame::EventCategory family);

  const GameMode id;
  const MyGame::EventCategory family;
  const std::string_view listScene;
  // In the data folder: "Profile/SinglePlayer".
  const std::string_view photographs;

  // ---- Its levels
  virtual LevelTables& Tables() const = 0;
  // Empty while the mode has no levels.
  const EventsContestScriptableObject& Catalogue() const;
  virtual CatalogueRow Row(int level) const { return {Catalogue(), id, level}; }
  // Beyond the order, its last level.
  virtual int LevelAt(int position) const;
  // 0 for a level that isn't in the order.
  int PositionOf(int level) const;
  // How many there are.
  virtual int MaxLevel() const = 0;
  // Events and challenges have levels of three kinds, each played as one of the other modes is.
  virtual GameMode PlayedAs(int /*level*/) const { return id; }
  bool HasOpponent(int level) const { return PlayedAs(level) == GameMode::Multiplayer; }
  virtual float CoinMultiplier(int position) const;
  virtual float ScoreMultiplier(int position) const;

  // ---- How far the player has come
  // Null while there is nowhere to keep them: no event has been entered.
  virtual EventInfos* Looks() const = 0;
  // Different levels.
  virtual int LevelsPlayed() const = 0;
  // The same over all events, or all challenges, of the set.
  virtual int UniqueLevelsPlayed() const { return LevelsPlayed(); }
  // With the replays, where the mode counts them.
  virtual int Plays() const { return LevelsPlayed(); }
  // As soon as the level in hand is scored: at the start of its duel, or with its result.
  virtual void BookStars(int /*stars*/, bool /*isWin*/) {}
  // Counts the level in hand when its result is shown, also a replayed one.
  virtual void BookResult(int /*stars*/) {}

  // ---- The level in hand
  virtual int Position() const;
  // The one that was last opened in this mode.
  virtual int& SelectedLevel() const = 0;
  // The position of the level last opened, once this run of the app has opened one.
  std::optional<int> opened;
  // Reports speak of this level from now on. It may be one whose looks are voted on.
  void Open(int position);
  // The one way into a level: makes this the mode being played and the level the one in hand, with its
  // header and its model's skin. `GameManager::StartLevel` follows.
  virtual void Select(int position);

  // A look has been handed in: the mode counts that. `wasCompleted`: it is a replay.
  virtual void BookSubmit(bool /*wasCompleted*/) {}

  virtual ~Mode() = default;

 protected:
  // Each mode is one object in a file of its own, and makes itself known by being there.
  Mode(GameMode mode, MyGame::EventCategory looks, std::string_view scene, std::string_view folder);

  // A new level is; so is any replay when only one level is left.
  bool IsProgress(bool wasCompleted) const;
  // Lets the list open at the level after those played.
  void TurnToNextLevel() const;
  static void TurnToPageAfter(int levels);
};
