#include "results/RewardTables.h"

#include <algorithm>

#include "base/Find.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"

namespace Zelq {

namespace {

template <class Table>
Table& TheTable() {
  static Table table = [] {
    const auto built = Resources::Data<Table>(Table::ASSETSPATH);
    return built ? *built : Table();
  }();
  return table;
}

// Fields that the text leaves out stay; a text that can't be read changes nothing.
template <class Table>
void Follow(std::string_view remoteKey) {
  const auto apply = [remoteKey] {
    Table table = TheTable<Table>();
    if (FromJson(table, RemoteConfigManager::FetchString(remoteKey, "")))
      TheTable<Table>() = std::move(table);
  };
  RemoteConfigManager::WhenLoaded(apply);
}

int AmountIn(const std::vector<StoreReward>& table, float score, size_t reward, int otherwise) {
  const auto entry = static_cast<size_t>(static_cast<int>(score) - 1);
  if (entry >= table.size() || reward >= table[entry].Rewards.size()) return otherwise;
  return std::max(0, table[entry].Rewards[reward].Amount);
}

int Bounty(float score, size_t reward) {
  return AmountIn(TheTable<MPWinnerBountyRewardCollection>().MPWinnerBountyReward, score, reward, 0);
}

}  // namespace

MPWinnerBountyRewardCollection& MPWinnerBountyRewardManager::MPWinnerBountyRewardCollectionData() {
  return TheTable<MPWinnerBountyRewardCollection>();
}
void MPWinnerBountyRewardManager::InitilizeRemote() {
  Follow<MPWinnerBountyRewardCollection>("mp_winner_bounty_reward_data");
}
int MPWinnerBountyRewardManager::GetMPWinnerBountyCoin(float score) { return Bounty(score, 0); }
int MPWinnerBountyRewardManager::GetMPWinnerBountyDiamond(float score) { return Bounty(score, 1); }

EndScreenSurpriseRewardCollection& EndScreenSurpriseRewardManager::EndScreenSurpriseRewardCollectionData() {
  return TheTable<EndScreenSurpriseRewardCollection>();
}
void EndScreenSurpriseRewardManager::InitilizeRemote() {
  Follow<EndScreenSurpriseRewardCollection>("endscreen_surprise_reward_data");
}

int EndScreenSurpriseRewardManager::GetFlagForMode(GameMode mode) {
  const auto* entry = FindBy(EndScreenSurpriseRewardCollectionData().ModeWiseSurpriseRewardList, mode,
                             &ModeWiseSurpriseReward::m_mode);
  return entry ? entry->m_Flag : 0;
}

int EndScreenSurpriseRewardManager::GetSpecialRewardCoin(float score) {
  return AmountIn(EndScreenSurpriseRewardCollectionData().EndScreenSurpriseReward, score, 0, 500);
}
int EndScreenSurpriseRewardManager::GetSpecialRewardDiamond(float score) {
  return AmountIn(EndScreenSurpriseRewardCollectionData().EndScreenSurpriseReward, score, 1, 1);
}

}  // namespace Zelq
