#pragma once

#include <optional>

#include "base/Date.h"
#include "engine/Component.h"

// Counts the player's days: since the game was installed, since a date that was saved, and in a row.
class DateMaster final : public Component {
 public:
  static Ref<DateMaster> instance;

  bool useWorldClockApi = true;
  int maxRetries = 3;
  FIELDS(useWorldClockApi, maxRetries)

  // The first day is 1.
  double returnDays() const;
  double returnInstallationDay() const;
  // Since the last day of play.
  double ConsecutiveDays() const;
  // Begins the count for the rating prompt anew.
  void ResetAppReaterValues();

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void Fetch();
  void Begin(const Date& today);
  // The device's until the feed has answered.
  Date Today() const { return currentDate_.value_or(Date::Now()); }

  std::optional<Date> currentDate_;
  int connectrionRetries_ = 0;
};
