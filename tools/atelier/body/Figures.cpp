/*
 * Holds the ready-posed bodies and the two operations that make one body from another. Two figures
 * are written out in numbers; the other two start from the first of them, one through Turned and
 * Fuller, one by replacing single limbs. Figures() builds the list on first use, and FigureNamed
 * searches it. Turned and Fuller work on a copy, so the figure passed in stays as it was.
 */
#include <stdexcept>

#include "body/Figure.h"

namespace {

// Half the outline of a face, from the crown to the chin, in head units.
const Points softFace = {{0, 4},     {48, 11},  {88, 44},  {108, 98}, {111, 150}, {108, 200},
                         {99, 243},  {80, 282}, {51, 315}, {22, 334}, {0, 337}};
// Runs from x 0 at the crown to x 0 at the chin, so that the half can meet its mirror image on the
// axis.
const Points squareFace = {{0, 4},    {50, 10},  {91, 42},  {111, 98}, {113, 150}, {109, 206},
                           {101, 254}, {84, 294}, {56, 325}, {27, 342}, {0, 345}};

// Stops must rise from shoulder to wrist, since outlines follow them in this order and the shading
// takes the first and last as its range. The stop at -.1 lies above the joint.
const std::vector<LimbWidth> slimArms = {{-.1, 15, 14}, {0, 24, 22},    {.12, 25.5, 23}, {.35, 21.5, 22},
                                         {.6, 19, 19},  {.86, 17, 16.5}, {1, 18, 15.5},   {1.16, 18.5, 17},
                                         {1.35, 17, 17}, {1.7, 12, 12},   {1.93, 9.6, 9.6}, {2, 9, 9}};
// The trunk's outline skips the first two stops of a leg, because the hip ring already gives the
// edge there. The last one lies just past the ankle, under the foot.
const std::vector<LimbWidth> slimLegs = {{0, 50, 54},     {.14, 54.5, 50}, {.3, 53, 43},    {.5, 46, 37},    {.75, 35, 32},
                                         {.92, 29, 30.5}, {1, 28, 29.5},   {1.09, 27, 26.5}, {1.26, 34, 28},  {1.42, 32, 33},
                                         {1.7, 19.5, 21}, {1.88, 13, 13.5}, {1.97, 13.6, 14.6}, {2.03, 13.5, 14.2}};

Figure Lena() {
  // Rings stand in the order of Ring and limbs in that of Limb, as both are looked up by number.
  // The ring edges differ in height from side to side, which is what tilts shoulders and hips. The
  // carrying arm is left at its default, the right one, as the left hand is on the hip.
  return {.name = "lena",
          .head = {.crown = {540, 277}, .size = .543, .tilt = -2.5},
          .rings = {{{{514, 430}, {567, 430}},     // chin
                     {{514, 478}, {567, 476}},     // neck
                     {{505, 502}, {577, 499}},     // collar
                     {{478, 520}, {604, 514}},     // slope of the shoulders
                     {{446, 536}, {636, 527}},     // shoulders
                     {{458, 606}, {620, 596}},     // armpits
                     {{456, 634}, {624, 630}},     // bust
                     {{466, 690}, {606, 690}},     // under the bust
                     {{471, 758}, {584, 766}},     // waist
                     {{446, 826}, {602, 842}},     // belly
                     {{424, 900}, {624, 922}}}},   // hips
          .crotch = {527, 966},
          .faceHalf = softFace,
          .limbs = {{{.joints = {{{457, 560}, {352, 716}, {438, 812}}}, .turn = -8, .hand = Hand::OnHip},
                     {.joints = {{{626, 551}, {662, 738}, {714, 884}}}, .turn = -6},
                     {.joints = {{{474, 916}, {496, 1270}, {517, 1580}}}, .turn = 2},
                     {.joints = {{{574, 934}, {594, 1284}, {628, 1573}}}, .turn = -5}}},
          .armWidths = slimArms,
          .legWidths = slimLegs};
}

Figure Rosa() {
  // Turning moves the hand on the hip to the right arm and the carrying to the left one; the
  // widening then treats each arm by what its hand does.
  Figure rosa = Fuller(Turned(Lena()));
  rosa.name = "rosa";
  return rosa;
}

Figure Mira() {
  Figure mira = Lena();
  mira.name = "mira";
  mira.head.tilt = 2;
  // Replaces the whole limb, so the hand left out here falls back to resting instead of staying on
  // the hip.
  mira.limbs[0] = {.joints = {{{455, 560}, {420, 744}, {372, 888}}}, .turn = 5};
  mira.limbs[2] = {.joints = {{{474, 916}, {488, 1272}, {478, 1574}}}, .turn = 6};
  return mira;
}

Figure Hugo() {
  // Has its own width tables and face. Without a bust the trunk is shaded by ShadeChest instead of
  // ShadeBust.
  return {.name = "hugo",
          .head = {.crown = {540, 268}, .size = .56, .tilt = -1.5},
          .rings = {{{{504, 430}, {577, 430}},
                     {{502, 478}, {580, 478}},
                     {{489, 500}, {593, 500}},
                     {{455, 518}, {627, 514}},
                     {{415, 540}, {667, 534}},
                     {{432, 620}, {650, 616}},
                     {{431, 652}, {651, 650}},
                     {{441, 706}, {640, 706}},
                     {{451, 778}, {628, 782}},
                     {{447, 842}, {630, 848}},
                     {{440, 905}, {640, 914}}}},
          .crotch = {540, 974},
          .hasBust = false,
          .faceHalf = squareFace,
          .limbs = {{{.joints = {{{426, 568}, {386, 762}, {364, 912}}}, .turn = 3},
                     {.joints = {{{656, 562}, {696, 758}, {720, 906}}}, .turn = -3},
                     {.joints = {{{488, 922}, {484, 1275}, {480, 1578}}}, .turn = 3},
                     {.joints = {{{592, 926}, {602, 1280}, {616, 1576}}}, .turn = -4}}},
          .armWidths = {{-.1, 20, 18}, {0, 30, 28}, {.12, 33, 29}, {.35, 29.5, 29}, {.6, 26, 25}, {.86, 21.5, 21},
                        {1, 21.5, 20}, {1.16, 24.5, 22.5}, {1.35, 23, 22}, {1.7, 15.5, 15.5}, {1.93, 12, 12}, {2, 11.5, 11.5}},
          .legWidths = {{0, 50, 52}, {.14, 54, 49}, {.3, 54, 46}, {.5, 49, 41}, {.75, 40, 36}, {.92, 34, 34}, {1, 33, 33},
                        {1.09, 32, 31}, {1.26, 38, 33}, {1.42, 36, 36}, {1.7, 24, 24}, {1.88, 16, 16}, {1.97, 16, 17}, {2.03, 16, 16.5}}};
}

}  // namespace

