#include "ui/currency/RewardMultiplier.h"

#include <algorithm>

#include "state/facades/ZelqGameConstants.h"

int NextRewardMultiplier(int otherwise) {
  const std::vector<int>& sequence = ZelqGameConstants::GetRewardDoubleSequence();
  if (sequence.empty()) return otherwise;
  int& next = ZelqGameConstants::RewardDoubleSequenceCount;
  const size_t place = static_cast<size_t>(next) % sequence.size();
  next = static_cast<int>((place + 1) % sequence.size());
  return std::max(sequence[place], 1);
}
