/*
 * Makes a figure from three inputs: a build with its measures, a stance with its angles and
 * offsets, and a face. Posed sets up the rings first, because shoulders, hips and crotch are then
 * read from them and the limbs hang on those. Stances come from a list built once and may be
 * mirrored with Turned before they are posed.
 */
#include <stdexcept>

#include "body/Build.h"

namespace {

// The feet keep this height in every stance. Sitting lowers the trunk and head alone, so the legs
// get shorter between hip and ankle.
constexpr double middle = 540, ankleHeight = 1577;
// A seated figure is lower; its thighs point to the viewer, and what is near looks larger.
constexpr double seatDrop = 288;

// Upper arm and forearm are given in degrees outwards from hanging straight down, so -39 leads the
// forearm back inwards. The last number shortens a forearm that is seen at an angle.
constexpr ArmPose onHip{34, -39, -8, Hand::OnHip, .83}, onLap{16, -20, 2}, onWheel{17, 14, -4};
constexpr std::array<LegPose, 2> seatedLegs{{{-5, -12, 3}, {-5, -12, -3}}};

std::vector<LimbWidth> Seated(std::vector<LimbWidth> widths) {
  constexpr double nearness = 1.42;
  for (LimbWidth& width : widths) {
    // Grows from 1 at the hip to 1.42 at the knee and falls back to 1 at 1.5. Places .5 and 1.25
    // both get 1.21, and the two branches meet at the knee without a jump.
    double factor = width.at < 1 ? Mix(1, nearness, std::max(0.0, width.at))
                                 : Mix(nearness, 1, std::min(1.0, (width.at - 1) / .5));
    width.outer *= factor;
    width.inner *= factor;
  }
  return widths;
}

double Share(Ring ring) {
  // How much of the hips' movement each ring takes: none at chin and neck, all of it at belly and
  // hips.
  constexpr std::array<double, ringCount> share{0, 0, .05, .1, .12, .2, .3, .5, .8, 1, 1};
  return share[int(ring)];
}

}  // namespace

const std::vector<Stance>& Stances() {
  static const std::vector<Stance> stances{
      {.name = "poised",
       .swing = -16,
       .hipTilt = 6,
       .shoulderTilt = -2.8,
       .headTilt = -2.5,
       .arms = {onHip, {11, 18.5, -6}},
       .legs = {{{-24, -44, 2}, {20, 54, -5}}}},
      {.name = "relaxed",
       .swing = 8,
       .hipTilt = -3,
       .shoulderTilt = 2,
       .headTilt = 2,
       .arms = {{{11, 18, 5}, {10, 19, -6}}},
       .legs = {{{12, 8, 5}, {6, 22, -5}}}},
      {.name = "confident",
       .swing = 0,
       .hipTilt = 1.5,
       .shoulderTilt = -1,
       .headTilt = 2,
       .arms = {onHip, onHip},
       .legs = {{{14, 36, 6}, {12, 40, -6}}}},
      {.name = "graceful",
       .swing = -15,
       .hipTilt = 6,
       .shoulderTilt = -3,
       .headTilt = 3.5,
       .arms = {{{12, 19, 5}, {34, -39, 8, Hand::OnHip, .83}}},
       .legs = {{{-18, -30, 3}, {26, 58, -6}}}},
      {.name = "stepping",
       .swing = 14,
       .hipTilt = -5,
       .shoulderTilt = 3,
       .headTilt = 3,
       .arms = {{{16, 30, 4}, {8, 13, -4}}},
       .legs = {{{18, 62, 8}, {-22, -36, -3}}}},
      {.name = "cheerful",
       .swing = 15,
       .hipTilt = -6,
       .shoulderTilt = 3,
       .headTilt = 4,
       .arms = {{{25, 39, 2}, {34, -39, 8, Hand::OnHip, .83}}},
       .legs = {{{6, 26, 5}, {-12, 2, -4}}}},
      {.name = "upright",
       .swing = 3,
       .hipTilt = -1.5,
       .shoulderTilt = 1,
       .headTilt = -1.5,
       .arms = {{{12, 7, 3}, {12, 8, -3}}},
       .legs = {{{10, 20, 6}, {8, 26, -6}}}},
      {.name = "seated",
       .shoulderTilt = -1.5,
       .headTilt = -3,
       .arms = {onLap, onWheel},
       .legs = seatedLegs,
       .isSeated = true},
      {.name = "seated_calm", .headTilt = 3, .arms = {onLap, onLap}, .legs = seatedLegs, .isSeated = true},
      {.name = "seated_ready",
       .shoulderTilt = 1.5,
       .headTilt = 2,
       .arms = {onWheel, onWheel},
       .legs = seatedLegs,
       .isSeated = true},
  };
  return stances;
}

