/*
 * Draws hats, head bands, headphones, a helmet and a veil, and works out for many of the hats
 * which region above and beside them hides the hair. Hides and operator() of one hat keep separate
 * numbers for the same edge, so a change to the shape of a hat usually needs a matching change to
 * its seat line. The hats are drawn in head units, with y growing downwards, and OnHead places
 * them at the end. The regions from AboveHat and the veil are already in the body's coordinates
 * and mustn't be placed again. Within a drawing, later parts cover earlier ones.
 */
#include <algorithm>

#include "accessories/Headwear.h"

namespace {

// Head units are about half a pixel.
constexpr double outline = 5;

// Art is collected in head units and moved just once, here. Parts that were placed before would be
// moved twice.
Drawing OnHead(const Body& body, const Drawing& art) { return art.Placed(body.Head()); }

// One row of the table in ShapeOf, filled by position, so the order of the fields matters. A
// brimWidth of 0 means that no ellipse is drawn for the brim, and a bandHeight of 0 that there is
// no ribbon. Fields left out at the end of a row keep their defaults: the sun hat and the fedora
// get a band of 34.
struct HatShape {
  Points crown;
  Point brimAt;
  double brimWidth, brimHeight, brimTurn;
  double bandHeight = 34;
  // Where it sits, if that isn't the middle of its brim.
  Points seat = {};
};

// A line that is as high on both sides.
Points Seat(double side, double height, double middle) {
  return {{-side, height}, {0, middle}, {side, height}};
}

// The rows are found by the number of the enum value, so they must stand in the same order as the
// values of BrimHat::Shape, and a new shape needs its row at the matching place. The table is
// static, which keeps the returned reference valid after the call.
const HatShape& ShapeOf(BrimHat::Shape shape) {
  static const HatShape shapes[] = {
      {{{-124, 56, corner},
        {-120, 0},
        {-104, -62},
        {-50, -84},
        {0, -74},
        {50, -84},
        {104, -62},
        {120, 0},
        {124, 56, corner},
        {60, 74},
        {0, 78},
        {-60, 74}},
       {0, 50},
       262,
       62,
       -2},  // sun
      {{{-122, 50, corner},
        {-118, -20},
        {-96, -84},
        {-40, -98},
        {0, -80},
        {40, -98},
        {96, -84},
        {118, -20},
        {122, 50, corner},
        {0, 72}},
       {0, 48},
       196,
       42,
       -3},  // fedora
      {{{-120, 50, corner},
        {-116, -30},
        {-92, -100},
        {-48, -112},
        {0, -72},
        {48, -112},
        {92, -100},
        {116, -30},
        {120, 50, corner},
        {0, 74}},
       {0, 44},
       248,
       50,
       0,
       20,
       {{-240, 6}, {-170, 42}, {0, 62}, {170, 42}, {240, 6}}},  // cowboy
      {{{-112, 50, corner},
        {-112, -60},
        {-122, -172, corner},
        {0, -190},
        {122, -172, corner},
        {112, -60},
        {112, 50, corner},
        {0, 72}},
       {0, 50},
       186,
       36,
       0,
       42},  // top
      {{{-118, 24, corner}, {-104, -70, corner}, {0, -86}, {104, -70, corner}, {118, 24, corner}, {0, 44}},
       {0, 60},
       0,
       0,
       0,
       0,
       {{-152, 82}, {-110, 54}, {0, 66}, {110, 54}, {152, 82}}},  // bucket
      {{{-116, 44, corner}, {-112, -48, corner}, {0, -62}, {112, -48, corner}, {116, 44, corner}, {0, 64}},
       {0, 42},
       204,
       46,
       0,
       46},  // boater
      {{{-134, 96, corner},
        {-130, 10},
        {-92, -70},
        {0, -94},
        {92, -70},
        {130, 10},
        {134, 96, corner},
        {70, 76},
        {0, 68},
        {-70, 76}},
       {0, 60},
       0,
       0,
       0,
       30,
       {{-126, 84}, {0, 56}, {126, 84}}},  // cloche
      {{{-116, 44, corner},
        {-76, -76},
        {-40, -180},
        {10, -288},
        {58, -300, corner},
        {30, -236},
        {62, -120},
        {116, 44, corner},
        {0, 66}},
       {0, 46},
       232,
       46,
       0,
       36},  // witch
  };
  return shapes[int(shape)];
}

}  // namespace

