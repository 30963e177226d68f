#include "accessories/Worn.h"

#include "draw/Random.h"
#include "garments/Contact.h"
#include "garments/Relief.h"

namespace {

Drawing DrawFringes(const Points& edge, double length, Colour colour) {
  int count = std::max(6, int(LengthOf(edge) / 6));
  Drawing art;
  Path dark, light;
  for (int i = 0; Point at : Sample(edge, count))
    (i++ % 2 ? dark : light) += Ribbon({at, at + Point{i % 3 - 1.0, length}}, {2.6, 2.8, 1.6}, 3);
  return art + Fill(dark, Dark(colour, .25)) + Fill(light, colour);
}

}  // namespace

Drawing NeckScarf::operator()(const Body& body) const {
  const Point throat = body.At(0, 1.5);
  const double neck = body.At(1, 1.5).x - throat.x;
  auto beside = [&](int side, double out, double down) { return throat + Point{side * (neck + out), down}; };
  auto end = [&](const Points& line, const Profile& width) {
    const Path shape = Ribbon(line, width);
    const double half = width.At(1) / 2;
    const Point tip = line.back();
    return ShadowOnSkin(body, shape) + Soft(shape, "#3a1420", 4, .25).Moved({3, 5}) +
           DrawFringes({tip + Point{-half, 2}, tip + Point{half, 2}}, 16, fringe) +
           DrawCloth(shape, cloth,
                     {.folds = {{Moved(line, {-half * .3, 0}), 7, .7}, {Moved(line, {half * .4, 0}), 6, .6}},
                      .outline = 2.2});
  };
  // Behind the neck, where there is none.
  const Points behind{beside(-1, 4, 2), beside(-1, -6, -15), throat + Point{0, -21}, beside(1, -6, -15),
                      beside(1, 4, 2)};
  Drawing art;
  if (body.IsInTray() && way == Way::Boa) art += DrawFluff(behind, 27, Dark(cloth.colour, .2));
  if (body.IsInTray() && way != Way::Boa && way != Way::Bandana)
    art +=
        DrawCloth(Ribbon(behind, {20, 27, 27, 27, 20}), cloth.In(Dark(cloth.colour, .3)), {.outline = 2.2});
  switch (way) {
    case Way::Wound:
    case Way::Knot: {
      const bool isWarm = way == Way::Wound;
      if (isWarm) art += end({throat + Point{14, 50}, body.At(.34, 5.2), body.At(.5, 7.9)}, {30, 40, 42});
      // From the widest turn, which lies below, to the one at the throat.
      for (int turn = isWarm ? 2 : 1; turn >= 0; --turn) {
        const double out = 8 + 13 * turn, down = 10 + 17 * turn;
        const Points roll{beside(-1, 1, -9), beside(-1, out, down), throat + Point{0, down + 22},
                          beside(1, out, down), beside(1, 1, -9)};
        const Path shape = Ribbon(roll, {12, 27, 34, 27, 12}, 24);
        art += ShadowOnSkin(body, shape) +
               DrawCloth(shape, cloth,
                         {.folds = {{Moved(Without(Without(roll, 1), -1), {0, 3}), 8, .8}}, .outline = 2.2});
      }
      if (!isWarm) art += DrawBow(throat + Point{neck * .7, 44}, 27, cloth);
      return art;
    }
    case Way::Hanging:
      for (int side : sides)
        art += end({beside(side, 1, -8), beside(side, 9, 22), body.At(side * .56, 4.6),
                    body.At(side * .55, side < 0 ? 8.7 : 8.4)},
                   {body.IsInTray() ? 24.0 : 7.0, 34, 42, 44});
      return art;
    case Way::Bandana: {
      Path cloth1 = Shape({Corner(body.At(-1.05, 1.6)), body.At(0, 2.3), Corner(body.At(1.05, 1.6)),
                           body.At(.6, 3.8), Corner(body.At(.05, 5.7)), body.At(-.6, 3.8)});
      return ShadowOnSkin(body, cloth1) +
             DrawCloth(cloth1, cloth,
                       {.folds = {{{body.At(-.9, 1.9), body.At(-.2, 3.0), body.At(.5, 2.9)}, 8, .7},
                                  {{body.At(.9, 2.2), body.At(.2, 3.8), body.At(-.3, 3.7)}, 8, .6}},
                        .outline = 2.2});
    }
    case Way::Boa: {
      // It comes from behind the neck and hangs down on both sides, one end longer.
      Points left{beside(-1, 6, 0), body.At(-.84, 3.2), body.At(-.66, 4.8), body.At(-.74, 6.8),
                  body.At(-.46, 8.9)},
          right{beside(1, 6, 0),   body.At(.84, 3.2), body.At(.72, 5.0),
                body.At(.62, 7.2), body.At(.72, 9.0), body.At(.5, 10.6)};
      return BehindArms(body, art + DrawFluff(left, 27, cloth.colour) + DrawFluff(right, 27, cloth.colour),
                        .8);
    }
  }
  return art;
}

