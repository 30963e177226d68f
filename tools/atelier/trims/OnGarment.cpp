/*
 * Draws trimmings that follow the cut of a garment. Places are asked of the piece as a share
 * across, from -1 at one side to 1 at the other, and a share down, so one trimming fits a shirt
 * and a gown alike. Many bands are made wider than the piece and then clipped to its shape, while
 * lace, fringes and feathers may hang past the edge. Later terms cover earlier ones, so loops run
 * from what lies below to what lies above. Scattered work uses fixed seeds, so a drawing comes out
 * the same each time, but an added or reordered draw changes those after it.
 */
#include "trims/OnGarment.h"

#include <algorithm>
#include <numbers>

#include "draw/Random.h"
#include "garments/Relief.h"

namespace {

// Long gowns carry larger ornaments than shirts.
double OrnamentSize(const Piece& piece) {
  // Uses the straight distance between the ends of the left edge, which must not be empty. Up to
  // 460 gives 1, 690 gives 1.5, and from 966 on it stays at 2.1.
  return std::clamp(Distance(piece.left.front(), piece.left.back()) / 460, 1.0, 2.1);
}

// What begins at the top of a garment begins above its neckline, and is clipped to it.
constexpr Point aboveNeckline{0, -240};

Drawing ClippedTo(const Piece& piece, const Drawing& art) { return art.Inside(piece.shape); }

}  // namespace

Drawing HemBand::operator()(const Body&, const Piece& piece) const {
  // The 24 must agree with the loop below, which walks points 0 to 24. The extra 5 percent of
  // width is cut off by the clip, so the band has no visible ends.
  Points line = piece.Row(1 - above, 24, 1.05);
  // Repeats the wave of the hem. With 3 waves, point 0 is lifted by half the depth and point 4 is
  // lowered by as much.
  if (piece.hem.waves)
    for (int i = 0; i <= 24; ++i)
      line[i].y -= piece.hem.depth * std::cos(2 * std::numbers::pi * piece.hem.waves * i / 24.0) * .5;
  // A ribbon lies half on each side of its line, so it is raised by half its height to rest on the
  // hem.
  Path band = Ribbon(Moved(line, {0, -height * .5}), height, 24);
  return ClippedTo(piece, Outlined(band, colour, Dark(colour, .4), 1.4));
}

Drawing HemLace::operator()(const Body&, const Piece& piece) const {
  return DrawLaceEdge(piece.Row(1, 14), height, colour);
}

Drawing Flounces::operator()(const Body&, const Piece& piece) const {
  Drawing art;
  std::vector<double> rows = heights;
  // Sorts a copy from the hem upwards, so each higher flounce falls over the gathers of the next.
  std::sort(rows.rbegin(), rows.rend());
  for (double row : rows) art += SewRuffle(piece.Row(row, 8, 1.02), height, cloth, gathers).art;
  return art;
}

Drawing Ombre::operator()(const Body&, const Piece& piece) const {
  // The gradient runs from this height to the hem and is clear at its start. With from at .35 the
  // stop at .55 falls at about .71 of the height.
  Point top = piece.At(0, from), bottom = piece.At(0, 1);
  return Fill(piece.shape,
              LinearGradient{top, bottom, {{0, colour, 0}, {.55, colour, .6}, {1, colour, .96}}});
}

Drawing ButtonRow::operator()(const Body&, const Piece& piece) const {
  Points line = piece.Column(across, from, to, count);
  Drawing art = Fill(Ribbon(Moved(line, {-7, 0}), 1.4), "#2a1420", .3);
  for (Point at : line) art += DrawButton(at, 4.6, colour);
  return art;
}

