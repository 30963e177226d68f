#pragma once

#include "content/JsonText.h"
#include "content/Levels.h"

// A level as the game's tables have it.

JsonText IdsOf(const GameLevel::Items& items);
JsonText CatalogueRow(const GameLevel& level);
JsonText ArchivesRow(const GameLevel& level);
// What the look must have, by the keys of the texts.
JsonText WishesRow(const GameLevel& level);