namespace {

// How far down on the arms it reaches.
double LowestOnArm(Shawl::Way way) { return way == Shawl::Way::Poncho ? 1.25 : .8; }
constexpr double capeOnArm = .5;

// What a sleeve would show beside a piece that lies on the shoulders. A hood between them stays.
Path BesideArms(const Body& body, double low) {
  // Far enough outwards for the widest sleeves.
  constexpr double reach = 130;
  Path beside;
  for (Limb arm : arms) {
    int side = SideOf(arm);
    // Puffed ones rise above the shoulder.
    Points outer{body.Edge(arm, 0, side, -10) - Point{0, 110}}, inner;
    for (double part : {0.0, .25, .5, .75, 1.0}) {
      outer.push_back(body.Edge(arm, part * low, side, reach));
      inner.push_back(body.Axis(arm, part * low));
    }
    beside += Strip(outer, inner);
  }
  return beside;
}

}  // namespace

Path Shawl::Hides(const Body& body) const { return BesideArms(body, LowestOnArm(way)); }
Path CapeFront::Hides(const Body& body) const { return BesideArms(body, capeOnArm - .02); }

namespace {

// From the right arm to the left one. It goes on over each arm before it dips to the middle.
Points HemOf(const Body& body, Shawl::Way way) {
  double low = LowestOnArm(way), dip = way == Shawl::Way::Poncho ? 9.0 : 6.3,
         lowest = way == Shawl::Way::Poncho ? 9.7 : 6.7;
  // Wide enough for puffed sleeves.
  auto end = [&](Limb arm) { return Corner(body.Edge(arm, low, SideOf(arm), 28)); };
  auto onArm = [&](Limb arm) { return body.Edge(arm, low, -SideOf(arm), 2) + Point{0, 9}; };
  return {end(Limb::RightArm), onArm(Limb::RightArm), body.At(.5, dip),  body.At(0, lowest),
          body.At(-.5, dip),   onArm(Limb::LeftArm),  end(Limb::LeftArm)};
}

Path CutShawl(const Body& body, const Points& hem, Shawl::Way way) {
  auto shoulder = [&](Limb arm) {
    Points line{body.At(SideOf(arm), 2.2), body.Edge(arm, .1, SideOf(arm), 9)};
    // No elbow sticks out.
    if (LowestOnArm(way) > 1) line.push_back(body.Edge(arm, .95, SideOf(arm), 20));
    return line;
  };
  return Shape(Joined({{Corner(body.At(-.6, 3)), body.At(0, 3.5), Corner(body.At(.6, 3))},
                       shoulder(Limb::RightArm),
                       hem,
                       Reversed(shoulder(Limb::LeftArm))}));
}

}  // namespace

Drawing Shawl::operator()(const Body& body) const {
  if (way == Way::Stole) {
    Points line{body.Edge(Limb::LeftArm, .95, -1, 12),
                body.Edge(Limb::LeftArm, .4, -1, 8),
                body.At(-1, 3.4),
                body.At(-.4, 5.0),
                body.At(0, 5.5),
                body.At(.4, 5.0),
                body.At(1, 3.4),
                body.Edge(Limb::RightArm, .4, 1, 8),
                body.Edge(Limb::RightArm, .95, 1, 12)};
    return DrawFluff(line, 36, cloth.colour);
  }
  Points hem = HemOf(body, way);
  Path shape = CutShawl(body, hem, way);
  Points left{body.At(-.7, 3), body.Edge(Limb::LeftArm, .5, -1, 10), hem.back()},
      right{body.At(.7, 3), body.Edge(Limb::RightArm, .5, 1, 10), hem.front()};
  Drawing art = ShadowOnSkin(body, shape) +
                DrawCloth(shape, cloth,
                          {.folds = Draped(left, right, {.folds = 8, .width = 13, .from = .1}),
                           .print = PrintOf(cloth, {left, right, 90, 0, 0, 80}),
                           .outline = 2.6});
  if (way == Way::Capelet)
    art += DrawFur({body.At(-.75, 2.7), body.At(0, 3.9), body.At(.75, 2.7)}, 34, fringe.value_or(white)) +
           DrawBow(body.At(0, 4.3), 20, cloth);
  else
    art += DrawFringes(hem, 24, fringe.value_or(Light(cloth.colour, .4)));
  return art;
}

