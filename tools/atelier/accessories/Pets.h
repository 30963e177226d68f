#pragma once

#include "draw/Drawing.h"
#include "trims/Charms.h"

// An animal that sits beside the figure and looks at the player.
struct Pet {
  enum class Ears { Pointed, Floppy, Long, Round, Tufted, Curly };
  enum class Marks { None, Spots, Stripes, Mask, Patch, Socks, Points };
  enum class Tail { Bushy, Thin, Bobble, Curled };

  Colour coat, belly = white;
  Ears ears = Ears::Pointed;
  Marks marks = Marks::None;
  Tail tail = Tail::Thin;
  Colour markColour = "#3a2a28";
  Colour eyes = "#5b3a24";
  double muzzle = 1;
  double size = 1;
  bool isFluffy = false;
  Colour collar = "#d0273c";
  Charm charm = Charm::Disc;
  bool hasBow = false;
  bool hasHorn = false;
  bool hasWhiskers = false;

  // Standing at 0.
  Drawing Draw() const;
};

struct Bird {
  enum class Kind { Owl, Parrot, Penguin, Chick, Flamingo };
  Kind kind;
  Colour coat, belly = white;
  Colour other = "#f6a64a";

  Drawing Draw() const;
};
