/*
 * Draws a wreath of flowers and a set of metal crowns in head units, where y grows downwards, so
 * whatever stands up from the band has a negative offset. Both drawings sample a curved line
 * across the head, set their ornaments on its points and move the finished art onto the body with
 * body.Head() as the last step. Parts added later lie over earlier ones, so the order of the
 * additions matters. The royal crown brings an outline and a band of its own.
 */
#include "accessories/Headwear.h"
#include "draw/Random.h"

Drawing FlowerCrown::operator()(const Body& body) const {
  // The generator is made anew with the same argument on each call. The leaves take their numbers
  // before the flowers do, so another count of leaves also changes how the flowers are turned.
  Random random(2);
  Points line = Sample({{-126, 84}, {-92, 36}, {0, 12}, {92, 36}, {126, 84}}, isLush ? 15 : 12);
  Drawing art = Fill(Ribbon(line, 7), "#5d8256");
  for (Point at : line) {
    for (double angle : {random.From(-120, -60), random.From(20, 160)})
      art += Outlined(Ellipse(at + Polar(22, angle), 17, 7, angle), "#7fa873", "#4f7350", 1);
  }
  for (size_t i = 0; i < line.size(); ++i) {
    // Colours repeat after three flowers and sizes after two, so the whole pattern repeats after
    // six. Lush sizes are 24 * 1.45 = 34.8 and 16 * 1.45 = 23.2.
    Colour petals = i % 3 == 0 ? flowers : i % 3 == 1 ? otherFlowers : Light(flowers, .6);
    double size = (i % 2 ? 16 : 24) * (isLush ? 1.45 : 1);
    art += DrawFlower(line[i] + Point{0, isLush ? -8.0 : 0.0}, size,
                      {.petals = petals, .heart = "#f0c35b", .turn = random.From(0, 72)});
  }
  return art.Placed(body.Head());
}

namespace {

// Polished all around: bright where it faces the light, deep at the turns.
LinearGradient Polished(double half, Colour metal) {
  const Colour bright = Light(metal, .85), deep = Dark(metal, .42);
  return {{-half, 0},
          {half, 0},
          {{0, deep},
           {.1, metal},
           {.24, bright},
           {.36, Light(metal, .3)},
           {.5, metal},
           {.6, Light(metal, .55)},
           {.76, metal},
           {.9, Dark(metal, .25)},
           {1, deep}}};
}

// Five points with pearls and four small ones between them, on a band of stones.
Drawing DrawRoyalCrown(Colour metal, Colour stones) {
  constexpr int points = 5;
  constexpr Colour pearl = "#f9f2ea";
  // Height of the lower edge at x: 22 in the middle and 52 at x = 104 on either side. The outline,
  // the valleys, the ridges and the band all use it, so they bend together.
  auto foot = [](double x) { return 22 + 30 * std::pow(x / 104, 2); };
  Points tips, valleys;
  for (int i = 0; i < points; ++i) {
    const double across = 2.0 * i / (points - 1) - 1;
    tips.push_back({120 * across, -118 + 38 * across * across, corner});
    // A valley lies between two tips, so the first tip adds none. For i = 1, across is -.5 and x
    // is 110 * -.75 = -82.5.
    if (i == 0) continue;
    const double x = 110 * (across - 1.0 / (points - 1));
    valleys.push_back({x, foot(x) - 66});
  }
  Points rim{tips[0]};
  for (int i = 1; i < points; ++i) {
    const Point from = tips[i - 1], to = tips[i], low = valleys[i - 1];
    // Takes the point halfway between tip and valley and moves it 8 down and a little towards the
    // tip, which makes the sides of each point curve inwards.
    auto slope = [low](Point tip) { return Mix(tip, low, .5) + Point{(tip.x - low.x) * .16, 8}; };
    // The tip called from is already the last point of the rim, so each step adds only what
    // follows it, from left to right.
    rim.insert(rim.end(), {slope(from), low, slope(to), to});
  }
  const Path shape =
      Shape(Joined({{{-104, foot(104), corner}}, rim, {{104, foot(104), corner}, {0, foot(0)}}}));
  Drawing art;
  for (Point at : valleys)
    art += DrawMetal({at + Point{0, 8}, at + Point{at.x * .08, -26}}, 5, metal) +
           DrawPearl(at + Point{at.x * .1, -32}, 7, pearl);
  art += Outlined(shape, Polished(118, metal), Dark(metal, .72), 5);
  for (Point tip : tips) {
    // A ridge with a bright and a dark side.
    const Point low{tip.x * .86, foot(tip.x * .86) - 30};
    // Only the two ridges are clipped to the crown. The gem and the pearl are added after Inside,
    // so the pearl can stick out over the tip.
    art += (Fill(Ribbon({tip + Point{-2, 10}, low + Point{-5, 0}}, {1, 9, 1}), "#fffbe6", .8) +
            Fill(Ribbon({tip + Point{3, 10}, low + Point{4, 0}}, {1, 7, 1}), Dark(metal, .45), .5))
               .Inside(shape) +
           DrawGem(Mix(tip, low, .56), 11, stones, 30) + DrawPearl(tip, 12, pearl);
  }
  auto around = [&](double above) {
    return Points{{-103, foot(103) - above},
                  {-54, foot(54) - above},
                  {0, foot(0) - above},
                  {54, foot(54) - above},
                  {103, foot(103) - above}};
  };
  art += Fill(Ribbon(around(15), 26, 24), Dark(metal, .3)) + DrawMetal(around(30), 7, metal) +
         DrawMetal(around(1), 8, metal);
  const Points band = Sample(around(15), 10);
  for (int i = 1; i < 10; ++i)
    art += i % 2 ? DrawGem(band[i], i == 5 ? 14 : 10, stones) : DrawPearl(band[i], 6, pearl);
  return art;
}

}  // namespace

