#pragma once

#include <memory>
#include <string>
#include <vector>

#include "content/Levels.h"
#include "occasions/Ornaments.h"
#include "work/Look.h"

enum class Twin { Event, Challenge };

// The game's numbers for where the levels come from.
enum class Origin { New, Exclusive };

// A level as it is written: a line as the base levels have, of any theme.
struct OccasionLine {
  Mode mode;
  std::string theme;
  std::string words;
  bool isLater = false;  // added when the occasion's pack was published
};

// How the occasion's wardrobe is sold.
struct PackPlan {
  enum Layout { None = -1, Plain, Showcase, WithLevels };
  Layout layout = None;
  bool isHotAndPerfect = false;
  double price = 0;  // until the store has told its own
  int coins = 0, diamonds = 0;
};

// A special event or a special challenge.
struct Occasion {
  Twin twin;
  int id;
  std::string title, description;

  const char* place;
  const char* colour;
  Ornament ornament;
  Look star;
  double height = 620;  // of the part of the place that is shown

  Origin origin = Origin::New;
  std::string collection = {};  // the theme of the wardrobe that only it has
  bool hasFilters = false;      // its trays of clothes and shoes hold only a choice
  std::vector<OccasionLine> lines;
  PackPlan pack = {};

  int version = 1;
  std::string endTime = "-1", nextStartTime = "-1";

  bool IsEvent() const { return twin == Twin::Event; }
  std::string Archive() const {
    return (IsEvent() ? "specialevent" : "specialchallenge") + std::to_string(id);
  }
};

// What runs at one time.
struct OccasionSet {
  Twin twin;
  int id;
  std::vector<Occasion> occasions;

  std::string Archive() const;
  // On the content server.
  std::string Folder() const;
  std::string LevelsFolder() const;
};

// The first of each twin comes with the app. The second is only on the server, where the journeys find it.
const std::vector<OccasionSet>& Sets();

// A line worked out.
struct OccasionLevel {
  Mode mode;
  const GameLevel* base;  // of the same kind: the game asks it for her skin, and whether only the face counts
  GameLevel level;        // its id is its place in the occasion
  std::string title, description;
  std::shared_ptr<const LevelLine> ownLine;  // to which the level points

  // What the tray shows of a category.
  GameLevel::Items Shown(const GameLevel::Tray& tray, const Occasion& occasion) const;
};
std::vector<OccasionLevel> LevelsOf(const Occasion& occasion);

constexpr const char* contentServer = "https://content.styling.example/";
