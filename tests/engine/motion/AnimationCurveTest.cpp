/*
 * Tests that a curve read from text meets its points, holds its end values outside them and does
 * not overshoot, and that malformed text is refused.
 */
#include <gtest/gtest.h>

#include "engine/motion/AnimationCurve.h"

namespace {

AnimationCurve Read(std::string_view text) {
  AnimationCurve curve;
  EXPECT_TRUE(TypeOf(Tag<AnimationCurve>{}).Parse(&curve, text)) << text;
  return curve;
}

TEST(AnimationCurveTest, RunsThroughItsPointsAndNeverBeyondThem) {
  const AnimationCurve curve = Read("0 0, 0.5 1, 1 1, 2 -1");
  EXPECT_EQ(curve.At(-1), 0);
  EXPECT_EQ(curve.At(0.5f), 1);
  EXPECT_EQ(curve.At(5), -1);
  for (float time = 0; time < 2; time += 0.01f) {
    EXPECT_LE(curve.At(time), 1.0001f);
    EXPECT_GE(curve.At(time), -1.0001f);
  }
}

TEST(AnimationCurveTest, TakesSlopesAndRefusesNonsense) {
  EXPECT_NEAR(Read("0 0 0, 1 1 0").At(0.5f), 0.5f, 1e-5f);
  // Flat slopes at both ends give 3t² - 2t³, which is 0.028 at 0.1.
  EXPECT_LT(Read("0 0 0, 1 1 0").At(0.1f), 0.05f);
  AnimationCurve curve;
  // A time without a value, a word for a number, times that run backwards, and too many numbers.
  for (const char* text : {"0", "0 x", "1 0, 0 1", "0 1 2 3 4"}) {
    EXPECT_FALSE(TypeOf(Tag<AnimationCurve>{}).Parse(&curve, text)) << text;
  }
}

}  // namespace