Path AboveHat(const Body& body, const Points& line) {
  // Tails and curls are about so wide. Hair comes out steeply, from under the hat, and spreads as it falls:
  // a ledge beside the hat would look sawn off.
  constexpr double widest = 199;
  // How far the edge of the region still has to move out from the end of the line to reach the
  // widest hair. A beanie ends at 123, so across is 76 and down is 10 + 76 * 1.3 = 108.8. A sun
  // hat ends at 252, beyond 199, and the minimum of 14 keeps its edge from turning back inwards.
  const double across = std::max(14.0, widest - line.back().x), down = 10 + across * 1.3;
  return AboveHat(body, line,
                  {{across * .1, down * .2},
                   {across * .26, down * .47},
                   {across * .48, down * .75},
                   {across * .74, down * 1.02},
                   {across, down * 1.3},
                   {across + 10, down * 1.3 + 40},
                   {across + 40, down * 1.3 + 100}});
}

// Builds a closed region that follows the hat's lower line from left to right, goes down along
// beside, then around over the top and back up the mirrored beside to where it began. The points
// of beside are offsets from the end of the line, from the hat outwards. Neither list may be
// empty, since the first and last points are read without a check.
Path AboveHat(const Body& body, const Points& line, const Points& beside) {
  // Beyond the highest knot and the widest curls.
  constexpr double side = 300, top = -190;
  const Point left = line.front(), right = line.back();
  Points around;
  for (Point each : beside) around.push_back(right + each);
  around.back().isCorner = corner;
  // Taken from the last point of beside, so the region's outer edge always starts 10 below it.
  const double lowest = around.back().y + 10;
  around.insert(around.end(), {{side, lowest, corner},
                               {side, top, corner},
                               {-side, top, corner},
                               {-side, lowest + left.y - right.y, corner}});
  // The left side is the right one mirrored and walked backwards, so the outline doesn't cross
  // itself. It hangs from the left end of the line, which may be at another height: a beret has 66
  // there and 56 on the right.
  for (Point each : Reversed(beside)) around.push_back({left.x - each.x, left.y + each.y});
  // The points go through the head's transform before the path is made, so callers get a region
  // that is already on the body.
  return Shape(body.Head()(Joined({WithCornersAtEnds(line), around})));
}

Path BrimHat::Hides(const Body& body) const {
  const HatShape& hat = ShapeOf(shape);
  // Without a seat of its own the hat sits on a level line through the middle of its brim, 10
  // short of each end. A row with a brimWidth of 0 must give a seat, as bucket and cloche do:
  // otherwise the side would be -10 and the line would run backwards.
  return AboveHat(body, hat.seat.empty() ? Seat(hat.brimWidth - 10, hat.brimAt.y, hat.brimAt.y) : hat.seat);
}
Path Beret::Hides(const Body& body) const {
  // Falls to the left like the beret itself, whose outline begins at the same point, -116, 66.
  return AboveHat(body, {{-116, 66}, {-30, 54}, {60, 44}, {122, 56}});
}
// This line runs within the cuff, which reaches from 14 to 66 in the middle, so the cut through
// the hair is covered by knitting.
Path Beanie::Hides(const Body& body) const { return AboveHat(body, Seat(123, 74, 44)); }
Path PeakedCap::Hides(const Body& body) const {
  // The nautical cap sits lower in the middle than at the sides, like its band, and the other caps
  // the other way round.
  return AboveHat(body, isNautical ? Seat(118, 40, 52) : Seat(120, 54, 40));
}
Path Helmet::Hides(const Body& body) const { return AboveHat(body, Seat(130, 66, 40)); }
// Chef and Graduation have bands at other heights than the rest. A new kind gets the default line,
// which suits a lower edge near 50 at the sides and 40 in the middle.
Path FestiveHat::Hides(const Body& body) const {
  switch (kind) {
    case Kind::Chef: return AboveHat(body, Seat(108, 38, 24));
    case Kind::Graduation: return AboveHat(body, Seat(110, 50, 44));
    default: return AboveHat(body, Seat(116, 52, 42));
  }
}

