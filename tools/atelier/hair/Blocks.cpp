#include "hair/Blocks.h"

#include <algorithm>
#include <numbers>

#include "draw/Random.h"

Locks DrawCurtain(int side, Curtain curtain, const HairColour& colour) {
  const auto& [end, out, comb, part, lift, swept] = curtain;
  double s = side, middle = Mix(262, end, .5), low = Mix(290, end, .55);
  Points inner{{part, 58},
               {part * .8 + s * 34, 58},
               {s * (84 + swept * .1), 98},
               {s * (112 + swept * .25), 168},
               {s * (122 + swept * .7), 252},
               {s * (96 + swept), middle},
               {s * (78 + swept), end - 34}};
  Points between{{part + s, 20},
                 {part * .7 + s * 50, 14 - lift * .6},
                 {s * 112, 78},
                 {s * 132, 180},
                 {s * (140 + out * .4), 290},
                 {s * (130 + out * .6), low},
                 {s * (120 + out * .4), end + 10}};
  Points outer{{part + s * 2, -16 - lift},      {part * .6 + s * 46, -19 - lift},
               {s * 116, 30 - lift * .3},       {s * 148, 150},
               {s * (164 + out * .8), 285},     {s * (168 + out), low},
               {s * (152 + out * .7), end - 26}};
  Comb combed = comb;
  combed.wave *= -s;
  combed.seed += side > 0 ? 0 : 1;
  combed.phase += side > 0 ? 0 : .5;
  return DrawLock({inner, between, outer}, colour, combed);
}

Locks DrawCurtains(const Curtain& curtain, const HairColour& colour) {
  int wide = curtain.part <= 0 ? 1 : -1;
  return DrawCurtain(-wide, curtain, colour) + DrawCurtain(wide, curtain, colour);
}

Locks DrawBehind(const HairColour& colour, double end, double volume, Comb comb) {
  comb.strands = std::max(comb.strands, 44);
  comb.clumps = 9;
  comb.tip = .05;
  comb.gathering = .4;
  // Widest at the nape, or halfway down if it is long.
  double out = volume, nape = std::min(300.0, end * .62), half = Mix(nape, end, .55);
  auto outer = [=](double s) {
    return Points{{s * 60, 6},
                  {s * 124, 100},
                  {s * (152 + out * .8), nape},
                  {s * (156 + out), half},
                  {s * (144 + out * .7), end - 30}};
  };
  auto inner = [=](double s) {
    return Points{{s * 10, 0}, {s * 40, end * .35}, {s * 52, end * .65}, {s * 50, end + 9}};
  };
  return DrawLock({outer(-1), inner(-1), inner(1), outer(1)}, colour.Shaded(), comb);
}

Locks DrawCombedBack(const HairColour& colour, double lift) {
  return DrawLock({{{-109, 178}, {-123, 152}, {-129, 112}},
                   {{-104, 124}, {-121, 84}, {-116, 38}},
                   {{-81, 84}, {-92, 36}, {-76, -2 - lift * .6}},
                   {{-46, 64}, {-50, 16}, {-38, -21 - lift}},
                   {{0, 57}, {0, 14}, {0, -26 - lift}},
                   {{46, 64}, {50, 16}, {40, -21 - lift}},
                   {{81, 84}, {92, 36}, {78, -2 - lift * .6}},
                   {{104, 124}, {121, 84}, {118, 38}},
                   {{109, 178}, {123, 152}, {130, 112}}},
                  colour, {.strands = 70, .seed = 4, .clumps = 1, .tip = 0, .outline = 1.6, .gloss = 1.3});
}

Locks DrawKnot(Point at, double radius, const HairColour& colour, int seed) {
  auto scaled = [&](const Points& points) { return (Move(at) * Scale(radius))(points); };
  auto arc = [&](double height) {
    return scaled({{-1, .28 * (1 - std::abs(height))},
                   {-.62, height * .74},
                   {0, height * .94},
                   {.62, height * .74},
                   {1, .1}});
  };
  Locks ball = DrawLock({arc(-1), arc(-.3), arc(.35), arc(.95)}, colour,
                        {.strands = 34, .seed = seed, .clumps = 1, .tip = 0, .outline = .5});
  Locks wound = DrawLock({scaled({{-.9, .42}, {-.3, -.1}, {.35, -.62}, {.62, -.72}}),
                          scaled({{-.55, .8}, {.1, .3}, {.7, -.22}, {.93, -.3}})},
                         colour, {.strands = 16, .seed = seed + 1, .clumps = 1, .tip = .2, .outline = 1.3});
  Path ground = Ellipse(at, radius * 1.02, radius * .93);
  return Locks{Outlined(ground, colour.darkest, colour.darkest, 4), ground} + ball + wound;
}

