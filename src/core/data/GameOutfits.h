#pragma once

#include "wardrobe/OutfitDatas.h"

// The game's own table of that category, also while an event with a wardrobe of its own is played.
const OutfitDatas& GameOutfits(MyGame::Category category);