Drawing BrimHat::operator()(const Body& body) const {
  const HatShape& hat = ShapeOf(shape);
  Folds brimFold{
      {{{-hat.brimWidth * .76, 66}, {-60, 92}, {70, 94}, {hat.brimWidth * .8, 62}}, 18, .6, 0, .4, 0}};
  // In the sun, fedora and cowboy rows crown[4] is the middle of the top, so points added before
  // it there would move the dent. The fedora has -80 there and its fold starts at -74. Each crown
  // needs at least five points, and Top and Boater get no dent.
  Folds dent = shape == Shape::Top || shape == Shape::Boater
                   ? Folds{}
                   : Folds{{{{0, hat.crown[4].y + 6}, {4, -40}, {2, 4}}, 24, .6, 0, .6, 0}};
  // Stays empty for a hat without a band. Otherwise it is handed to the crown as its inside, with
  // ends at 132 that go past the sides of most crowns. The light line runs 30% of the band's
  // height above its middle, 10.2 for a band of 34.
  Drawing ribbon;
  if (hat.bandHeight > 0)
    ribbon = Fill(Ribbon({{-132, 38}, {0, 60}, {132, 38}}, hat.bandHeight), band) +
             Fill(Ribbon({{-132, 38 - hat.bandHeight * .3},
                          {0, 60 - hat.bandHeight * .3},
                          {132, 38 - hat.bandHeight * .3}},
                         4),
                  Light(band, .5), .5);
  Drawing art;
  // This has to be asked before brimWidth: the cowboy hat has a width too, which shapes its folds,
  // but its brim turns up at the sides and needs a path of its own. The cloche matches no branch
  // and is all crown.
  if (shape == Shape::Cowboy) {
    Path brim = ::Shape({{-250, 0, corner},
                         {-190, 58},
                         {0, 96},
                         {190, 58},
                         {250, 0, corner},
                         {150, 28},
                         {0, 30},
                         {-150, 28}});
    art += DrawCloth(brim, cloth, {.folds = brimFold, .outline = outline});
  } else if (hat.brimWidth > 0) {
    art += DrawCloth(Ellipse(hat.brimAt, hat.brimWidth, hat.brimHeight, hat.brimTurn), cloth,
                     {.folds = brimFold, .outline = outline});
  } else if (shape == Shape::Bucket) {
    art += DrawCloth(::Shape({{-114, 16, corner},
                              {0, 36},
                              {114, 16, corner},
                              {164, 88, corner},
                              {80, 108},
                              {0, 112},
                              {-80, 108},
                              {-164, 88, corner}}),
                     cloth.In(Dark(cloth.colour, .08)), {.outline = outline});
  }
  // The crown goes over the brim and hides the part of it that lies behind.
  art += DrawCloth(::Shape(hat.crown), cloth, {.folds = dent, .inside = ribbon, .outline = outline});
  if (charm) art += DrawCharm(*charm, {62, 14}, 66, charmColour);
  return OnHead(body, art);
}

Drawing Beret::operator()(const Body& body) const {
  Folds fold{{{{156, 20}, {40, 8}, {-100, 34}}, 20, .5, 0, 1, 0}};
  // The crown hangs over to the right, as far as 176 against 150 on the left, while the band drawn
  // after it follows the head and covers the lower edge.
  Path crown = Shape({{-116, 66},
                      {-150, 10},
                      {-120, -52},
                      {-20, -84},
                      {104, -70},
                      {176, -6},
                      {150, 46},
                      {60, 48},
                      {-30, 62}});
  Drawing art = DrawCloth(crown, cloth, {.folds = fold, .outline = outline}) +
                DrawCloth(Ribbon({{-116, 72}, {-30, 58}, {60, 46}, {124, 52}}, 15),
                          cloth.In(Dark(cloth.colour, .2)).Plain(), {.outline = 4}) +
                DrawCloth(Ribbon({{14, -76}, {20, -92}}, 8), cloth.Plain(), {.outline = 3});
  if (charm) art += DrawCharm(*charm, {76, -14}, 50, charmColour);
  return OnHead(body, art);
}

