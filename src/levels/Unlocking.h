#pragma once

#include <functional>

#include "core/data/GameTypes.h"

// What the modes that have to be unlocked share.

// How the player is told that there is more to play: at the end of a level, or in a popup.
enum class ShowUnlockedType { NONE, SLAB, POPUP };

// What it costs to open a mode at once: the player pays for the videos that are still missing.
int PriceOfVideos(int missing, MyGame::CurrencyType currency);
// Only coins and diamonds are charged, and `open` reaches the disk with the payment. Nothing happens when the
// player has less.
void PayForVideos(int missing, MyGame::CurrencyType currency, const std::function<void()>& open);
