#pragma once

#include <string_view>

#include "levels/EventInfo.h"
#include "wardrobe/OutfitDatas.h"

// Accessories and jewellery are worn on places of the body. Some leave no room for others.
namespace BodyPlaces {

// Items of these layers cover the hair.
constexpr int hijabLayer = 58, turbanLayer = 59;

// Takes off what can't be worn together with the item. To be called when the player puts it on.
void MakeRoomFor(EventInfo& look, MyGame::Category category, const OutfitInfo& item);

}  // namespace BodyPlaces
