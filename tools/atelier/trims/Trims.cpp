#include "trims/Trims.h"

#include <numbers>

#include "draw/Random.h"

namespace {

constexpr Colour contact = "#3a1420";

}  // namespace

Drawing DrawStitches(const Points& line, Colour thread, double width) {
  return Dashed(Line(line), thread, width, {5, 3.4});
}

Drawing DrawButton(Point at, double radius, Colour colour) {
  return Fill(Circle(at + Point{.6, 1.2}, radius), "#20101a", .35) +
         Outlined(Circle(at, radius), colour, Dark(colour, .5), .8) +
         Fill(Ellipse(at + Point{-radius * .25, -radius * .35}, radius * .5, radius * .3), white, .6);
}

Drawing DrawBow(Point at, double size, const Cloth& cloth) {
  Cloth ends = cloth.In(Dark(cloth.colour, .12)), knot = cloth.In(Dark(cloth.colour, .1));
  Drawing art;
  for (int s : sides) {
    auto shape = [&](Points points) {
      for (Point& point : points) point = {at.x + point.x * size * s, at.y + point.y * size, point.isCorner};
      return Shape(points);
    };
    Path end = shape({{0, 0, corner}, {.95, 1.25, corner}, {.62, 1.15}, {.3, 1.35, corner}});
    Path loop = shape({{0, 0, corner}, {.6, -.55}, {1.25, -.5}, {1.3, .25}, {.6, .35}});
    Folds crease{{{at, at + Point{s * size * .8, -size * .1}}, size * .2, .8}};
    art += DrawCloth(end, ends, {.outline = 1.6}) + DrawCloth(loop, cloth, {.folds = crease, .outline = 1.8});
  }
  return art + DrawCloth(Ellipse(at, size * .24, size * .3), knot, {.outline = 1.6});
}

Drawing DrawLaceEdge(const Points& line, double height, Colour colour) {
  int count = std::max(4, int(LengthOf(line) / (height * .9)));
  Points points = Sample(line, count);
  Drawing art;
  for (int i = 0; i < count; ++i) {
    Point at = Mix(points[i], points[i + 1], .5);
    double radius = Distance(points[i], points[i + 1]) * .56;
    art += Outlined(Circle(at, radius), colour, Dark(colour, .35), .9) +
           Stroke(Circle(at, radius * .5), Dark(colour), 1);
    for (int angle = 0; angle < 360; angle += 60)
      art += Fill(Circle(at + Polar(radius * .76, angle), radius * .1), Dark(colour, .35));
  }
  return art + Outlined(Ribbon(points, height * .34), colour, Dark(colour), .8);
}

Drawing DrawMetal(const Points& line, double width, Colour colour) {
  return Fill(Ribbon(Moved(line, {.6, 2}), width), contact, .3) +
         Fill(Ribbon(line, width + 1), Dark(colour, .55)) + Fill(Ribbon(line, width), colour) +
         Fill(Ribbon(Moved(line, {-width * .12, -width * .16}), {width * .15, width * .4, width * .15}),
              "#fff6d8", width > 2.5 ? .9 : .45);
}

Drawing DrawGem(Point at, double radius, Colour colour, double turn) {
  Points rim;
  for (int angle = 0; angle < 360; angle += 60) rim.push_back(at + Polar(radius, angle + turn));
  return Outlined(Polygon(rim), Dark(colour, .2), "#fff3d0", 1.1) +
         Fill(Polygon({rim[3], rim[4], at}), Light(colour, .7)) +
         Fill(Polygon({rim[4], rim[5], at}), Light(colour, .4)) +
         Fill(Polygon({rim[0], rim[1], at}), Dark(colour, .45)) +
         Fill(Circle(at + Point{-radius * .3, -radius * .35}, radius * .2), white);
}

Drawing DrawPearl(Point at, double radius, Colour colour) {
  RadialGradient shine{at + Point{-radius * .35, -radius * .4},
                       radius * 1.5,
                       {{0, white}, {.4, Light(colour, .35)}, {1, Dark(colour, .28)}}};
  return Fill(Circle(at + Point{.5, 1.4}, radius), contact, .3) +
         Outlined(Circle(at, radius), shine, Dark(colour, .5), .4);
}

Drawing DrawBeads(const Points& line, double radius, Colour colour, double gap) {
  int count = std::max(3, int(LengthOf(line) / (radius * gap)));
  Drawing art;
  for (Point at : Sample(line, count)) art += DrawPearl(at, radius, colour);
  return art;
}

Drawing DrawFlower(Point at, double radius, const Flower& flower) {
  Drawing art;
  if (flower.leaves) {
    for (double angle : {flower.turn + 24, flower.turn + 190}) {
      Path leaf = Shape({Corner(at), at + Polar(radius * 1.2, angle - 14),
                         Corner(at + Polar(radius * 1.9, angle)), at + Polar(radius * 1.2, angle + 14)});
      art += Outlined(leaf, *flower.leaves, Dark(*flower.leaves, .4), .5);
    }
  }
  for (int i = 0; i < 5; ++i) {
    double angle = flower.turn + 72 * i;
    Path petal = Ellipse(at + Polar(radius * .58, angle), radius * .6, radius * .47, angle);
    art += Outlined(petal, Light(flower.petals, .25 * (i % 2)), Dark(flower.petals), .7);
  }
  return art + Outlined(Circle(at, radius * .25), flower.heart, Dark(flower.heart, .4), .5);
}

