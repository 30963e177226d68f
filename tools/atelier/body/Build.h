#pragma once

#include "body/Figure.h"

// The proportions of a body that stands upright in the middle of the screen.
struct Build {
  // The heights of the trunk's rings and half their widths.
  std::array<double, ringCount> heights;
  std::array<double, ringCount> halfWidths;
  double headSize = .56;
  double upperArm = 189, forearm = 156;
  std::vector<LimbWidth> armWidths;
  std::vector<LimbWidth> legWidths;
  bool hasBust = true;
  double extremities = 1;
};

// Angles are degrees away from hanging straight down, outwards.
struct ArmPose {
  double upper, lower;
  double turn = 0;
  Hand hand = Hand::Resting;
  // What is seen of the forearm's length when it points to the viewer.
  double seen = 1;
};

// How far knee and ankle stand outwards of the hip.
struct LegPose {
  double knee, ankle;
  double turn = 0;
};

// A stance. The hips swing to the right by some units; what comes in pairs begins with the left.
struct Stance {
  std::string name;
  double swing = 0;
  double hipTilt = 0, shoulderTilt = 0, headTilt = 0;
  std::array<ArmPose, 2> arms;
  std::array<LegPose, 2> legs;
  bool isSeated = false;
};

const std::vector<Stance>& Stances();
const Stance& StanceNamed(const std::string& name);
// The same seen in a mirror.
Stance Turned(Stance stance);

Build SlimBuild();
Build AthleticBuild();
Build PetiteBuild();
Build FullBuild();
Build MansBuild();

Figure Posed(const Build& build, const Stance& stance, const Features& face);
