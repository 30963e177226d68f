#include "voting/RewardsPack.h"

#include "base/Saturate.h"
#include "voting/VotingUtils.h"

namespace Zelq::Voting {

int TotalOf(const std::vector<Pack>& packs, MyGame::CurrencyType currency) {
  int total = 0;
  for (const Pack& pack : packs)
    if (pack.currencyType == currency) total = SaturatedSum(total, pack.amount);
  return total;
}

std::vector<Pack> PrizeFor(int score, const std::vector<RewardsPack>& bands) {
  std::vector<Pack> prize;
  for (const RewardsPack& band : bands) {
    if (VotingUtils::IsScoreInRange(score, VotingUtils::GetScoreRangeByPackType(band.packType)))
      prize.insert(prize.end(), band.awards.begin(), band.awards.end());
  }
  return prize;
}

}  // namespace Zelq::Voting
