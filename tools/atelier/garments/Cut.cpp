#include "garments/Cut.h"

#include <algorithm>
#include <numbers>
#include <optional>

namespace {

constexpr double bodiceEase = 2.5;

// From left to right on the trunk. Necklines without a place on the shoulders begin at the armpits.
struct NeckLine {
  std::optional<double> onShoulder;
  Points middle;
  // Deep armholes that leave the shoulders bare.
  bool isHalter = false;
  bool onlyLeft = false;
};

const NeckLine& LineOf(Neck neck) {
  static const NeckLine lines[] = {
      {2.45, {{-.55, 3.35}, {0, 4.1}, {.55, 3.35}}},        // crew
      {3.0, {{-.62, 4.5}, {0, 5.25}, {.62, 4.5}}},          // scoop
      {2.75, {{0, 5.75, corner}}},                          // V
      {2.9, {{0, 6.7, corner}}},                            // deep V
      {3.15, {{-.62, 5.05, corner}, {.62, 5.05, corner}}},  // square
      {3.35, {{0, 3.95}}},                                  // boat
      {1.35, {{0, 1.5}}},                                   // high
      {3.2, {{-.66, 5.0, corner}, {-.36, 4.95}, {0, 5.6, corner}, {.36, 4.95}, {.66, 5.0, corner}}},  // heart
      {{}, {{-.5, 5.12}, {0, 5.3}, {.5, 5.12}}},                                       // straight
      {{}, {{-.72, 4.95}, {-.42, 4.95}, {0, 5.7, corner}, {.42, 4.95}, {.72, 4.95}}},  // sweetheart
      {1.7, {{-.42, 3.0}, {0, 3.9}, {.42, 3.0}}, true},                                // halter
      {3.0, {{-.5, 4.0}, {.1, 4.7}, {.62, 5.0}}, false, true},                         // one shoulder
      {2.9, {{-.5, 4.3}, {0, 5.15}, {.5, 4.3}}},                                       // cowl
      {2.3, {{-.5, 3.1}, {0, 4.05, corner}, {.5, 3.1}}},                               // shirt
  };
  return lines[int(neck)];
}

// From the left armpit over shoulders and neck to the right armpit.
Points NecklinePoints(const Body& body, const BodiceCut& bodice) {
  const NeckLine& line = LineOf(bodice.neck);
  Points middle;
  for (Point point : line.middle) {
    Point on = body.At(point.x, point.y);
    middle.push_back({on.x, on.y, point.isCorner});
  }
  Point leftPit = Corner(body.At(-1, 5.05, bodiceEase)), rightPit = Corner(body.At(1, 5.05, bodiceEase));
  if (!line.onShoulder) return Joined({{leftPit}, middle, {rightPit}});

  auto onSlope = [&body](int side, double ring) {
    return Corner(body.At(side, ring) + Point{0, -bodiceEase});
  };
  // Without sleeves the shoulders are narrow, or they would stand out like wings.
  double shoulder = bodice.armhole < .9 ? std::min(bodice.shoulder, *line.onShoulder + .4) : bodice.shoulder;
  auto armhole = [&](int side) {
    Point pit = Corner(body.At(side, 5.1, bodiceEase));
    if (line.isHalter) return Points{pit, body.At(side * .72, 4.5), onSlope(side, *line.onShoulder + .3)};
    return Points{pit, body.At(side * bodice.armhole, 4.72), onSlope(side, shoulder)};
  };
  Points left = Joined({armhole(-1), {onSlope(-1, *line.onShoulder)}});
  if (line.onlyLeft) return Joined({left, middle, {rightPit}});
  return Joined({left, middle, {onSlope(1, *line.onShoulder)}, Reversed(armhole(1))});
}

// The part of it between the shoulders.
Points EdgeOfNeck(const Body& body, Neck neck) {
  const NeckLine& line = LineOf(neck);
  auto end = [&](int side) {
    bool isStrapless = !line.onShoulder || (line.onlyLeft && side > 0);
    return Corner(isStrapless ? body.At(side, 5.05, bodiceEase)
                              : body.At(side, *line.onShoulder) + Point{0, -bodiceEase});
  };
  Points edge{end(-1)};
  for (Point point : line.middle) {
    Point on = body.At(point.x, point.y);
    edge.push_back({on.x, on.y, point.isCorner});
  }
  edge.push_back(end(1));
  return edge;
}

// Down the right side, along the hem and up the left side.
Points AroundHem(const SideLines& sideLines, const Hem& hem) {
  Points right = sideLines.right, left = sideLines.left;
  right.back().isCorner = left.back().isCorner = corner;
  return Joined({right, HemLine(left.back(), right.back(), hem), Reversed(left)});
}

// From the right hip around both legs to the left one.
Points LegOpenings(const Body& body) {
  Point crotch = body.Table().crotch;
  Edges hips = body.RingEdges(Ring::Hip, 2);
  Points line{Corner(hips.right)};
  for (int side : {1, -1}) {
    Point hip = side > 0 ? hips.right : hips.left, inner = crotch + Point{side * 15.0, 9};
    Point curve = Mix(hip, inner, .55) + Point{side * 3.0, -9};
    side > 0 ? line.insert(line.end(), {curve, Corner(inner)})
             : line.insert(line.end(), {Corner(inner), curve});
  }
  line.push_back(Corner(hips.left));
  return line;
}

SideLines Slanted(SideLines sideLines, const Hem& hem) {
  sideLines.left.back().y += hem.slant / 2;
  sideLines.right.back().y -= hem.slant / 2;
  return sideLines;
}

}  // namespace

