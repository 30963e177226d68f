/*
 * Builds the growing and weather parts of a background as vector drawings. Functions that scatter
 * shapes make their own Random, from a given or derived seed, so equal arguments repeat a picture
 * and calls share no state. Tree, Crown, Hedge, Garland and Canopy choose clumps and hand them to
 * Foliage, which paints the leaves and keeps bright specks apart as the lights of a Lit. Later
 * additions cover earlier ones and y grows downward, so the order of the += lines matters.
 */
#include "backgrounds/Scenery.h"

Drawing Clouds(int count, double top, double foot, Colour light, Colour shade, int seed) {
  Random random(seed);
  Drawing clouds;
  for (int i = 0; i < count; ++i) {
    Point at{random.From(-60, 1140), random.From(top, foot)};
    double size = random.From(50, 120);
    Drawing cloud;
    for (int k = 0; k < 14; ++k) {
      Point puff = at + Point{random.From(-2.2, 2.2) * size, random.From(-0.3, 0.25) * size};
      // The last factor shrinks puffs toward the ends of the cloud. At the widest offset of 2.2
      // sizes it is 1 - 2.2 / 3.4, about 0.35, so the radius stays positive.
      double radius = size * random.From(0.3, 0.75) * (1 - std::abs(puff.x - at.x) / size / 3.4);
      cloud += Soft(Circle(puff + Point{0, radius * 0.35}, radius), shade, radius * 0.3, 0.5) +
               Soft(Circle(puff, radius * 0.9), light, radius * 0.28, 0.85);
    }
    clouds += cloud;
  }
  return clouds;
}

Drawing Hills(double height, double swing, Colour colour, int seed) {
  Random random(seed);
  // The outline starts with the two lower corners at y 1500 and then climbs the left side, so the
  // ridge points added after it must run from left to right or the shape would cross itself.
  Points ridge{
      {1180, 1500, corner}, {-100, 1500, corner}, {-100, height + random.From(-swing, swing), corner}};
  for (double x = 100; x < 1100; x += 200) ridge.push_back({x, height + random.From(-swing, swing)});
  ridge.push_back({1180, height + random.From(-swing, swing), corner});
  return Fill(
      Shape(ridge),
      LinearGradient{{0, height - swing}, {0, height + 260}, {{0, colour}, {1, Light(colour, 0.45)}}});
}

Drawing Peaks(double height, double swing, Colour rock, Colour snow, int seed) {
  Random random(seed);
  Drawing peaks;
  for (double x = -100; x < 1240; x += random.From(190, 300)) {
    double top = height + random.From(-swing, swing) * 0.7, width = random.From(420, 640);
    Point summit{x, top};
    // Across counts in widths and down in plain units, so a wider mountain keeps its snow at the
    // same depth below the summit.
    auto at = [&](double across, double down) { return summit + Point{across * width, down}; };
    peaks +=
        Fill(Polygon({summit, at(0.3, 170), at(1, 900), at(-1, 900), at(-0.34, 190)}),
             LinearGradient{{0, top}, {0, top + 800}, {{0, rock}, {1, Light(rock, 0.5)}}}) +
        Fill(Polygon({summit, at(0.3, 170), at(0.42, 290), at(0.25, 240), at(0.15, 330), at(0.02, 230),
                      at(-0.12, 320), at(-0.2, 220), at(-0.4, 280), at(-0.34, 190)}),
             snow) +
        Fill(Polygon({summit, at(0.3, 170), at(1, 900), at(0.2, 900), at(0.08, 260)}), Dark(rock, 0.5), 0.35);
  }
  return peaks;
}

