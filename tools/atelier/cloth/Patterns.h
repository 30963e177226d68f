#pragma once

#include "draw/Drawing.h"

// Patterns printed on cloth or woven into it. They repeat, and `size` makes them larger or smaller.
Pattern Dots(Colour colour, double size = 1);
Pattern Stripes(Colour colour, double size = 1);
Pattern Pinstripe(Colour colour, double size = 1);
Pattern Gingham(Colour colour, double size = 1);
Pattern Plaid(Colour colour, Colour lines, double size = 1);
Pattern Zigzag(Colour colour, double size = 1);
Pattern Houndstooth(Colour colour, double size = 1);
Pattern Leopard(Colour colour, Colour ground, double size = 1);
Pattern Floral(Colour petals, Colour hearts, double size = 1);
Pattern Hearts(Colour colour, double size = 1);
Pattern Lace(Colour colour, double size = 1);
// Mostly dust, and a few stars.
Pattern Sparkle(Colour dust, Colour brightDust, double size = 1);

// Weaves take the colour of their cloth.
Pattern Twill(Colour colour, double size = 1);
Pattern Rib(Colour colour, double size = 1);
Pattern Cable(Colour colour, double size = 1);
Pattern Quilt(Colour colour, double size = 1);
Pattern Scales(Colour colour, double size = 1);
