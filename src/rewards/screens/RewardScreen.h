#pragma once

#include <functional>

#include "rewards/screens/GiftReveal.h"
#include "ui/BackKey.h"

// What the screens of the daily reward and of the free gift have in common: a window over the screen that
// opened it, and the way out.
class RewardScreen : public GiftReveal {
 public:
  FIELDS(OnClickCloseButton)

  // The back key too.
  virtual void OnClickCloseButton() = 0;

 protected:
  explicit RewardScreen(BackRank rank) : rank_(rank) {}

  void OnCreate() override;

  // With its closing motion; only the first call counts.
  void Leave(std::function<void()> then);
  bool IsLeaving() const { return !leaving_.ended(); }

 private:
  Routine Shrink(std::function<void()> then);

  BackRank rank_;
  Running leaving_;
};