// Paints two layers: five dark discs per clump as a backing, then small leaves shaded by position.
// It reads tones[0] and tones[1], so at least two tones are needed, in order from dark to light.
// An empty clump list gives a count of 0 and an empty result.
Lit Foliage(const std::vector<Clump>& clumps, const std::vector<Colour>& tones, int seed, double density) {
  Random random(seed);
  Lit foliage;
  Box whole;
  for (const Clump& clump : clumps) {
    double r = clump.radius;
    whole = whole.United({clump.at.x - r, clump.at.y - r, clump.at.x + r, clump.at.y + r});
    for (int i = 0; i < 5; ++i)
      foliage.things +=
          Fill(Circle(clump.at + Polar(r * 0.38, i * 72 + random.From(0, 40)), r * random.From(0.36, 0.54)),
               Mix(tones[0], tones[1], random.Share()));
  }
  int last = int(tones.size()) - 1;
  for (int i = 0, count = int(170 * density * clumps.size()); i < count; ++i) {
    const Clump& clump = clumps[random.Below(int(clumps.size()))];
    // The square root spreads leaves evenly over the disc instead of crowding its centre, and 1.08
    // lets some stick out past the rim.
    Point away = Polar(1.08 * std::sqrt(random.Share()), random.From(0, 360)),
          at = clump.at + away * clump.radius;
    // Light comes from the upper left; leaves in front, drawn last, have more of it.
    double high = (whole.bottom - at.y) / whole.Height(), left = (whole.right - at.x) / whole.Width();
    // 0.34 * i is computed first, as a double, so dividing by count keeps the fraction.
    double lit =
        0.34 * i / count + 0.26 * high + 0.12 * left - 0.2 * away.y - 0.1 * away.x + random.From(-0.16, 0.24);
    double size = clump.radius * random.From(0.05, 0.13);
    // With five tones last is 4, and a lit of 0.5 gives int(2.5), tone 2. The clamp catches values
    // below 0 or from 1 up.
    foliage.things += Fill(Ellipse(at, size, size * random.From(0.45, 0.8), random.From(0, 180)),
                           tones[std::clamp(int(lit * (last + 1)), 0, last)]);
    if (lit > 0.8 && random.Share() < 0.2)
      foliage.lights += Fill(Circle(at, size * 0.22), tones[last], random.From(0.2, 0.7));
  }
  return foliage;
}

Lit Crown(Point middle, double radius, const std::vector<Colour>& tones, int seed, double density) {
  Random random(seed);
  std::vector<Clump> clumps{{middle, radius * 0.6}};
  for (int i = 0; i < 6; ++i)
    clumps.push_back({middle + Polar(radius * random.From(0.5, 0.66), i * 60 + random.From(-20, 20)),
                      radius * random.From(0.36, 0.5)});
  // Seven clumps at half density make 170 * 0.5 * 7 = 595 leaves when density is 1.
  return Foliage(clumps, tones, seed, density * 0.5);
}

Lit Tree(Point foot, double height, double radius, Colour trunk, const std::vector<Colour>& leaves,
         int seed) {
  Random random(seed);
  Point top = foot - Point{random.From(-0.2, 0.2) * radius, height};
  double w = radius * 0.1;
  Lit tree{Fill(Ribbon({foot, Mix(foot, top, 0.5) + Point{w, 0}, top}, {w * 2.2, w * 1.4, w}),
                Rounded(foot.x - w, foot.x + w, trunk)),
           {}};
  for (double way : {-1.0, -0.4, 0.5, 1.0})
    tree.things += Fill(Ribbon({Mix(foot, top, 0.55), Mix(foot, top, 0.8) + Point{way * radius * 0.5, 0},
                                top + Point{way * radius * 0.9, -radius * 0.2}},
                               {w * 1.2, w * 0.7, w * 0.2}),
                        Dark(trunk, 0.2));
  // Clouds of leaves, with the sky between them.
  std::vector<Clump> clumps;
  for (int i = 0; i < 17; ++i) {
    // Eleven steps of 32.7 degrees come to 359.7, so the first eleven clumps close a ring and the
    // other six fill the middle.
    Point away = Polar(radius * (i < 11 ? random.From(0.75, 1.05) : random.From(0.1, 0.5)),
                       i * 32.7 + random.From(-14, 14));
    clumps.push_back({top + Point{away.x * 1.2, away.y * 0.8}, radius * random.From(0.2, 0.38)});
  }
  return tree + Foliage(clumps, leaves, seed);
}

