#include <algorithm>
#include <numbers>

#include "draw/Random.h"
#include "face/Face.h"

namespace {

Path Star(Point at, double radius, int points = 5, double depth = .45) {
  Points line;
  for (int i = 0; i < points * 2; ++i)
    line.push_back(at + Polar(i % 2 ? radius * depth : radius, -90 + 180.0 * i / points));
  return Polygon(line);
}

Path Heart(Point at, double size) {
  return Shape(Moved({{0, size, corner},
                      {-size, -size * .1},
                      {-size * .55, -size * .85},
                      {0, -size * .35, corner},
                      {size * .55, -size * .85},
                      {size, -size * .1}},
                     at));
}

Drawing DrawStone(Point at, double radius, Colour colour) {
  return Outlined(Circle(at, radius), colour, Dark(colour, .5), .7) +
         Fill(Circle(at + Point{radius * .2, radius * .25}, radius * .5), Light(colour, .5)) +
         Fill(Circle(at + Point{-radius * .3, -radius * .35}, radius * .32), white);
}

Drawing DrawBloom(Point at, double radius, Colour petals, Colour heart) {
  Drawing art;
  for (int i = 0; i < 5; ++i)
    art += Outlined(Ellipse(at + Polar(radius * .6, 72 * i - 90), radius * .5, radius * .42, 72 * i - 90),
                    petals, Dark(petals, .35), .6);
  return art + Fill(Circle(at, radius * .3), heart);
}

// Drawn by the outer corner of one eye or on both cheeks; points are those of the right half.
class Painter {
 public:
  Painter(const Features& whose, const FaceLook& makeUp) : face(whose), look(makeUp) {}

  Drawing Draw() const {
    switch (look.paint) {
      case FacePaint::None: return {};
      case FacePaint::Stars:
        return OnCheeks([this](Point at, double size, int i) {
          return Fill(Star(at, size), i % 2 ? look.otherColour : look.colour);
        });
      case FacePaint::Hearts:
        return OnCheeks([this](Point at, double size, int i) {
          return Fill(Heart(at, size * .86), i % 2 ? look.otherColour : look.colour);
        });
      case FacePaint::Snow:
        return OnCheeks([this](Point at, double size, int) { return Snowflake(at, size * 1.25); });
      case FacePaint::Gems:
        return OnCheeks([this](Point at, double size, int i) {
          return DrawStone(at, size * .55, i % 2 ? look.otherColour : look.colour);
        });
      case FacePaint::Flowers: return Garland(false);
      case FacePaint::Vine: return Garland(true);
      case FacePaint::Butterfly: return Butterfly();
      case FacePaint::Cat: return Cat();
      case FacePaint::Tears: return Tears();
      case FacePaint::Moon: return Moon();
      case FacePaint::Stripes: return Stripes();
      case FacePaint::Glitter: return Glitter();
    }
    return {};
  }

 private:
  Point Eye(double across, double down) const {
    return face.eyes.at + Point{across * face.eyes.width / 2, down};
  }

  // In a row under both eyes, smaller towards the nose.
  template <typename Motif>
  Drawing OnCheeks(const Motif& motif) const {
    constexpr struct {
      double across, down, size;
    } places[] = {{1.12, 14, 8.5}, {.74, 25, 6.6}, {.3, 29, 5.2}, {-.14, 28, 4.2}};
    Drawing art;
    for (int side : {-1, 1})
      for (int i = 0; i < 4; ++i) {
        Point at = Eye(places[i].across, places[i].down);
        art += motif(Point{at.x * side, at.y}, places[i].size, i);
      }
    return art;
  }

  Drawing Snowflake(Point at, double size) const {
    Drawing art;
    for (int angle = 0; angle < 360; angle += 60) {
      Point tip = at + Polar(size, angle), fork = at + Polar(size * .62, angle);
      art += Stroke(Line({at, tip}), look.colour, 1.5);
      for (int turn : {-40, 40})
        art += Stroke(Line({fork, fork + Polar(size * .32, angle + turn)}), look.colour, 1.1);
    }
    return art;
  }

  // Blossoms from the brow around the outer corner of the right eye.
  Drawing Garland(bool isVine) const {
    Points line{Eye(.2, -54), Eye(.9, -44), Eye(1.34, -12), Eye(1.16, 22), Eye(.6, 40)};
    Points along = Sample(line, 9);
    Drawing art;
    if (isVine) art += Fill(Ribbon(line, {.8, 2.4, 2.4, .8}), "#4f8a55");
    for (size_t i = 0; i < along.size(); ++i) {
      Point side = Polar(6, i * 137.0);
      art += Fill(Ellipse(along[i] + side, 5.4, 2.4, i * 137.0), "#6fae6a");
      if (i % 2 == 0 || !isVine)
        art += DrawBloom(along[i] - side * .4, i % 3 ? 6.2 : 8.4, i % 2 ? look.otherColour : look.colour,
                         "#f6dc7a");
    }
    return art;
  }

  Drawing Butterfly() const {
    Point body = Eye(1.05, 26);
    Drawing art;
    for (int side : {-1, 1}) {
      auto wing = [&](const Points& points) {
        return Shape((Move(body) * Turn(-18) * Scale(side, 1))(points));
      };
      Path upper = wing({{1, 0}, {8, -18}, {22, -20}, {21, -4}, {10, 2}}),
           lower = wing({{1, 1}, {12, 2}, {17, 12}, {8, 18}});
      art += Outlined(upper, look.colour, Dark(look.colour, .6), 1.4) +
             Outlined(lower, look.otherColour, Dark(look.colour, .6), 1.4) +
             Fill(Circle((Move(body) * Turn(-18))(Point{side * 15.0, -12}), 2.6), white, .85);
    }
    return art + Fill(Ellipse(body, 1.8, 9, -18), "#2a1a2c");
  }

