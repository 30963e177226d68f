#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Result.h"
#include "state/Wallet.h"

struct ScratchCardVariables {
  // The remote list of prizes; empty without one.
  static inline std::string ScratchCardRewardData;
};

// One of the things that a cell of a scratch card can show.
struct PrizeItem {
  enum class Look { Image, Text, ValueAndImage, LabelAndImage };
  std::string prizeName;
  int prizeValue = 0;
  std::string label;
  Look look = Look::ValueAndImage;

  bool IsVoid() const;
  // The name tells the currency.
  Wallet::Amount Amount() const;
};

// What scratch cards are filled from.
struct PrizeList {
  static constexpr int matches = 3;
  int numberOfPrizesDisplay = 0;  // cells
  std::vector<PrizeItem> allPrizes;

  // Only a list from which every card can be filled.
  static Result<PrizeList> Parse(std::string_view json);
  // The remote list where that can be used, else the built-in one.
  static PrizeList Current();

  // The index of the next prize in the list's order, which this moves on.
  int GeneratePrize() const;
  // For each cell an index: the winner's three times, no other more than twice.
  std::vector<int> GenerateFill(int winner) const;
};
