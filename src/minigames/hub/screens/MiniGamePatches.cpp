#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "platform/Device.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/RewardSystem.h"
#include "state/facades/VideoPlacements.h"

namespace {

using Zelq::DailyRewards::DailyRewardsManager;

// On the entry of a gift: the way to collect it, or how long it takes.
class GiftPatch : public Component {
 public:
  Ref<Node> timerPatch, m_playButton, m_collectNowText;
  Ref<Text> timer;
  FIELDS(timerPatch, timer, m_playButton, m_collectNowText)

 protected:
  void ShowWait(bool isWaiting) const {
    timerPatch->SetActive(isWaiting);
    m_playButton->SetActive(!isWaiting);
    m_collectNowText->SetActive(!isWaiting);
  }
};

// The patch of the free gift, whose wait a video ends.
class MiniGameRewardPatch final : public GiftPatch {
 public:
  Ref<Node> m_skipButton;
  FIELDS(m_skipButton, OnClickSkipTimer)

  void OnClickSkipTimer() {
    ZelqFireBaseEvents::LogFreeRewardList(GameAction::tap, name,
                                          WordFor(ButtonName::play_again_timer_reset_video));
    ZelqAdHelper::ShowRewardedVideo(*this, placement, [this] { ResetSpecialGift(); });
  }

 protected:
  void OnEnable() override {
    UpdateRewardButton();
    Every(0.1f, 0.5f, &MiniGameRewardPatch::UpdateRewardButton);
  }
  void OnDisable() override { CancelCalls(); }

 private:
  static constexpr const char *name = "special_gift",
                              *placement = VideoPlacements::SKIP_TIMER_MINIGAME_SPECIALGIFT;

  void UpdateRewardButton() {
    const bool isWaiting =
        RewardSystem::instance && Device::IsOnline() && !RewardSystem::instance->IsGiftWaiting();
    if (isWaiting) timer->SetText(CountdownText(RewardSystem::GetRemainingTime()));
    ShowWait(isWaiting);
    m_skipButton->SetActive(isWaiting);
  }

  void ResetSpecialGift() {
    RewardSystem::instance->ResetGiftTimer();
    UpdateRewardButton();
    for (const bool isAttempt : {true, false})
      ZelqFireBaseEvents::LogUnlockItemMiniGame(name, placement, isAttempt, 0, 0, 0);
  }
};

class MiniGameDailyRewardPatch final : public GiftPatch {
 public:
  // While it can be collected, and during the countdown.
  Ref<Node> currencyPatch_1, currencyPatch_2;
  FIELDS(currencyPatch_1, currencyPatch_2)

 protected:
  void OnEnable() override {
    DailyRewardsManager::DailyRewardTimeEvent.Add(*this, &MiniGameDailyRewardPatch::UpdateRewardTime);
    DailyRewardsManager::DailyRewardAvailableEvent.Add(*this, [this] { OnDailyRewardsCheckComplete(true); });
    if (!DailyRewardsManager::Instance) return;
    // A reward whose screen has been seen doesn't count for the check; the event that follows tells of it.
    DailyRewardsManager::Instance->CheckRewards(
        *this, [this](bool hasRewards) { OnDailyRewardsCheckComplete(hasRewards); });
  }
  void OnDisable() override {
    DailyRewardsManager::DailyRewardTimeEvent.RemoveAll(*this);
    DailyRewardsManager::DailyRewardAvailableEvent.RemoveAll(*this);
  }

 private:
  void UpdateRewardTime(const std::string& time) {
    timer->SetText(time);
    OnDailyRewardsCheckComplete(false);
  }

  void OnDailyRewardsCheckComplete(bool isAvailable) const {
    ShowWait(!isAvailable);
    currencyPatch_1->SetActive(isAvailable);
    currencyPatch_2->SetActive(!isAvailable);
  }
};

const ComponentType<GiftPatch> type;
const ComponentType<MiniGameRewardPatch, GiftPatch> giftType;
const ComponentType<MiniGameDailyRewardPatch, GiftPatch> dailyType;

}  // namespace