Drawing Beanie::operator()(const Body& body) const {
  Path crown = Shape({{-124, 74, corner},
                      {-122, 10},
                      {-92, -56},
                      {-30, -92},
                      {30, -92},
                      {92, -56},
                      {122, 10},
                      {124, 74, corner},
                      {0, 60}});
  Path cuff =
      Shape({{-130, 84, corner}, {-128, 32, corner}, {0, 14}, {128, 32, corner}, {130, 84, corner}, {0, 66}});
  // The cuff covers the crown's lower edge, so it must come second. It takes only the colour of
  // the cloth, a little lighter, and is knitted whatever the crown is made of.
  Drawing art = DrawCloth(crown, cloth, {.outline = outline}) +
                DrawCloth(cuff, {Light(cloth.colour, .1), knit}, {.outline = outline});
  if (hasBobble) art += DrawPompon({0, -112}, 38, bobble);
  return OnHead(body, art);
}

Drawing PeakedCap::operator()(const Body& body) const {
  Drawing art;
  // Nautical is asked first and wins if both flags are set. The three branches differ only in what
  // sits on the head: a wide top with a band, a plain strip, or a cap with seams and a button. The
  // peak below is shared by all of them.
  if (isNautical) {
    art += DrawCloth(Shape({{-128, 26}, {-146, -30}, {-60, -76}, {60, -76}, {146, -30}, {128, 26}, {0, 44}}),
                     cloth, {.outline = outline}) +
           DrawCloth(Ribbon({{-122, 34}, {0, 50}, {122, 34}}, 34), {peak, wool}, {.outline = 4});
  } else if (isVisor) {
    art += DrawCloth(Ribbon({{-126, 50}, {0, 34}, {126, 50}}, 40), cloth, {.outline = outline});
  } else {
    Drawing seams = Stroke(Line({{0, -90}, {0, 60}}), Dark(cloth.colour, .4), 3) +
                    Stroke(Line({{-10, -90}, {-80, -30}, {-92, 50}}), Dark(cloth.colour, .4), 3) +
                    Stroke(Line({{10, -90}, {80, -30}, {92, 50}}), Dark(cloth.colour, .4), 3);
    art += DrawCloth(Shape({{-126, 62, corner},
                            {-124, 0},
                            {-92, -62},
                            {0, -94},
                            {92, -62},
                            {124, 0},
                            {126, 62, corner},
                            {0, 40}}),
                     cloth, {.inside = seams, .outline = outline}) +
           DrawCloth(Ellipse({0, -94}, 12, 7), cloth.Plain(), {.outline = 3});
  }
  Path visor = Shape({{-118, 52, corner}, {0, 30}, {118, 52, corner}, {108, 98}, {0, 116}, {-108, 98}});
  art += DrawCloth(
      visor, {peak, isNautical ? patent : cotton},
      {.inside = Stroke(Line({{-98, 90}, {0, 106}, {98, 90}}), Light(peak, .4), 3), .outline = outline});
  // The badge is gold whatever the colours of the cap. It is smaller and sits a little higher on
  // the nautical one, to stay clear of the band.
  if (charm) art += DrawCharm(*charm, {0, isNautical ? -46.0 : -40.0}, isNautical ? 60 : 66, gold);
  return OnHead(body, art);
}