Ruffle SewRuffle(const Points& line, double height, const Cloth& cloth, int gathers) {
  int steps = gathers * 4;
  Points top = Sample(line, steps), bottom, coarseTop{top.front()};
  for (int i = 0; i <= steps; ++i) {
    double wave = 1 + .16 * std::cos(std::numbers::pi * i / 2),
           spread = (double(i) / (2 * gathers) - 1) * .12;
    bottom.push_back(top[i] + Point{spread * height, wave * height});
  }
  for (int i = 2; i < steps - 1; i += 4) coarseTop.push_back(top[i]);
  coarseTop.push_back(top.back());

  Folds folds;
  for (int i = 2; i < steps - 1; i += 4)
    folds.push_back({{top[i], Mix(top[i], bottom[i], .55), bottom[i]}, height * .17, .8, .8});
  Path shape = Strip(coarseTop, bottom);
  return {shape, DrawCloth(shape, cloth, {.folds = folds, .outline = 2.2})};
}

Drawing DrawFur(const Points& line, double width, Colour colour) {
  Random random(7);
  int count = std::max(10, int(LengthOf(line) / 3.2));
  Points along = Sample(line, count), across = Normals(along);
  Path under = Ribbon(line, Profile(width * .86), 20);
  Path shaded, plain, lit;
  for (int i = 0; i <= count; ++i) {
    for (double side : {-1.0, -.45, .1, .6, 1.0}) {
      Point root = along[i] + across[i] * (side * width * .3),
            out = across[i] * (side * width * random.From(.2, .36));
      Point fall{random.From(-4, 4), random.From(.1, .3) * width};
      Path hair = Ribbon({root, root + out * .6 + fall * .5, root + out + fall}, {4.5, 4, .6}, 4);
      (root.x + side > along[i].x + width * .1 ? shaded : random.Share() < .4 ? lit : plain) += hair;
    }
  }
  return Soft(under + plain, "#3a1420", 4, .3).Moved({2, 6}) +
         Stroke(shaded + plain + lit, Dark(colour, .45), 2) + Fill(under, Dark(colour, .14)) +
         Fill(shaded, Dark(colour, .2)) + Fill(plain, colour) + Fill(lit, Light(colour, .7));
}

Drawing DrawPompon(Point at, double radius, Colour colour) {
  Random random(5);
  Path shaded, plain, lit;
  for (int ring = 3; ring > 0; --ring) {
    int count = 9 * ring;
    for (int i = 0; i < count; ++i) {
      double angle = 360.0 * i / count + random.From(-8, 8), reach = radius * ring / 3;
      Point tip = at + Polar(reach * random.From(.9, 1.06), angle), root = at + Polar(reach * .35, angle);
      (angle > 15 && angle < 120 ? shaded
       : random.Share() < .35    ? lit
                                 : plain) +=
          Ribbon({root, Mix(root, tip, .6), tip}, {radius * .2, radius * .24, radius * .04}, 4);
    }
  }
  return Soft(Circle(at + Point{1, 3}, radius), "#3a1420", 3, .25) +
         Stroke(shaded + plain + lit, Dark(colour, .45), std::max(1.4, radius * .06)) +
         Fill(Circle(at, radius * .8), Dark(colour, .1)) + Fill(shaded, Dark(colour, .2)) +
         Fill(plain, colour) + Fill(lit, Light(colour, .7));
}

Drawing DrawFluff(const Points& line, double radius, Colour colour) {
  Random random(9);
  // Fine barbs that stand out all around: the deepest first, the lightest last.
  struct Layer {
    double reach, width;
    Colour tone;
    int barbs;
  };
  const Layer layers[] = {{1.25, .13, Dark(colour, .3), 8},
                          {1.12, .12, Dark(colour, .1), 8},
                          {.98, .11, colour, 8},
                          {.8, .1, Light(colour, .38), 5},
                          {.55, .08, Light(colour, .75), 3}};
  Points along = Sample(line, std::max(4, int(LengthOf(line) / (radius * .24))));
  Path core = Ribbon(line, Profile(radius * 1.3), 24);
  Drawing art = Soft(core, "#3a1420", 7, .4).Moved({3, 9}) + Fill(core, Dark(colour, .22));
  for (const Layer& layer : layers) {
    Path barbs;
    for (Point at : along)
      for (int i = 0; i < layer.barbs; ++i) {
        double angle = random.From(0, 360), reach = radius * layer.reach * random.From(.72, 1.1);
        Point tip = at + Polar(reach, angle) + Point{0, radius * .1};
        barbs += Ribbon({at, tip}, {radius * layer.width, radius * layer.width, radius * .02}, 4);
      }
    art += Fill(barbs, layer.tone, .92);
  }
  return art;
}
