#include <algorithm>
#include <iterator>

#include "ads/ScreenCover.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/ui/Button.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/screens/RewardScreen.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using namespace Zelq::DailyRewards;
using Zelq::TotalOf;
using enum RewardType::Type;
using Manager = DailyRewardsManager;
namespace Events = ZelqFireBaseEvents;

constexpr std::string_view placement = VideoPlacements::DAILY_REWARD_ID;
constexpr const char* papers[] = {"Pink", "Blue", "Green", "Yellow", "Red", "Silver", "Gold"};
constexpr size_t week = std::size(papers);

// The current set's place in the chain.
size_t Today() {
  const std::vector<RewardSet>& sets = Manager::Instance->GetDailyRewardConfig().RewardSets;
  return static_cast<size_t>(std::ranges::find(sets, Manager::CurrentRewardSet->Key, &RewardSet::Key) -
                             sets.begin());
}

void Collect(const RewardScreen::Rewards& rewards) {
  Wallet::Earn(AmountsOf(rewards),
               [] { Manager::Instance->DailyRewardCollected(true, Manager::CurrentRewardSet->Key); });
}

void ReportVideo(const RewardScreen::Rewards& rewards) {
  GameDatas::video_count_source = "free_gift";
  const int coins = TotalOf(rewards, COIN);
  Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, coins, coins, TotalOf(rewards, DIAMOND), 2,
                              "", TotalOf(rewards, TICKET));
}

// Today's reward, or after a video the bonus in its place. Whoever just closes it has the reward too.
class DailyRewardsScene final : public RewardScreen {
 public:
  DailyRewardsScene() : RewardScreen(BackRank::DailyRewards) {}

  Ref<Node> days, m_collectPanel, m_collectedPanel, m_bonusButton;
  Ref<RewardCurrencyPrefabHandler> m_doubleItPanel;
  FIELDS(days, m_collectPanel, m_collectedPanel, m_bonusButton, m_doubleItPanel, OnClickCollectButton,
         OnClickCollectDouble)

  void OnClickCollectButton() {
    if (!claimed_.empty()) return;
    Report("collect", normal_);
    Collect(claimed_ = normal_);
    ShowClaimed(normal_);
  }

  void OnClickCollectDouble() {
    if (claimed_.empty() && ZelqGameConstants::NetworkAvailable(true))
      WatchVideo(placement, [this] { PayBonus(); });
  }

  void OnClickCloseButton() override {
    if (IsLeaving()) return;
    const bool isUnclaimed = claimed_.empty();
    if (isUnclaimed) Collect(claimed_ = normal_);
    Report(isUnclaimed ? "close_claim" : "close", claimed_);
    Zelq::GameManager::Instance().ManageCMPRequest();
    Leave([] {
      Manager::Instance->DailyRewardCollected(true, Manager::CurrentRewardSet->Key);
      Manager::DailyRewardClosed();
    });
  }

 protected:
  void OnStart() override {
    CoverScreen(true);
    if (!Manager::CurrentRewardSet || !Manager::IsRewardAvailable) return Scenes::Unload(node());
    normal_ = Manager::CurrentRewardSet->Rewards.front().Rewards;
    bonus_ = Manager::CurrentRewardSet->BonusRewards.front().Rewards;

    if (!ZelqPlayerState::IsDiamondUpdateShown)
      currencyHeader->SetActivePanel(MyGame::CurrencyType::Diamond, false);
    daysRepeated_ = Manager::Instance->GetDailyRewardConfig().DaysRepeated;
    ShowDays();
    giftBox->Wrap(papers[Today() % week]);
    prize->Show(normal_);
    m_doubleItPanel->Show(bonus_);
    m_bonusButton->SetActive(ZelqAdHelper::IsRewardedVideoAvailable() ||
                             ZelqAdHelper::IsRewardedInterstitialAvailable());
    Report("shown", normal_);
  }

  void OnDestroy() override { CoverScreen(false); }

 private:
  static void Report(std::string_view action, const Rewards& rewards) {
    Events::DisplayDailyReward(action, rewards, Manager::OpenedFromSource);
  }

  // The week that today belongs to.
  void ShowDays() const {
    const size_t today = Today(), first = today - today % week;
    const size_t count = Manager::Instance->GetDailyRewardConfig().RewardSets.size();
    for (size_t day = first; day < first + week; ++day) {
      Node& tile = *days->child(day - first);
      tile.SetActive(day < count);
      tile.FindBelow("number")->Get<Text>()->SetText(ToText(daysRepeated_ + static_cast<int>(day) + 1));
      tile.FindBelow("today")->SetActive(day == today);
      tile.FindBelow("tick")->SetActive(day < today || (day == today && !claimed_.empty()));
    }
  }

