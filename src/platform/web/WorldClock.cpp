#include <chrono>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Format.h"
#include "base/Json.h"
#include "platform/BuiltInServer.h"
#include "platform/web/WebServices.h"

namespace {

using namespace std::chrono;

// Between the beginnings of file time (1601) and of epoch time (1970), in ten millionths of a second.
constexpr int64_t fileTimeAtEpoch = 116'444'736'000'000'000;

WebReply Tell(const WebQuestion& question) {
  const int64_t now = WebServices::WorldMilliseconds();
  const sys_days today = floor<days>(sys_time<milliseconds>(milliseconds(now)));
  const year_month_day date{today};
  const auto minutes = static_cast<int>(now / 60'000 % 1440);
  const int dayOfYear = static_cast<int>((today - sys_days{date.year() / January / 1}).count()) + 1;
  constexpr const char* weekdays[] = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                      "Thursday", "Friday", "Saturday"};

  const std::string text =
      Format("{0:D4}-{1:D2}-{2:D2}T{3:D2}:{4:D2}:{5:D2}.{6:D3}Z", int{date.year()}, unsigned{date.month()},
             unsigned{date.day()}, minutes / 60, minutes % 60, now / 1000 % 60, now % 1000);
  const bool asMilliseconds = question["e"] == "1";
  const Json reply = Json::Members{{"currentDateTime", asMilliseconds ? ToText(now) : text},
                                   {"utcOffset", "00:00:00"},
                                   {"dayOfTheWeek", weekdays[weekday{today}.c_encoding()]},
                                   {"timeZoneName", "UTC"},
                                   {"currentFileTime", now * 10'000 + fileTimeAtEpoch},
                                   {"ordinalDate", Format("{0:D4}-{1:D3}", int{date.year()}, dayOfYear)},
                                   {"serviceResponse", ""}};
  return {200, reply.Write()};
}

}  // namespace

int64_t WebServices::WorldMilliseconds() {
  return Clock::DeviceMilliseconds() -
         static_cast<int64_t>(AppSettings::Number("clock.ahead", 0) * 3'600'000);
}

void WebServices::ServeWorldClock() {
  BuiltInServer::Serve("clock", "https://clock.styling.example/feeds/utcnow", Tell);
}
