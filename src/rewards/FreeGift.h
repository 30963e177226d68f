#pragma once

#include <string_view>

#include "rewards/RewardType.h"

// One of the two gifts that the player may choose from whenever `RewardSystem` has one waiting.
struct FreeGift {
  bool isVip = false;
  int amount = 0;

  // The amounts go round their tables.
  static FreeGift Free(int counter);
  static FreeGift Vip(int counter);

  bool IsCoin() const;
  std::string_view Name() const { return isVip ? "vip_gift" : "free_gift"; }
  Zelq::RewardType Times(int times) const;

  // Pays it and begins the wait for the next, in one step.
  void Take() const;
  void PayMore(int times) const;
  // After a video; the next wait can't be skipped, unless it is seen to end.
  static void SkipTheWait();

  // ---- What the reports of videos tell of the gift screen
  enum class Layout { None, First, Second };
  static inline Layout openLayout = Layout::None;
  static inline std::string_view giftSelected;
  static inline bool isVIPButtonTapped = false;
};
