#include "accessories/Jewellery.h"

#include "draw/Random.h"
#include "face/Face.h"

namespace {

constexpr Colour diamond = "#bfe3f5";

// A necklace's ends reach the neck's edge, where a high collar would show them hanging free.
Points AroundNeck(const Body& body, double drop) {
  return {body.At(-1.03, 1.6), body.At(-.97, 2.05),
          body.At(-.62, 3),    body.At(-.4, 3.25 + drop * .14),
          body.At(0, drop),    body.At(.4, 3.25 + drop * .14),
          body.At(.62, 3),     body.At(.97, 2.05),
          body.At(1.03, 1.6)};
}

Drawing DrawChoker(const Body& body, const Necklace& necklace) {
  Point front = body.At(0, 1.35);
  Path band = Ribbon({body.At(-1.02, 1.35), front + Point{0, 8}, body.At(1.02, 1.35)}, 9);
  return DrawCloth(band, {necklace.colour, velvet}, {.outline = 1.6}) +
         DrawCharm(necklace.charm.value_or(Charm::Gem), front + Point{0, 8}, 14, necklace.stone);
}

Drawing DrawStatement(const Points& line, const Necklace& necklace) {
  constexpr int steps = 14, middle = 7;
  Points points = Sample(line, steps);
  Drawing art = DrawMetal(line, 3, necklace.colour);
  for (int i = 2; i <= steps - 2; ++i) {
    double size = 10 - std::abs(i - middle) * 1.1;
    art += DrawGem(points[i] + Point{0, 7}, size, i % 2 ? necklace.stone : Light(necklace.stone, .3), i * 17);
    if (i > 3 && i < steps - 3)
      art += DrawCharm(necklace.charm.value_or(Charm::Drop), points[i] + Point{0, 12 + size * .5},
                       10 + size * .3, necklace.stone);
  }
  return art;
}

Drawing DrawLinks(const Points& line, Colour metal) {
  Drawing art;
  int count = int(LengthOf(line) / 9);
  Points points = Sample(line, count);
  for (int i = 0; i < count; ++i) {
    Point way = points[i + 1] - points[i];
    double angle = std::atan2(way.y, way.x) * 57.3;
    Path link = Ellipse(Mix(points[i], points[i + 1], .5), 6.4, i % 2 ? 2.2 : 4.4, angle);
    art += Stroke(link, Dark(metal, .5), 4) + Stroke(link, metal, 2.6) + Stroke(link, "#fff6d8", .8, .8);
  }
  return art;
}

Drawing DrawGarland(const Points& line, const Necklace& necklace) {
  Random random(4);
  Points points = Sample(line, int(LengthOf(line) / 15));
  Drawing art;
  for (Point at : points)
    art += DrawFlower(
        at, random.From(9, 13),
        {.petals = random.OneOf<Colour>({necklace.colour, necklace.stone, Light(necklace.colour, .5)}),
         .leaves = "#7fa873",
         .turn = random.From(0, 72)});
  return art;
}

}  // namespace

Drawing Necklace::operator()(const Body& body) const {
  Points line = AroundNeck(body, drop);
  Point low = body.At(0, drop);
  Drawing art;
  switch (kind) {
    case Kind::Choker: return DrawChoker(body, *this);
    case Kind::Chain: art = DrawMetal(line, 1.9, colour); break;
    case Kind::Links: art = DrawLinks(line, colour); break;
    case Kind::Pearls: art = DrawBeads(line, 4.3, colour); break;
    case Kind::Beads:
      for (int i = 0; Point at : Sample(line, int(LengthOf(line) / 12)))
        art += DrawPearl(at, i % 3 == 1 ? 7 : 5,
                         i % 3 == 0   ? colour
                         : i % 3 == 1 ? stone
                                      : Light(stone, .5)),
            ++i;
      break;
    case Kind::Statement: return DrawStatement(line, *this);
    case Kind::Garland: return DrawGarland(line, *this);
    case Kind::Collar: {
      Points rim{body.At(-1.03, 1.6), body.At(-1, 2.2), body.At(-.6, 3.3), body.At(0, 3.9),
                 body.At(.6, 3.3),    body.At(1, 2.2),  body.At(1.03, 1.6)};
      art = DrawMetal(rim, 15, colour);
      for (Point at : Sample(rim, 11)) art += DrawGem(at, 5, stone);
      return art;
    }
    case Kind::Layers:
      art = DrawMetal(AroundNeck(body, 3.7), 1.8, colour) + DrawMetal(line, 1.8, colour) +
            DrawMetal(AroundNeck(body, drop + 1.1), 1.8, colour);
      art += DrawCharm(Charm::Disc, body.At(0, 3.7), 13, colour) +
             DrawCharm(Charm::Pearl, body.At(0, drop + 1.1), 10, "#f6efe9");
      break;
  }
  return charm ? art + DrawCharm(*charm, low, kind == Kind::Chain || kind == Kind::Layers ? 17 : 22, stone,
                                 colour)
               : art;
}

