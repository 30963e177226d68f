#pragma once

#include <optional>

#include "base/Request.h"
#include "engine/graphics/Sprite.h"
#include "levels/Mode.h"

class SetHandler;
class SpecialEventLevelsData;
struct EntryProgression;
struct HairColorConfiguration;
struct SetProgression;

// Special events and challenges as ways to play: their levels and their progress are those of the entry that
// the player has chosen. A level's id is its position. It is either new, or a level of another mode in all
// but its progress.
class SetMode : public Mode {
 public:
  // Null for the other modes.
  static SetMode* Of(GameMode mode);
  // The levels of the chosen entry; null in the other modes, and until it has been entered.
  static SpecialEventLevelsData* LevelsOf(GameMode mode);
  // The same, but only when it brings new levels.
  static SpecialEventLevelsData* NewLevelsOf(GameMode mode);
  // Those of the entry being played, if it brings any; else the game's own.
  static const HairColorConfiguration& HairColors();
  // The theme of the level in hand. Only in these modes a theme puts something into the model's hands.
  static MyGame::SubCategory ThemeOfProps();

  LevelTables& Tables() const override;
  CatalogueRow Row(int level) const override;
  int LevelAt(int position) const override { return position; }
  int MaxLevel() const override { return maxLevel_; }
  void SetMaxLevel(int count) const { maxLevel_ = count; }
  GameMode PlayedAs(int level) const override;
  float CoinMultiplier(int position) const override;

  // The level of another mode that it reuses, or that a new one resembles.
  CatalogueRow BaseRow(int level) const;
  // The level's own picture. None: it shows that of the level it reuses.
  std::optional<Request<SpritePointer>> Header(int level) const;
  // The key of its own "eventname" or "eventdescription". Empty: it borrows that text.
  std::string TextKey(int level, std::string_view part) const;
  // The same key whether or not titles are borrowed, for reports.
  std::string OwnTextKey(int level, std::string_view part) const;

  EventInfos* Looks() const override;
  int LevelsPlayed() const override;
  int UniqueLevelsPlayed() const override;
  int Plays() const override;
  void BookSubmit(bool wasCompleted) override;
  void BookStars(int stars, bool isWin) override;
  void BookResult(int stars) override;

 protected:
  // What differs between the two.
  struct Counts {
    int &maxLevel, &levelsThisSession;
    const char* lastPlayed;
  };
  SetMode(GameMode mode, MyGame::EventCategory looks, std::string_view scene, std::string_view folder,
          const Counts& counts);

  virtual SetProgression& Progression() const = 0;
  virtual CatalogueRow NewRow(int level) const = 0;
  virtual bool HasOwnHeaders(const EntryProgression& progress) const = 0;
  // Null while no set is available.
  EntryProgression* Progress() const;

 private:
  int &maxLevel_, &levelsThisSession_;
  const char* lastPlayed_;
};
