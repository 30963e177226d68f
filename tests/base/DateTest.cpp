#include <gtest/gtest.h>

#include "base/AppSettings.h"
#include "base/Date.h"

class DateTest : public testing::Test {
 protected:
  ~DateTest() override { AppSettings::Set("device.timezone", "UTC0"); }
  static void LiveIn(const char* zone) { AppSettings::Set("device.timezone", zone); }
};

// Central Europe by its rule, so that the test needs no list of zones.
constexpr const char* berlin = "CET-1CEST,M3.5.0,M10.5.0/3";

TEST_F(DateTest, PacksAndUnpacks) {
  LiveIn(berlin);
  const Date noon({2024, 6, 1, 12, 0, 0});
  EXPECT_EQ(noon.EpochMilliseconds(), 1'717'236'000'000);
  EXPECT_EQ(noon.Packed(), "-8584843708854775808");
  EXPECT_EQ(Date::FromPacked(noon.Packed()), noon);
  LiveIn("UTC0");
  EXPECT_EQ(Date::FromPacked(noon.Packed())->Read().hour, 12);
  EXPECT_EQ(Date::FromPacked("638528400000000000"), Date({2024, 6, 1, 12, 0, 0}));
  EXPECT_FALSE(Date::FromPacked("yesterday"));
}

TEST_F(DateTest, WritesAndReadsTheRoundTripForm) {
  LiveIn(berlin);
  const Date date = Date::FromEpochMilliseconds(1'717'236'000'250);
  EXPECT_EQ(date.RoundTrip(), "2024-06-01T12:00:00.2500000+02:00");
  EXPECT_EQ(Date::Parse(date.RoundTrip()), date);
  EXPECT_EQ(Date::Parse("2024-06-01T10:00Z"), Date({2024, 6, 1, 12, 0, 0}));
  EXPECT_EQ(Date::Parse("2024-06-01 12:00:00"), Date({2024, 6, 1, 12, 0, 0}));
  for (const char* text : {"", "2024-02-30", "2024-06-01T", "06/01/2024", "2024-06-01T10:00Z!", "2024-6-1"})
    EXPECT_FALSE(Date::Parse(text)) << text;
}

TEST_F(DateTest, CountsCalendarDaysAcrossClockChanges) {
  LiveIn(berlin);
  const Date before({2024, 3, 30, 12, 0, 0}), after({2024, 3, 31, 12, 0, 0});
  EXPECT_EQ(after.DaysSince(before), 1);
  EXPECT_EQ(after.EpochMilliseconds() - before.EpochMilliseconds(), 23 * 3'600'000);
  EXPECT_EQ(after.Midnight(), Date({2024, 3, 31, 0, 0, 0}));
  EXPECT_EQ(before.PlusSeconds(86'400), after);
}
