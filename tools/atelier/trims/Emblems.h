#pragma once

#include "garments/Detail.h"
#include "trims/Trims.h"

// A picture printed on the breast of a shirt.
struct Emblem {
  enum class Kind {
    Heart,
    Star,
    Sun,
    Cat,
    Bolt,
    Number,
    Flower,
    Rainbow,
    Mountain,
    Lips,
    Crown,
    Snowflake,
    Band
  };
  Kind kind;
  Colour colour;
  Colour other = white;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// The large pocket of a hooded sweater.
struct KangarooPocket {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

// A hood that lies on the back and shoulders, with its strings.
struct RestingHood {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};
