#include "draw/Curve.h"

#include <algorithm>
#include <numbers>

namespace {

constexpr double pi = std::numbers::pi;

double Wrapped(double angle) { return angle - 2 * pi * std::floor((angle + pi) / (2 * pi)); }

// How far the control point lies from its end, for the angles at which the curve leaves and arrives.
double Velocity(double leaving, double arriving) {
  double sinL = std::sin(leaving), sinA = std::sin(arriving);
  double cosL = std::cos(leaving), cosA = std::cos(arriving);
  double pull = 2 + std::numbers::sqrt2 * (sinL - sinA / 16) * (sinA - sinL / 16) * (cosL - cosA);
  return pull / (3 * (1 + 0.5 * (std::sqrt(5.0) - 1) * cosL + 0.5 * (3 - std::sqrt(5.0)) * cosA));
}

// Rows of equations in which each unknown meets only its two neighbours; on a ring the ends are neighbours
// too.
struct Equations {
  std::vector<double> before, own, after, result;

  explicit Equations(size_t count) : before(count), own(count), after(count), result(count) {}

  std::vector<double> Solve() const { return Solve(own, result); }

  std::vector<double> SolveRing() const {
    size_t last = own.size() - 1;
    double gamma = -own[0];
    std::vector<double> diagonal = own, wrap(own.size(), 0);
    diagonal[0] -= gamma;
    diagonal[last] -= after[last] * before[0] / gamma;
    wrap[0] = gamma;
    wrap[last] = after[last];
    std::vector<double> plain = Solve(diagonal, result), bent = Solve(diagonal, wrap);
    double share = before[0] / gamma;
    double factor = (plain[0] + share * plain[last]) / (1 + bent[0] + share * bent[last]);
    for (size_t i = 0; i <= last; ++i) plain[i] -= factor * bent[i];
    return plain;
  }

 private:
  std::vector<double> Solve(std::vector<double> diagonal, std::vector<double> unknowns) const {
    for (size_t i = 1; i < unknowns.size(); ++i) {
      double factor = before[i] / diagonal[i - 1];
      diagonal[i] -= factor * after[i - 1];
      unknowns[i] -= factor * unknowns[i - 1];
    }
    unknowns.back() /= diagonal.back();
    for (size_t i = unknowns.size() - 1; i-- > 0;)
      unknowns[i] = (unknowns[i] - after[i] * unknowns[i + 1]) / diagonal[i];
    return unknowns;
  }
};

Points WithoutRepeats(const Points& points, bool closed) {
  Points distinct;
  for (Point point : points)
    if (distinct.empty() || Distance(point, distinct.back()) > 1e-6) distinct.push_back(point);
  if (closed && distinct.size() > 1 && Distance(distinct.front(), distinct.back()) < 1e-6)
    distinct.pop_back();
  return distinct;
}

std::vector<Segment> SmoothRun(const Points& given, bool closed) {
  Points points = WithoutRepeats(given, closed);
  size_t count = points.size();
  if (count < 2) return {};
  if (count == 2)
    return {{points[0], Mix(points[0], points[1], 1.0 / 3), Mix(points[0], points[1], 2.0 / 3), points[1]}};

  size_t segmentCount = closed ? count : count - 1;
  std::vector<double> length(segmentCount), heading(segmentCount), turn(count, 0);
  for (size_t i = 0; i < segmentCount; ++i) {
    Point step = points[(i + 1) % count] - points[i];
    length[i] = std::hypot(step.x, step.y);
    heading[i] = std::atan2(step.y, step.x);
  }
  for (size_t i = 0; i < count; ++i) {
    bool isEnd = !closed && (i == 0 || i == count - 1);
    if (!isEnd) turn[i] = Wrapped(heading[i % segmentCount] - heading[(i + segmentCount - 1) % segmentCount]);
  }

  Equations angles(count);
  for (size_t i = 0; i < count; ++i) {
    double back = 1 / length[(i + segmentCount - 1) % segmentCount], ahead = 1 / length[i % segmentCount];
    angles.before[i] = back;
    angles.own[i] = 2 * back + 2 * ahead;
    angles.after[i] = ahead;
    angles.result[i] = -(2 * turn[i] * back + turn[(i + 1) % count] * ahead);
  }
  if (!closed) {
    size_t last = count - 1;
    angles.own[0] = angles.after[0] = angles.own[last] = angles.before[last] = 1;
    angles.result[0] = -turn[1];
    angles.result[last] = 0;
  }
  std::vector<double> leaving = closed ? angles.SolveRing() : angles.Solve();

  std::vector<Segment> segments;
  for (size_t i = 0; i < segmentCount; ++i) {
    size_t next = (i + 1) % count;
    double out = leaving[i], in = -turn[next] - leaving[next];
    Point control1{std::cos(heading[i] + out), std::sin(heading[i] + out)};
    Point control2{std::cos(heading[i] - in), std::sin(heading[i] - in)};
    segments.push_back({points[i], points[i] + control1 * (length[i] * Velocity(out, in)),
                        points[next] - control2 * (length[i] * Velocity(in, out)), points[next]});
  }
  return segments;
}

}  // namespace

