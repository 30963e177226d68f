#include "rewards/RewardSystem.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "base/Format.h"
#include "base/Saturate.h"
#include "base/TimeLimit.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "platform/Preferences.h"
#include "rewards/FreeGift.h"
#include "rewards/TimedGame.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/ScriptableObjectHolder.h"

namespace {

const ComponentType<RewardSystem> type;

constexpr std::string_view LAST_REWARD_TIME = "LastRewardTime";
constexpr float pauseBetweenTries = 1;

PlayerStateScriptObj& Player() { return ScriptableObjectHolder::instance.PlayerStateScriptObj; }
double Interval() { return ZelqGameConstants::RewardIntervalTime * 3600.0; }
// One that can't be read counts as none.
std::optional<Date> LastRewardTime() { return Date::Parse(Preferences::Text(LAST_REWARD_TIME)); }

}  // namespace

Ref<RewardSystem> RewardSystem::instance;
Event<bool, const std::string&> RewardSystem::onInitialize;

// ---- The hour

Date RewardSystem::now() { return Date::Now().PlusSeconds(instance ? instance->GlobalTimeOffset_ : 0); }

double RewardSystem::GetRemainingTime(const Date& startTime, double interval) {
  return interval - now().SecondsSince(startTime);
}

void RewardSystem::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void RewardSystem::OnStart() {
  UpdateNowTime();
  Every(1, 1, &RewardSystem::UpdateNowTime);
}

// The device's clock may have been moved while the player was away.
void RewardSystem::OnFocus(bool focused) {
  if (focused)
    UpdateNowTime();
  else
    isActualTimeSet_ = false;
}

void RewardSystem::UpdateNowTime() {
  if (!std::exchange(isActualTimeSet_, true)) InitializeDate();
  CheckifRewardsAvailable();
}

void RewardSystem::InitializeDate() {
  if (!useWorldClockApi) return Set(Date::Now(), "");
  question_.Abandon();  // asked before the player was away, it would be answered with the hour of then
  question_ = ServerTimeManager::AskTheWorld(ZelqGameConstants::APP_CONFIG.WorldClockUrl);
  question_.Then(*this, [this](const Request<WebReply>& reply) { OnReply(reply); });
}

void RewardSystem::OnReply(const Request<WebReply>& reply) {
  // A gift window may be waiting: it has waited long enough for one that was silent.
  const bool wasSilent = reply.error() == noAnswerInTime;
  if (!reply.done() && !wasSilent && connectrionRetries_ < maxRetries) {
    ++connectrionRetries_;
    return After(pauseBetweenTries, &RewardSystem::InitializeDate);
  }
  const std::optional<Date> told = ServerTimeManager::DateIn(reply);
  Set(told.value_or(Date::Now()), reply.done() ? "" : "the world clock: " + reply.error());
  if (!told) return;
  for (TimedGame* game : {&TimedGame::Wheel(), &TimedGame::Card()}) game->BringWaitToThePresent();
}

void RewardSystem::Set(const Date& worldTime, const std::string& errorMessage) {
  GlobalTimeOffset_ = worldTime.SecondsSince(Date::Now());
  CheckifRewardsAvailable();
  if (!std::exchange(isInitialized_, true)) onInitialize.Raise(!errorMessage.empty(), errorMessage);
}

// ---- The free gift

double RewardSystem::GetRemainingTime() {
  const std::optional<Date> last = LastRewardTime();
  return last ? GetRemainingTime(*last, Interval()) : Interval();
}

bool RewardSystem::IsRewardAvailablebyVideo() { return Player().IsRewardAvailablebyVideo; }
bool RewardSystem::IsRewardsUnlockablebyVideo() { return Player().IsRewardsUnlockablebyVideo; }

void RewardSystem::CheckifRewardsAvailable() {
  const std::optional<Date> last = LastRewardTime();
  rewardAvailable_ = !last || std::abs(now().SecondsSince(*last)) >= Interval();
  // A gift that was waited for lets a video shorten the next wait again.
  if (rewardAvailable_ && FreeGift::openLayout != FreeGift::Layout::None)
    Player().IsRewardsUnlockablebyVideo = true;
}

bool RewardSystem::IsGiftWaiting() {
  CheckifRewardsAvailable();
  return rewardAvailable_ || IsRewardAvailablebyVideo();
}

void RewardSystem::ResetTimer() {
  Preferences::SetText(LAST_REWARD_TIME, now().RoundTrip());
  Player().IsRewardAvailablebyVideo = false;
  CheckifRewardsAvailable();
}

void RewardSystem::ResetGiftTimer() {
  Preferences::SetText(LAST_REWARD_TIME, "");
  CheckifRewardsAvailable();
}

std::string CountdownText(double seconds) {
  const auto whole = Saturated<int64_t>(std::max(0.0, seconds));
  return Format("{0:D2}:{1:D2}:{2:D2}", whole / 3600 % 24, whole / 60 % 60, whole % 60);
}