Drawing CapeFront::operator()(const Body& body) const {
  Drawing art;
  // It lies around the neck and on the shoulders, and its front edges part below the clasp.
  constexpr Point pin{.4, 3.5};
  for (Limb arm : arms) {
    int s = SideOf(arm);
    const Point inner = Corner(body.Edge(arm, capeOnArm - .03, -s, 30)),
                outer = Corner(body.Edge(arm, capeOnArm + .02, s, 35));
    const Points front{Corner(body.At(s * 1.02, 1.75)), body.At(s * .74, 2.7), body.At(s * pin.x, pin.y),
                       body.At(s * .54, 4.7), inner};
    // The hem hangs free over the arm, in waves.
    const Points hem{Mix(inner, outer, .3) + Point{0, 9}, Mix(inner, outer, .55) + Point{0, 1},
                     Mix(inner, outer, .8) + Point{0, 9}};
    const Path half =
        Shape(Joined({front, hem, {outer, body.Edge(arm, .24, s, 18), body.Edge(arm, .02, s, 9)}}));
    Folds folds;
    for (double across : {.26, .56, .84}) {
      const Point end = Mix(inner, outer, across) + Point{0, 6};
      folds.push_back({{body.At(s * .9, 2.8), Mix(body.Edge(arm, 0, s, 2), end, .3), end}, 11, .9});
    }
    art += ShadowOnSkin(body, half) + Soft(half, "#3a1420", 5, .3).Moved({2, 6}) +
           DrawCloth(half, cloth, {.folds = folds, .outline = 2.4}) +
           DrawMetal(Without(front, 0), 2.6, clasp);
  }
  Point left = body.At(-pin.x, pin.y), right = body.At(pin.x, pin.y);
  art += DrawMetal({left, Mix(left, right, .5) + Point{0, 11}, right}, 4, clasp);
  for (Point at : {left, right}) art += DrawGem(at, 9, clasp);
  return art;
}

Drawing Gloves::operator()(const Body& body) const {
  Drawing art;
  for (Limb arm : arms) {
    int side = SideOf(arm);
    Points outer, inner;
    for (double at : body.WidthStops(arm, from, 1.97)) {
      const double here = ease.At((at - from) / (1.97 - from));
      outer.push_back(body.Edge(arm, at, side, here));
      inner.push_back(body.Edge(arm, at, -side, here));
    }
    Path sleeve = Strip(outer, inner);
    const Silhouette::End& hand = body.Outline().ends[int(arm)];
    Path palm = hand.palm, whole = sleeve + palm;
    Colour edge = Dark(cloth.colour, .6);
    Drawing glove = Stroke(whole, edge, 4.4);
    if (!areFingerless) glove += Stroke(Union(hand.digits), edge, 4.2);
    glove += Fill(whole, cloth.colour) + Stroke(palm, cloth.colour, 2.4);
    if (!areFingerless)
      glove += Fill(Union(hand.digits), cloth.colour) + Stroke(Union(hand.digits), cloth.colour, 1.6);
    if (!areFingerless)
      for (const Path& finger : hand.digits) glove += Stroke(finger, edge, .9, .55);
    if (cloth.pattern) glove += Fill(whole, *cloth.pattern);
    glove += Soft(Ribbon(Moved(inner, {side * 3.0, 0}), 6), Light(cloth.colour, .8), 2,
                  .25 + .4 * cloth.fabric.sheen) +
             Soft(Ribbon(side > 0 ? outer : inner, 7), Dark(cloth.colour, .6), 2.4, .35);
    // Fur stands out at its ends, but no further than a slim sleeve.
    const double inset = fur ? .09 : 0;
    Points top{Mix(outer.front(), inner.front(), inset), Mix(outer.front(), inner.front(), .5) + Point{0, 3},
               Mix(inner.front(), outer.front(), inset)};
    glove += fur ? DrawFur(top, 18, *fur) : DrawCloth(Ribbon(top, 6), cloth.Plain(), {.outline = 1.6});
    // Side by side in the tray.
    art += body.IsInTray() ? glove.Moved(Point{540 + side * 60.0, 900} - body.Axis(arm, 2)) : glove;
  }
  return art;
}

