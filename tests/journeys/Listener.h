#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "base/Json.h"

// Hears what a run of the game tells the analytics service, as somebody would who draws conclusions from it,
// and notes what can't be so. It knows no journey: only the game's tables of levels, and what it has heard.
class Listener {
 public:
  // The folder with the game's tables.
  explicit Listener(const std::string& art);

  // The outbox, line by line.
  void Hear(const Json& line);
  // Each with the report and a reason.
  const std::vector<std::string>& contradictions() const { return contradictions_; }

 private:
  struct Level {
    std::string mode, theme;
    int64_t number, id;
  };
  struct Report;

  void Judge(const Report& report);
  void Remember(const Report& report);

  // ---- The rules
  bool IsOneLevel(const Report& report);
  bool IsInHand(const Report& report) const;
  bool IsBeingPlayed(const Report& report) const;
  bool HasOnePrice(const Report& report);
  bool IsAccountedFor(const std::string& key, const Json& value);

  // By their names. No two have the same one.
  std::map<std::string, Level> levels_;

  // ---- What is known by now
  // A script has opened a scene without walking there, so anything may be in hand.
  bool wasPutThere_ = false;
  // Shows everything out of its turn.
  bool isAGallery_ = false;
  // Of the report before.
  std::string kind_, mode_;
  // The number that was last named in each mode.
  std::map<std::string, int64_t> inHand_;
  // The level that was begun last, unless she left it, and whether its result has come.
  std::optional<std::pair<std::string, int64_t>> played_;
  bool isOver_ = false;
  // Of the levels of events and challenges, which aren't in the tables.
  std::map<std::string, std::string> names_;
  // Of items.
  std::map<std::string, std::string> prices_;
  // By currency: what the player had, and the amounts that were told since that changed.
  std::map<std::string, int64_t> balances_;
  std::map<std::string, std::set<int64_t>> amounts_;

  std::vector<std::string> contradictions_;
};