Locks DrawBangs(const HairColour& colour, double depth) {
  double d = depth;
  return DrawLock({{{-8, -16}, {-62, 16}, {-98, 84}, {-108, d + 36}},
                   {{-6, -14}, {-42, 26}, {-66, 80}, {-76, d + 4}},
                   {{-2, -12}, {-14, 36}, {-24, 84}, {-28, d - 2}},
                   {{2, -12}, {16, 36}, {26, 84}, {30, d - 1}},
                   {{6, -14}, {44, 26}, {68, 80}, {78, d + 5}},
                   {{8, -16}, {66, 16}, {100, 84}, {109, d + 38}}},
                  colour,
                  {.strands = 64, .seed = 2, .clumps = 5, .tip = .05, .gathering = .2, .outline = 1.3});
}

Locks DrawCurtainBangs(const HairColour& colour, double part) {
  Locks bangs;
  for (double s : sides)
    bangs += DrawLock(
        {{{part, 50}, {part + s * 14, 84}, {s * 44, 122}, {s * 84, 166}, {s * 112, 222}},
         {{part + s * 2, 16}, {part + s * 32, 50}, {s * 76, 96}, {s * 108, 160}, {s * 124, 236}},
         {{part + s * 4, -20}, {part * .6 + s * 50, -10}, {s * 104, 52}, {s * 128, 144}, {s * 136, 226}}},
        colour,
        {.strands = 28, .seed = s > 0 ? 3 : 6, .clumps = 2, .tip = .34, .gathering = .72, .outline = 1.8});
  return bangs;
}

Locks DrawPlait(const Points& course, double width, const HairColour& colour, std::optional<Colour> band) {
  constexpr double strandLength = 34;
  Points line = Sample(course, std::max(4, int(LengthOf(course) / (width * 1.15))));
  Points normals = Normals(line);
  Locks plait;
  for (size_t i = 0; i + 1 < line.size(); ++i) {
    // The plait begins thin, out of smooth hair.
    double half = width * std::min(.4 + .22 * i, Mix(1, .72, double(i) / line.size())),
           step = Distance(line[i], line[i + 1]);
    Point down = Unit(line[i + 1] - line[i]), across = normals[i];
    auto at = [&](double x, double y) { return line[i] + across * (x * half) + down * (y * step); };
    for (double s : sides) {
      Path strand = Shape({at(s * .96, -.34), at(s * .92, .46), Corner(at(-s * .16, 1.2)), at(-s * .12, .3)});
      Colour tone = s > 0 ? colour.middle : Mix(colour.dark, colour.middle, .5);
      Drawing art =
          Fill(strand, tone) +
          Soft(Ellipse(at(s * .5, .25), half * .3, strandLength * .2), colour.light, 3.5, .65).Inside(strand);
      for (double t : {.2, .4, .6, .8}) {
        Point from = Mix(at(s * .96, -.3), at(-s * .1, .2), t),
              bend = Mix(at(s * .9, .44), at(-s * .1, .44), t);
        art += Fill(Ribbon({from, bend, at(-s * .14, 1.14)}, {.3, half * .1, .3}, 8),
                    t < .5 ? colour.light : colour.dark, .65);
      }
      plait += Locks{Outlined(strand, colour.darkest, colour.darkest, 3) + art, strand};
    }
  }
  if (!band) return plait;
  Point end = line.back(), down = Unit(end - line[line.size() - 2]);
  Transform place = Move(end) * Turn(std::atan2(down.y, down.x) * 180 / std::numbers::pi - 90);
  Locks tassel =
      DrawLock({place({{-width * .4, -2}, {-width * .62, 30}, {-width * .5, 58}}),
                place({{width * .4, -2}, {width * .62, 30}, {width * .46, 64}})},
               colour, {.strands = 12, .seed = 3, .clumps = 1, .tip = .4, .gathering = .5, .outline = 1.8});
  return plait + tassel +
         Outlined(Ribbon(place({{-width * .52, 1}, {width * .52, 1}}), 9), *band, Dark(*band, .5), 1);
}

