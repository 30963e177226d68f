#pragma once

#include "garments/Part.h"
#include "trims/Charms.h"

// What is worn on the head. All but the hijab is drawn in head units: the crown of the head is at 0.

// What hats hide of the hair: all that would stick out above the line, from left to right, on which a hat
// sits. From its ends on the hair comes out in a curve, as if it were pressed down; another curve is given
// from the line's right end.
Path AboveHat(const Body& body, const Points& line);
Path AboveHat(const Body& body, const Points& line, const Points& beside);

// Hats with a crown and a brim: sun hats, fedoras, cowboy hats, top hats.
struct BrimHat {
  enum class Shape { Sun, Fedora, Cowboy, Top, Bucket, Boater, Cloche, Witch };
  Shape shape = Shape::Sun;
  Cloth cloth;
  Colour band = "#3a2530";
  std::optional<Charm> charm = {};
  Colour charmColour = "#e98aa0";

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

struct Beret {
  Cloth cloth;
  std::optional<Charm> charm = {};
  Colour charmColour = gold;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

struct Beanie {
  Cloth cloth;
  Colour bobble = white;
  bool hasBobble = true;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

// With a visor in front: baseball caps, visors, sailors' caps.
struct PeakedCap {
  Cloth cloth;
  Colour peak = "#2c3760";
  std::optional<Charm> charm = {};
  bool isVisor = false;
  bool isNautical = false;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

struct FestiveHat {
  enum class Kind { Santa, Party, Graduation, Elf, Chef, Jester };
  Kind kind;
  Colour colour;
  Colour other = white;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

struct HeadBand {
  enum class Ears { None, Cat, Bunny, Bow, Knot, Antlers, Halo, Antennae, Flower, Feathers };
  Cloth cloth;
  Ears ears = Ears::None;
  Colour other = "#f7cdd0";

  Drawing operator()(const Body& body) const;
};

struct Headphones {
  Colour colour;
  // Warm ones, of fur.
  bool areMuffs = false;

  Drawing operator()(const Body& body) const;
};

struct Fascinator {
  Colour colour;
  Colour other = white;

  Drawing operator()(const Body& body) const;
};

struct Helmet {
  Colour colour;
  Colour other = white;

  Drawing operator()(const Body& body) const;
  Path Hides(const Body& body) const;
};

// Falls from the crown of the head down the back.
struct VeilBehind {
  Colour colour = "#fdfaf6";
  double end = 1.2;

  Drawing operator()(const Body& body) const;
};

struct FlowerCrown {
  Colour flowers, otherFlowers;
  bool isLush = false;

  Drawing operator()(const Body& body) const;
};

struct Tiara {
  enum class Kind { Spikes, Royal, Leaves, Stars, Ice, Pearls, Arch, Moon };
  Kind kind = Kind::Spikes;
  Colour metal = gold;
  Colour stones = "#9fd3ee";

  Drawing operator()(const Body& body) const;
};

// A head scarf: the face left open, folds under the chin, one end laid over the shoulder.
struct Hijab {
  Cloth cloth;
  bool hasPin = true;
  Colour pin = "#f3e3b0";

  Drawing operator()(const Body& body) const;
};

struct Turban {
  Cloth cloth;
  Colour stone = "#e9f2f5";
  std::optional<Charm> charm = {};

  Drawing operator()(const Body& body) const;
  // Of a hijab that belongs to a dress.
  Path Hides(const Body& body) const;
};