// The kinds share nothing but their two colours and the final placing, and each builds its hat
// from back to front.
Drawing FestiveHat::operator()(const Body& body) const {
  Cloth cloth{colour, velvet}, second{other, satin};
  Drawing art;
  switch (kind) {
    case Kind::Santa:
      // The fur comes after the velvet and covers its lower edge. The pompon sits where the tip
      // has fallen over, between the corners at 170, 30 and 140, 40, and has to move along with
      // them.
      art =
          DrawCloth(Shape({{-120, 50, corner},
                           {-104, -40},
                           {-40, -120},
                           {50, -134},
                           {130, -70},
                           {170, 30, corner},
                           {140, 40, corner},
                           {112, -10},
                           {118, 50, corner}}),
                    cloth, {.folds = {{{{-40, -100}, {40, -70}, {110, -20}}, 18, .8}}, .outline = outline}) +
          DrawFur({{-122, 58}, {0, 40}, {122, 58}}, 54, other) + DrawPompon({158, 46}, 32, other);
      break;
    case Kind::Elf:
      // The pearl belongs to the tip at 60, -210. The collar is a zigzag with four points hanging
      // down, drawn last so that it covers the edge of the hat.
      art = DrawCloth(Shape({{-120, 50, corner},
                             {-90, -50},
                             {-30, -150},
                             {60, -210, corner},
                             {50, -120},
                             {110, -20},
                             {120, 50, corner}}),
                      {colour, velvet, WideStripes(other, other, 1.4)}, {.outline = outline}) +
            DrawPearl({64, -214}, 20, gold) +
            DrawCloth(Polygon({{-126, 40},
                               {126, 40},
                               {100, 96},
                               {62, 46},
                               {30, 100},
                               {0, 48},
                               {-30, 100},
                               {-62, 46},
                               {-100, 96}}),
                      second, {.outline = 4});
      break;
    case Kind::Party:
      // Large enough for a bun on top of the head.
      art = DrawCloth(Polygon({{-82, 24}, {82, 24}, {8, -222}}), {colour, satin, Dots(other, 2.6)},
                      {.outline = outline}) +
            DrawPompon({8, -230}, 28, other) + DrawFur({{-82, 24}, {0, 36}, {82, 24}}, 28, other);
      break;
    case Kind::Graduation:
      // The board goes over the cap. The cord starts at its middle, where the diamond from -92 to
      // 26 has its centre at -33, and runs over the edge to the tassel.
      art = DrawCloth(Shape({{-114, 60, corner}, {-108, -20}, {108, -20}, {114, 60, corner}, {0, 44}}),
                      {colour, wool}, {.outline = outline}) +
            DrawCloth(Polygon({{-190, -34}, {0, -92}, {190, -34}, {0, 26}}), {colour, satin},
                      {.outline = outline}) +
            DrawMetal({{0, -34}, {100, -14}, {130, 30}}, 6, other) +
            DrawCharm(Charm::Tassel, {130, 26}, 44, other);
      break;
    case Kind::Chef:
      // The folds fan out from the band, which is drawn after the puffed top and hides where they
      // begin.
      art = DrawCloth(Shape({{-100, 20},
                             {-150, -50},
                             {-110, -130},
                             {-30, -120},
                             {30, -150},
                             {110, -120},
                             {150, -46},
                             {100, 20}}),
                      {white, cotton},
                      {.folds = {{{{-50, 20}, {-60, -100}}, 18, .8},
                                 {{{0, 20}, {4, -120}}, 18, .8},
                                 {{{54, 20}, {66, -90}}, 18, .8}},
                       .outline = outline}) +
            DrawCloth(Ribbon({{-112, 36}, {0, 20}, {112, 36}}, 60), {colour, cotton}, {.outline = outline});
      break;
    case Kind::Jester:
      // Each half has a horn with a pearl at its tip, the left one in the first colour and the
      // right one in the other. They meet at x = 0, and the gold band is added after the loop to
      // run across both.
      for (double s : {-1, 1})
        art += DrawCloth(Shape({{0, 40, corner},
                                {0, -90, corner},
                                {s * 80, -130},
                                {s * 190, -60},
                                {s * 200, 20, corner},
                                {s * 150, -10},
                                {s * 120, 50, corner}}),
                         {s < 0 ? colour : other, satin}, {.outline = outline}) +
               DrawPearl({s * 200, 30}, 20, gold);
      art += DrawMetal({{-122, 52}, {0, 36}, {122, 52}}, 20, gold);
      break;
  }
  return OnHead(body, art);
}

