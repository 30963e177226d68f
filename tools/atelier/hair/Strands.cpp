/*
 * Turns a few guide lines into a painted lock of hair. DrawLock builds a Lock, which blends the
 * guides into strands and draws these together in clumps; the joined clump shapes become the
 * silhouette that the strands are clipped to. HairLight colours each layer by its depth. One
 * random generator serves the whole lock, so an added or moved draw changes everything drawn after
 * it.
 */
#include "hair/Strands.h"

#include <algorithm>
#include <numbers>

#include "draw/Random.h"

namespace {

// Lines are compared point by point, so each must hold steps + 1 points, with point i at i / steps
// of its length.
constexpr int steps = 20;

// The character of one clump: each swings and ends a little differently.
struct Clump {
  double swing, shortness, phase;
};

class Lock {
 public:
  Lock(const std::vector<Points>& guideLines, const Comb& howCombed, Random& random)
      : comb(howCombed), clumps(comb.clumps) {
    for (const Points& guide : guideLines) guides.push_back(Sample(guide, steps));
    // The swings are all drawn first, then the lengths, then the phases. One shared loop would
    // hand out the random numbers differently and change existing styles.
    for (Clump& clump : clumps) clump.swing = random.From(.93, 1.07);
    for (Clump& clump : clumps) clump.shortness = random.From(0, .055);
    for (Clump& clump : clumps) clump.phase = comb.phase + random.From(-.1, .1);
  }

  // The strand at a share of the lock's width, drawn towards the middle of its clump.
  Points Strand(double across, int clumpIndex) const {
    const Clump& clump = clumps[clumpIndex];
    // The middle of clump 1 of 4 lies at (1 + .5) / 4 = .375 of the width.
    Points line = Guide(across), middle = Guide((clumpIndex + .5) / comb.clumps);
    for (int i = 0; i <= steps; ++i)
      line[i] = Mix(line[i], middle[i], Gathering(double(i) / steps) * comb.gathering);
    if (comb.wave != 0) {
      // The normals are taken after gathering and before the wave moves any point, so the swing
      // stands square to the combed line. It is nil for the first .22 of the length and full from
      // .52, which keeps the roots still.
      Points normals = Normals(line);
      for (int i = 0; i <= steps; ++i) {
        double down = double(i) / steps, growing = std::clamp((down - .22) / .3, 0.0, 1.0);
        double swing = std::sin(2 * std::numbers::pi * comb.waves * down + clump.phase);
        line[i] = line[i] + normals[i] * (comb.wave * clump.swing * swing * growing);
      }
    }
    // Shortening changes the number of points, so the line is sampled again to steps + 1.
    return Sample(Shortened(line, clump.shortness + Rounding(across, clumpIndex)), steps);
  }

  // The outline runs down the left edge, across the tips, up the right edge and back along the
  // roots. Both edges are combed with this clump's index, although the right one also borders the
  // next clump.
  Path ClumpShape(int index) const {
    constexpr int inBetween = 5;
    double width = 1.0 / comb.clumps, left = index * width;
    Points roots, tips;
    for (int i = 1; i <= inBetween; ++i) {
      Points strand = Strand(left + width * i / (inBetween + 1), index);
      roots.push_back(strand.front());
      tips.push_back(strand.back());
    }
    return Shape(Joined({WithCornersAtEnds(Strand(left, index)), tips,
                         Reversed(WithCornersAtEnds(Strand(left + width, index))), Reversed(roots)}));
  }

  double StrandWidth() const {
    double widest = 0;
    for (int i = 0; i <= steps; ++i) widest = std::max(widest, Distance(guides.front()[i], guides.back()[i]));
    return widest / comb.strands;
  }

 private:
  // A clump ends in a round brush: its outer strands are shorter.
  double Rounding(double across, int clumpIndex) const {
    // fromMiddle is 0 in the middle of a clump and 1 at its edges. With tip .4 an edge strand
    // loses .28 * .4 = .112 of its length.
    if (comb.tip == 0) return 0;
    double fromMiddle = std::abs(across * comb.clumps - clumpIndex - .5) * 2;
    return .28 * comb.tip * fromMiddle * fromMiddle;
  }

  // A share of .11 gives end = 17.8: points 0 to 17 stay, and a last one is set .8 of the way to
  // point 18. The floor of .05 keeps the last two points apart when end is whole.
  static Points Shortened(const Points& line, double share) {
    double end = (1 - share) * steps;
    int whole = std::min(int(end), steps - 1);
    Points kept(line.begin(), line.begin() + whole + 1);
    kept.push_back(Mix(line[whole], line[whole + 1], std::max(.05, end - whole)));
    return kept;
  }

  // With three guides, .75 of the width gives place 1.5, halfway between the last two. At the far
  // edge i stops at the last pair and the blend is 1. It needs at least two guides, or size() - 2
  // wraps around.
  Points Guide(double across) const {
    double place = std::clamp(across, 0.0, 1.0) * (guides.size() - 1);
    size_t i = std::min<size_t>(place, guides.size() - 2);
    Points line = guides[i];
    for (int k = 0; k <= steps; ++k) line[k] = Mix(line[k], guides[i + 1][k], place - i);
    return line;
  }

