#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// A pair of shoes. In the tray it stands in profile, as in a shop window; worn, the feet are turned out a
// little, so that the heels show.
struct Shoe {
  enum class Upper {
    Pump,
    MaryJane,
    Slingback,
    Mule,
    Ballerina,
    Loafer,
    Oxford,
    Sandal,
    Gladiator,
    Slide,
    Sneaker,
    HighTop,
    Boot,
    Wellington
  };
  enum class Heel { Flat, Low, Kitten, Block, Stiletto, Wedge };
  enum class Toe { Pointed, Round, Open };
  enum class Trim { None, Bow, Gem, Buckle, Flower, Pearls, Pompon, Wings, Heart };

  Cloth cloth;
  Upper upper = Upper::Pump;
  Heel heel = Heel::Stiletto;
  Toe toe = Toe::Pointed;
  Trim trim = Trim::None;
  // Thickness of the sole in front.
  double platform = 0;
  // The top of a boot on the leg: 1 is the knee, 2 the ankle.
  double top = 1.74;
  bool hasAnkleStrap = false;
  bool hasLaces = false;
  bool hasZip = false;
  Colour details = white;
  Colour sole = "#3a2a2c";
  std::optional<Colour> fur = {};

  Drawing operator()(const Body& body) const;
};
