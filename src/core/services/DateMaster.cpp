#include "core/services/DateMaster.h"

#include <cmath>

#include "base/Json.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Http.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

static const ComponentType<DateMaster> type;

Ref<DateMaster> DateMaster::instance;

namespace {

Date Kept(std::string_view key, const Date& otherwise) {
  return Date::FromPacked(Preferences::Text(key)).value_or(otherwise);
}

}  // namespace

double DateMaster::returnDays() const { return std::trunc(currentDate_.DaysSince(oldDate_) + 1); }

double DateMaster::returnInstallationDay() const {
  return std::trunc(currentDate_.DaysSince(Kept("installDay", Date::Now())) + 1);
}

double DateMaster::ConsecutiveDays() const {
  const Date today = Date::Now().Midnight();
  return std::trunc(today.DaysSince(Kept("lastSavedDateString", today)));
}

void DateMaster::ResetAppReaterValues() {
  oldDate_ = Date::Now();
  Preferences::SetText("DateString", oldDate_.Packed());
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
  Http::Get(ZelqGameConstants::APP_CONFIG.WorldClockUrl).Then(*this, [this](const Request<WebReply>& reply) {
    if (!reply.done() && connectrionRetries_++ < maxRetries) return Fetch();
    const std::string now = reply.done() ? Json::Parse(reply.answer().body)["currentDateTime"].Text() : "";
    Begin(Date::Parse(now).value_or(Date::Now()));
  });
}

void DateMaster::Begin(const Date& today) {
  currentDate_ = today;
  if (!Preferences::Has("DateString")) Preferences::SetText("DateString", today.Packed());
  oldDate_ = Kept("DateString", today);
}
