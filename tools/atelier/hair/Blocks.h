#pragma once

#include "hair/Strands.h"

// The parts from which hair styles are put together, in head units.

// Loose hair that falls from the parting over one side of the face.
struct Curtain {
  // How far down it reaches, and how far it stands out.
  double end;
  double volume = 0;
  Comb comb = {};
  // Where the hair is parted, and how high it rises there.
  double part = -14;
  double lift = 0;
  // How far it is swept away from the cheek.
  double swept = 0;
};
Locks DrawCurtain(int side, Curtain curtain, const HairColour& colour);
// Both sides; the shorter one lies beneath.
Locks DrawCurtains(const Curtain& curtain, const HairColour& colour);

// Hair that falls behind the shoulders.
Locks DrawBehind(const HairColour& colour, double end, double volume, Comb comb = {});

// Hair combed from the hairline over the skull, away from the face.
Locks DrawCombedBack(const HairColour& colour, double lift = 0);

// A wound ball of hair.
Locks DrawKnot(Point at, double radius, const HairColour& colour, int seed);

// A straight fringe over the brows, and one that opens in the middle.
Locks DrawBangs(const HairColour& colour, double depth = 136);
Locks DrawCurtainBangs(const HairColour& colour, double part = 0);

// A plait along a line, tied near its end.
Locks DrawPlait(const Points& line, double width, const HairColour& colour,
                std::optional<Colour> band = "#e9b7c0");

// A tail along its middle line, from the band that holds it to its tips.
Locks DrawTail(const Points& course, double width, const HairColour& colour, const Comb& comb);
Drawing DrawBand(Point at, double width, Colour colour, double turn = 0);

// What is seen behind ears and neck of hair that is drawn together to a place at the nape.
Locks DrawNape(const HairColour& colour, Point to, double width);

// Many ringlets between two ellipses around the head. Those in front of it leave the face free.
struct Cloud {
  Point middle{0, 150};
  double inner = 80, outer = 206;
  double stretch = 1.08;
  int count = 560;
  double ringlet = 17;
  int seed = 9;
  bool sparesFace = true;
  // The lowest place where ringlets may lie.
  double lowest = 1000;
};
Drawing DrawCloud(const Cloud& cloud, const HairColour& colour);
