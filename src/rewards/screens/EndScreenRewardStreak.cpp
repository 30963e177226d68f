#include "analytics/catalogue/ItemEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/StoreRelayManager.h"
#include "store/screens/WatchRelayVideoSlot.h"
#include "ui/TextLocalization.h"

namespace {

using Game = ZelqGameConstants;
using Kind = Zelq::RewardType::Type;
using Rewards = WatchRelayVideoSlot::Rewards;

constexpr auto& position = ZelqPlayerState::WatchedVideoForCoinsCount;

std::pair<std::string_view, GameItemCategory> KindOf(const Rewards& rewards) {
  using enum GameItemCategory;
  if (rewards.size() != 1) return {"combo", endscreen_reward_combo};
  if (rewards[0].SelectedType == Kind::COIN) return {"coins", endscreen_reward_coins};
  if (rewards[0].SelectedType == Kind::DIAMOND) return {"diamonds", endscreen_reward_diamonds};
  if (rewards[0].SelectedType == Kind::TICKET) return {"tickets", endscreen_reward_tickets};
  return {"", none};
}

void Report(int step, const Rewards& rewards) {
  const auto [kind, category] = KindOf(rewards);
  const int coins = TotalOf(rewards, Kind::COIN), diamonds = TotalOf(rewards, Kind::DIAMOND),
            tickets = TotalOf(rewards, Kind::TICKET);
  if (coins > 0) Game::StoreWatchVideoRewardCoin = coins;
  if (diamonds > 0) Game::StoreWatchVideoRewardDiamond = diamonds;
  if (tickets > 0) Game::StoreWatchVideoRewardTicket = tickets;
  for (const bool isAttempt : {true, false})
    ZelqFireBaseEvents::LogUnlockItemStore("endscreen", category, Format("rewards_{0}_{1}", kind, step + 1),
                                           1, isAttempt, coins, diamonds, tickets,
                                           {"type", WatchRelayVideoSlot::RelayPlacement});
}

struct Caption {
  const char *headerKey = "free_perks_store", *descriptionKey = "get_free_combo_store";
};

// The caption names the last step's currency, unless one of them pays several.
Caption CaptionOf(const std::vector<Zelq::StoreReward>& steps) {
  Caption caption;
  for (const Zelq::StoreReward& step : steps) {
    if (step.Rewards.size() != 1) return {};
    const Kind kind = step.Rewards[0].SelectedType;
    if (kind == Kind::COIN) caption = {"free_coins", "getFreeCoins"};
    if (kind == Kind::DIAMOND) caption = {"freediamondsstore", "getfreediamonds"};
    if (kind == Kind::TICKET) caption = {"freeticketsstore", "getfreetickets"};
  }
  return caption;
}

// A row of videos after a level, to be watched in their order and each worth more than the last. The player's
// place in it outlasts the screen.
class EndScreenRewardStreak final : public Component {
 public:
  Ref<Node> freeCurrencyPanel, m_relayVideoCoinsParent;
  Ref<Text> freeCoinHeader, freeCoinDescription;
  FIELDS(freeCurrencyPanel, m_relayVideoCoinsParent, freeCoinHeader, freeCoinDescription)

 protected:
  void OnStart() override {
    const auto& steps = Zelq::StoreRelayManager::rewardCollectionData().rewards;
    freeCurrencyPanel->SetActive(Game::CanShowRewardStreak && !steps.empty());
    if (!freeCurrencyPanel->activeSelf()) return;
    const Caption caption = CaptionOf(steps);
    TextLocalization::GetText(caption.headerKey, freeCoinHeader.get());
    TextLocalization::GetText(caption.descriptionKey, freeCoinDescription.get());
    for (const auto& child : m_relayVideoCoinsParent->children()) {
      const size_t step = child->SiblingIndex();
      child->SetActive(step < steps.size());
      if (!child->activeSelf()) continue;
      auto& slot = *child->Get<WatchRelayVideoSlot>();
      slot.InitWatchVideoSlot(StoreSlot::Type::WATCHVIDEO, steps[step].Rewards, static_cast<int>(step),
                              false);
      slot.OnWatchedVideo.Add(*this, &EndScreenRewardStreak::OnRealyVideoWatchedCallback);
      slots_.emplace_back(slot);
    }
    ResetRelayVideoStates();
  }

 private:
  void OnRealyVideoWatchedCallback(int videoSequence, const Rewards& rewards) {
    GameDatas::video_count_source = "endscreen";
    position = videoSequence + 1;
    Report(videoSequence, rewards);
    ResetRelayVideoStates();
  }

  void ResetRelayVideoStates() {
    using enum RelayVideoPackState;
    if (*position < 0 || *position >= std::ssize(slots_)) position = 0;
    for (int step = 0; const auto& slot : slots_) {
      slot->SetState(step == *position ? ReadyToClaim : step < *position ? Claimed : CannotClaim);
      ++step;
    }
  }

  std::vector<Ref<WatchRelayVideoSlot>> slots_;
};

const ComponentType<EndScreenRewardStreak> type;

}  // namespace
