/*
 * Supplies the measurements of five bodies, before any stance is applied. Two are written out as
 * full tables; the other three start from a fresh copy of the slim one and change its widths, and
 * in one case its heights and arm lengths too. A change to the slim table therefore reaches those
 * three, but not the man's.
 */
#include "body/Build.h"

namespace {

// What grows when a body is fuller: the trunk ring by ring, the limbs most near the trunk.
Build Fuller(Build build, double amount) {
  // Growth for an amount of 1, one entry per ring from the top; a missing entry would count as 0
  // and leave its ring unwidened.
  constexpr std::array<double, ringCount> growth{.08, .1, .1, .08, .1, .18, .23, .31, .46, .37, .23};
  for (int i = 0; i < ringCount; ++i) build.halfWidths[i] *= 1 + growth[i] * amount;
  auto widen = [amount](std::vector<LimbWidth>& widths, double atRoot, double atEnd) {
    for (LimbWidth& width : widths) {
      // Halving maps root to end, 0 to 2, onto 0 to 1. Places above the root count as 0, or they
      // would grow more than the root itself. For an arm at 1 with amount 1.25, the growth is .21
      // and the factor 1.2625, so an outer width of 18 becomes 22.725.
      double factor = 1 + amount * Mix(atRoot, atEnd, std::max(0.0, width.at) / 2);
      width.outer *= factor;
      width.inner *= factor;
    }
  };
  widen(build.armWidths, .34, .08);
  widen(build.legWidths, .24, .1);
  return build;
}

// Changes widths only: ring heights, arm lengths and the places of the width entries stay as they
// are.
Build Scaled(Build build, double trunk, double limbs) {
  for (double& width : build.halfWidths) width *= trunk;
  for (auto* widths : {&build.armWidths, &build.legWidths})
    for (LimbWidth& width : *widths) {
      width.outer *= limbs;
      width.inner *= limbs;
    }
  return build;
}

}  // namespace

Build SlimBuild() {
  // Each width row holds the place, the outer and the inner width. Places must rise, since
  // Body::WidthAt searches them in order, and it holds the first and last widths beyond the
  // table's ends. Head size and arm lengths keep the defaults of Build.
  return {.heights = {430, 477, 500, 517, 532, 601, 632, 690, 762, 834, 911},
          .halfWidths = {26.5, 26.5, 36, 63, 95, 81, 84, 70, 57, 79, 100},
          .armWidths = {{-.1, 15, 14},
                        {0, 24, 22},
                        {.12, 25.5, 23},
                        {.35, 21.5, 22},
                        {.6, 19, 19},
                        {.86, 17, 16.5},
                        {1, 18, 15.5},
                        {1.16, 18.5, 17},
                        {1.35, 17, 17},
                        {1.7, 12, 12},
                        {1.93, 9.6, 9.6},
                        {2, 9, 9}},
          .legWidths = {{0, 50, 54},
                        {.14, 54.5, 50},
                        {.3, 53, 43},
                        {.5, 46, 37},
                        {.75, 35, 32},
                        {.92, 29, 30.5},
                        {1, 28, 29.5},
                        {1.09, 27, 26.5},
                        {1.26, 34, 28},
                        {1.42, 32, 33},
                        {1.7, 19.5, 21},
                        {1.88, 13, 13.5},
                        {1.97, 13.6, 14.6},
                        {2.03, 13.5, 14.2}}};
}

Build AthleticBuild() {
  Build build = Scaled(SlimBuild(), 1.03, 1.06);
  // These come after the scaling, so they are plain units, and on half widths: 5 here makes the
  // shoulders 10 wider.
  build.halfWidths[int(Ring::Shoulder)] += 5;
  build.halfWidths[int(Ring::Waist)] += 3;
  build.halfWidths[int(Ring::Hip)] -= 2;
  return build;
}

Build PetiteBuild() {
  Build build = Scaled(SlimBuild(), .97, .98);
  // Heights count downwards, so this lowers the whole trunk without changing its length.
  for (double& height : build.heights) height += 26;
  build.upperArm = 182;
  build.forearm = 150;
  return build;
}

// The ninth ring grows most: 57 times 1 + .46 * 1.25 gives about 89.8.
Build FullBuild() { return Fuller(SlimBuild(), 1.25); }

Build MansBuild() {
  // The bust has to be switched off here because Build has it on by default. The extremities
  // factor reaches hands and feet through the scale in Body::End.
  return {.heights = {426, 474, 497, 515, 534, 614, 648, 706, 780, 845, 910},
          .halfWidths = {37, 39, 54, 86, 127, 109, 111, 101, 89, 92, 99},
          .headSize = .57,
          .upperArm = 200,
          .forearm = 166,
          .armWidths = {{-.1, 20, 18},
                        {0, 30, 28},
                        {.12, 33, 29},
                        {.35, 30, 29},
                        {.6, 27, 26},
                        {.86, 22, 21.5},
                        {1, 22, 20.5},
                        {1.16, 25.5, 23.5},
                        {1.35, 24, 23},
                        {1.7, 16, 16},
                        {1.93, 12.5, 12.5},
                        {2, 12, 12}},
          .legWidths = {{0, 50, 52},
                        {.14, 55, 49},
                        {.3, 56, 46},
                        {.5, 51, 42},
                        {.75, 41, 37},
                        {.92, 35, 35},
                        {1, 34, 34},
                        {1.09, 33, 32},
                        {1.26, 40, 34},
                        {1.42, 38, 37},
                        {1.7, 25, 25},
                        {1.88, 17, 17},
                        {1.97, 17, 18},
                        {2.03, 17, 17.5}},
          .hasBust = false,
          .extremities = 1.14};
}
