#pragma once

#include <cstdint>
#include <span>

#include "base/Saturate.h"

// What a level pays: its own prize, and a bonus for a duel that was won.
struct Payout {
  int rewardCoins = 0, rewardDiamonds = 0, bonusCoins = 0, bonusDiamonds = 0;
  friend bool operator==(const Payout&, const Payout&) = default;

  int Coins() const { return SaturatedSum(rewardCoins, bonusCoins); }
  int Diamonds() const { return SaturatedSum(rewardDiamonds, bonusDiamonds); }
  // With its bonus, as one prize.
  Payout Times(int multiplier) const {
    return {Saturated<int>(int64_t{multiplier} * Coins()), Saturated<int>(int64_t{multiplier} * Diamonds())};
  }

  // The score is on a scale to 10.
  static Payout For(float score, float coinMultiplier, std::span<const int> diamondsPerScore, bool isDuelWon);
};

// The score as a whole number; halves go to the even one.
int StarsOf(float score);
