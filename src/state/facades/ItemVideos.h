#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "state/facades/Preference.h"

// What locked items cost in videos instead of money, and how prices are shown.
struct ItemVideos {
  // "1,234,567"; nothing for 0.
  static std::string NumericFormat(double value);
  // "$1,234.50"
  static std::string GetCurrencyWithSymbol(float amount);

  // What is left of a price after so many videos.
  static int CalculateItemCurrencyValue(int initialCurrencyValue, MyGame::CurrencyType type, int videoCount);
  static int GetItemPrice(int initialItemPrice, std::string_view itemName, MyGame::CurrencyType type,
                          int videoCount);
  // The videos that unlock an item of this price.
  static int CalculateVideoCount(int currencyValue, MyGame::CurrencyType type);
  // The steps of its discount, as reports count them: a single one is 0.
  static int CalculateRelayVideoCount(int currencyValue, MyGame::CurrencyType type);
  // Dear items are only sold for money.
  static bool UnlockItemVideoThreshold(int cost, MyGame::CurrencyType type);
  static constexpr Preference<int> item_unlock_options_threshold_coins{"item_unlock_options_threshold_coins",
                                                                       10'000};

  // Where the video for a free item of the level belongs, in the current mode.
  static const char* GetFreeRelevantPlacement();
};
