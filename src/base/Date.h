#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A date and time of day as the player's own calendar and clock show it. Differences are those of the
// calendar: from noon to noon is one day, also when the clocks were changed in between.
class Date {
 public:
  struct Reading {
    int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
  };

  // The first of January of the year 1, at midnight.
  Date() = default;
  explicit Date(const Reading& reading);
  static Date Now();
  static Date FromEpochMilliseconds(int64_t milliseconds);

  Reading Read() const;
  // Milliseconds since the first of January 1970, universal time.
  int64_t EpochMilliseconds() const;
  Date Midnight() const;
  Date PlusSeconds(double seconds) const;
  double SecondsSince(const Date& earlier) const;
  double DaysSince(const Date& earlier) const { return SecondsSince(earlier) / 86'400; }

  // The decimal text of a signed 64-bit number, as preferences keep dates.
  std::string Packed() const;
  static std::optional<Date> FromPacked(std::string_view text);

  // "2024-05-01T10:00:00.0000000+05:30" and back without loss. Parse also takes shorter forms: with a space
  // for the T, without fractions, seconds or time; a date without an offset is the player's own.
  std::string RoundTrip() const;
  static std::optional<Date> Parse(std::string_view text);

  // "05/01/2024 10:00:00", for people.
  std::string Text() const;

  auto operator<=>(const Date&) const = default;

 private:
  explicit Date(int64_t ticks) : ticks_(ticks) {}
  static Date FromUniversal(int64_t ticks);
  int64_t Universal() const;

  // Ten millionths of a second since the beginning of the year 1.
  int64_t ticks_ = 0;
};
