#pragma once

#include "content/JsonText.h"
#include "content/Levels.h"

// A level as the game's tables have it.

JsonText IdsOf(const GameLevel::Items& items);
JsonText CatalogueRow(const GameLevel& level);
JsonText ArchivesRow(const GameLevel& level);
// The keys of the customer's own words, then of what to look for.
JsonText WishesRow(const GameLevel& level, const std::string& textPrefix);
