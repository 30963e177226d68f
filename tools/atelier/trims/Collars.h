#pragma once

#include "trims/Trims.h"

// Collars and what is tied at the neck of tops and dresses.

struct RoundCollar {
  Colour colour = "#fffaf4";
  bool hasLace = false;

  Drawing operator()(const Body& body) const;
};

struct TurnedCollar {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct NeckBow {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

// Ruffles down the breast.
struct Jabot {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct NeckTie {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct BowTie {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct RollCollar {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};
