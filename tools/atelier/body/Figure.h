#pragma once

#include <array>
#include <string>
#include <vector>

#include "draw/Point.h"
#include "face/Features.h"

// Landmarks down the trunk. Garments count them too: 8 is the waist, 8.5 lies halfway from there to the
// belly.
enum class Ring { Chin, Neck, Collar, Slope, Shoulder, Armpit, Bust, Under, Waist, Belly, Hip };
constexpr int ringCount = 11;

// Left and right are those of the screen, everywhere.
enum class Limb { LeftArm, RightArm, LeftLeg, RightLeg };
constexpr std::array arms{Limb::LeftArm, Limb::RightArm};
constexpr std::array legs{Limb::LeftLeg, Limb::RightLeg};
constexpr std::array sides{-1, 1};

constexpr bool IsArm(Limb limb) { return limb < Limb::LeftLeg; }
constexpr int SideOf(Limb limb) { return limb == Limb::LeftArm || limb == Limb::LeftLeg ? -1 : 1; }

struct Edges {
  Point left, right;
};

enum class Hand { Resting, OnHip };

// A limb from its root over elbow or knee to wrist or ankle; the hand or foot is turned against it by some
// degrees.
struct LimbPose {
  std::array<Point, 3> joints;
  double turn = 0;
  Hand hand = Hand::Resting;
};

// Distance from a limb's axis to its edges. Places along a limb are counted in joints: 0 root, 1 elbow or
// knee, 2 end.
struct LimbWidth {
  double at;
  double outer, inner;
};

struct HeadPose {
  Point crown;
  double size;
  double tilt;
};

// A body and its pose as a table of numbers, in a frame of 1080 x 1920. The rings' tilt gives the pose its
// swing. Keep arms clear of the trunk or clearly on it, elbows under 110 degrees and knees apart.
struct Figure {
  std::string name;
  HeadPose head;
  std::array<Edges, ringCount> rings;
  Point crotch;
  Limb carrying = Limb::RightArm;
  bool hasBust = true;
  Features face;
  std::array<LimbPose, 4> limbs;
  std::vector<LimbWidth> armWidths;
  std::vector<LimbWidth> legWidths;
  // The size of hands and feet.
  double extremities = 1;
  bool isSeated = false;
};

// The models' bodies, each in the pose it has in the game.
const std::vector<Figure>& Figures();
const Figure& FigureNamed(const std::string& name);