  Drawing Cat() const {
    double y = face.nose.at;
    Drawing art = Fill(Shape({{-11, y - 10}, {0, y - 12}, {11, y - 10}, {4, y + 2}, {0, y + 5}, {-4, y + 2}}),
                       look.colour) +
                  Stroke(Line({{0, y + 5}, {0, face.lips.at - face.lips.upper}}), look.colour, 1.8);
    for (int side : {-1, 1})
      for (int i = 0; i < 3; ++i)
        art += Fill(Ribbon({{side * 40.0, y + 8.0 * i},
                            {side * 68.0, y - 3 + 11.0 * i},
                            {side * 95.0, y - 8 + 15.0 * i}},
                           {3, 2.2, .3}),
                    look.colour);
    return art;
  }

  Drawing Tears() const {
    Drawing art;
    for (int side : {-1, 1})
      for (int i = 0; i < 4; ++i)
        art += DrawStone({side * (face.eyes.at.x + 3 + i), face.eyes.at.y + 22 + i * 13.0}, 4.2 - .7 * i,
                         i % 2 ? look.otherColour : look.colour);
    return art;
  }

  // A crescent under the outer corner of one eye, where no fringe hides it, and stars under the other.
  Drawing Moon() const {
    constexpr int steps = 8;
    const Point middle = Eye(.5, 2);
    Points outer, inner;
    for (int i = 0; i <= steps; ++i) {
      const double angle = -16 + 18.0 * i, thick = std::sin(std::numbers::pi * i / steps);
      outer.push_back(middle + Polar(30 + 3 * thick, angle));
      inner.push_back(middle + Polar(30 - 9 * thick, angle));
    }
    const Colour edge = Dark(look.colour, .6);
    Drawing art = Outlined(
        Strip(outer, inner),
        LinearGradient{outer.front(), outer.back(), {{0, look.otherColour}, {1, look.colour}}}, edge, 1.6);
    constexpr struct {
      double across, down, size;
    } stars[] = {{1.1, 24, 9}, {.66, 36, 7}, {.2, 38, 5.4}};
    for (const auto& [across, down, size] : stars) {
      const Point at = Eye(across, down);
      art += Outlined(Star({-at.x, at.y}, size, 4, .38), look.otherColour, edge, 1.2);
    }
    return art;
  }

  Drawing Stripes() const {
    Drawing art;
    for (int side : {-1, 1})
      for (int i = 0; i < 3; ++i) {
        double y = face.eyes.at.y + 27 + 9.0 * i;
        art += Fill(Ribbon({{side * 38.0, y + 3}, {side * 88.0, y - 5}}, {5, 6}),
                    i == 1 ? look.otherColour : look.colour, .92);
      }
    return art;
  }

  Drawing Glitter() const {
    Random random(8);
    Drawing art;
    for (int i = 0; i < 150; ++i) {
      double x = random.From(20, 100), y = face.eyes.at.y + 22 + random.From(-8, 26) - x * .12;
      Point at{random.Below(2) ? x : -x, y};
      double size = random.From(.7, 2.3);
      art += size > 1.9 ? Fill(Star(at, size * 1.9, 4, .3), look.otherColour)
                        : Fill(Circle(at, size), i % 3 ? look.colour : look.otherColour, .9);
    }
    return art;
  }

  const Features& face;
  const FaceLook& look;
};

template <typename Kind>
const Kind& Named(const std::vector<Kind>& all, const std::string& name) {
  return *std::find_if(all.begin(), all.end(), [&](const Kind& one) { return one.name == name; });
}

}  // namespace

Drawing DrawBlush(const Features& face, const BlushLook& look) {
  double y = Mix(face.eyes.at.y, face.lips.at, .43), s = look.strength;
  Drawing art;
  for (int side : sides) {
    auto cheek = [&](double x, double dy, double width, double height, double turn, double strength) {
      return Soft(Ellipse({x * side, y + dy}, width, height, turn * side), look.colour, height * .64,
                  strength);
    };
    switch (look.shape) {
      case BlushShape::Apples: art += cheek(62, 4, 21, 18, 0, s * 1.1); break;
      case BlushShape::Lifted: art += cheek(71, 0, 27, 14, -24, s); break;
      case BlushShape::Sunkissed: art += cheek(50, -2, 44, 12, 4, s); break;
      case BlushShape::Contour: art += cheek(80, 14, 32, 8, -34, s * 1.15); break;
      case BlushShape::Hearts: art += Soft(Heart({68.0 * side, y + 3}, 17), look.colour, 2.2, s * 1.3); break;
    }
  }
  return art + Soft(Ellipse({0, face.nose.at - 7}, 12, 6), look.colour, 5,
                    s * (look.shape == BlushShape::Sunkissed ? .9 : .35));
}

Drawing DrawFaceLook(const Features& face, const FaceLook& look) {
  return DrawBlush(face, Named(BlushLooks(), look.blush)) + DrawEyes(face, Named(EyeLooks(), look.eyes)) +
         DrawLips(face, Named(LipLooks(), look.lips)) + DrawFacePaint(face, look);
}

Drawing DrawFacePaint(const Features& face, const FaceLook& look) { return Painter(face, look).Draw(); }