Drawing ArmBand::operator()(const Body& body) const {
  Limb carrying = body.CarryingArm(), other = carrying == Limb::LeftArm ? Limb::RightArm : Limb::LeftArm;
  Limb arm = isOnCarryingArm ? carrying : other;
  Point front = body.Axis(arm, at + .02);
  const Path band = Ribbon({body.Edge(arm, at, -1, 4), front, body.Edge(arm, at, 1, 4)}, 12);
  const Drawing strap = DrawCloth(band, cloth, {.outline = 1.8}),
                pinned = DrawCharm(charm, front + Point{0, -12}, 27, colour);
  return body.IsInTray() ? (strap + pinned).Placed(Move({540, 900}) * Scale(4) * Move(front * -1))
                         : strap.Inside(body.Outline().arms[int(arm)]) + pinned;
}

namespace {

// Around the foot, from the outer side of the ankle to the inner one: smooth, with all toes in one.
Points Sock(const Body& body, Limb leg) {
  return body.End(leg)({{-16, 8},
                        {-18, 26},
                        {-23, 50},
                        {-27, 72},
                        {-20, 91},
                        {0, 102},
                        {15, 102},
                        {24, 88},
                        {23, 64},
                        {19.5, 42},
                        {16.5, 20}});
}

}  // namespace

Drawing LegWear::operator()(const Body& body) const {
  Drawing art;
  for (Limb leg : legs) {
    int side = SideOf(leg);
    Points outer, inner;
    for (double at : body.WidthStops(leg, from, to)) {
      outer.push_back(body.Edge(leg, at, side, ease));
      inner.push_back(body.Edge(leg, at, -side, ease));
    }
    const Points &left = side < 0 ? outer : inner, &right = side < 0 ? inner : outer;
    Path shape = Strip(left, right);
    Drawing inside;
    if (coversFeet) {
      Points up = Reversed(inner), down = outer;
      down.front().isCorner = up.back().isCorner = corner;
      shape = Shape(Joined({down, Sock(body, leg), up}));
      const Points seam = body.End(leg)({{-27, 78}, {-6, 84}, {10, 84}, {25, 76}});
      inside = Soft(Ribbon(Moved(seam, {0, 3}), 5), Dark(cloth.colour, .6), 2, .4) +
               Fill(Ribbon(seam, {.6, 1.4, .6}), Dark(cloth.colour, .6), .7);
    }
    Folds folds;
    if (ease > 4)
      for (double t = .12; t < 1; t += .17)
        folds.push_back(
            {{Mix(left.front(), left.back(), t),
              Mix(Mix(left.front(), left.back(), t), Mix(right.front(), right.back(), t), .5) + Point{0, 8},
              Mix(right.front(), right.back(), t)},
             9,
             .8,
             .5});
    art += DrawCloth(shape, cloth,
                     {.folds = folds,
                      .print = PrintOf(cloth, {left, right, 3, 0, 0, 10, 130}),
                      .inside = inside,
                      .outline = 2});
    Points top{outer.front(), Mix(outer.front(), inner.front(), .5) + Point{0, 5}, inner.front()};
    if (hasLaceTop)
      art += DrawLaceEdge(top, 15, cloth.colour);
    else
      art += DrawCloth(Ribbon(top, ease > 4 ? 15 : 9), {band.value_or(cloth.colour), knit}, {.outline = 1.8});
  }
  return BehindArms(body, art);
}

Drawing KneePads::operator()(const Body& body) const {
  Drawing art;
  for (Limb leg : legs) {
    Point at = body.Axis(leg, 1);
    double w = body.Width(leg, 1) * .44;
    art += DrawCloth(Ribbon({body.Edge(leg, .94, -1, 1), body.Edge(leg, .94, 1, 1)}, 11), {"#33303c", jersey},
                     {.outline = 1.8}) +
           DrawCloth(Ribbon({body.Edge(leg, 1.07, -1, 1), body.Edge(leg, 1.07, 1, 1)}, 11),
                     {"#33303c", jersey}, {.outline = 1.8}) +
           DrawCloth(Shape(Moved({{-w, -24}, {0, -36}, {w, -24}, {w * .9, 20}, {0, 36}, {-w * .9, 20}}, at)),
                     {colour, patent},
                     {.inside = Fill(Ellipse(at, w * .55, 17), Dark(colour, .2)), .outline = 2.2});
  }
  return BehindArms(body, art);
}

