#pragma once

#include "draw/Drawing.h"
#include "work/Order.h"

constexpr int headlineWidth = 1000, headlineHeight = 560;
// The game's name, hanging from a hanger.
Drawing DrawHeadline();

// What invites the player: the title, the cards of the modes, the offers, and the opponents' faces, as
// posters/NAME.webp. More pictures of the offers go to the content server.
void MakePosters(const Order& order);
