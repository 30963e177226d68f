#pragma once

#include "garments/Part.h"
#include "trims/Charms.h"

// Accessories that have their place below the head.

struct NeckScarf {
  enum class Way { Wound, Hanging, Bandana, Knot, Boa };
  Way way = Way::Wound;
  Cloth cloth;
  Colour fringe = white;

  Drawing operator()(const Body& body) const;
};

// Laid over both shoulders: stoles, shawls, ponchos.
struct Shawl {
  enum class Way { Stole, Shawl, Poncho, Capelet };
  Way way = Way::Stole;
  Cloth cloth;
  std::optional<Colour> fringe = {};

  Drawing operator()(const Body& body) const;
  // Where clothes don't show: it lies flat even on wide sleeves.
  Path Hides(const Body& body) const;
};

// The front of a long cape: its clasp, and the edges beside the figure.
struct CapeFront {
  Cloth cloth;
  Colour clasp = gold;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

struct Gloves {
  Cloth cloth;
  // Where on the arm they end: 1 is the elbow.
  double from = 1.7;
  std::optional<Colour> fur = {};
  bool areFingerless = false;
  Profile ease = 1.6;

  Drawing operator()(const Body& body) const;
};

// A ribbon tied around one arm, with something pinned to it.
struct ArmBand {
  Cloth cloth;
  Charm charm = Charm::Bow;
  Colour colour = gold;
  // Where on the arm: 1 is the elbow, 2 the wrist.
  double at = .42;
  bool isOnCarryingArm = false;

  Drawing operator()(const Body& body) const;
};

// Stockings, socks and leg warmers, from one place on the leg to another.
struct LegWear {
  Cloth cloth;
  double from = 1.3, to = 1.98;
  double ease = 1.2;
  std::optional<Colour> band = {};
  bool hasLaceTop = false;
  bool coversFeet = true;

  Drawing operator()(const Body& body) const;
};

struct KneePads {
  Colour colour;

  Drawing operator()(const Body& body) const;
};

struct WaistBelt {
  enum class Kind { Buckle, Wide, Chain, Corset, Sash, Pouch, Tool };
  Kind kind = Kind::Buckle;
  Colour colour;
  Colour metal = gold;

  Drawing operator()(const Body& body) const;
};

// Painted on the skin of an arm or a shoulder, and washed off again.
struct SkinPainting {
  Charm charm;
  Colour colour;

  Drawing operator()(const Body& body) const;
};

struct Sash {
  Colour colour;
  Colour edge = gold;

  Drawing operator()(const Body& body) const;
};
