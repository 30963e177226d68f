#pragma once

#include "trims/Trims.h"

// Small things that hang from earrings, necklaces and bracelets, or are pinned on.
enum class Charm {
  Gem,
  Drop,
  Pearl,
  Heart,
  Star,
  Moon,
  Sun,
  Flower,
  Leaf,
  Feather,
  Shell,
  Bow,
  Cherry,
  Butterfly,
  Snowflake,
  Bolt,
  Tassel,
  Disc,
  Key,
  Crown,
  Clover,
  Anchor,
  Bee,
  Strawberry,
  Lantern,
  Rose
};

// Drawn from its upper end downwards, about `size` wide.
Drawing DrawCharm(Charm charm, Point top, double size, Colour colour, Colour metal = gold);
