#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/Fields.h"

// How far a player is: on this device, or in the copy in the cloud. It reads straight from a saved player
// state.
struct ProgressFoundData {
  int CoinBalance = 0, TicketBalance = 0, DiamondBalance = 0;
  int LevelsPlayed = 0, MultiPlayerLevelsPlayed = 0, SuperStatStudioLevelsPlayed = 0;
  FIELDS(CoinBalance, TicketBalance, DiamondBalance, LevelsPlayed, MultiPlayerLevelsPlayed,
         SuperStatStudioLevelsPlayed)

  static ProgressFoundData OfThisDevice();
  // None if it can't be read. Whoever takes a garbled copy has no balance below 0.
  static std::optional<ProgressFoundData> OfCopy(std::string_view json);

  int TotalLevels() const;
  bool Compare(const ProgressFoundData& other) const { return *this == other; }
  // In one of the things that count.
  bool IsGreaterThan(const ProgressFoundData& other) const;
  std::string ToString() const;

  friend bool operator==(const ProgressFoundData&, const ProgressFoundData&) = default;
};