Drawing Crystals::operator()(const Body&, const Piece& piece) const {
  Random random(8);
  double size = std::sqrt(OrnamentSize(piece));
  Path small, large;
  Drawing stars;
  for (int i = 0; i < count; ++i) {
    // The product of two shares leans towards 0: about 60 percent of the crystals land in the
    // first quarter of the way. They are thus thickest at from, and a from below to in the picture
    // makes them thickest near the hem.
    double fall = random.Share() * random.Share();
    Point at = piece.At(random.From(-.96, .96), Mix(from, to, fall));
    (random.Share() < .3 ? large : small) += Circle(at, size * random.From(1.1, 2.1));
    if (i % 9 == 0) {
      Points star;
      // Eight points, 45 degrees apart, alternate between a long ray and a short notch, which
      // gives a star of four rays.
      for (int k = 0; k < 8; ++k)
        star.push_back(at + Polar(size * (k % 2 ? 1.2 : random.From(4, 7)), 45 * k));
      stars += Fill(Polygon(star), white);
    }
  }
  // With few crystals there may be no large ones; the small path then stands in for the empty one
  // and is covered by its own second fill.
  return ClippedTo(piece,
                   Fill(large.IsEmpty() ? small : large, Light(colour, .6)) + Fill(small, colour) + stars);
}

Drawing Embroidery::operator()(const Body&, const Piece& piece) const {
  double large = OrnamentSize(piece);
  Drawing art;
  for (double side : {-1.0, 1.0}) {
    Points vine;
    // Climbs from .97, just above the hem, to the given height, drifting inwards while the sine
    // makes about two bends.
    for (int i = 0; i <= 14; ++i) {
      double t = i / 14.0;
      // Clear of a front panel, on which half of a leaf would be lost.
      vine.push_back(piece.At(side * (.86 - .32 * t + .09 * std::sin(t * 13)), Mix(.97, from, t)));
    }
    art += Fill(Ribbon(vine, {2.6 * large, 2 * large, .8}), leaves);
    // Stops one short of the end because the direction of a leaf needs the next point. Leaves
    // shrink from 15 to about 6 on the way up, before the ornament size is applied.
    for (size_t i = 0; i + 1 < vine.size(); ++i) {
      double size = large * (15 - i * .7);
      for (double turn : {-62, 58}) {
        Point out = vine[i + 1] - vine[i];
        double angle = std::atan2(out.y, out.x) * 180 / std::numbers::pi + turn;
        // The leaf is widest halfway, .24 of its length to each side of its middle line.
        Point tip = vine[i] + Polar(size, angle), half = Polar(size * .24, angle + 90),
              middle = Mix(vine[i], tip, .5);
        art += Fill(Shape({Corner(vine[i]), middle + half, Corner(tip), middle - half}),
                    i % 2 ? leaves : Light(leaves, .2));
      }
      // Flowers sit at every second point, and the step of 80 degrees moves them round the vine
      // instead of along one side.
      if (i % 2 == 0)
        art += DrawFlower(vine[i] + Polar(9 * large, i * 80), large * (11 - i * .45),
                          {.petals = i % 4 ? Light(flowers, .4) : flowers, .turn = i * 31.0});
    }
  }
  return ClippedTo(piece, art);
}

Drawing Swags::operator()(const Body&, const Piece& piece) const {
  Drawing art, knots;
  for (double height : heights) {
    for (int i = 0; i < count; ++i) {
      // Splits the width from -1 to 1 evenly: with 4 swags the first runs from -1 to -.5.
      Point from = piece.At(-1 + 2.0 * i / count, height), to = piece.At(-1 + 2.0 * (i + 1) / count, height);
      double span = Distance(from, to);
      // A curve between the two knots that sags by the drop in the middle and by .72 of it nearer
      // the ends. The folds use drops between those of the swag's upper and lower edges, so they
      // stay inside it.
      auto hung = [&](double drop) {
        return Points{Corner(from), Mix(from, to, .22) + Point{0, drop * .72},
                      Mix(from, to, .5) + Point{0, drop}, Mix(from, to, .78) + Point{0, drop * .72},
                      Corner(to)};
      };
      Folds folds;
      for (double drop : {.2, .32, .44}) folds.push_back({hung(span * drop), span * .07, .9, .5, .8, .2});
      Path swag = Strip(hung(span * .1), hung(span * .54));
      art += Soft(swag, Dark(cloth.colour, .7), 4, .35).Moved({2, 7}) +
             DrawCloth(swag, cloth, {.folds = folds, .outline = 2});
      // Bows go on inner joins only, so 4 swags get 3. They are kept apart to lie over all the
      // swags and to escape the clip.
      if (i > 0) knots += DrawBow(from + Point{0, 3}, span * .17, {bows, satin});
    }
  }
  return ClippedTo(piece, art) + knots;
}

