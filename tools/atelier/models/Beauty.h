#pragma once

#include "wardrobe/Item.h"

// Hair and make-up as things to wear, for every theme. Hair is grey, for the game to colour.
std::vector<Item> Hair();
std::vector<Item> MakeUp();
