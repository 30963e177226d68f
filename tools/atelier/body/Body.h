#pragma once

#include "body/Figure.h"
#include "draw/Path.h"

// A height on the figure: one of the trunk's rings, or a place on the legs (0 hip, 1 knee, 2 ankle).
struct Level {
  bool isOnLegs;
  double at;

  constexpr Level(Ring ring) : isOnLegs(false), at(int(ring)) {}
  constexpr Level(double joints) : isOnLegs(true), at(joints) {}
  bool operator==(const Level&) const = default;
};

// The skin's outline in parts, each a closed shape.
struct Silhouette {
  struct End {
    Path palm;
    std::vector<Path> digits;
  };
  Path trunk;
  std::array<Path, 2> arms;
  std::array<End, 4> ends;

  Path Whole() const;
};

// A body that can be asked for its landmarks: the only thing that garments know of it.
class Body {
 public:
  // For the pictures in the tray nothing of the body shows: no hand lies on the cloth, no shadow on the skin.
  enum class Shown { Worn, InTray };
  explicit Body(Figure table, Shown how = Shown::Worn);

  const Figure& Table() const { return figure; }
  bool IsInTray() const { return shown == Shown::InTray; }
  bool HasBust() const { return figure.hasBust; }
  Limb CarryingArm() const { return figure.carrying; }
  const LimbPose& Pose(Limb limb) const { return figure.limbs[int(limb)]; }
  const Silhouette& Outline() const { return silhouette; }

  // A point on the trunk: across from -1 (left edge) to 1, down in rings; `ease` moves it outwards.
  Point At(double across, double down, double ease = 0) const;
  Edges RingEdges(Ring ring, double ease = 0) const;
  Point Middle(Ring ring) const;
  // The outer edge of the figure, `ease` away from the skin. Silhouettes of clothes are made of these.
  Point Side(int side, Level level, double ease = 0) const;

  Point Axis(Limb limb, double at) const;
  Point Edge(Limb limb, double at, int side, double ease = 0) const;
  double Width(Limb limb, double at) const;
  // The places at which a limb's width is given, between two others.
  std::vector<double> WidthStops(Limb limb, double from, double to) const;
  // How far an elbow or knee is bent, from 0 to 1.
  double Bend(Limb limb) const;

  // The frames of hands and feet (wrist or ankle at 0, fingers downwards, thumb or big toe to the right), and
  // of the head (0 is the crown, 340 the chin).
  Transform End(Limb limb) const;
  Transform Head() const;

  // What of an arm stands in front of clothes, from a place on the arm to the fingertips.
  Path BareArm(Limb arm, double from) const;
  Path BareHand(Limb arm) const;

 private:
  LimbWidth WidthAt(Limb limb, double at) const;
  const std::vector<LimbWidth>& Widths(Limb limb) const {
    return IsArm(limb) ? figure.armWidths : figure.legWidths;
  }
  // The direction that stands across a limb, to the right.
  Point Across(Limb limb, double at) const;

  Figure figure;
  Shown shown;
  Silhouette silhouette;
};

// The line from the neck over the shoulder to the wrist, and the one from the armpit to the wrist.
struct ArmLines {
  Points outer, inner;
};
ArmLines LinesOf(const Body& body, Limb arm);

// The fingers' middle lines in the hand's frame, thumb last if it shows.
std::vector<Points> FingerLines(Hand hand);

Silhouette SilhouetteOf(const Body& body);
