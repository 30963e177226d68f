#pragma once

#include <string_view>

#include "core/data/GameTypes.h"

// What the store gives for a video: diamonds, or else coins.
namespace FreeMoney {

int AmountOf(MyGame::CurrencyType currency);
std::string_view PlacementOf(MyGame::CurrencyType currency);
// Credits and reports it, and tells the player.
void VideoWatched(MyGame::CurrencyType currency);

}  // namespace FreeMoney
