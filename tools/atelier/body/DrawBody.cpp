/*
 * Paints a posed body as layers: trunk and legs first, then the right arm, then the left arm, so
 * that the arms lie over the trunk. Within each of these layers the lines come first, then flat
 * fills that cover their inner part, then soft shading clipped to the filled shape, and the nails
 * last. Helpers that shade take their places from the body's rings, edges and limb frames, so the
 * shading follows any pose. The ground shadow is a separate picture that needs nothing but the
 * ankles.
 */
#include "body/Skin.h"

namespace {

constexpr double outline = 3.2;

// ---- limbs

// Light from the upper left: shade along the right edge, light left of the axis, a thin turn of the form on
// the left.
Drawing ShadeLimb(const Body& body, Limb limb, const Skin& skin) {
  // The range from the first to the last stop is cut into 14 equal parts, so the samples need not
  // fall on the table's own stops.
  constexpr int steps = 14;
  bool isLeg = !IsArm(limb);
  const std::vector<LimbWidth>& stops = isLeg ? body.Table().legWidths : body.Table().armWidths;
  Points left, light, right;
  std::vector<double> widths;
  // The legs skip their first samples, so that their shading starts below the root: with stops
  // from 0 to 2.03 the left leg begins at .145 and the right one at .29. Arms begin at their very
  // first stop.
  for (int i = limb == Limb::RightLeg ? 2 : isLeg ? 1 : 0; i <= steps; ++i) {
    double at = Mix(stops.front().at, stops.back().at, double(i) / steps), width = body.Width(limb, at);
    widths.push_back(width * .42);
    left.push_back(body.Edge(limb, at, -1));
    light.push_back(body.Edge(limb, at, -1, -.31 * width));
    right.push_back(body.Edge(limb, at, 1, -1));
  }
  // Zero at both ends lets each ribbon run out in a point; the next two factors ease it in near
  // the root. They index the list directly, which holds at least 13 entries even for the right
  // leg.
  widths.front() = widths.back() = 0;
  widths[1] *= .35;
  widths[2] *= .75;
  // Works on a copy, so the four ribbons below can each take their own share of the same profile.
  auto share = [&widths](double factor) {
    std::vector<double> scaled = widths;
    for (double& width : scaled) width *= factor;
    return Profile(scaled);
  };
  // The narrow deep shade has to follow the broad shade, since both run along the same right edge.
  return Soft(Ribbon(right, share(1), 26), skin.shade, isLeg ? 7 : 4, .9) +
         Soft(Ribbon(right, share(.4), 26), skin.deepShade, isLeg ? 4 : 2.5, .32) +
         Soft(Ribbon(light, share(.5), 26), skin.light, isLeg ? 6 : 3.5, .75) +
         Soft(Ribbon(left, share(.25), 26), skin.shade, 4, .5);
}

Drawing ShadeHand(const Body& body, Limb arm, const Skin& skin) {
  Transform place = body.End(arm);
  // This is 1 for the left arm and -1 for the right, so an x of 14 * s becomes 14 or -14: the
  // strokes change sides within the hand's own frame from one arm to the other.
  double s = -SideOf(arm);
  return Soft(Ribbon(place({{9 * s, -10}, {14 * s, 20}, {15 * s, 50}, {13 * s, 95}}), {7, 9, 7, 5}),
              skin.shade, 3, .8) +
         Soft(Ribbon(place({{-3 * s, 4}, {-6 * s, 28}, {-5 * s, 56}}), {4, 8, 3}), skin.light, 2.6, .7);
}

Drawing ShadeFoot(const Body& body, Limb leg, const Skin& skin) {
  Transform place = body.End(leg);
  double s = -SideOf(leg);
  // The first two ribbons change sides with s as on the hands. The third runs across the foot from
  // -12 to 12 and needs no such switch.
  return Soft(Ribbon(place({{16 * s, -14}, {18 * s, 40}, {20 * s, 90}}), {8, 10, 12}), skin.shade, 4, .8) +
         Soft(Ribbon(place({{-3 * s, -4}, {-4 * s, 30}, {-5 * s, 62}}), {5, 9, 8}), skin.light, 3.5, .7) +
         Soft(Ribbon(place({{-12, 70}, {0, 76}, {12, 76}}), {2, 3, 2}), skin.shade, 1.6, .7);
}

// The lines between the fingers, and the nails.
Drawing DrawFingers(const Body& body, Limb arm, const Skin& skin, const Nails& nails) {
  // Index of the thumb in the list from FingerLines. The four fingers must come first and in
  // order, because neighbours in the list are taken as neighbours on the hand.
  constexpr size_t thumb = 4;
  Transform place = body.End(arm);
  std::vector<Points> fingers = FingerLines(body.Pose(arm).hand);
  Drawing art;
  // Three gaps, 0-1, 1-2 and 2-3. It reads four entries unchecked, so a new hand shape needs at
  // least four fingers.
  for (size_t i = 0; i + 1 < thumb; ++i) {
    Points gap = Without(Between(place(fingers[i]), place(fingers[i + 1]), .5, 8), -1);
    art += Fill(Ribbon(gap, {.4, 1.8, 1.4}), skin.deepShade, .9);
  }
  // A hand on the hip has four lines and no thumb, so it gets no line here.
  if (fingers.size() > thumb)
    art += Fill(Ribbon(place({{5, 20}, {12, 34}, {14, 50}}), {.3, 1.8, 1}), skin.deepShade, .9);
  for (const Points& finger : fingers) {
    Points line = Sample(place(finger), 10);
    // The nail starts shortly before the tip and goes on beyond it in the finger's own direction.
    // If the last two samples are (0, 80) and (0, 90) and the length is 4.6, it runs from (0, 84)
    // to (0, 94.6).
    Points nail{Mix(line[9], line[10], .4), line[10] + Unit(line[10] - line[9]) * nails.length};
    art += Outlined(Capsule(nail, {4, 4.6, 3}), nails.colour, Dark(nails.colour, .35), .5);
  }
  return art;
}

Drawing DrawToenails(const Body& body, Limb leg, const Nails& nails) {
  struct Nail {
    Point at;
    double halfWidth, halfLength;
  };
  // Same order and same x as the toes in Silhouette.cpp, with y 5 to 7 further towards the tip.
  // Move a toe there and its nail must be moved here.
  constexpr Nail row[] = {{{-20.5, 79}, 2.4, 3},
                          {{-13, 85.5}, 2.7, 3.2},
                          {{-4.5, 90.5}, 2.9, 3.5},
                          {{4, 93.5}, 3.1, 3.7},
                          {{14, 94}, 4.4, 4.4}};
  Drawing art;
  for (const auto& [at, w, h] : row) {
    Path nail = Shape(body.End(leg)(Moved({{-w, 0}, {0, -h}, {w, 0}, {0, h}}, at)));
    art += Outlined(nail, nails.colour, Dark(nails.colour, .35), .5);
  }
  return art;
}

// ---- trunk

Drawing ShadeTrunkEdges(const Body& body, const Skin& skin) {
  auto edge = [&body](int side) {
    Points line;
    // Six rings and three further places make nine points. The widths below are a profile spread
    // along that line, not one per point: the right side has eight of them, the left side seven.
    for (Ring ring : {Ring::Armpit, Ring::Bust, Ring::Under, Ring::Waist, Ring::Belly, Ring::Hip})
      line.push_back(body.Side(side, ring));
    for (double at : {.15, .35, .6}) line.push_back(body.Side(side, at));
    return line;
  };
  // The right edge is wider and stronger than the left, 42 against 20 at the most, because the
  // light comes from the left. Both profiles end in 0, so the shade fades out without a step.
  return Soft(Ribbon(edge(1), {22, 34, 42, 38, 34, 34, 20, 0}, 30), skin.shade, 10, .9) +
         Soft(Ribbon(edge(-1), {10, 16, 20, 16, 14, 10, 0}, 30), skin.shade, 7, .5);
}

Drawing ShadeNeck(const Body& body, const Skin& skin) {
  Edges chin = body.RingEdges(Ring::Chin), neck = body.RingEdges(Ring::Neck);
  Point throat = body.Middle(Ring::Neck);
  Path underChin = Shape({chin.left,
                          neck.left + Point{2, 2},
                          throat + Point{4, 12},
                          neck.right + Point{4, 12},
                          chin.right + Point{6, 0},
                          {throat.x, 400}});
  Drawing art = Soft(underChin, skin.deepShade, 5, .5);

  // Almost at the level of the slope ring; both collarbones and the neck muscles start from this
  // point.
  Point pit = Mix(body.Middle(Ring::Collar), body.Middle(Ring::Slope), .95);
  for (int side : sides) {
    Point inner = pit + Point{7.0 * side, 2},
          outer = Mix(body.Side(side, Ring::Slope) + Point{0, 9}, pit, .1);
    Point middle = Mix(inner, outer, .5) + Point{0, 2};
    // One collarbone as three points, shifted by the given amounts. The three ribbons below share
    // it, so shade under the bone, the thin line on it and the light above it stay parallel.
    auto collarbone = [&](double x, double dyInner, double dyMiddle, double dyOuter) {
      return Points{inner + Point{x, dyInner}, middle + Point{0, dyMiddle}, outer + Point{x, dyOuter}};
    };
    art += Soft(Ribbon(collarbone(0, 5, 6, 2), {2, 9, 1}), skin.shade, 3, .9);
    art += Soft(Ribbon(collarbone(0, 0, 0, 0), {2.2, 1.8, .3}), skin.deepShade, .7, .5);
    art += Soft(Ribbon(collarbone(4.0 * side, -4, -4, -4), {1, 5, 1}), skin.light, 2, .8);
    Points muscle{body.Side(side, Ring::Neck) + Point{-11.0 * side, -26}, pit + Point{6.0 * side, -2}};
    art += Soft(Ribbon(muscle, {.5, 4.5, 2}), skin.shade, 2.4, .55);
  }
  return art + Soft(Ellipse(pit + Point{0, 4}, 4.5, 5), skin.deepShade, 3, .32);
}

Drawing ShadeBust(const Body& body, const Skin& skin) {
  Drawing art;
  Edges bust = body.RingEdges(Ring::Bust);
  for (int side : sides) {
    // The centres lie at 27 and 73 percent of the line across the bust ring, so they follow its
    // tilt.
    Point at = Mix(bust.left, bust.right, .5 + .23 * side) + Point{0, 8};
    // This offset is not multiplied by the side: the light sits up and to the left on both, as it
    // comes from one direction.
    art += Soft(Ellipse(at + Point{-6, -14}, 25, 21), skin.light, 10, .65);
    art +=
        Soft(Ribbon(Moved({{-35, 6}, {-14, 30}, {12, 31}, {34, 6}}, at), {2, 12, 12, 2}), skin.shade, 5, .9);
  }
  return art;
}

Drawing ShadeChest(const Body& body, const Skin& skin) {
  Drawing art;
  for (int s : sides) {
    // The second number counts rings, so 6.5 is halfway from the bust to the ring under it.
    // Multiplying the first by s mirrors the stroke to the other side.
    Points chest{body.At(s * .1, 6.5), body.At(s * .5, 6.85), body.At(s * .86, 6.3), body.At(s * .9, 5.6)};
    art += Soft(Ribbon(chest, {2, 9, 8, 1}), skin.shade, 4.5, .9);
    art += Soft(Ellipse(body.At(s * .45, 5.9), 34, 22), skin.light, 11, .5);
    for (double v : {7.5, 8.2}) {
      Points muscle{body.At(s * .08, v), body.At(s * .3, v + .1), body.At(s * .4, v - .1)};
      art += Soft(Ribbon(muscle, {1, 5, 1}), skin.shade, 3, .7);
    }
  }
  return art;
}

Drawing ShadeBelly(const Body& body, const Skin& skin) {
  Point under = body.Middle(Ring::Under), waist = body.Middle(Ring::Waist), belly = body.Middle(Ring::Belly);
  // With the waist at 760 and the belly at 840 the navel lies at 808. The light around it hangs on
  // this point and moves along.
  Point navel = Mix(waist, belly, .6);
  return Soft(Ribbon({body.Middle(Ring::Armpit), body.Middle(Ring::Bust), under + Point{0, -14}}, {1, 9, 2}),
              skin.shade, 4, .75) +
         Soft(Ribbon({under + Point{0, 10}, waist, belly}, {2, 9, 2}), skin.shade, 4, .6) +
         Soft(Ribbon({navel + Point{0, -5}, navel, navel + Point{-.5, 5}}, {.6, 3.4, .8}), skin.deepShade, .5,
              .75) +
         Soft(Ellipse(navel + Point{-18, -6}, 20, 34), skin.light, 10, .45) +
         Soft(Ellipse(navel + Point{0, 50}, 40, 22), skin.light, 12, .3);
}

Drawing ShadeKnee(const Body& body, Limb leg, const Skin& skin) {
  // Place 1 on a leg is the knee. The offsets below are the same for both legs, which keeps the
  // deep shade on the right of each.
  Point knee = body.Axis(leg, 1);
  return Soft(Ellipse(knee + Point{-2, -8}, 14, 20), skin.light, 6, .5) +
         Soft(Ellipse(knee, 18, 22), skin.warm, 8, .2) +
         Soft(Ribbon(Moved({{-15, 11}, {-7, 21}, {8, 21}, {16, 8}}, knee), {.5, 4, 4, .5}), skin.shade, 2.4,
              .95) +
         Soft(Ribbon(Moved({{17, -24}, {19, -6}, {15, 10}}, knee), {.5, 3.5, .5}), skin.deepShade, 2, .35);
}

Drawing ShadeTrunk(const Body& body, const Skin& skin) {
  // The knees are shaded here with the trunk, since legs and trunk are one path and are clipped
  // together by the caller.
  return ShadeTrunkEdges(body, skin) + ShadeNeck(body, skin) +
         (body.HasBust() ? ShadeBust(body, skin) : ShadeChest(body, skin)) + ShadeBelly(body, skin) +
         ShadeKnee(body, Limb::LeftLeg, skin) + ShadeKnee(body, Limb::RightLeg, skin);
}

// ---- putting it together: all outlines first, all fills after, so that the parts melt into one shape

Drawing FillParts(const std::vector<Path>& parts, const std::vector<Path>& digits, const Skin& skin,
                  Colour digitLine) {
  Drawing art;
  // Digits come before the parts, so that the palm or sole covers their roots and their line stays
  // visible just around the free ends.
  for (const Path& digit : digits) art += Outlined(digit, skin.base, digitLine, .9);
  // A thin line in the fill's own colour lets neighbouring parts overlap slightly, which keeps
  // seams from showing between them.
  for (const Path& part : parts) art += Outlined(part, skin.base, skin.base, .5);
  return art;
}

Drawing DrawTrunkAndLegs(const Body& body, const Skin& skin, const Nails& nails) {
  const Silhouette& outlineParts = body.Outline();
  std::vector<Path> parts{outlineParts.trunk}, digits;
  for (Limb leg : legs) {
    // The ends are indexed by the limb's number, so the feet are entries 2 and 3.
    const Silhouette::End& foot = outlineParts.ends[int(leg)];
    parts.push_back(foot.palm);
    digits.insert(digits.end(), foot.digits.begin(), foot.digits.end());
  }
  Drawing art, shade;
  // Every outline must be down before the first fill. Drawn part by part, the line of a foot would
  // cut across the ankle.
  for (const Path& part : parts) art += Outlined(part, skin.line, skin.line, outline);
  for (const Path& digit : digits) art += Outlined(digit, skin.line, skin.line, outline);
  for (Limb leg : legs) shade += ShadeLimb(body, leg, skin);
  shade += ShadeTrunk(body, skin);
  for (Limb leg : legs) shade += ShadeFoot(body, leg, skin);
  // Shade is collected separately and clipped once to the whole shape, as the soft ribbons run
  // along its edges and would spill over them.
  art += FillParts(parts, digits, skin, skin.deepShade) + shade.Inside(Union(parts) + Union(digits));
  for (Limb leg : legs) art += DrawToenails(body, leg, nails);
  return art;
}

Drawing DrawArm(const Body& body, Limb arm, const Skin& skin, const Nails& nails) {
  const Path& upper = body.Outline().arms[int(arm)];
  const auto& [palm, digits] = body.Outline().ends[int(arm)];
  // The same lines from which the silhouette of the arm is made, so stroke and fill meet exactly.
  // They are open, and thus no line crosses the shoulder.
  ArmLines lines = LinesOf(body, arm);

  // The inner line fades in, since the arm grows out of the trunk there.
  Drawing art = Stroke(Line(lines.outer), skin.line, outline) +
                Fill(Ribbon(lines.inner, {.2, 3.4, 3.4, 3.4, 3.4, 3.4, 3.4, 3.4, 3.4, 3.4}, 30), skin.line);
  // Half of the outer one begins on the trunk, where it would look like a scratch.
  art += Fill(Circle(lines.outer.front(), outline), skin.base).Inside(body.Outline().trunk);
  art += Outlined(palm, skin.line, skin.line, outline);
  for (const Path& digit : digits) art += Outlined(digit, skin.line, skin.line, outline);
  // The digits' line has the colour of the skin here, unlike on the feet: DrawFingers adds the
  // lines between the fingers itself.
  art += FillParts({upper, palm}, digits, skin, skin.base);
  art += (ShadeLimb(body, arm, skin) + ShadeHand(body, arm, skin)).Inside(upper + palm + Union(digits));
  return art + DrawFingers(body, arm, skin, nails);
}

}  // namespace

