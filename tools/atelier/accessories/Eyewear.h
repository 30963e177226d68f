#pragma once

#include "garments/Part.h"
#include "trims/Charms.h"

// What is worn over the eyes or beside them, drawn in head units.

struct Glasses {
  enum class Shape { Round, Cat, Square, Aviator, Heart, Star, Oval, Ski };
  Shape shape = Shape::Round;
  Colour frame = "#2b1d26";
  // Clear if there are none.
  std::optional<Colour> lenses = {};

  Drawing operator()(const Body& body) const;
};

// A mask for the carnival, over the eyes.
struct EyeMask {
  Colour colour;
  Colour other = gold;
  bool hasFeathers = false;

  Drawing operator()(const Body& body) const;
};

// Small things on the cheeks: stones, hearts, stars, freckles of gold.
struct FaceGems {
  Charm charm;
  Colour colour;

  Drawing operator()(const Body& body) const;
};
