#pragma once

#include <span>
#include <string>
#include <vector>

#include "core/data/GameTypes.h"

class EventInfo;

// What a look must have before it can be shown. Of the mode's list only the categories count that the level
// offers.
namespace MandatoryItems {

using CategoryList = std::vector<MyGame::Category>;

// In the level being played.
bool IsMandatory(MyGame::Category category);

// Something of it is worn.
bool IsStyled(MyGame::Category category, const EventInfo& look);

// The mandatory ones among those offered that the look has nothing of, in their order. `mandatory`: names.
CategoryList Missing(std::span<const MyGame::Category> offered, std::span<const std::string> mandatory,
                     const EventInfo& look);
// The same for the player's look in the level being played.
CategoryList Missing();

// For reports: "dress, shoes".
std::string Names(std::span<const MyGame::Category> categories);

}  // namespace MandatoryItems
