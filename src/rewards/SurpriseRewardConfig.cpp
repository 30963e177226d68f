#include "rewards/SurpriseRewardConfig.h"

#include <algorithm>

#include "base/Saturate.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"

namespace Zelq::SupriseReward {

using Discounts = DiscountBonusReward::Handler;

namespace {

constexpr std::string_view ASSET_PATH = "SurpriseRewardConfig", REMOTE_PARAMETER = "surprise_rewards_json";

constexpr Saved<&PlayerStateScriptObj::surpriseRewardProgress> progress;

struct SurpriseRewardRemoteData {
  int LevelCountForPopup = 4;
  std::vector<SurpriseRewardData> rewards;
  FIELDS(LevelCountForPopup, rewards)
};

bool IsPayable(const SurpriseRewardData& data) {
  using enum MyGame::CurrencyType;
  return data.Amount > 0 && data.CurrencyType >= Coin && data.CurrencyType <= Ticket;
}

void TakeRemoteValue() {
  SurpriseRewardConfig::Instance().UpdateRewardDataFromRemote(
      RemoteConfigManager::FetchString(REMOTE_PARAMETER, ""));
}

}  // namespace

SurpriseRewardConfig& SurpriseRewardConfig::Instance() {
  static SurpriseRewardConfig config = [] {
    SurpriseRewardConfig builtIn;
    FromJson(builtIn, Resources::Text(ASSET_PATH).value_or(""));
    return builtIn;
  }();
  return config;
}

void SurpriseRewardConfig::Init() { RemoteConfigManager::WhenLoaded(TakeRemoteValue); }

void SurpriseRewardConfig::UpdateRewardDataFromRemote(std::string_view value) {
  SurpriseRewardRemoteData remote;
  if (value.empty() || !FromJson(remote, value) || !std::ranges::all_of(remote.rewards, IsPayable)) return;
  const SurpriseRewardConfig sent{remote.LevelCountForPopup, remote.rewards};
  if (sent.GetRewards(false).empty() || sent.GetRewards(true).empty()) return;
  *this = sent;
  Files::Data().WriteLater("SurpriseRewardConfig.bin", PackText(ToJson(*this)));
}

bool SurpriseRewardConfig::CanShowPopup(GameMode gameMode) {
  if (!Discounts::CanShowDiscountVideo(gameMode)) return false;
  const int played = Discounts::GetTotalLevelPlayedOfAllMode();
  SurpriceRewardProgress next = *progress;
  // The levels of an event that has gone no longer count.
  next.showPopAt = std::min(next.showPopAt, SaturatedSum(played, Instance().levelCountForPopup));
  progress = next;
  return !next.firstPopupShown || played >= next.showPopAt;
}

void SurpriseRewardConfig::UpdatePopupShown() const {
  SurpriceRewardProgress next = *progress;
  next.firstPopupShown = true;
  next.showPopAt = SaturatedSum(Discounts::GetTotalLevelPlayedOfAllMode(), levelCountForPopup);
  progress = next;
}

std::vector<Zelq::RewardType> SurpriseRewardConfig::GetRewards(bool bonus) const {
  std::vector<Zelq::RewardType> rewards;
  for (const SurpriseRewardData& data : rewardDatas)
    if (data.IsBonusReward() == bonus)
      rewards.push_back(
          {static_cast<Zelq::RewardType::Type>(static_cast<int>(data.CurrencyType) + 1), data.Amount});
  return rewards;
}

}  // namespace Zelq::SupriseReward
