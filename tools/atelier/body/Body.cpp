/*
 * Turns a figure's tables of rings, joints and widths into points, edges and frames for drawing.
 * Trunk points are mixed between neighbouring rings, while limb edges step sideways from a rounded
 * middle line by an interpolated width. The outline is made once, at construction, and bare hands
 * are read back from it.
 */
#include "body/Body.h"

#include <algorithm>
#include <numbers>

// Members are set up in declared order, so the figure must stay declared before the silhouette,
// whose making is handed this half-built body. Nothing called there may read the silhouette, as
// BareHand does.
Body::Body(Figure table, Shown how) : figure(std::move(table)), shown(how), silhouette(SilhouetteOf(*this)) {}

Point Body::At(double across, double down, double ease) const {
  // Stopping just short of the last ring keeps ring + 1 in range: with 11 rings, 10 becomes 9.999.
  double place = std::clamp(down, 0.0, ringCount - 1.001);
  int ring = int(place);
  auto onRing = [this, across](int i) {
    return Mix(figure.rings[i].left, figure.rings[i].right, (across + 1) / 2);
  };
  return Mix(onRing(ring), onRing(ring + 1), place - ring) + Point{ease * across, 0};
}

Edges Body::RingEdges(Ring ring, double ease) const {
  auto [left, right] = figure.rings[int(ring)];
  Point outwards = Unit(right - left) * ease;
  return {left - outwards, right + outwards};
}

Point Body::Middle(Ring ring) const {
  auto [left, right] = figure.rings[int(ring)];
  return Mix(left, right, .5);
}

Point Body::Side(int side, Level level, double ease) const {
  if (level.isOnLegs) return Edge(side < 0 ? Limb::LeftLeg : Limb::RightLeg, level.at, side, ease);
  Edges edges = RingEdges(Ring(int(level.at)), ease);
  return side < 0 ? edges.left : edges.right;
}

Point Body::Axis(Limb limb, double at) const {
  const auto& [root, joint, end] = Pose(limb).joints;
  constexpr double reach = .14;
  if (std::abs(at - 1) >= reach) return at < 1 ? Mix(root, joint, at) : Mix(joint, end, at - 1);
  // Round the elbow or knee.
  double t = (at - 1 + reach) / (2 * reach);
  // The joint is the control point of a curve from .86 to 1.14 that meets both straight parts in
  // their own direction. At 1 it gives a quarter before, half joint and a quarter after, so a bent
  // limb cuts the corner.
  Point before = Mix(root, joint, 1 - reach), after = Mix(joint, end, reach);
  return Mix(Mix(before, joint, t), Mix(joint, after, t), t);
}

Point Body::Across(Limb limb, double at) const {
  const auto& [root, joint, end] = Pose(limb).joints;
  double share = std::clamp((at - .8) / .4, 0.0, 1.0);
  Point across = QuarterTurn(Unit(Mix(Unit(joint - root), Unit(end - joint), share)));
  // Keeps side 1 on the right even where a limb points upwards.
  return across.x < 0 ? across * -1 : across;
}

LimbWidth Body::WidthAt(Limb limb, double at) const {
  const std::vector<LimbWidth>& widths = Widths(limb);
  double place = std::clamp(at, widths.front().at, widths.back().at);
  // The last entry is the fallback, so next is valid as long as the table has two entries, with
  // rising places.
  auto next = std::find_if(widths.begin() + 1, widths.end() - 1,
                           [place](const LimbWidth& w) { return place <= w.at; });
  const LimbWidth &above = *(next - 1), &below = *next;
  // The cosine flattens the change at each entry, so the outline gets no kinks there.
  double t = (1 - std::cos(std::numbers::pi * (place - above.at) / (below.at - above.at))) / 2;
  return {place, Mix(above.outer, below.outer, t), Mix(above.inner, below.inner, t)};
}

double Body::Width(Limb limb, double at) const {
  LimbWidth width = WidthAt(limb, at);
  return width.outer + width.inner;
}

Point Body::Edge(Limb limb, double at, int side, double ease) const {
  LimbWidth width = WidthAt(limb, at);
  double distance = (side == SideOf(limb) ? width.outer : width.inner) + ease;
  return Axis(limb, at) + Across(limb, at) * (side * distance);
}

std::vector<double> Body::WidthStops(Limb limb, double from, double to) const {
  std::vector<double> stops{from};
  for (const LimbWidth& width : Widths(limb))
    if (width.at > from && width.at < to) stops.push_back(width.at);
  stops.push_back(to);
  return stops;
}

double Body::Bend(Limb limb) const {
  const auto& [root, joint, end] = Pose(limb).joints;
  Point upper = Unit(joint - root), lower = Unit(end - joint);
  // A bend of 60 degrees gives .7; from about 73 degrees on it stays 1.
  return std::min(1.0, 1.4 * (1 - upper.x * lower.x - upper.y * lower.y));
}

Transform Body::End(Limb limb) const {
  const LimbPose& pose = Pose(limb);
  Point along = pose.joints[2] - pose.joints[1];
  // Straight down is 90 degrees for atan2 but no turn for the hand's frame.
  double degrees = std::atan2(along.y, along.x) * 180 / std::numbers::pi - 90 + pose.turn;
  return Move(pose.joints[2]) * Turn(degrees) * Scale(-SideOf(limb) * figure.extremities, figure.extremities);
}

Transform Body::Head() const {
  const HeadPose& head = figure.head;
  return Move(head.crown) * Turn(head.tilt, {0, 200 * head.size}) * Scale(head.size);
}

Path Body::BareArm(Limb arm, double from) const {
  constexpr double fading = .3, width = 18;
  Points outer,
      inner{Edge(arm, from, -SideOf(arm), -width), Edge(arm, from + fading / 2, -SideOf(arm), -width * .3)};
  // The arm's inner edge comes out of the trunk gently, or clothes would show a notch there.
  for (double at : WidthStops(arm, from, 2)) outer.push_back(Edge(arm, at, SideOf(arm)));
  // Needs from below 1.7, or the stops would run backwards.
  for (double at : WidthStops(arm, from + fading, 2)) inner.push_back(Edge(arm, at, -SideOf(arm)));
  return Strip(outer, inner) + BareHand(arm);
}

Path Body::BareHand(Limb arm) const {
  const Silhouette::End& hand = silhouette.ends[int(arm)];
  return hand.palm + Union(hand.digits);
}
