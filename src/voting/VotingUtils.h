#pragma once

#include <cstdint>
#include <string>

namespace Zelq::Voting {

// How the voting mode puts things into words.
class VotingUtils {
 public:
  // What is left, in its largest unit and the player's language: "2 days".
  static std::string GetTimerText(int64_t seconds);
  // "51h 5m", "3m 7s"
  static std::string GetTimerInShortText(int64_t seconds);
};

}  // namespace Zelq::Voting