Drawing Petals::operator()(const Body& body, const Piece& piece) const {
  // Turns the waist of the body into a share of the garment's height. With the top at 100, the hem
  // at 500 and the waist at 260 it is .4.
  double top = piece.At(0, 0).y, waist = (body.At(0, 8.1).y - top) / (piece.At(0, 1).y - top);
  Drawing art;
  constexpr int rows = 3;
  for (int row = 0; row < rows; ++row) {
    // The longest lie below.
    double end = 1 - .22 * row;
    int count = 7 - row;
    Cloth tone = cloth.In(row % 2 ? Light(cloth.colour, .3) : Dark(cloth.colour, .06 * (2 - row)));
    for (int k = 0; k < count; ++k) {
      // From the sides to the middle.
      int i = k % 2 ? count - 1 - k / 2 : k / 2;
      // A single petal would divide by zero, so it is put in the middle. The next line draws the
      // outer petals in by part of their width to keep them near the garment's sides.
      double across = count == 1 ? 0 : -1 + 2.0 * i / (count - 1), half = 1.25 / count;
      across *= 1 - half * .6;
      // The share is held at 1, and the 12 added after it lets the lowest petals hang past the
      // hem.
      Point tip = piece.At(across, std::min(1.0, end + .02)) + Point{0, 12};
      Path petal = Shape(
          {Corner(piece.At(across * .8 - half * .5, waist)), piece.At(across - half, Mix(waist, end, .55)),
           piece.At(across - half * .8, Mix(waist, end, .86)), Corner(tip),
           piece.At(across + half * .8, Mix(waist, end, .86)), piece.At(across + half, Mix(waist, end, .55)),
           Corner(piece.At(across * .8 + half * .5, waist))});
      Folds veins{{{piece.At(across * .8, waist), piece.At(across, Mix(waist, end, .5)), tip}, 13, .8, .6}};
      art += Soft(petal, Dark(cloth.colour, .7), 5, .25).Moved({2, 6}) +
             DrawCloth(petal, tone, {.folds = veins, .outline = 2});
    }
  }
  return art;
}

Drawing Fringe::operator()(const Body&, const Piece& piece) const {
  Random random(3);
  Drawing art;
  for (double height : heights) {
    Points row = piece.Row(height, 8);
    // About one strand for 5 units of length, but at least 20: a row of 600 gets 120 steps and 121
    // strands, as both ends are used.
    int strands = std::max(20, int(LengthOf(row) / 5));
    Points roots = Sample(row, strands);
    Path dark, mid, light;
    for (int i = 0; i <= strands; ++i) {
      // Strands lean outwards from the middle, by up to .15 of the length at the ends.
      double sway = (double(i) / strands - .5) * length * .3;
      Point end = roots[i] + Point{sway + random.From(-3, 3), length * random.From(.88, 1.06)};
      (i % 3 == 0   ? dark
       : i % 3 == 1 ? mid
                    : light) +=
          Ribbon({roots[i], Mix(roots[i], end, .5) + Point{random.From(-2, 2), 0}, end}, {3, 3.2, 2.4}, 4);
    }
    // The band is painted last to cover the roots.
    art += Soft(mid, Dark(colour, .7), 3, .35).Moved({2, 5}) + Fill(dark, Dark(colour, .35)) +
           Fill(mid, colour) + Fill(light, Light(colour, .35)) +
           Outlined(Ribbon(row, 5), Dark(colour, .12), Dark(colour, .5), 1);
  }
  return art;
}

