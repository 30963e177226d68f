/*
 * Turns a posed body into closed paths for filling and clipping. Trunk and legs become one path,
 * each arm a strip between its two edge lines, and each hand or foot a palm or sole with separate
 * digits. SilhouetteOf gathers them; LinesOf and FingerLines also hand out the lines behind those
 * paths, so that the drawing can trace the same edges. Hands and feet are written in a frame of
 * their own and are set in place by the transform of the limb's end.
 */
#include "body/Body.h"

namespace {

// The line runs from the root to the tip, and DrawFingers relies on that to find the nail. The
// widths are spread along it: three points carry four of them.
struct Finger {
  Points line;
  Profile width;
};

struct HandShape {
  Points palm;
  std::vector<Finger> fingers;
};

// Wrist at 0, fingers downwards, thumb to the right.
const HandShape restingHand = {
    {{-11.8, 22}, {-13.8, 37}, {-11, 46}, {0, 49}, {11, 45}, {12.6, 31}, {11.4, 16}},
    {{{{-10.5, 36}, {-14.6, 53}, {-15, 72}}, {8.4, 7.6, 6.8, 4.6}},
     {{{-5, 41}, {-7.8, 64}, {-8.4, 89}}, {9.4, 8.2, 7.4, 4.8}},
     {{{2.4, 43}, {1.8, 69}, {.4, 97}}, {9.8, 8.4, 7.6, 4.8}},
     {{{8.8, 39}, {11.4, 62}, {9.6, 87}}, {9.4, 8.2, 7.4, 4.6}},
     {{{4, 6}, {12.6, 23}, {16.6, 38}, {15.6, 53}}, {10, 10.4, 8.2, 5}}}};
// The thumb lies behind the hip.
const HandShape handOnHip = {{{-12.6, 16}, {-15.6, 31}, {-12, 40}, {0, 43}, {12, 40}, {15, 28}, {12.4, 13}},
                             {{{{-12.5, 31}, {-15, 46}, {-12, 62}}, {9, 8.4, 7.6, 5}},
                              {{{-4.5, 36}, {-5, 56}, {-1, 75}}, {10, 9, 8, 5.4}},
                              {{{4, 36}, {5.5, 57}, {9, 77}}, {10, 9, 8.2, 5.4}},
                              {{{11.5, 32}, {14.5, 50}, {18, 68}}, {9.6, 9, 8, 5.2}}}};

const HandShape& ShapeOf(Hand hand) { return hand == Hand::OnHip ? handOnHip : restingHand; }

// Starts and ends at -5, a little above the ankle, so the sole overlaps the end of the leg and
// leaves no gap.
const Points footSole = {{-13.4, -5, corner}, {-14.2, 6}, {-15.8, 24},       {-20.5, 48}, {-23.5, 68},
                         {-13, 80},           {6, 86},    {18, 82},          {20.5, 64},  {17.5, 42},
                         {14.8, 20},          {14.4, 4},  {13.8, -5, corner}};

struct Toe {
  Point at;
  double halfWidth, halfLength;
};
constexpr Toe toes[] = {{{-20.5, 74}, 4.4, 9},
                        {{-13, 80}, 4.8, 10},
                        {{-4.5, 84.5}, 5, 10.5},
                        {{4, 87}, 5.4, 11},
                        {{14, 87}, 7, 12}};

Silhouette::End HandOf(const Body& body, Limb arm) {
  const HandShape& shape = ShapeOf(body.Pose(arm).hand);
  Transform place = body.End(arm);
  Points palm = place(shape.palm);

  // The palm grows out of the forearm's own edges.
  auto forearm = [&](int side) {
    return Points{Corner(body.Edge(arm, 1.8, side)), body.Edge(arm, 1.93, side)};
  };
  Points near = forearm(-1), far = forearm(1);
  // Which edge of the forearm lies next to the palm's first point depends on the arm and its turn.
  // Picking the nearer one keeps the outline from crossing itself at the wrist.
  if (Distance(near[1], palm[0]) > Distance(far[1], palm[0])) std::swap(near, far);

  // Down one edge, around the palm and back up the other edge; the far edge is reversed for that.
  Silhouette::End hand{Shape(Joined({near, palm, Reversed(far)})), {}};
  for (const Finger& finger : shape.fingers) hand.digits.push_back(Capsule(place(finger.line), finger.width));
  return hand;
}

Silhouette::End FootOf(const Body& body, Limb leg) {
  Transform place = body.End(leg);
  Silhouette::End foot{Shape(place(footSole)), {}};
  // Blunt at the back and round at the front. The second toe reaches from 70 to 90 while the sole
  // ends at 80 there, so its rear half is hidden under the sole.
  for (const auto& [at, w, h] : toes)
    foot.digits.push_back(Shape(place(Moved({{-w, -h}, {-w, h * .3}, {0, h}, {w, h * .3}, {w, -h}}, at))));
  return foot;
}

// A leg's outline from the hip down one side, and up the other.
Points LegLine(const Body& body, Limb leg) {
  const std::vector<LimbWidth>& widths = body.Table().legWidths;
  auto edge = [&](int side) {
    Points line;
    // Leaves out the two uppermost stops, where the outline comes from the hip ring. The table
    // must hold more than two stops, or the line would be empty when its last point is marked.
    for (size_t i = 2; i < widths.size(); ++i) line.push_back(body.Edge(leg, widths[i].at, side));
    line.back().isCorner = corner;
    return line;
  };
  return Joined({edge(-1), Reversed(edge(1))});
}

Points TrunkSide(const Body& body, int side) {
  Points line;
  for (const Edges& ring : body.Table().rings) line.push_back(side < 0 ? ring.left : ring.right);
  // The shoulder belongs to the arm.
  const Edges& shoulders = body.Table().rings[int(Ring::Shoulder)];
  // Pulls the point in by 7 percent of the shoulders' breadth: with shoulders from 446 to 636 the
  // left one moves to 459.3. The index works because the line has exactly one point per ring so
  // far.
  line[int(Ring::Shoulder)] = Mix(shoulders.left, shoulders.right, side < 0 ? .07 : .93);
  line[0].isCorner = corner;
  return line;
}

}  // namespace

