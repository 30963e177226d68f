#pragma once

#include "draw/Drawing.h"

// Drawn around 0, 0 with a radius of 50, so that piles are made of the same pieces.
Drawing DrawCoin();
Drawing DrawDiamond();
Drawing DrawTicket();

// The colour on something round that is lit from the left.
Paint Across(double left, double right, Colour colour);
Drawing DrawBow(Point knot, Colour colour);