const std::vector<Figure>& Figures() {
  // Built once and kept until the program ends, so the references handed out stay valid.
  static const std::vector<Figure> figures{Lena(), Rosa(), Mira(), Hugo()};
  return figures;
}

const Figure& FigureNamed(const std::string& name) {
  for (const Figure& figure : Figures())
    if (figure.name == name) return figure;
  // An unknown name ends in an exception, so callers never get an empty result to test for.
  throw std::invalid_argument("No body is called " + name);
}

Figure Turned(Figure figure) {
  constexpr double middle = 540;
  // Reflects in the middle of the frame: 457 becomes 1080 - 457 = 623. Doing it twice gives the
  // first value again.
  auto mirror = [](Point& point) { point.x = 2 * middle - point.x; };
  mirror(figure.head.crown);
  mirror(figure.crotch);
  figure.head.tilt = -figure.head.tilt;
  figure.carrying = figure.carrying == Limb::RightArm ? Limb::LeftArm : Limb::RightArm;
  for (Edges& ring : figure.rings) {
    mirror(ring.left);
    mirror(ring.right);
    // A mirrored ring has its edges the wrong way round: 424 and 624 become 656 and 456. The swap
    // makes the smaller one left again.
    std::swap(ring.left, ring.right);
  }
  for (LimbPose& limb : figure.limbs) {
    for (Point& joint : limb.joints) mirror(joint);
    limb.turn = -limb.turn;
  }
  // Limbs are stored by their side of the screen, so a mirrored left arm has to move to the right
  // arm's place, and the legs likewise.
  std::swap(figure.limbs[0], figure.limbs[1]);
  std::swap(figure.limbs[2], figure.limbs[3]);
  return figure;
}

Figure Fuller(Figure figure, double amount) {
  // One share per ring, greatest at the waist and least at the chin, so the head still fits the
  // neck.
  constexpr std::array<double, ringCount> growth{.04, .06, .06, .06, .08, .16, .2, .27, .4, .3, .2};
  for (int i = 0; i < ringCount; ++i) {
    auto [left, right] = figure.rings[i];
    Point middle = Mix(left, right, .5);
    // A share above 1 goes beyond the old edge on the same line, which keeps the ring's middle and
    // tilt. At amount 1 a waist from 471 to 584 grows by .4 around 527.5, to 448.4 and 606.6.
    // Amount 0 changes nothing.
    figure.rings[i] = {Mix(middle, left, 1 + growth[i] * amount), Mix(middle, right, 1 + growth[i] * amount)};
  }

  auto widen = [amount](std::vector<LimbWidth>& widths, double atRoot, double atEnd) {
    for (LimbWidth& width : widths) {
      // Places 0 to 2 become shares 0 to 1, and stops above the root count as the root. For the
      // arms at amount 1 the elbow gets Mix(.34, .08, .5) = .21, a factor of 1.21.
      double factor = 1 + amount * Mix(atRoot, atEnd, std::max(0.0, width.at) / 2);
      width.outer *= factor;
      width.inner *= factor;
    }
  };
  widen(figure.armWidths, .34, .08);
  widen(figure.legWidths, .24, .1);

  auto moveOut = [&figure, amount](Limb limb, std::array<double, 3> distances) {
    for (int i = 0; i < 3; ++i) figure.limbs[int(limb)].joints[i].x += SideOf(limb) * distances[i] * amount;
  };
  // Wider limbs need more room beside a wider trunk. A resting wrist moves out by 20, one on the
  // hip by just 13, so that it stays near the hip.
  for (Limb arm : arms) moveOut(arm, {7, 16, figure.limbs[int(arm)].hand == Hand::Resting ? 20.0 : 13.0});
  for (Limb leg : legs) moveOut(leg, {9, 9, 4});
  return figure;
}