Drawing Tiara::operator()(const Body& body) const {
  constexpr int middle = 6;
  Points line = Sample({{-104, 44}, {-62, 16}, {0, 4}, {62, 16}, {104, 44}}, 2 * middle);
  Drawing art;
  // 0 at both ends of the line and 1 in its middle: index 3 gives 1 - 3 / 6.0 = .5. In whole
  // numbers the division would lose these steps.
  auto inwards = [&](int i) { return 1 - std::abs(i - middle) / double(middle); };
  switch (kind) {
    case Kind::Spikes:
      for (int i = 1; i < 2 * middle; ++i) {
        double height = 24 + 34 * inwards(i) * (i % 2 ? .55 : 1);
        art += DrawMetal({line[i], line[i] + Point{0, -height}}, 3.4, metal) +
               DrawGem(line[i] + Point{0, -height - 5}, i == middle ? 11 : 7, stones);
      }
      break;
    case Kind::Royal: art += DrawRoyalCrown(metal, stones); break;
    case Kind::Leaves:
      for (int i = 0; i <= 2 * middle; ++i)
        for (double turn : {-34, 30}) {
          // Both leaves lean towards the middle: on the left the angles are -84 and -20, on the
          // right -96 and -160, with -90 straight up.
          double side = i < middle ? 1 : -1, angle = -90 + side * (40 + turn);
          Point tip = line[i] + Polar(46, angle), half = Polar(8, angle + 90), mid = Mix(line[i], tip, .5);
          art += Outlined(Shape({Corner(line[i]), mid + half, Corner(tip), mid - half}),
                          Light(metal, turn > 0 ? .3 : 0), Dark(metal, .5), 2);
        }
      break;
    case Kind::Stars:
      for (int i = 0; i <= 2 * middle; i += 2) {
        double size = 30 + 34 * inwards(i);
        art += DrawMetal({line[i], line[i] + Point{0, -size * .5}}, 3, metal) +
               DrawCharm(Charm::Star, line[i] + Point{0, -size * 1.4}, size, stones);
      }
      break;
    case Kind::Ice:
      for (int i = 0; i <= 2 * middle; ++i) {
        double height = (40 + 100 * inwards(i)) * (i % 2 ? .62 : 1), lean = (i - middle) * 4;
        art +=
            Outlined(Polygon({line[i] + Point{-11, 0}, line[i] + Point{lean - 4, -height},
                              line[i] + Point{11, 0}}),
                     Light(stones, .3 + .3 * (i % 2)), Dark(stones, .35), 2.4) +
            Fill(Polygon({line[i] + Point{-7, 0}, line[i] + Point{lean - 4, -height}, line[i]}), white, .5);
      }
      break;
    case Kind::Pearls:
      for (int i = 0; i <= 2 * middle; ++i)
        art += DrawPearl(line[i] + Point{0, -14 - 18 * inwards(i)}, 8 + 7 * inwards(i), "#f6efe9") +
               DrawPearl(line[i], 7, "#f6efe9");
      break;
    case Kind::Arch:
      // Arches start at 1, 3, 5, 7 and 9 and each spans two steps. Its height follows the index
      // between its feet, so the one from 5 to 7 is the highest.
      for (int i = 1; i + 2 <= 2 * middle; i += 2) {
        Point a = line[i], b = line[i + 2 > 2 * middle ? 2 * middle : i + 2],
              top = Mix(a, b, .5) + Point{0, -34 - 40 * inwards(i + 1)};
        art += DrawMetal({a, top, b}, 4, metal) + DrawCharm(Charm::Drop, top + Point{0, 6}, 17, stones) +
               DrawGem(top, 8, stones);
      }
      break;
    case Kind::Moon:
      art += DrawCharm(Charm::Moon, {0, -40}, 80, metal).Placed(Move({0, -26}) * Turn(-90));
      break;
  }
  if (kind != Kind::Royal) art += DrawMetal(line, 6, metal);
  if (kind == Kind::Moon)
    art += DrawGem({0, 6}, 11, stones) + DrawCharm(Charm::Star, {-56, -18}, 30, metal) +
           DrawCharm(Charm::Star, {56, -18}, 30, metal);
  return art.Placed(body.Head());
}