  // A video that came very late may find the plain reward claimed already; it then adds the rest.
  void PayBonus() {
    const Rewards rest = Missing(bonus_, claimed_);
    if (claimed_.empty())
      Collect(rest);
    else
      Wallet::Earn(AmountsOf(rest));
    claimed_ = bonus_;
    ReportVideo(bonus_);
    ShowClaimed(rest);
  }

  void ShowClaimed(const Rewards& credited) {
    m_collectPanel->SetActive(false);
    Reveal(claimed_, credited, [this] {
      m_collectedPanel->SetActive(true);
      ShowDays();
    });
  }

  Rewards normal_, bonus_, claimed_;
  int daysRepeated_ = 0;  // before today's claim
};

// The same day as a choice among closed boxes, one for each of the set's rewards. Nothing in the game leads
// here: `./play --scene DailyGiftBoxes`.
class DailyRewardsCollectUI final : public RewardScreen {
 public:
  DailyRewardsCollectUI() : RewardScreen(BackRank::DailyRewards) {}

  Ref<Node> boxes, m_dailyRewardsCollect, m_dailyRewardsCollected, m_doubleItButton, m_rewardDoubledText;
  Ref<Text> dayText;
  Ref<RewardCurrencyPrefabHandler> m_doubleItPanel;
  FIELDS(boxes, m_dailyRewardsCollect, m_dailyRewardsCollected, m_doubleItButton, m_rewardDoubledText,
         dayText, m_doubleItPanel, OnGiftBoxSelected, OnClickDoubleIt)

  // The first is 1.
  void OnGiftBoxSelected(int giftBoxId) {
    if (!chosen_.empty()) return;
    const auto index = static_cast<size_t>(giftBoxId - 1);
    Collect(chosen_ = Manager::CurrentRewardSet->Rewards.at(index).Rewards);
    m_dailyRewardsCollect->SetActive(false);
    m_dailyRewardsCollected->SetActive(true);
    giftBox->Wrap(boxes->child(index)->Get<GiftBox>()->paper);
    prize->Show({});
    m_doubleItPanel->Show(Twice());
    Reveal(chosen_, chosen_, [this] { m_doubleItButton->SetActive(true); });
  }

  void OnClickDoubleIt() {
    WatchVideo(placement, [this] {
      m_doubleItButton->SetActive(false);
      Wallet::Earn(AmountsOf(chosen_));
      ReportVideo(Twice());
      Reveal(Twice(), chosen_, [this] { m_rewardDoubledText->SetActive(true); });
    });
  }

  void OnClickCloseButton() override {
    Leave([] { Manager::Instance->DailyRewardCollected(false, ""); });
  }

 protected:
  void OnStart() override {
    Manager::Instance->ChooseCurrentRewardSet();
    dayText->SetText(Format("For Debug: DAY {0}", Today() < week ? Today() + 1 : 1));
    for (size_t i = 0; i < boxes->children().size(); ++i)
      boxes->child(i)->SetActive(i < Manager::CurrentRewardSet->Rewards.size());
  }

 private:
  Rewards Twice() const {
    Rewards twice = chosen_;
    twice.insert(twice.end(), chosen_.begin(), chosen_.end());
    return twice;
  }

  Rewards chosen_;
};

// On the home screen's gift button: a badge while a reward is waiting, else the time until the next.
class DailyRewardStatus final : public Component {
 public:
  Ref<Node> badge, timerPatch;
  Ref<Text> timer;
  FIELDS(badge, timerPatch, timer)

  // Answers a tap that comes too early.
  void PointAtTimer() {
    Tweens::FinishOf(*timerPatch);
    PunchScale(*timerPatch, {0.3f, 0.3f, 0}, 0.5f, 6);
  }

 protected:
  void OnCreate() override {
    Manager::DailyRewardTimeEvent.Add(*this, [this](const std::string& left) {
      timer->SetText(left);
      timerPatch->SetActive(true);
    });
    Get<Button>()->tap.Add(*this, &DailyRewardStatus::PointAtTimer);
  }

  void OnFrame() override {
    badge->SetActive(Manager::IsRewardAvailable);
    if (Manager::IsRewardAvailable) timerPatch->SetActive(false);
  }
};

const ComponentType<DailyRewardsScene, RewardScreen> sceneType;
const ComponentType<DailyRewardsCollectUI, RewardScreen> boxesType;
const ComponentType<DailyRewardStatus> statusType;

}  // namespace
