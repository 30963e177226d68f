#include "base/Date.h"

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <ctime>
#include <mutex>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Format.h"

namespace {

using namespace std::chrono;

constexpr int64_t ticksPerSecond = 10'000'000, ticksPerDay = 86'400 * ticksPerSecond;
constexpr int64_t epochTicks = 719'162 * ticksPerDay;
constexpr int64_t latestTicks = 3'652'059 * ticksPerDay - 1;

// Packed dates hold universal ticks in 62 bits; the two bits above say whose time it is.
constexpr uint64_t packedRange = uint64_t{1} << 62, packedLocal = uint64_t{1} << 63;

// Scripts play in universal time, players in their own, unless the setting names another zone.
void UseDeviceZone() {
  static std::mutex mutex;
  static std::string current;
  const std::string wanted = AppSettings::Get("device.timezone", Clock::Stepped() ? "UTC0" : "");
  std::lock_guard lock(mutex);
  if (wanted == current) return;
  current = wanted;
  if (wanted.empty())
    unsetenv("TZ");
  else
    setenv("TZ", wanted.c_str(), 1);
  tzset();
}

int64_t OffsetAt(int64_t universalTicks) {
  UseDeviceZone();
  const time_t moment = (universalTicks - epochTicks) / ticksPerSecond;
  tm local{};
  return localtime_r(&moment, &local) ? local.tm_gmtoff * ticksPerSecond : 0;
}

int64_t Within(int64_t ticks) { return std::clamp<int64_t>(ticks, 0, latestTicks); }

// Reads texts from left to right; after the first thing that does not fit, everything fails.
class Reader {
 public:
  explicit Reader(std::string_view text) : rest_(text) {}
  bool Take(std::string_view anyOf) {
    const bool fits = !rest_.empty() && Contains(anyOf, rest_.substr(0, 1));
    if (fits) rest_.remove_prefix(1);
    return fits;
  }
  int Number(size_t digits, int least, int most) {
    int number = 0;
    for (size_t i = 0; i < digits; ++i) number = number * 10 + Digit();
    if (number < least || number > most) ok_ = false;
    return number;
  }
  int64_t Fraction() {
    int64_t ticks = 0;
    for (int64_t worth = ticksPerSecond / 10; !rest_.empty() && std::isdigit(rest_[0]); worth /= 10)
      ticks += Digit() * worth;
    return ticks;
  }
  void Need(bool condition) { ok_ = ok_ && condition; }
  bool AtEnd() const { return rest_.empty(); }
  bool ok() const { return ok_; }

 private:
  int Digit() {
    if (rest_.empty() || !std::isdigit(rest_[0])) return ok_ = false, 0;
    const int digit = rest_[0] - '0';
    rest_.remove_prefix(1);
    return digit;
  }

  std::string_view rest_;
  bool ok_ = true;
};

}  // namespace

Date::Date(const Reading& reading) {
  const year_month_day date{year{reading.year}, month{static_cast<unsigned>(reading.month)},
                            day{static_cast<unsigned>(reading.day)}};
  const int64_t days = sys_days{date}.time_since_epoch().count();
  const int64_t seconds = (reading.hour * 60 + reading.minute) * 60 + reading.second;
  ticks_ = Within(epochTicks + days * ticksPerDay + seconds * ticksPerSecond);
}

Date Date::Now() { return FromEpochMilliseconds(Clock::DeviceMilliseconds()); }

