#pragma once

#include <string>

#include "base/Date.h"
#include "base/Event.h"
#include "base/Request.h"
#include "engine/Component.h"
#include "platform/Http.h"

// The clock of the free gift, the wheel and the scratch card, and the keeper of when the last gift was taken.
// Time is asked of the world and goes on with the device's clock; without the world, that alone counts.
class RewardSystem final : public Component {
 public:
  static Ref<RewardSystem> instance;
  // The first fetch has ended: whether it failed, and why.
  static Event<bool, const std::string&> onInitialize;

  bool useWorldClockApi = true;
  int maxRetries = 3;  // in the whole run
  FIELDS(useWorldClockApi, maxRetries)

  static Date now();
  // Seconds until a wait is over; none or fewer when it is.
  static double GetRemainingTime(const Date& startTime, double interval);
  bool isInitialized() const { return isInitialized_; }

  // ---- The free gift
  // The whole interval when none was taken.
  static double GetRemainingTime();
  // As of the last check, which comes every second.
  bool isRewardAvailable() const { return rewardAvailable_; }
  static bool IsRewardAvailablebyVideo();
  static bool IsRewardsUnlockablebyVideo();
  void CheckifRewardsAvailable();
  // Checks anew: by time or by video.
  bool IsGiftWaiting();
  // A gift is taken now. It goes to the disk with the save of its credit.
  void ResetTimer();
  // The next one is due at once.
  void ResetGiftTimer();

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnPause(bool /*paused*/) override { isActualTimeSet_ = false; }
  void OnFocus(bool focused) override;

 private:
  void UpdateNowTime();
  void InitializeDate();
  void OnReply(const Request<WebReply>& reply);
  void Set(const Date& worldTime, const std::string& errorMessage);

  Request<WebReply> question_;
  double GlobalTimeOffset_ = 0;  // seconds that the world is ahead of the device
  int connectrionRetries_ = 0;
  bool isInitialized_ = false, isActualTimeSet_ = false, rewardAvailable_ = false;
};

// "01:05:09". Whole days are dropped.
std::string CountdownText(double seconds);
