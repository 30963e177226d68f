#pragma once

#include "garments/Part.h"
#include "trims/Charms.h"

struct Necklace {
  enum class Kind { Chain, Pearls, Beads, Choker, Statement, Layers, Collar, Garland, Links };
  Kind kind = Kind::Chain;
  Colour colour = gold;
  Colour stone = "#c93756";
  std::optional<Charm> charm = {};
  // How far down it hangs, in rings.
  double drop = 4.6;

  Drawing operator()(const Body& body) const;
};

// On both ears: a stud, or a charm that hangs from a chain or a hoop.
struct Earrings {
  enum class Kind { Stud, Hanging, Hoop, Chandelier };
  Kind kind = Kind::Hanging;
  Colour metal = gold;
  Colour stone = "#c93756";
  std::optional<Charm> charm = {};
  double length = 30;

  Drawing operator()(const Body& body) const;
};

struct Bracelet {
  enum class Kind { Bangles, Pearls, Cuff, Charms, Watch, Corsage, Stones, Band };
  Kind kind = Kind::Bangles;
  Colour metal = gold;
  Colour stone = "#c93756";
  Charm charm = Charm::Heart;
  bool isOnCarryingArm = true;

  Drawing operator()(const Body& body) const;

 private:
  // On a line around the wrist, and others further up.
  Drawing DrawAround(const Points& line, const std::function<Points(double)>& around) const;
};

// Rings on the fingers of one hand, or of both.
struct FingerRing {
  Colour metal = gold;
  Colour stone = "#9fd3ee";
  std::optional<Charm> charm = {};
  bool isOnCarryingArm = true;
  bool isOnBoth = false;

  Drawing operator()(const Body& body) const;
};

// A small stone or ring at the nose.
struct NoseJewel {
  Colour metal = gold;
  bool isRing = false;

  Drawing operator()(const Body& body) const;
};

struct Brooch {
  Charm charm;
  Colour colour;

  Drawing operator()(const Body& body) const;
};
