#include "core/services/DateMaster.h"

#include <algorithm>
#include <cmath>

#include "core/helpers/OnlyOne.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

static const ComponentType<DateMaster> type;

Ref<DateMaster> DateMaster::instance;

namespace {

Date Kept(std::string_view key, const Date& otherwise) {
  return Date::FromPacked(Preferences::Text(key)).value_or(otherwise);
}

// The feed's clock may be behind the device's, by which the first day was noted.
double DayNumber(const Date& today, const Date& first) {
  return std::trunc(std::max(0.0, today.DaysSince(first))) + 1;
}

}  // namespace

double DateMaster::returnDays() const { return DayNumber(Today(), Kept("DateString", Today())); }
double DateMaster::returnInstallationDay() const { return DayNumber(Today(), Kept("installDay", Today())); }

double DateMaster::ConsecutiveDays() const {
  const Date today = Date::Now().Midnight();
  return std::trunc(today.DaysSince(Kept("lastSavedDateString", today)));
}

void DateMaster::ResetAppReaterValues() {
  Preferences::SetText("DateString", Date::Now().Packed());
  using Constants = ZelqGameConstants;
  Constants::RateUs_CountDay_1 = Constants::RateUs_CountDay_2 = Constants::RateUs_CountDay_3 = 0;
  Constants::RateUs_PopupShownDay_1 = Constants::RateUs_PopupShownDay_2 = Constants::RateUs_PopupShownDay_3 =
      0;
  Constants::RateUsDone = Constants::RateUsPopupCount = 0;
}

void DateMaster::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void DateMaster::OnStart() {
  if (useWorldClockApi)
    Fetch();
  else
    Begin(Date::Now());
}

void DateMaster::Fetch() {
  const std::string& address = ZelqGameConstants::APP_CONFIG.WorldClockUrl;
  ServerTimeManager::AskTheWorld(address).Then(*this, [this](const Request<WebReply>& reply) {
    if (!reply.done() && connectrionRetries_++ < maxRetries) return Fetch();
    Begin(ServerTimeManager::DateIn(reply).value_or(Date::Now()));
  });
}

void DateMaster::Begin(const Date& today) {
  currentDate_ = today;
  if (!Preferences::Has("DateString")) Preferences::SetText("DateString", today.Packed());
}