Drawing FeatherHem::operator()(const Body&, const Piece& piece) const {
  Random random(6);
  Drawing art;
  for (int layer = 0; layer < 3; ++layer) {
    // The layers start at the hem and climb: with from at .88 they lie at .99, .946 and .902, so
    // upper plumes cover the roots of lower ones.
    Points row = piece.Row(Mix(from, .99, 1 - layer / 2.5), 8, 1.03);
    int count = std::max(24, int(LengthOf(row) / 4.5));
    Points roots = Sample(row, count);
    Path plumes, ribs;
    for (int i = 0; i <= count; ++i) {
      // Straight down is 90. The plumes fan from 120 at the left to 60 at the right, before up to
      // 16 degrees of chance either way.
      double angle = 90 - (double(i) / count - .5) * 60 + random.From(-16, 16),
             reach = length * random.From(.75, 1.15);
      Point tip = roots[i] + Polar(reach, angle),
            bend = Mix(roots[i], tip, .55) + Point{random.From(-7, 7), 0};
      plumes += Ribbon({roots[i], bend, tip}, {3, 8.5, 6, .4}, 8);
      ribs += Ribbon({roots[i], bend, tip}, {1.2, .3}, 6);
    }
    Colour tone = layer == 0 ? Dark(colour, .2) : layer == 1 ? colour : Light(colour, .4);
    art += Soft(plumes, Dark(colour, .6), 4, .3).Moved({1, 5}) + Fill(plumes, tone, .78) +
           Fill(ribs, Dark(colour, .3), .45);
  }
  return art;
}

Drawing Overlay::operator()(const Body&, const Piece& piece) const {
  return Printed(pattern, GrainOf(piece, piece.hem)).Faded(opacity);
}

Drawing Wrapped::operator()(const Body& body, const Piece& piece) const {
  Point waist = body.At(-.86, 7.9);
  // A piece without a neckline has no middle point to take, so the edge then starts at a set place
  // on its top.
  Points edge{piece.neckline.empty() ? piece.At(.5, 0) : piece.neckline[piece.neckline.size() / 2],
              body.At(-.4, 7.1), waist};
  std::vector<Points> edges{edge};
  // Carries the edge on down the skirt when the hem lies more than 120 below the waist; shorter
  // pieces end the crossing there.
  if (piece.At(0, 1).y > waist.y + 120) edges.push_back({waist, piece.At(-.5, .62), piece.At(-.12, 1)});
  Colour shade = Dark(cloth, .65);
  Drawing art;
  for (const Points& line : edges)
    art += Soft(Ribbon(Moved(line, {-5, 4}), {6, 11, 8}), shade, 4, .42) +
           Fill(Ribbon(line, {1.4, 2.4, 1.4}), shade, .9);
  // Creases spread from the waist to the far side, each a dark hollow with a light ridge just
  // above it.
  for (int i = 0; i < 4; ++i) {
    Point to = body.At(.9 - .1 * i, 6.6 + .45 * i);
    art += Soft(Ribbon({waist, Mix(waist, to, .5) + Point{0, 8}, to}, {6, 6, 1}), shade, 3, .3) +
           Soft(Ribbon({waist + Point{3, -7}, Mix(waist, to, .5) + Point{0, 1}, to}, {3, 5, 1}),
                Light(cloth, .6), 2.4, .3);
  }
  return art;
}

Drawing KnifePleats::operator()(const Body&, const Piece& piece) const {
  Colour shade = Dark(cloth, .6), light = Light(cloth, .7);
  Drawing art;
  for (int i = 0; i < count; ++i) {
    // The shaded part takes .65 of each pleat: with 13 pleats the pitch is about .154 and the
    // shade .1.
    double a = -1 + 2.0 * i / count, b = a + 1.3 / count;
    Points fold = piece.Column(a, from, 1), plane = piece.Column(b, from, 1);
    art += Fill(Strip(fold, plane), shade, .2) + Soft(Ribbon(Moved(plane, {3, 0}), {2, 5, 7}), light, 2, .4) +
           Fill(Ribbon(fold, {1, 1.8, 2}), shade, .75);
  }
  return ClippedTo(piece, art);
}