Drawing DrawBody(const Body& body, const Skin& skin, const Nails& nails) {
  // The order decides what covers what: where the arms cross, the left one lies on top.
  return DrawTrunkAndLegs(body, skin, nails) + DrawArm(body, Limb::RightArm, skin, nails) +
         DrawArm(body, Limb::LeftArm, skin, nails);
}

Drawing DrawGroundShadow(const Body& body) {
  constexpr Colour shadow = "#1c0c20";
  constexpr double strength = .5, flatness = .16;
  auto pool = [&](Point at, double radius) {
    // The strength falls evenly from .5 in the middle over .25 halfway to nothing at the rim, so
    // the pool shows no edge.
    RadialGradient fading{{}, radius, {{0, shadow, strength}, {.5, shadow, strength / 2}, {1, shadow, 0}}};
    // The circle is flattened around the origin first and moved afterwards; the other way round
    // its position would be squashed too. A radius of 150 becomes 24 in height.
    return Fill(Circle({}, radius), fading).Placed(Move(at) * Scale(1, flatness));
  };
  Point left = body.Pose(Limb::LeftLeg).joints[2], right = body.Pose(Limb::RightLeg).joints[2];
  // The pools overlap, so the shadow is darkest right under each foot, where three of them add up.
  // All hang on the ankles, about 100 above the ground.
  return pool(Mix(left, right, .5) + Point{14, 104}, 150) + pool(left + Point{6, 101}, 40) +
         pool(right + Point{10, 101}, 40) + pool(left + Point{4, 101}, 26) + pool(right + Point{6, 101}, 26);
}
