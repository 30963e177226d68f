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

Pattern WideStripes(Colour colour, Colour other, double size = 1);
Pattern Checkerboard(Colour colour, double size = 1);
Pattern Argyle(Colour colour, Colour other, double size = 1);
Pattern Herringbone(Colour colour, double size = 1);
Pattern Tweed(Colour colour, Colour other, double size = 1);
Pattern FairIsle(Colour colour, Colour other, double size = 1);
Pattern Zebra(Colour colour, double size = 1);
Pattern Camouflage(Colour colour, Colour other, double size = 1);
Pattern Watercolour(Colour colour, Colour other, double size = 1);

// Prints with motifs.
Pattern Roses(Colour petals, Colour leaves, double size = 1);
Pattern Daisies(Colour petals, Colour hearts, double size = 1);
Pattern Sprigs(Colour petals, Colour leaves, double size = 1);
Pattern PalmLeaves(Colour leaves, Colour other, double size = 1);
Pattern Hibiscus(Colour petals, Colour leaves, double size = 1);
Pattern Cherries(Colour fruit, Colour leaves, double size = 1);
Pattern Lemons(Colour fruit, Colour leaves, double size = 1);
// Of a watermelon.
Pattern Seeds(Colour colour, double size = 1);
Pattern Butterflies(Colour wings, Colour other, double size = 1);
Pattern Stars(Colour colour, double size = 1);
Pattern Moons(Colour colour, Colour other, double size = 1);
Pattern Snowflakes(Colour colour, double size = 1);
Pattern Paisley(Colour colour, Colour other, double size = 1);
Pattern Damask(Colour colour, double size = 1);
Pattern Tiles(Colour colour, Colour other, double size = 1);
Pattern Ikat(Colour colour, Colour other, double size = 1);
Pattern Feathers(Colour colour, Colour other, double size = 1);

// Weaves take the colour of their cloth.
Pattern Twill(Colour colour, double size = 1);
Pattern Rib(Colour colour, double size = 1);
Pattern Cable(Colour colour, double size = 1);
Pattern Quilt(Colour colour, double size = 1);
Pattern Scales(Colour colour, double size = 1);