Drawing Earrings::operator()(const Body& body) const {
  Drawing art;
  for (int side : sides) {
    Point lobe = EarLobe(body.Table().face, side);
    // Side by side in the tray, not a head apart.
    if (body.IsInTray()) lobe.x = side * (kind == Kind::Stud ? 18 : kind == Kind::Hanging ? 23 : 41);
    Point hangs = lobe + Point{0, length};
    switch (kind) {
      case Kind::Stud:
        art += DrawCharm(charm.value_or(Charm::Pearl), lobe + Point{0, -9}, 25, stone, metal);
        break;
      case Kind::Hanging:
        art += DrawMetal({lobe, hangs}, 3.4, metal) + DrawPearl(lobe, 4, metal) +
               DrawCharm(charm.value_or(Charm::Gem), hangs, 31, stone, metal);
        break;
      case Kind::Hoop: {
        Points ring;
        double radius = length;
        for (int angle = -86; angle < 265; angle += 35)
          ring.push_back(lobe + Point{2.0 * side, radius - 1} + Polar(radius, angle));
        art += DrawMetal(ring, 6, metal);
        if (charm) art += DrawCharm(*charm, lobe + Point{2.0 * side, 2 * radius}, 24, stone, metal);
        break;
      }
      case Kind::Chandelier:
        art += DrawGem(lobe, 9, stone);
        for (double x : {-9, 0, 9})
          art +=
              DrawMetal(
                  {lobe + Point{0, 8}, lobe + Point{x * 1.5, 40}, lobe + Point{x * 2, 62 - std::abs(x)}}, 2.6,
                  metal) +
              DrawCharm(charm.value_or(Charm::Gem), lobe + Point{x * 2, 62 - std::abs(x)}, 16, stone, metal);
        break;
    }
  }
  return art.Placed(body.IsInTray() ? Move({540, 300}) * Scale(2) : body.Head());
}

Drawing Bracelet::operator()(const Body& body) const {
  Limb arm = body.CarryingArm();
  if (!isOnCarryingArm) arm = arm == Limb::LeftArm ? Limb::RightArm : Limb::LeftArm;
  // In the tray it lies there as a ring, seen from above.
  bool isInTray = body.IsInTray();
  Point alongArm = isInTray ? Point{0, 1} : Unit(body.Axis(arm, 2) - body.Axis(arm, 1.6));
  auto around = [&](double up) {
    if (isInTray) return Moved({{-17, 0}, {-12, 5}, {0, 8}, {12, 5}, {17, 0}}, {0, -up * 110});
    // Where long sleeves leave the wrist free.
    const double at = 1.97 - up, ease = kind == Kind::Pearls ? -1.5 : 1.5;
    return Points{body.Edge(arm, at, -1, ease), body.Axis(arm, at) + alongArm * 3.5,
                  body.Edge(arm, at, 1, ease)};
  };
  Points line = around(0);
  if (isInTray) {
    Drawing ring = DrawAround(line, around),
            back = DrawMetal(Moved(Points{{-17, 0}, {-12, -6}, {0, -8}, {12, -6}, {17, 0}},
                                   {0, kind == Kind::Cuff || kind == Kind::Band ? -11.0 : 0}),
                             3.4, Dark(kind == Kind::Watch || kind == Kind::Band ? stone : metal, .3));
    return (back + ring).Placed(Move({540, 900}) * Scale(6));
  }
  return DrawAround(line, around);
}