Date Date::FromEpochMilliseconds(int64_t milliseconds) {
  constexpr int64_t farthest = latestTicks / 10'000;
  return FromUniversal(epochTicks + std::clamp(milliseconds, -farthest, farthest) * 10'000);
}

Date Date::FromUniversal(int64_t ticks) { return Date(Within(ticks + OffsetAt(ticks))); }

int64_t Date::Universal() const {
  const int64_t guess = ticks_ - OffsetAt(ticks_);
  return ticks_ - OffsetAt(guess);
}

int64_t Date::EpochMilliseconds() const { return (Universal() - epochTicks) / 10'000; }

Date::Reading Date::Read() const {
  const year_month_day date{sys_days{days{(ticks_ - epochTicks) / ticksPerDay}}};
  const int second = static_cast<int>(ticks_ % ticksPerDay / ticksPerSecond);
  return {int{date.year()},
          static_cast<int>(unsigned{date.month()}),
          static_cast<int>(unsigned{date.day()}),
          second / 3600,
          second / 60 % 60,
          second % 60};
}

Date Date::Midnight() const { return Date(ticks_ - ticks_ % ticksPerDay); }

Date Date::PlusSeconds(double seconds) const {
  const double ticks = static_cast<double>(ticks_) + seconds * ticksPerSecond;
  if (!(ticks > 0)) return Date();
  if (ticks >= static_cast<double>(latestTicks)) return Date(latestTicks);
  return Date(ticks_ + std::llround(seconds * ticksPerSecond));
}

double Date::SecondsSince(const Date& earlier) const {
  return static_cast<double>(ticks_ - earlier.ticks_) / ticksPerSecond;
}

std::string Date::Packed() const {
  const uint64_t ticks = static_cast<uint64_t>(Universal()) & (packedRange - 1);
  return ToText(static_cast<int64_t>(ticks | packedLocal));
}

std::optional<Date> Date::FromPacked(std::string_view text) {
  const std::optional<int64_t> number = ParseWhole(text);
  if (!number) return {};
  const auto packed = static_cast<uint64_t>(*number);
  auto ticks = static_cast<int64_t>(packed & (packedRange - 1));
  if (ticks > static_cast<int64_t>(packedRange) - ticksPerDay) ticks -= static_cast<int64_t>(packedRange);
  if (ticks > latestTicks) return {};
  const bool plainReading = (packed & ~(packedRange - 1)) == 0;
  return plainReading ? Date(ticks) : FromUniversal(ticks);
}

std::string Date::RoundTrip() const {
  const Reading at = Read();
  const int64_t offset = (ticks_ - Universal()) / ticksPerSecond / 60;
  const int64_t size = std::abs(offset);
  return Format("{0:D4}-{1:D2}-{2:D2}T{3:D2}:{4:D2}:{5:D2}.{6:D7}{7}{8:D2}:{9:D2}", at.year, at.month, at.day,
                at.hour, at.minute, at.second, ticks_ % ticksPerSecond, offset < 0 ? "-" : "+", size / 60,
                size % 60);
}

std::optional<Date> Date::Parse(std::string_view text) {
  Reader reader(Trim(text));
  Reading at;
  at.year = reader.Number(4, 1, 9999);
  reader.Need(reader.Take("-"));
  at.month = reader.Number(2, 1, 12);
  reader.Need(reader.Take("-"));
  at.day = reader.Number(2, 1, 31);
  int64_t fraction = 0;
  if (reader.Take("T ")) {
    at.hour = reader.Number(2, 0, 23);
    reader.Need(reader.Take(":"));
    at.minute = reader.Number(2, 0, 59);
    if (reader.Take(":")) at.second = reader.Number(2, 0, 59);
    if (reader.Take(".")) fraction = reader.Fraction();
  }
  const bool universal = reader.Take("Z"), east = reader.Take("+"), west = !east && reader.Take("-");
  int64_t offset = 0;
  if (east || west) {
    offset = reader.Number(2, 0, 14) * 60;
    reader.Need(reader.Take(":"));
    offset += reader.Number(2, 0, 59);
  }
  const bool realDay = year_month_day{
      year{at.year}, month{static_cast<unsigned>(at.month)},
      day{static_cast<unsigned>(
          at.day)}}.ok();
  if (!reader.ok() || !reader.AtEnd() || !realDay) return {};
  const int64_t ticks = Date(at).ticks_ + fraction;
  if (!universal && !east && !west) return Date(ticks);
  return FromUniversal(ticks - (west ? -offset : offset) * 60 * ticksPerSecond);
}

std::string Date::Text() const {
  const Reading at = Read();
  return Format("{0:D2}/{1:D2}/{2:D4} {3:D2}:{4:D2}:{5:D2}", at.month, at.day, at.year, at.hour, at.minute,
                at.second);
}
