#pragma once

#include "occasions/Occasion.h"

// Whether a new level of an occasion has it in its trays. What costs something lies in one occasion alone, so
// that nobody buys the same clothes with two packs; and where each level has a pack of its own, clothes and
// shoes lie in one level. Only hair, friends and places are for everybody. Showpieces come with no pack, and
// so they lie in none.
bool IsOffered(const GameItem& item, const Occasion& occasion, int level);
