#pragma once

#include "body/Body.h"
#include "cloth/Grain.h"

// The cut of a garment: how far it stands away from the body at some heights, from the top to the hem. Let
// the ease grow downwards for flare; a straight A-line needs about 50 more for each half leg, since the body
// narrows.
struct CutLine {
  Level level;
  double ease;
};
using Cut = std::vector<CutLine>;

enum class Neck {
  Crew,
  Scoop,
  V,
  DeepV,
  Square,
  Boat,
  High,
  Heart,
  Straight,
  Sweetheart,
  Halter,
  OneShoulder,
  Cowl,
  Shirt
};

struct Hem {
  double sag = 10;
  // The waves of a full skirt.
  int waves = 0;
  double depth = 0;
  // How much lower the hem hangs on the left than on the right.
  double slant = 0;
  // Corners instead of waves: a hem of handkerchiefs or leaves.
  bool isPointed = false;

  // The far side of a wavy hem, seen between its waves.
  Hem FarSide() const { return {sag - depth * 1.2, waves, -depth * .8, slant, isPointed}; }
};

// The two sides of a garment, from the top to the hem. Its folds and its roundness run along them.
struct SideLines {
  Points left, right;
};
SideLines SidesOf(const Body& body, const Cut& cut);

struct Piece : SideLines {
  Path shape;
  Hem hem;
  // From one shoulder to the other; empty on skirts.
  Points neckline;

  // A place on the cloth: across from -1 to 1, down from the top of the sides (0) to the hem (1).
  Point At(double across, double down) const;
  // A line from side to side at some height.
  Points Row(double down, int steps = 12, double reach = 1) const;
  // A line down the cloth.
  Points Column(double across, double from = 0, double to = 1, int steps = 10) const;
};

// Where clothes have their waist, in rings. Men wear it lower.
inline double WaistOf(const Body& body) { return body.HasBust() ? 8 : 8.9; }
// Loose clothes are drawn in there, or a belt would end in the middle of the cloth.
Cut DrawnIn(const Body& body, Cut cut);

// How a print lies on such a piece.
Grain GrainOf(const SideLines& sideLines, const Hem& hem);

struct BodiceCut {
  Neck neck;
  Cut cut;
  Hem hem;
  // Where the armhole meets the shoulder slope, in rings, and how far in it reaches above the armpit.
  double shoulder = 3.85;
  double armhole = .8;
  // Swimsuits and leotards end in openings for the legs, not in a hem.
  bool hasLegOpenings = false;
};

// Everything with a neckline: bodice, top, or a whole dress.
Piece CutBodice(const Body& body, const BodiceCut& bodice);
// Bottoms that end where the legs begin, from some ring down.
Path CutBriefs(const Body& body, double from);
Piece CutSkirt(const Body& body, const Cut& cut, const Hem& hem);

// The curve from one side of a hem to the other, right to left, without its ends.
Points HemLine(Point left, Point right, const Hem& hem);
// A line across the trunk that bends down in the middle: seams, belts, bands.
Points AcrossTrunk(const Body& body, double ring, double bend, double ease);
