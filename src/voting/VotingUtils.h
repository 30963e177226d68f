#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "core/data/GameTypes.h"

namespace Zelq::Voting {

// How the voting mode puts things into words.
class VotingUtils {
 public:
  // What is left, in its largest unit and the player's language: "2 days".
  static std::string GetTimerText(int64_t seconds);
  // "51h 5m", "3m 7s"
  static std::string GetTimerInShortText(int64_t seconds);

  // From 0 for "pack_1"; an unknown name counts as that one.
  static size_t BandOf(std::string_view packType);
  // "6-7"
  static std::string_view GetScoreRangeDisplayText(std::string_view packType);
  struct Range {
    int start, length;
  };
  static Range GetScoreRangeByPackType(std::string_view packType);
  static bool IsScoreInRange(int score, Range range) {
    return score >= range.start && score < range.start + range.length;
  }

  // ---- The words of the game's server
  static MyGame::CurrencyType GetCurrencyType(std::string_view text);
  enum class LevelType { SP, MP, SS };
  static LevelType ConverAPIModeToLevelType(std::string_view mode);
};

}  // namespace Zelq::Voting
