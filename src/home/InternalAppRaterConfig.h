#pragma once

#include "base/Fields.h"

// When the player is asked to rate the game: after every third look of a run up to the twelfth, until she
// has.
class InternalAppRaterConfig {
 public:
  // Both records belong to a schedule by days that decides nothing any more; they stay in the saved files.
  struct ProgressData {
    int64_t timeStamp = 0;
    int day = 0, levelCount = 0;
    std::vector<bool> totalShown;
    FIELDS(timeStamp, day, levelCount, totalShown)
  };
  struct RemoteData {
    int appRaterLevel = 3, additionalLevel = 2, totalAttemptPerDay = 2, adtnlAtmptTotalDay = 1,
        attemptTotalDays = 7, nextIntervalTime = 86'400;
    FIELDS(appRaterLevel, additionalLevel, totalAttemptPerDay, adtnlAtmptTotalDay, attemptTotalDays,
           nextIntervalTime)
  };
  RemoteData remoteData;

  void InitConfig();
  // Once for each result. What is due stays so until the prompt has closed.
  void InitInternalAppRater();
  bool CanShowAppRateUs() const { return canShowAppRateUs_; }
  void PopupShown() { canShowAppRateUs_ = false; }
  // Who has rated an old version may be asked again.
  static void HandleUpdateScenario();

 private:
  bool canShowAppRateUs_ = false;
};