const Stance& StanceNamed(const std::string& name) {
  for (const Stance& stance : Stances())
    if (stance.name == name) return stance;
  throw std::invalid_argument("No stance is called " + name);
}

Stance Turned(Stance stance) {
  stance.swing *= -1;
  stance.hipTilt *= -1;
  stance.shoulderTilt *= -1;
  stance.headTilt *= -1;
  std::swap(stance.arms[0], stance.arms[1]);
  std::swap(stance.legs[0], stance.legs[1]);
  // Just the turns change sign. The arms' angles and the legs' offsets count outwards from their
  // own side, so swapping left and right already mirrors them.
  for (ArmPose& arm : stance.arms) arm.turn *= -1;
  for (LegPose& leg : stance.legs) leg.turn *= -1;
  return stance;
}

Figure Posed(const Build& build, const Stance& stance, const Features& face) {
  Figure figure{.name = stance.name,
                .crotch = {},
                .hasBust = build.hasBust,
                .face = face,
                .limbs = {},
                .armWidths = build.armWidths,
                .legWidths = build.legWidths,
                .extremities = build.extremities,
                .isSeated = stance.isSeated};
  double drop = stance.isSeated ? seatDrop : 0;
  if (stance.isSeated) figure.legWidths = Seated(build.legWidths);

  std::array<Point, ringCount> middles;
  for (int i = 0; i < ringCount; ++i) {
    Ring ring{i};
    // The same share shifts the ring and blends its tilt. With a swing of -16 and tilts of -2.8
    // and 6 the waist, at .8, moves to 527.2 and tilts by 4.24 degrees.
    double swing = Share(ring), tilt = Mix(stance.shoulderTilt, stance.hipTilt, swing);
    middles[i] = {middle + stance.swing * swing, build.heights[i] + drop};
    // Chin and neck stay level whatever the shoulders do; the head has its own tilt.
    Point half = Polar(build.halfWidths[i], ring < Ring::Collar ? 0 : tilt);
    figure.rings[i] = {middles[i] - half, middles[i] + half};
  }
  double size = build.headSize;
  // Places the crown 282 head units above the chin ring: at size .543 and a chin at 430 that is
  // 277.
  figure.head = {{middle, build.heights[0] + drop - 282 * size}, size, stance.headTilt};

  for (Limb arm : arms) {
    int side = SideOf(arm), i = int(arm);
    const ArmPose& pose = stance.arms[i];
    // 90 degrees points straight down, as y grows downwards. With 34 outwards the right arm gets
    // 56 and the left 124, each leaning away from the trunk.
    auto hang = [side](double length, double outwards) { return Polar(length, 90 - side * outwards); };
    const Edges& shoulders = figure.rings[int(Ring::Shoulder)];
    // Takes the second stop of the table as the width at the shoulder, so a build needs at least
    // two. A width of 24 sets the joint 10.8 inwards and 24 below the ring's edge.
    double thickness = build.armWidths[1].outer;
    Point shoulder =
        (side < 0 ? shoulders.left : shoulders.right) + Point{-side * (thickness * .45), thickness};
    Point elbow = shoulder + hang(build.upperArm, pose.upper);
    figure.limbs[i] = {
        {shoulder, elbow, elbow + hang(build.forearm * pose.seen, pose.lower)}, pose.turn, pose.hand};
  }
  // The free hand carries the bag.
  figure.carrying = stance.arms[1].hand == Hand::Resting ? Limb::RightArm : Limb::LeftArm;

  const Edges& hips = figure.rings[int(Ring::Hip)];
  for (Limb leg : legs) {
    int side = SideOf(leg), i = int(leg);
    // The stance holds just two legs, while limbs count them from 2.
    const LegPose& pose = stance.legs[i - 2];
    Point hip = Mix(hips.left, hips.right, .5 + side * .25) + Point{0, 9};
    double down = ankleHeight - hip.y;
    // Share of the way down from hip to ankle. A hip at 920 puts a standing knee at about 1270; a
    // seated one stays close to the hip, since the thigh points to the viewer.
    double knee = stance.isSeated ? .2 : .533;
    // Knee and ankle are offsets from the hip, positive outwards, so a negative one brings the leg
    // under the body. The left foot stands 4 lower than the right.
    figure.limbs[i] = {{hip,
                        {hip.x + side * pose.knee, hip.y + down * knee},
                        {hip.x + side * pose.ankle, ankleHeight - side * 2}},
                       pose.turn};
  }
  figure.crotch = Mix(hips.left, hips.right, .5) + (stance.isSeated ? Point{0, 8} : Point{3, 55});
  return figure;
}