// Sorts the parts into those behind the strap and those in front of it and joins them only at the
// end. Ears that come in pairs are drawn in the loop, once for each side, and single ornaments in
// the second switch. A kind without a case in either one gives the bare band.
Drawing HeadBand::operator()(const Body& body) const {
  Cloth plain = cloth.Plain();
  Drawing behind, front;
  for (double s : {-1, 1}) {
    // Takes the points by value, so they can be mirrored in place. The antlers and antennae are
    // open lines that don't go through here, and so they multiply by s themselves.
    auto shape = [s](Points points) {
      for (Point& point : points) point.x *= s;
      return Shape(points);
    };
    // These all go behind, so the strap covers their lower ends and they seem to grow from under
    // it.
    switch (ears) {
      case Ears::Cat:
        behind += DrawCloth(shape({{46, 14, corner}, {62, -70, corner}, {118, -16}, {120, 34, corner}}),
                            plain, {.outline = outline}) +
                  Fill(shape({{62, 6, corner}, {70, -40, corner}, {102, 0}, {102, 20, corner}}), other);
        break;
      case Ears::Bunny:
        behind += DrawCloth(shape({{18, 10, corner}, {10, -120}, {44, -224}, {74, -120}, {58, 14, corner}}),
                            plain, {.outline = outline}) +
                  Fill(shape({{30, 0, corner}, {26, -110}, {44, -186}, {58, -110}, {46, 0, corner}}), other);
        break;
      case Ears::Antlers:
        behind += Stroke(Line({{s * 50, 20}, {s * 76, -60}, {s * 70, -130}}), "#8a5a34", 17) +
                  Stroke(Line({{s * 74, -50}, {s * 124, -90}}), "#8a5a34", 14) +
                  Stroke(Line({{s * 74, -86}, {s * 44, -124}}), "#8a5a34", 12);
        break;
      case Ears::Antennae:
        behind += Stroke(Line({{s * 34, 10}, {s * 50, -70}, {s * 84, -116}}), plain.colour, 6) +
                  DrawCharm(Charm::Star, {s * 88, -166}, 58, other);
        break;
      default: break;
    }
  }
  switch (ears) {
    case Ears::Bow: front = DrawBow({70, 4}, 60, {other, satin}); break;
    case Ears::Knot:
      front = DrawCloth(
          Shape({{-34, -20}, {0, -40}, {34, -20}, {24, 30}, {0, 40}, {-24, 30}}), plain,
          {.folds = {{{{-10, -30}, {-8, 30}}, 14, .8}, {{{12, -30}, {10, 30}}, 12, .8}}, .outline = 4});
      break;
    case Ears::Halo:
      // Plain assignment is enough, because the loop above adds nothing for a halo. The glow comes
      // first, then the dark ring, then the narrower light one on top of it.
      behind = Soft(Ellipse({0, -96}, 110, 30), "#fff3c9", 14, .8) +
               Stroke(Ellipse({0, -96}, 104, 25), Dark(gold, .3), 18) +
               Stroke(Ellipse({0, -96}, 104, 25), "#f8dc8a", 12);
      break;
    case Ears::Flower:
      front = DrawFlower({80, 16}, 42, {.petals = other, .leaves = "#7fa873"}) +
              DrawFlower({34, -6}, 26, {.petals = Light(other, .4), .leaves = "#7fa873", .turn = 30});
      break;
    case Ears::Feathers:
      // Four feathers share one root at 96, 26 and are turned from 150 to 210 in steps of 20. The
      // gem is added afterwards to hide where they meet.
      for (int i = 0; i < 4; ++i)
        front += DrawCharm(Charm::Feather, {}, 62, i % 2 ? other : Light(other, .4))
                     .Placed(Move({96, 26}) * Turn(150 + 20.0 * i));
      front += DrawGem({96, 26}, 17, gold);
      break;
    default: break;
  }
  // The five widths belong to the five points, from one end to the other. A plain or knotted band
  // is the ornament itself and is 40 wide in the middle, while one that carries something else is
  // only 17.
  Path band = Ribbon(
      {{-130, 104}, {-104, 32}, {0, 0}, {104, 32}, {130, 104}},
      ears == Ears::None || ears == Ears::Knot ? Profile{15, 30, 40, 30, 15} : Profile{10, 15, 17, 15, 10});
  // A halo floats, so it has no strap.
  Drawing strap = ears == Ears::Halo ? Drawing{} : DrawCloth(band, cloth, {.outline = 4});
  return OnHead(body, behind + strap + front);
}

Drawing Headphones::operator()(const Body& body) const {
  // Fur is wide, and mustn't reach the eyes.
  const double ear = areMuffs ? 138 : 128;
  // The band comes first, so the pads drawn in the loop cover its ends on both sides.
  Drawing art =
      DrawCloth(Ribbon({{-ear, 170}, {-126, 50}, {0, -28}, {126, 50}, {ear, 170}}, {12, 17, 24, 17, 12}),
                {areMuffs ? Dark(colour, .3) : colour, leather}, {.outline = 4});
  for (double s : {-1, 1}) {
    if (areMuffs)
      art += DrawPompon({s * 143, 192}, 44, colour);
    else
      art += DrawCloth(Ellipse({s * 126, 186}, 28, 46, s * 6), {"#33303c", leather}, {.outline = 4}) +
             DrawCloth(Ellipse({s * 136, 186}, 18, 36, s * 6), {colour, patent}, {.outline = 4});
  }
  return OnHead(body, art);
}