Drawing FrontPanel::operator()(const Body&, const Piece& piece) const {
  Points left, right;
  for (double t : {0.0, .2, .4, .6, .8, 1.0}) {
    double down = Mix(from, 1, t), half = Mix(above, below, t);
    left.push_back(piece.At(-half, down));
    right.push_back(piece.At(half, down));
  }
  // Pushes the lower edge past the hem, so that the clip and not the panel's own outline ends it.
  left.back().y += 30;
  right.back().y += 30;
  // The panel falls in folds as the skirt does, from the waist on.
  const Folds folds = Draped(left, right, {.folds = 6, .width = 15, .from = .3, .depth = 1.1, .seed = 9});
  // Done after the folds are laid, so they are measured from the real top and not from the added
  // points.
  if (from <= 0) {
    left.insert(left.begin(), left.front() + aboveNeckline);
    right.insert(right.begin(), right.front() + aboveNeckline);
  }
  Cloth woven = cloth;
  // Plain cloth gets a woven pattern in a thread of its own colour, darker on very light cloth and
  // lighter otherwise, so that it shows.
  if (!woven.pattern) {
    const Colour thread = Brightness(cloth.colour) > .8 ? Dark(cloth.colour, .16) : Light(cloth.colour, .5);
    woven.pattern = Damask(thread, .85);
  }
  const Path shape = Strip(left, right);
  Drawing inside = Roundness(left, right, cloth, .7);
  // The skirt lies on its edges.
  for (const Points& edge : {left, right}) inside += Soft(Ribbon(edge, 20), Dark(cloth.colour, .75), 6, .5);
  Drawing art = DrawCloth(shape, woven,
                          {.folds = folds,
                           .print = PrintOf(woven, {left, right, piece.hem.sag * .5, 0, 0, 0}),
                           .inside = inside,
                           .outline = 1.8,
                           .volume = .5});
  for (const Points& edge : {left, right}) art += DrawMetal(edge, 5, cloth.colour);
  return ClippedTo(piece, art);
}

Drawing SideStripes::operator()(const Body&, const Piece& piece) const {
  Drawing art;
  // The strip begins outside the piece at 1.05; with a width of .16 the visible part reaches from
  // the edge in to .84.
  for (double side : {-1.0, 1.0})
    art += Fill(Strip(piece.Column(side * 1.05), piece.Column(side * (1 - width))), colour);
  return ClippedTo(piece, art);
}

Drawing ColourBlock::operator()(const Body&, const Piece& piece) const {
  Points top = piece.Row(from, 8, 1.2), bottom = piece.Row(to, 8, 1.2);
  // A block that starts at the bust is raised well above it, so the clip fills the piece right up
  // to its neckline.
  if (from <= 0)
    for (Point& point : top) point = point + aboveNeckline;
  Path block = Strip(top, bottom);
  return ClippedTo(piece, Fill(block, colour) + Fill(Ribbon(bottom, 1.6), Dark(colour, .5), .7));
}

Drawing PatchPockets::operator()(const Body&, const Piece& piece) const {
  Drawing art;
  for (double side : {-1.0, 1.0}) {
    Point at = piece.At(side * .52, height);
    double w = size / 2;
    // The sides end at .8 of the size and the lowest point is no corner, so the bottom is rounded.
    Path pocket = Shape(Moved(
        {{-w, 0, corner}, {w, 0, corner}, {w, size * .8, corner}, {0, size}, {-w, size * .8, corner}}, at));
    art += DrawCloth(pocket, cloth, {.outline = 1.8, .volume = .5}) +
           DrawStitches(Moved({{-w + 3, 7}, {w - 3, 7}}, at), Light(cloth.colour, .5), 1.1);
  }
  return art;
}

