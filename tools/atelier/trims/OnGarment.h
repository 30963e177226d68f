#pragma once

#include <optional>

#include "garments/Detail.h"
#include "trims/Charms.h"
#include "trims/Trims.h"

// Details that follow the cut of a garment. Heights are shares of it, from the bust (0) to the hem (1).

struct HemBand {
  Colour colour;
  double height = 16;
  double above = 0;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct HemLace {
  Colour colour;
  double height = 18;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Gathered flounces that hang from some heights.
struct Flounces {
  Cloth cloth;
  std::vector<double> heights{.96};
  double height = 40;
  int gathers = 11;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// The colour deepens or fades towards the hem.
struct Ombre {
  Colour colour;
  double from = .35;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct ButtonRow {
  Colour colour;
  double from = 0, to = 1;
  int count = 6;
  double across = .03;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Crystals, thick at one height and fewer away from it.
struct Crystals {
  Colour colour;
  double from = 0, to = 1;
  int count = 140;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Vines with leaves and flowers that climb from the hem on both sides.
struct Embroidery {
  Colour flowers;
  Colour leaves = "#7f9f74";
  double from = .45;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Festoons that are caught up by bows, as on the gowns of a ball.
struct Swags {
  Cloth cloth;
  Colour bows = white;
  std::vector<double> heights{.52, .78};
  int count = 4;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// A skirt of petals that overlap, row over row.
struct Petals {
  Cloth cloth;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct Fringe {
  Colour colour;
  std::vector<double> heights{.3, .52, .74, .95};
  double length = 62;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct FeatherHem {
  Colour colour;
  double from = .88;
  double length = 60;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Another print or lace over the cloth.
struct Overlay {
  Pattern pattern;
  double opacity = 1;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// One side crosses over the other and is held at the waist.
struct Wrapped {
  Colour cloth;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Sharp pleats, pressed flat.
struct KnifePleats {
  Colour cloth;
  int count = 13;
  double from = .2;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct FrontPanel {
  Cloth cloth;
  double above = .3, below = .42;
  double from = 0;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct SideStripes {
  Colour colour;
  double width = .16;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// The whole upper part in another colour.
struct ColourBlock {
  Colour colour;
  double from = 0, to = .5;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct PatchPockets {
  Cloth cloth;
  double height = .42;
  double size = 46;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Along the neckline.
struct NeckPiping {
  Colour colour;
  double width = 6;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct NeckLace {
  Colour colour;
  double height = 12;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct NeckRuffle {
  Cloth cloth;
  double height = 34;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

struct NeckPearls {
  Colour colour = "#f6efe9";
  double radius = 4;

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// Flowers or charms sewn on a garment: how many between two shares of its width and two of its height.
struct Blossoms {
  struct Patch {
    double left, right, top, bottom;
    int count;
  };
  Colour colour;
  std::vector<Patch> patches;
  double size = 9;
  std::optional<Charm> charm = {};

  Drawing operator()(const Body& body, const Piece& piece) const;
};

// A row of charms that swing from the hem, each on its thread.
struct CharmHem {
  Charm charm;
  Colour colour;
  double size = 26;

  Drawing operator()(const Body& body, const Piece& piece) const;
};