Lit Hedge(double height, double size, const std::vector<Colour>& leaves, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  // Neighbours stand 0.62 sizes apart while the smallest radius is 0.55, so they overlap sideways.
  // Size must be positive, or x would not advance.
  for (double x = -60; x < 1160; x += size * 0.62)
    clumps.push_back({{x, height + random.From(-0.35, 0.25) * size}, size * random.From(0.55, 0.85)});
  return Foliage(clumps, leaves, seed);
}

Lit Garland(const Points& along, int count, double size, const std::vector<Colour>& leaves, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  for (Point at : Sample(along, count))
    clumps.push_back({at + Polar(size * 0.3, random.From(0, 360)), size * random.From(0.7, 1.1)});
  return Foliage(clumps, leaves, seed, 0.6);
}

Lit Canopy(const std::vector<Colour>& leaves, double size, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  for (int i = 0; i < 26; ++i) {
    double side = i % 2 ? 1 : -1, out = random.Share();
    // The same share sets both coordinates: clumps nearest the middle stay high, at y -330, and
    // those furthest out may hang down to y 150, which keeps the centre open.
    clumps.push_back({{540 + side * Mix(300.0, 640.0, out), Mix(-330.0, 150.0, out * random.From(0.5, 1))},
                      size * random.From(0.4, 0.8)});
  }
  return Foliage(clumps, leaves, seed, 0.6);
}

Drawing Fir(Point foot, double height, Colour colour, Colour snow, double cover) {
  Drawing fir =
      Fill(Upright(foot.x - height * 0.02, foot.y - height * 0.1, foot.x + height * 0.02, foot.y), "#4a342c");
  // Position and height supply the seed, so a fir keeps its ragged outline from call to call but
  // may change it when moved.
  Random random{int(foot.x * 7 + height)};
  constexpr int tiers = 10;
  for (int i = 0; i < tiers; ++i) {
    double y = foot.y - height * (0.06 + i * 0.09), half = height * 0.23 * (1 - i / 10.6),
           rise = height * 0.17;
    // The cap is copied while the edge holds nothing but the tip, so both outlines start from the
    // same point.
    Points edge{{foot.x, y - rise, corner}}, cap = edge;
    for (int k = 0; k <= 8; ++k) {
      double across = 1 - k / 4.0,
             drop = rise * (0.16 * (1 - std::abs(across)) + random.From(-0.1, 0.1)) * (k % 2 ? 1.9 : -0.6);
      edge.push_back({foot.x + half * across, y + drop, corner});
      cap.push_back(
          {foot.x + half * across * 0.9, y - rise * (0.2 + 0.3 * (1 - std::abs(across))) + drop, corner});
    }
    fir += Fill(Polygon(edge), Rounded(foot.x - half, foot.x + half, colour));
    if (cover > 0) fir += Fill(Polygon(cap), snow, cover);
  }
  return fir;
}

Drawing Palm(Point foot, double height, double lean, Colour trunk, Colour leaf, int seed) {
  Random random(seed);
  Point top = foot + Point{lean, -height};
  Drawing palm = Fill(Ribbon({foot, foot + Point{lean * 0.25, -height * 0.5}, top},
                             {height * 0.05, height * 0.032, height * 0.026}),
                      Rounded(foot.x - 10, foot.x + lean + 20, trunk));
  for (int i = 0; i < 13; ++i) {
    // Fronds rise a little and then hang, the more the flatter they start.
    double angle = Radians(-188 + (i * 5 % 13) * 16.4 + random.From(-6, 6)),
           reach = height * random.From(0.3, 0.4);
    Colour tone = i < 5 ? Dark(leaf, 0.42) : i < 10 ? leaf : Light(leaf, 0.4);
    auto spine = [&](double t) {
      return top + Point{std::cos(angle) * t,
                         std::sin(angle) * t * 0.8 + t * t * (0.5 + 0.25 * std::abs(std::cos(angle)))} *
                       reach;
    };
    palm += Stroke(Line({top, spine(0.4), spine(0.75), spine(1)}), tone, height * 0.008);
    for (double t = 0.08; t < 1; t += 0.055) {
      double length = reach * 0.3 * std::sin(3.1 * std::min(1.0, t * 0.86 + 0.12));
      Point along = Unit(spine(t + 0.03) - spine(t));
      for (double side : {-1.0, 1.0}) {
        Point tip = spine(t) + (along * 0.75 + QuarterTurn(along) * side * 0.6 + Point{0, 0.45}) * length;
        palm += Fill(Polygon({spine(t - 0.022), spine(t + 0.022), tip}),
                     side * std::cos(angle) > 0 ? tone : Dark(tone, 0.16));
      }
    }
  }
  return palm;
}