Drawing NeckPiping::operator()(const Body&, const Piece& piece) const {
  Path band = Ribbon(piece.neckline, width, 24);
  return Outlined(band, colour, Dark(colour, .45), 1.2);
}

Drawing NeckLace::operator()(const Body&, const Piece& piece) const {
  return DrawLaceEdge(piece.neckline, height, colour);
}

Drawing NeckRuffle::operator()(const Body& body, const Piece& piece) const {
  Ruffle ruffle = SewRuffle(piece.neckline, height, cloth, 8);
  // The shadow is held within the body so that it does not fall on the background; the ruffle
  // itself may stand out past it.
  return Soft(ruffle.shape, Dark(cloth.colour, .7), 4, .35).Moved({2, 5}).Inside(body.Outline().Whole()) +
         ruffle.art;
}

Drawing NeckPearls::operator()(const Body&, const Piece& piece) const {
  return DrawBeads(piece.neckline, radius, colour, 2.0);
}

Drawing Blossoms::operator()(const Body&, const Piece& piece) const {
  struct Placed {
    double height;
    Drawing art;
  };
  Random random(4);
  const double large = std::sqrt(OrnamentSize(piece));
  std::vector<Placed> flowers;
  for (const Patch& patch : patches) {
    for (int i = 0; i < patch.count; ++i) {
      const double down = random.From(patch.top, patch.bottom);
      // Gives each flower its own slot across the patch and a random place in it, which avoids
      // clumps. With 5 flowers from 0 to .5 a slot is .1 wide.
      const double across = Mix(patch.left, patch.right, (i + random.Share()) / patch.count);
      const Point at = piece.At(2 * across - 1, down);
      double radius = size * random.From(.6, 1.25);
      Colour petals = random.OneOf<Colour>({colour, Light(colour, .35), Light(colour, .7)});
      const double turn = random.From(0, 72);
      const auto draw = [&] {
        if (!charm) return DrawFlower(at, radius, {.petals = petals, .leaves = "#9fbf98", .turn = turn});
        // The charm is drawn 100 wide about the origin, so dividing by 50 makes the radius half
        // its width. The turn, from 0 to 72, becomes a tilt of up to 36 degrees either way.
        return DrawCharm(*charm, {0, -50}, 100, petals)
            .Placed(Move(at) * Turn(turn - 36) * Scale(radius * large / 50));
      };
      flowers.push_back({at.y, draw()});
    }
  }
  // Paints from the top down, so lower flowers overlap higher ones. Equal heights keep the order
  // of the patches.
  std::stable_sort(flowers.begin(), flowers.end(),
                   [](const Placed& a, const Placed& b) { return a.height < b.height; });
  Drawing art;
  for (const Placed& flower : flowers) art += flower.art;
  return art.Inside(piece.shape);
}

Drawing CharmHem::operator()(const Body&, const Piece& piece) const {
  const double large = size * std::sqrt(OrnamentSize(piece));
  // Nothing drags on the floor.
  const bool isLong = OrnamentSize(piece) > 1.8;
  const Points row = piece.Row(isLong ? .91 : .985, 8);
  // Leaves about 1.35 charm widths between neighbours, with at least 5 steps. A row of 351 and a
  // size of 26 give 10 steps and 11 charms.
  const int count = std::max(5, int(LengthOf(row) / (large * 1.35)));
  const Points roots = Sample(row, count);
  Drawing art;
  for (int i = 0; i <= count; ++i) {
    // Long and short threads alternate, which keeps neighbours from crowding: at size 26 they are
    // 19.5 and 5.2.
    const Point end = roots[size_t(i)] + Point{0, large * (i % 2 ? .75 : .2)};
    art += Fill(Ribbon({roots[size_t(i)], end}, 2), "#d9ad55") +
           DrawCharm(charm, end, large, i % 2 ? colour : Light(colour, .2));
  }
  return art;
}
