#pragma once

#include "state/facades/ZelqPlayerState.h"

// True once in a player's life. The flag is one of the saved ones; it is set on the way, and saved at once.
template <class Flag>
bool IsFirstTime(const Flag& flag) {
  if (flag == 1) return false;
  flag = 1;
  ZelqPlayerState::Save(false);
  return true;
}