Drawing PottedPlant(Point foot, double size, Colour pot, Colour leaf, int seed) {
  Random random(seed);
  Point root = foot - Point{0, size * 0.3};
  Drawing plant = Soft(Ellipse(foot, size * 0.24, size * 0.05), "#20101c", size * 0.04, 0.5);
  for (int i = 0; i < 17; ++i) {
    double angle = -165 + i * 9.4 + random.From(-5, 5), reach = size * random.From(0.45, 0.8);
    Point tip = root + Polar(reach, angle) + Point{0, reach * 0.16};
    plant += Fill(Ribbon({root, root + Polar(reach * 0.55, angle * 0.93 - 6), tip},
                         {size * 0.012, size * 0.1, size * 0.08, 0}),
                  i % 3 == 0   ? Dark(leaf, 0.4)
                  : i % 3 == 1 ? leaf
                               : Light(leaf, 0.35));
  }
  Path body = Polygon({{foot.x - size * 0.17, root.y},
                       {foot.x + size * 0.17, root.y},
                       {foot.x + size * 0.12, foot.y},
                       {foot.x - size * 0.12, foot.y}});
  // The pot goes on last to hide where the leaves meet at the root.
  return plant + Fill(body, Rounded(foot.x - size * 0.17, foot.x + size * 0.17, pot));
}

Drawing Flowers(int count, const Perspective& eye, double nearAside, const std::vector<Colour>& colours,
                int seed) {
  Random random(seed);
  std::vector<double> places;
  places.reserve(count);
  for (int i = 0; i < count; ++i) places.push_back(std::pow(random.Share(), 0.6));
  // Sorting through reverse iterators puts the largest distance first, so nearer flowers are
  // painted over farther ones.
  std::sort(places.rbegin(), places.rend());
  Drawing flowers;
  for (double away : places) {
    double scale = eye.ScaleAt(away), size = 26 * scale;
    // Dividing 700 by the scale undoes the scaling in eye.At, so the outer limit is 700 pixels
    // from the middle at any distance.
    double across = random.From(nearAside, 700 / scale) * (random.Share() < 0.5 ? -1 : 1);
    Point at = eye.At(across, away) - Point{0, size * 2};
    Colour colour = random.OneOf(colours);
    flowers += Fill(Ribbon({at + Point{0, size * 2.4}, at}, size * 0.2), "#4c8a47");
    for (int angle = 0; angle < 360; angle += 72)
      flowers +=
          Fill(Circle(at + Polar(size * 0.55, angle), size * 0.52), angle < 150 ? Dark(colour, 0.1) : colour);
    flowers += Fill(Circle(at, size * 0.3), "#f6c14b");
  }
  return flowers;
}

Drawing Flakes(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed) {
  return Glints(count, {-60, -300, 1140, 2200}, smallest, largest, colours, seed);
}

Drawing Petals(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed) {
  Random random(seed);
  Drawing petals;
  for (int i = 0; i < count; ++i) {
    double size = random.From(smallest, largest);
    // The area reaches 40 past both sides of the screen, so petals cut by the edge occur too.
    Point at{random.From(-40, 1120), random.From(-260, 2150)};
    petals += Fill(Ellipse(at, size, size * random.From(0.35, 0.7), random.From(0, 180)),
                   random.OneOf(colours), random.From(0.6, 1));
  }
  return petals;
}