  double Gathering(double down) const {
    // A tip of 0 means no gathering, and must not reach the division. With tip .4 gathering starts
    // at .6 of the length and is half done at .8, easing in and out.
    if (comb.tip == 0) return 0;
    double share = std::max(0.0, (down - 1 + comb.tip) / comb.tip);
    return share * share * (3 - 2 * share);
  }

  // Only a reference, so the comb must outlive the lock. It stands before clumps because members
  // are initialised in this order and clumps takes its size from it.
  const Comb& comb;
  std::vector<Points> guides;
  std::vector<Clump> clumps;
};

}  // namespace

RadialGradient HairLight(const HairColour& h, Depth depth) {
  // The tones of roots, crown, ring, below the ring, length and tips.
  struct Tones {
    Colour crown, aroundRing, ring, low, length, tips;
  };
  // The rows follow the order of Depth, which is the index into them. Ponytail reads the second
  // stop below by its position.
  const Tones tones[] = {{h.darkest, h.darkest, h.dark, h.darkest, h.darkest, h.dark},
                         {h.darkest, h.dark, h.middle, h.dark, h.dark, h.middle},
                         {h.dark, h.middle, h.light, h.middle, h.dark, h.middle},
                         {h.middle, h.light, h.shine, h.light, h.middle, h.light}};
  const Tones& t = tones[int(depth)];
  return {{-14, 168},
          800,
          {{0, t.aroundRing},
           {.135, t.crown},
           {.168, t.aroundRing},
           {.205, t.ring},
           {.245, t.aroundRing},
           {.30, t.crown},
           {.42, t.low},
           {.62, t.length},
           {1, t.tips}}};
}

Locks DrawLock(const std::vector<Points>& guides, const HairColour& colour, const Comb& comb) {
  Random random(comb.seed);
  Lock lock(guides, comb, random);
  std::vector<Path> shapes;
  shapes.reserve(comb.clumps);
  for (int i = 0; i < comb.clumps; ++i) shapes.push_back(lock.ClumpShape(i));
  Path outline = Union(shapes);

  RadialGradient ground = HairLight(colour, Depth::Low);
  Drawing art;
  // The dark strokes all come before the fills, which then cover them inside the lock. Only the
  // outer half of each is left around the silhouette, hence twice the outline's width.
  for (const Path& shape : shapes) art += Outlined(shape, colour.darkest, colour.darkest, comb.outline * 2);
  for (const Path& shape : shapes) art += Fill(shape, ground) + Stroke(shape, ground, .8);

  std::vector<Points> strands;
  for (int i = 0; i < comb.strands; ++i) {
    // Each strand strays up to .4 of its slot. The limit of .999 keeps the clump index in range:
    // with 4 clumps, .999 * 4 gives 3, where 1 would give 4.
    double across = std::clamp((i + .5 + random.From(-.4, .4)) / comb.strands, 0.0, .999);
    strands.push_back(lock.Strand(across, int(across * comb.clumps)));
  }
  double width = lock.StrandWidth();
  Drawing hair;
  for (const Points& strand : strands) {
    Depth depth = random.OneOf<Depth>({Depth::Low, Depth::Low, Depth::Middle, Depth::Middle, Depth::Middle});
    hair += Fill(Ribbon(strand, {width * .6, width * 1.9, width * 1.9, width * 1.2, .3}, 18),
                 HairLight(colour, depth), .7);
  }
  // Dark hairs are set half a width to one side, and bright ones then to the other, as if lit from
  // there.
  for (const Points& strand : random.Some(strands, comb.strands / 3))
    hair += Fill(Ribbon(Moved(strand, {width * .5, 0}), {.3, width * .45, width * .55, .2}, 18),
                 HairLight(colour, Depth::Deep), .5);
  for (const Points& strand : random.Some(strands, int(comb.strands * .45 * comb.gloss)))
    hair += Fill(Ribbon(Moved(strand, {-width * .3, 0}), {.2, width * .5, width * .4, .2}, 18),
                 HairLight(colour, Depth::Top), .75);
  // Only the strands are clipped; clipping the ground too would cut off its dark rim.
  return {art + hair.Inside(outline), outline};
}

Locks DrawWisps(const std::vector<Points>& lines, const HairColour& colour, double width) {
  Locks wisps;
  for (const Points& line : lines) {
    // The silhouette is this middle ribbon; the wider dark one under it is left out.
    Path strand = Ribbon(line, {width * .5, width, width * .9, width * .6, .2}, 20);
    wisps += Locks{Fill(Ribbon(line, {width * .8, width * 1.6, width * 1.5, width, .5}, 20), colour.darkest) +
                       Fill(strand, HairLight(colour, Depth::Middle)) +
                       Fill(Ribbon(Moved(line, {-width * .15, 0}), {.2, width * .3, width * .3, .1}, 20),
                            HairLight(colour, Depth::Top), .7),
                   strand};
  }
  return wisps;
}