Point Segment::At(double t) const {
  double u = 1 - t;
  return from * (u * u * u) + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + to * (t * t * t);
}

double Profile::At(double t) const {
  if (widths.size() == 1) return widths[0];
  double place = std::clamp(t, 0.0, 1.0) * (widths.size() - 1);
  size_t i = std::min<size_t>(place, widths.size() - 2);
  return Mix(widths[i], widths[i + 1], (1 - std::cos(pi * (place - i))) / 2);
}

std::vector<Segment> SmoothSegments(const Points& points, bool closed) {
  auto isCorner = [](Point point) { return point.isCorner; };
  auto first = std::find_if(points.begin(), points.end(), isCorner);
  if (first == points.end()) return SmoothRun(points, closed);

  Points line = points;
  if (closed) {
    std::rotate(line.begin(), line.begin() + (first - points.begin()), line.end());
    line.push_back(line.front());
  }
  std::vector<Segment> segments;
  for (auto from = line.begin(); from + 1 < line.end();) {
    auto to = std::find_if(from + 1, line.end() - 1, isCorner);
    for (const Segment& segment : SmoothRun({from, to + 1}, false)) segments.push_back(segment);
    from = to;
  }
  return segments;
}

Points Sample(const Points& line, int steps, bool closed) {
  constexpr int fineness = 12;
  std::vector<Segment> segments = SmoothSegments(line, closed);
  if (segments.empty()) return Points(steps + 1, line.front());
  Points fine;
  for (const Segment& segment : segments)
    for (int i = 0; i < fineness; ++i) fine.push_back(segment.At(double(i) / fineness));
  fine.push_back(segments.back().to);

  std::vector<double> travelled{0};
  for (size_t i = 1; i < fine.size(); ++i)
    travelled.push_back(travelled.back() + Distance(fine[i - 1], fine[i]));

  Points even;
  size_t at = 0;
  for (int i = 0; i <= steps; ++i) {
    double wanted = travelled.back() * i / steps;
    while (at + 2 < travelled.size() && travelled[at + 1] < wanted) ++at;
    double stretch = travelled[at + 1] - travelled[at];
    even.push_back(Mix(fine[at], fine[at + 1], stretch > 0 ? (wanted - travelled[at]) / stretch : 0));
  }
  return even;
}

Points Normals(const Points& line) {
  Points normals;
  for (size_t i = 0; i < line.size(); ++i) {
    Point before = line[i > 0 ? i - 1 : 0], after = line[std::min(i + 1, line.size() - 1)];
    normals.push_back(QuarterTurn(Unit(after - before)));
  }
  return normals;
}

Points Between(const Points& a, const Points& b, double t, int steps) {
  Points from = Sample(a, steps), to = Sample(b, steps);
  for (size_t i = 0; i < from.size(); ++i) from[i] = Mix(from[i], to[i], t);
  return from;
}

double LengthOf(const Points& line) {
  Points even = Sample(line, 30);
  double length = 0;
  for (size_t i = 1; i < even.size(); ++i) length += Distance(even[i - 1], even[i]);
  return length;
}