ArmLines LinesOf(const Body& body, Limb arm) {
  int side = SideOf(arm);
  auto onRing = [&](Ring ring) { return body.Side(side, ring); };
  // The outer line begins on the trunk, at the slope, and runs over the shoulder; the inner one
  // begins in the armpit at .16.
  ArmLines lines{
      {onRing(Ring::Slope), Mix(onRing(Ring::Slope), onRing(Ring::Shoulder), .55), onRing(Ring::Shoulder)},
      {body.Edge(arm, .16, -side)}};
  for (const LimbWidth& width : body.Table().armWidths) {
    // The limits skip stops that would lie before the points already set, .12 being the first
    // outer and .35 the first inner stop of the slim arms. Otherwise the lines would double back.
    if (width.at > .1) lines.outer.push_back(body.Edge(arm, width.at, side));
    if (width.at > .2) lines.inner.push_back(body.Edge(arm, width.at, -side));
  }
  return lines;
}

std::vector<Points> FingerLines(Hand hand) {
  std::vector<Points> lines;
  for (const Finger& finger : ShapeOf(hand).fingers) lines.push_back(finger.line);
  return lines;
}

Silhouette SilhouetteOf(const Body& body) {
  Silhouette silhouette;
  // One walk around the body: down the left side, down and up the left leg, through the crotch,
  // down and up the right leg and up the right side. Any other order would tangle the path.
  silhouette.trunk = Shape(Joined({TrunkSide(body, -1),
                                   LegLine(body, Limb::LeftLeg),
                                   {Corner(body.Table().crotch)},
                                   LegLine(body, Limb::RightLeg),
                                   Reversed(TrunkSide(body, 1))}));
  for (Limb arm : arms) {
    ArmLines lines = LinesOf(body, arm);
    silhouette.arms[int(arm)] = Strip(lines.outer, lines.inner);
    silhouette.ends[int(arm)] = HandOf(body, arm);
  }
  for (Limb leg : legs) silhouette.ends[int(leg)] = FootOf(body, leg);
  return silhouette;
}

Path Silhouette::Whole() const {
  Path whole = trunk + Union({arms.begin(), arms.end()});
  for (const End& end : ends) whole += end.palm + Union(end.digits);
  return whole;
}