Drawing DrawBand(Point at, double width, Colour colour, double turn) {
  Transform place = Move(at) * Turn(turn);
  return (Outlined(Ellipse({}, width, width * .36), colour, Dark(colour, .6), 2) +
          Soft(Ellipse({-width * .2, -width * .1}, width * .4, width * .1), Light(colour, .6), 1.5, .7))
      .Placed(place);
}

Locks DrawTail(const Points& course, double width, const HairColour& colour, const Comb& comb) {
  constexpr int steps = 8;
  // Drawn together by its band, full soon after.
  const Profile fullness{.42, .86, 1, 1, .9};
  const Points line = Sample(course, steps), across = Normals(line);
  std::vector<Points> guides(3);
  for (int i = 0; i <= steps; ++i)
    for (int side : {-1, 0, 1})
      guides[side + 1].push_back(line[i] + across[i] * (side * width / 2 * fullness.At(double(i) / steps)));
  return DrawLock(guides, colour, comb);
}

Locks DrawNape(const HairColour& colour, Point to, double width) {
  auto line = [&](double side, double share) {
    double end = to.x + side * width / 2;
    Points points{{side * 92, 100},
                  {side * 109, 150},
                  {side * 114, 196},
                  {Mix(side * 113, end, .1), 230},
                  {Mix(side * 108, end, .42), Mix(230, to.y, .5)},
                  {end, to.y}};
    for (Point& point : points) point.x = Mix(to.x * (point.y - 100) / (to.y - 100), point.x, share);
    return points;
  };
  return DrawLock({line(-1, 1), line(-1, .4), line(1, .4), line(1, 1)}, colour.Shaded(),
                  {.strands = 54, .seed = 17, .clumps = 1, .tip = 0, .outline = 1.8});
}

Drawing DrawCloud(const Cloud& cloud, const HairColour& colour) {
  // The outer ones lie lower, on the whole.
  struct Curl {
    double height;
    Point at;
  };
  Random random(cloud.seed);
  std::vector<Curl> curls;
  for (int i = 0; i < cloud.count; ++i) {
    double distance = Mix(cloud.inner, cloud.outer, std::pow(random.Share(), .6));
    Point out = Polar(distance, random.From(0, 360)),
          at = cloud.middle + Point{out.x * 1.04, out.y * cloud.stretch};
    bool isOnFace = std::hypot(at.x / 124, (at.y - 216) / 152) < 1 || (std::abs(at.x) < 70 && at.y > 300);
    if (at.y < cloud.lowest && !(cloud.sparesFace && isOnFace))
      curls.push_back({random.From(0, .5) * (cloud.outer - cloud.inner) - distance, at});
  }
  std::stable_sort(curls.begin(), curls.end(),
                   [](const Curl& a, const Curl& b) { return a.height < b.height; });
  Drawing art;
  for (const Curl& curl : curls) {
    double turn = random.From(0, 360), radius = cloud.ringlet * random.From(.76, 1.24);
    Points spiral;
    for (int i = 0; i < 6; ++i) spiral.push_back(curl.at + Polar(radius * (1 - .13 * i), turn + i * 58));
    Colour tone = random.OneOf<Colour>({colour.dark, colour.middle, colour.middle, colour.light});
    double w = cloud.ringlet / 17;
    art += Fill(Ribbon(spiral, {2 * w, 12 * w, 12 * w, 9 * w, w}, 16), colour.darkest) +
           Fill(Ribbon(spiral, {w, 8.4 * w, 8.6 * w, 6 * w, .5 * w}, 16), tone) +
           Fill(Ribbon(Moved(Without(spiral, -2), {-1.4 * w, -1.4 * w}), {.2, 2.2 * w, .2}, 10), colour.shine,
                .5);
  }
  return art;
}