Drawing Bracelet::DrawAround(const Points& line, const std::function<Points(double)>& around) const {
  Point front = line[line.size() / 2];
  auto at = [&](double t) { return Sample(line, 20)[int(t * 20)]; };
  Drawing art;
  switch (kind) {
    case Kind::Bangles:
      for (int i = 0; i < 4; ++i) art += DrawMetal(around(.045 * i), 4.6, i % 2 ? stone : metal);
      break;
    case Kind::Pearls: art = DrawBeads(around(.03), 3.3, metal) + DrawBeads(line, 3.3, metal); break;
    case Kind::Cuff:
      art = DrawCloth(Strip(around(.11), around(-.03)), {metal, metallic}, {.outline = 1.4}) +
            DrawGem(front + Point{0, -4}, 5, stone);
      break;
    case Kind::Charms:
      art = DrawMetal(line, 2.6, metal);
      for (double t : {.2, .5, .8}) art += DrawCharm(charm, at(t), 10, stone, metal);
      break;
    case Kind::Watch:
      art = DrawCloth(Strip(around(.045), around(-.045)), {stone, leather}, {.outline = 1.6}) +
            Outlined(Circle(front, 8.4), "#fffaf0", metal, 3) +
            Stroke(Polyline({front + Point{0, -5}, front, front + Point{3.4, 2}}), black, 1.2);
      break;
    case Kind::Corsage:
      art = DrawCloth(Strip(around(.03), around(-.03)), {Light(stone, .5), satin}, {.outline = 1.4});
      for (double t : {.2, .8, .5})
        art +=
            DrawFlower(at(t), t == .5 ? 12 : 8,
                       {.petals = t == .5 ? stone : Light(stone, .5), .leaves = "#7fa873", .turn = t * 50});
      break;
    case Kind::Stones:
      art = DrawMetal(line, 4, metal);
      for (double t : {.1, .3, .5, .7, .9}) art += DrawGem(at(t), 4.2, stone);
      break;
    case Kind::Band:
      art = DrawCloth(Strip(around(.11), around(-.03)), {stone, knit}, {.outline = 1.4});
      break;
  }
  return art;
}

Drawing FingerRing::operator()(const Body& body) const {
  auto ring = [&](Point at, double size) {
    Drawing band =
        Stroke(Ellipse(at + Point{0, size * .5}, size * .5, size * .42), Dark(metal, .5), size * .2) +
        Stroke(Ellipse(at + Point{0, size * .5}, size * .5, size * .42), metal, size * .13) +
        Stroke(Ellipse(at + Point{0, size * .5}, size * .5, size * .42), "#fff6d8", size * .04, .8);
    return band + (charm ? DrawCharm(*charm, at + Point{0, -size * .36}, size * .62, stone, metal)
                         : DrawGem(at + Point{0, -size * .04}, size * .3, stone));
  };
  if (body.IsInTray()) return isOnBoth ? ring({500, 900}, 70) + ring({590, 915}, 62) : ring({540, 900}, 80);

  Drawing art;
  Limb carrying = body.CarryingArm(), other = carrying == Limb::LeftArm ? Limb::RightArm : Limb::LeftArm;
  for (Limb arm : arms) {
    if (!isOnBoth && arm != (isOnCarryingArm ? carrying : other)) continue;
    Points finger = body.End(arm)(FingerLines(body.Pose(arm).hand)[2]);
    Point at = Mix(finger[0], finger[1], .62), across = QuarterTurn(Unit(finger[1] - finger[0]));
    art += DrawMetal({at - across * 5, at + across * 5}, 3, metal) +
           (charm ? DrawCharm(*charm, at + Point{0, -5}, 10, stone, metal) : DrawGem(at, 4.6, stone));
  }
  return art;
}

Drawing NoseJewel::operator()(const Body& body) const {
  constexpr Point nostril{13, 243};
  Drawing art =
      isRing ? DrawMetal({nostril + Point{-3, 1}, nostril + Point{5, 6}, nostril + Point{6, -3}}, 3, metal)
             : DrawGem(nostril, 5, diamond);
  return art.Placed(body.IsInTray() ? Move({460, 300}) * Scale(4) : body.Head());
}

Drawing Brooch::operator()(const Body& body) const {
  Point at = body.At(.52, 4.9);
  return Soft(Circle(at + Point{2, 18}, 13), "#3a1420", 3, .35) + DrawCharm(charm, at, 30, colour);
}