Cut DrawnIn(const Body& body, Cut cut) {
  constexpr double most = 12;
  const Level belt = body.HasBust() ? Ring::Waist : Ring::Belly;
  for (CutLine& line : cut)
    if (line.level == belt) line.ease = std::min(line.ease, most);
  return cut;
}

SideLines SidesOf(const Body& body, const Cut& cut) {
  // Seen from the front, a seated figure's thighs are short: cloth lies on them and spreads less.
  const auto& [hip, knee, ankle] = body.Pose(Limb::LeftLeg).joints;
  bool isSeated = Distance(hip, knee) < .4 * Distance(knee, ankle);
  SideLines sideLines;
  for (const CutLine& line : cut) {
    double lap = isSeated && line.level.isOnLegs ? Mix(.3, 1, std::min(1.0, line.level.at / 1.6)) : 1;
    sideLines.left.push_back(body.Side(-1, line.level, line.ease * lap));
    sideLines.right.push_back(body.Side(1, line.level, line.ease * lap));
  }
  if (cut.back().level.isOnLegs) {
    // The hem hangs nearly level whatever the hips do.
    Point &left = sideLines.left.back(), &right = sideLines.right.back();
    double height = (left.y + right.y) / 2;
    left.y = Mix(left.y, height, .7);
    right.y = Mix(right.y, height, .7);
    // What is meant to reach the floor hides the shoes.
    constexpr double toTheFloor = 2.2, footHeight = 104;
    if (cut.back().level.at >= toTheFloor && !isSeated) left.y = right.y = ankle.y + footHeight;
  }
  return sideLines;
}

Grain GrainOf(const SideLines& sideLines, const Hem& hem) {
  return {sideLines.left, sideLines.right, hem.sag, hem.waves, hem.waves ? hem.depth : 0};
}

Points HemLine(Point left, Point right, const Hem& hem) {
  int steps = hem.waves ? hem.waves * 2 : 4;
  Points line;
  for (int i = 1; i < steps; ++i) {
    double t = double(i) / steps, wave = i % 2 ? hem.depth : -hem.depth;
    Point at =
        Mix(right, left, t) + Point{0, hem.sag * std::sin(std::numbers::pi * t) + (hem.waves ? wave : 0)};
    line.push_back({at.x, at.y, hem.isPointed});
  }
  return line;
}

Points AcrossTrunk(const Body& body, double ring, double bend, double ease) {
  return {body.At(-1, ring, ease), body.At(0, ring + bend), body.At(1, ring, ease)};
}

Point Piece::At(double across, double down) const {
  constexpr int steps = 24;
  auto on = [down](const Points& line) {
    Points sampled = Sample(line, steps);
    double place = std::clamp(down, 0.0, 1.0) * (steps - .001);
    int i = int(place);
    return Mix(sampled[i], sampled[i + 1], place - i);
  };
  double share = (across + 1) / 2;
  return Mix(on(left), on(right), share) + Point{0, hem.sag * down * std::sin(std::numbers::pi * share)};
}

Points Piece::Row(double down, int steps, double reach) const {
  Points row;
  for (int i = 0; i <= steps; ++i) row.push_back(At(reach * (2.0 * i / steps - 1), down));
  return row;
}

Points Piece::Column(double across, double from, double to, int steps) const {
  Points column;
  for (int i = 0; i <= steps; ++i) column.push_back(At(across, Mix(from, to, double(i) / steps)));
  return column;
}

Piece CutBodice(const Body& body, const BodiceCut& bodice) {
  SideLines sideLines = Slanted(SidesOf(body, bodice.cut), bodice.hem);
  Points below = bodice.hasLegOpenings
                     ? Joined({sideLines.right, LegOpenings(body), Reversed(sideLines.left)})
                     : AroundHem(sideLines, bodice.hem);
  return {sideLines, Shape(Joined({NecklinePoints(body, bodice), below})), bodice.hem,
          EdgeOfNeck(body, bodice.neck)};
}

Path CutBriefs(const Body& body, double from) {
  auto top = [&](double across) { return body.At(across, from, 2); };
  return Shape(Joined({{Corner(top(-1)), top(0) + Point{0, 7}, Corner(top(1))}, LegOpenings(body)}));
}

Piece CutSkirt(const Body& body, const Cut& cut, const Hem& hem) {
  constexpr double waistBend = 4;
  SideLines sideLines = Slanted(SidesOf(body, cut), hem);
  sideLines.left.front().isCorner = sideLines.right.front().isCorner = corner;
  Point middle = Mix(sideLines.left.front(), sideLines.right.front(), .5) + Point{0, waistBend};
  return {sideLines, Shape(Joined({{middle}, AroundHem(sideLines, hem)})), hem, {}};
}