Drawing Fascinator::operator()(const Body& body) const {
  Drawing art;
  // Six feathers fan out from one root, turned from 128 to 248 in steps of 24. The small satin
  // base and the flower follow and cover the root.
  for (int i = 0; i < 6; ++i)
    art += DrawCharm(Charm::Feather, {}, 66, i % 2 ? colour : Light(colour, .35))
               .Placed(Move({70, 10}) * Turn(128 + 24.0 * i));
  art += DrawCloth(Ellipse({60, 10}, 74, 26, 14), {colour, satin}, {.outline = outline}) +
         DrawFlower({64, -2}, 34, {.petals = other, .leaves = "#7fa873"});
  Path net = Shape({{0, 30, corner}, {60, 24}, {130, 60, corner}, {118, 150}, {50, 170}, {10, 120}});
  // The net is added last and at less than half strength, so the flower and the face show through
  // it.
  return OnHead(body, art + Fill(net, Quilt(colour, .9), .45));
}

Drawing Helmet::operator()(const Body& body) const {
  // The stripe and the dark vents are given to the shell as its inside, not added on top, so they
  // belong to its surface. The stripe's lower end at 70 is beyond the shell's edge at 42.
  Drawing inside = Fill(Ribbon({{0, -110}, {0, 70}}, 34), other);
  for (double s : {-1, 1}) inside += Fill(Ellipse({s * 54, -30}, 14, 34, s * 16), Dark(colour, .7));
  Drawing art = Stroke(Line({{-116, 90}, {-96, 260}, {0, 352}, {96, 260}, {116, 90}}), "#33303c", 9);
  return OnHead(body, art + DrawCloth(Shape({{-136, 76, corner},
                                             {-138, -10},
                                             {-92, -92},
                                             {0, -122},
                                             {92, -92},
                                             {138, -10},
                                             {136, 76, corner},
                                             {70, 48},
                                             {0, 42},
                                             {-70, 48}}),
                                      {colour, patent}, {.inside = inside, .outline = outline}));
}

// Mixes two kinds of points: those on the head go through its transform, while those from
// body.Side are used as they come. The result is therefore returned without OnHead. The two sides
// are built in step, point for point, because the folds and the hem are interpolated between them.
Drawing VeilBehind::operator()(const Body& body) const {
  Transform head = body.Head();
  Points left{head(Point{-70, 20}), head(Point{-150, 190}), body.Side(-1, Ring::Armpit, 50),
              body.Side(-1, Ring::Hip, 66)},
      right{head(Point{70, 20}), head(Point{150, 190}), body.Side(1, Ring::Armpit, 50),
            body.Side(1, Ring::Hip, 66)};
  // Goes down in steps of .6 and widens on the way: 90 + .6 * 40 = 114, then 138. An end between
  // two steps is rounded down, so 2 stops at 1.8. With an end below .6 nothing is added and the
  // hem hangs at the hips.
  for (double at = .6; at <= end; at += .6) {
    left.push_back(body.Side(-1, at, 90 + at * 40));
    right.push_back(body.Side(1, at, 90 + at * 40));
  }
  left.back().isCorner = right.back().isCorner = true;
  Points hem;
  // Nine points from right to left, hanging 16 and 4 low by turns, which gives the hem its waves.
  // The two ends are left out, since the sides already hold them.
  for (int i = 1; i < 10; ++i)
    hem.push_back(Mix(right.back(), left.back(), i / 10.0) + Point{0, i % 2 ? 16.0 : 4.0});
  // The outline runs from the top of the head down the right side, along the hem and up the left
  // side. The left side was built downwards and must be reversed, or the outline would cross
  // itself.
  Path veil = Shape(Joined({{head(Point{0, -14})}, right, hem, Reversed(left)}));
  Folds folds;
  // Gives eight folds, at .08, .21 and so on up to .99 of the way from the left side to the right.
  for (double t = .08; t < 1; t += .13) folds.push_back({Between(left, right, t), 10, .6, .3});
  // A copy, so the thinner opacity holds for this veil only and not for other things made of
  // organza.
  Fabric tulle = organza;
  tulle.opacity = .55;
  // The lace follows the inner points of the hem, turned round to run from left to right, and is
  // added after the cloth to lie over its edge.
  return DrawCloth(veil, {colour, tulle}, {.folds = folds, .outline = 1.8}) +
         DrawLaceEdge(Joined({Reversed(hem)}), 18, colour).Faded(.8);
}
