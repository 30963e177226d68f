#pragma once

#include "trims/Trims.h"

// Details of trousers and skirts that have their place on the legs or at the waist.

struct Drawstring {
  Colour colour = white;

  Drawing operator()(const Body& body) const;
};

struct BuckleBelt {
  Colour colour;

  Drawing operator()(const Body& body) const;
};

struct WaistSash {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct LegPockets {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};

struct TurnUps {
  Cloth cloth;
  double at, outer, inner;

  Drawing operator()(const Body& body) const;
};

struct Rips {
  Drawing operator()(const Body& body) const;
};

struct KneePatches {
  Cloth cloth;

  Drawing operator()(const Body& body) const;
};