Drawing WaistBelt::operator()(const Body& body) const {
  double waist = WaistOf(body);
  Points line{body.At(-1, waist - .1, 5), body.At(0, waist + .08), body.At(1, waist - .1, 5)};
  Point front = line[1];
  Cloth strap{colour, leather};
  Drawing art;
  switch (kind) {
    case Kind::Buckle:
      art = DrawCloth(Ribbon(line, 17), strap,
                      {.inside = DrawStitches(Moved(line, {0, 5}), Light(colour, .5), 1), .outline = 2}) +
            Stroke(Rectangle(front.x - 13, front.y - 11, 26, 23, 4), Dark(metal, .4), 6) +
            Stroke(Rectangle(front.x - 13, front.y - 11, 26, 23, 4), metal, 4);
      break;
    case Kind::Wide:
      art = DrawCloth(Ribbon(line, 38), strap, {.outline = 2.2}) +
            Outlined(Ellipse(front, 24, 17), metal, Dark(metal, .5), 2) + DrawGem(front, 8, colour);
      break;
    case Kind::Chain:
      art = DrawMetal(line, 6, metal) + DrawMetal(Moved(line, {0, 9}), 3, metal);
      for (double t : {.2, .4, .6, .8})
        art += DrawCharm(Charm::Disc, Mix(line[0], line[2], t) + Point{0, 16}, 15, metal);
      break;
    case Kind::Corset: {
      Points top{body.At(-1, 7.1, 4), body.At(0, 7.0), body.At(1, 7.1, 4)},
          bottom{body.At(-1, 8.5, 5), body.At(0, 8.8), body.At(1, 8.5, 5)};
      art = DrawCloth(Strip(top, bottom), strap, {.outline = 2.2});
      for (double x : {-.6, .6})
        art += Fill(Ribbon({body.At(x, 7.1), body.At(x, 8.6)}, 2.4), Dark(colour, .5));
      for (double y = 7.2; y < 8.4; y += .27)
        for (int s : sides)
          art += Fill(Ribbon({body.At(-.12 * s, y), body.At(.12 * s, y + .22)}, 2.8), metal);
      break;
    }
    case Kind::Sash:
      art = DrawCloth(
                Ribbon(line, 34), {colour, silk},
                {.folds = {{Moved(line, {0, -5}), 7, .8}, {Moved(line, {0, 7}), 7, .8}}, .outline = 2.2}) +
            DrawBow(body.At(.45, 8.05), 42, {colour, silk});
      break;
    case Kind::Pouch:
      art = DrawCloth(Ribbon(line, 15), strap, {.outline = 2}) +
            DrawCloth(Rectangle(front.x - 46, front.y - 4, 92, 50, 18), {colour, jersey},
                      {.inside = Fill(Ribbon({front + Point{-40, 12}, front + Point{40, 12}}, 3.4), metal),
                       .outline = 2.2});
      break;
    case Kind::Tool:
      art = DrawCloth(Ribbon(line, 19), strap, {.outline = 2}) +
            Stroke(Rectangle(front.x - 12, front.y - 11, 24, 22, 3), metal, 4);
      for (int s : sides)
        art += DrawCloth(Rectangle(front.x + s * 58 - 17, front.y, 34, 40, 6), strap, {.outline = 2}) +
               DrawButton(front + Point{s * 58.0, 12}, 4, metal);
      break;
  }
  return BehindArms(body, art);
}

Drawing SkinPainting::operator()(const Body& body) const {
  Limb arm = body.CarryingArm();
  Drawing art;
  for (int i = 0; i < 3; ++i) {
    Point at = body.Axis(arm, .34 + .14 * i);
    art += DrawCharm(charm, at + Point{i % 2 ? 4.0 : -3.0, -8}, 21 - 4 * i, colour, colour);
  }
  return art.Faded(.85);
}

Drawing Sash::operator()(const Body& body) const {
  Points line{body.At(-.95, 3.1), body.At(-.35, 5.4), body.At(.3, 7.2), body.At(.98, 8.8)};
  Path band = Ribbon(line, 36);
  return BehindArms(body, ShadowOnSkin(body, band) + Soft(band, "#3a1420", 4, .25).Moved({2, 6}) +
                              DrawCloth(band, {colour, satin},
                                        {.inside = Stroke(Line(Moved(line, {11, -9})), edge, 3) +
                                                   Stroke(Line(Moved(line, {-11, 9})), edge, 3),
                                         .outline = 2.2}) +
                              DrawCharm(Charm::Star, body.At(.92, 8.3), 34, edge));
}
