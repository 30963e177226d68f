#pragma once

#include "accessories/Shoes.h"

// The pair as it stands in the shop window.
Drawing DrawPairInProfile(const Shoe& shoe);
