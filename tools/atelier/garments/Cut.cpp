#include "garments/Cut.h"

#include <numbers>
#include <optional>

namespace {

constexpr double bodiceEase = 2.5;

// From left to right on the trunk. Necklines without a place on the shoulders begin at the armpits.
struct NeckLine {
  std::optional<double> onShoulder;
  Points middle;
};

const NeckLine& LineOf(Neck neck) {
  static const NeckLine lines[] = {
      {2.45, {{-.55, 3.35}, {0, 4.1}, {.55, 3.35}}},                                                   // crew
      {3.0, {{-.62, 4.5}, {0, 5.25}, {.62, 4.5}}},                                                     // scoop
      {2.75, {{0, 5.75, corner}}},                                                                     // V
      {2.9, {{0, 6.7, corner}}},                                                                       // deep V
      {3.15, {{-.62, 5.05, corner}, {.62, 5.05, corner}}},                                             // square
      {3.35, {{0, 3.95}}},                                                                             // boat
      {1.35, {{0, 1.5}}},                                                                              // high
      {3.2, {{-.66, 5.0, corner}, {-.36, 4.95}, {0, 5.6, corner}, {.36, 4.95}, {.66, 5.0, corner}}},   // heart
      {{}, {{-.5, 5.12}, {0, 5.3}, {.5, 5.12}}},                                                       // straight
      {{}, {{-.72, 4.95}, {-.42, 4.95}, {0, 5.7, corner}, {.42, 4.95}, {.72, 4.95}}},                  // sweetheart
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
  if (!line.onShoulder)
    return Joined({{Corner(body.At(-1, 5.05, bodiceEase))}, middle, {Corner(body.At(1, 5.05, bodiceEase))}});

  auto onSlope = [&body](int side, double ring) { return Corner(body.At(side, ring) + Point{0, -bodiceEase}); };
  auto armhole = [&](int side) {
    return Points{Corner(body.At(side, 5.1, bodiceEase)), body.At(side * bodice.armhole, 4.72), onSlope(side, bodice.shoulder)};
  };
  return Joined({armhole(-1), {onSlope(-1, *line.onShoulder)}, middle, {onSlope(1, *line.onShoulder)}, Reversed(armhole(1))});
}

// Down the right side, along the hem and up the left side.
Points AroundHem(const SideLines& sideLines, const Hem& hem) {
  Points right = sideLines.right, left = sideLines.left;
  right.back().isCorner = left.back().isCorner = corner;
  return Joined({right, HemLine(left.back(), right.back(), hem), Reversed(left)});
}

}  // namespace

SideLines SidesOf(const Body& body, const Cut& cut) {
  SideLines sideLines;
  for (const CutLine& line : cut) {
    sideLines.left.push_back(body.Side(-1, line.level, line.ease));
    sideLines.right.push_back(body.Side(1, line.level, line.ease));
  }
  if (cut.back().level.isOnLegs) {
    // The hem hangs nearly level whatever the hips do.
    Point &left = sideLines.left.back(), &right = sideLines.right.back();
    double height = (left.y + right.y) / 2;
    left.y = Mix(left.y, height, .7);
    right.y = Mix(right.y, height, .7);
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
    line.push_back(Mix(right, left, t) + Point{0, hem.sag * std::sin(std::numbers::pi * t) + (hem.waves ? wave : 0)});
  }
  return line;
}

Points AcrossTrunk(const Body& body, double ring, double bend, double ease) {
  return {body.At(-1, ring, ease), body.At(0, ring + bend), body.At(1, ring, ease)};
}

Piece CutBodice(const Body& body, const BodiceCut& bodice) {
  SideLines sideLines = SidesOf(body, bodice.cut);
  return {sideLines, Shape(Joined({NecklinePoints(body, bodice), AroundHem(sideLines, bodice.hem)}))};
}

Piece CutSkirt(const Body& body, const Cut& cut, const Hem& hem) {
  constexpr double waistBend = 4;
  SideLines sideLines = SidesOf(body, cut);
  sideLines.left.front().isCorner = sideLines.right.front().isCorner = corner;
  Point middle = Mix(sideLines.left.front(), sideLines.right.front(), .5) + Point{0, waistBend};
  return {sideLines, Shape(Joined({{middle}, AroundHem(sideLines, hem)}))};
}
