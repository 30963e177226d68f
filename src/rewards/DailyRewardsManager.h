#pragma once

#include <functional>
#include <optional>
#include <string>

#include "base/Event.h"
#include "engine/Component.h"
#include "rewards/RewardCollection.h"

namespace Zelq::DailyRewards {

// A reward for coming back every day: it keeps the chain, knows whether one is waiting, counts down to the
// next and opens its screen.
class DailyRewardsManager final : public Component {
 public:
  static Ref<DailyRewardsManager> Instance;

  // As of the last check.
  static inline bool IsRewardAvailable = false;
  // The one that the screen shows.
  static inline std::optional<RewardSet> CurrentRewardSet;
  // For the screen's reports.
  static inline std::string OpenedFromSource = "home";
  // Those two popups have come in this run; after both the screen doesn't open any more.
  static inline bool isDiamondUpdateShown = false, isSpeicalOfferShown = false;

  // Once a second while the reward is locked: "23:59:07".
  static Event<const std::string&> DailyRewardTimeEvent;
  // Whenever a check finds it available, after the answers.
  static Event<> DailyRewardAvailableEvent;
  static Event<> OnDailyRewardsClosed;

  // 1 for all but a new player's first run, its name notwithstanding.
  static int IsNewUser();
  static void SetIsNewUser(int value);

  // Answers once, when the device is online. True: a reward is waiting, and its screen has not been shown.
  void CheckRewards(const Object& asker, std::function<void(bool)> onCheckRewardsComplete);
  // Only while a reward is available.
  void OpenDailyRewardPopUp();
  void ChooseCurrentRewardSet();
  // Within the wallet's step that pays it, and again when its screen has closed: the wait then begins anew.
  void DailyRewardCollected(bool collected, std::string_view rewardSetKey);
  static void DailyRewardClosed() { OnDailyRewardsClosed.Raise(); }

  const RewardCollection& GetDailyRewardConfig() const { return m_rewardCollection_; }

 protected:
  void OnCreate() override;

 private:
  void Load();
  void SaveData();
  void ApplyRemoteValues();
  void CheckWhenOnline();
  void CheckAvailability();
  void UpdateTimerInvoke();

  RewardCollection m_rewardCollection_;
  Event<bool> OnDailyRewardsCheckComplete_;
  int64_t openedInFrame_ = -1;
};

}  // namespace Zelq::DailyRewards
