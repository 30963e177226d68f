#include "ui/currency/CurrencyCollectAnimation.h"

#include <algorithm>

#include "analytics/catalogue/VideoEvents.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "engine/ComponentKind.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/currency/RewardMultiplier.h"

using MyGame::CurrencyType;
using Zelq::RewardType;

namespace {

const ComponentType<CurrencyCollectAnimation> type;

constexpr ByMode<const char*> rewardLabels{
    VideoPlacements::REWARD_BOX_ID_SP,           VideoPlacements::REWARD_BOX_ID_MP,
    VideoPlacements::REWARD_BOX_ID_SSS,          VideoPlacements::REWARD_BOX_ID_SE,
    VideoPlacements::DOUBLE_VOTING_RESULT_CLAIM, VideoPlacements::REWARD_BOX_ID_SC};

// Each currency where it first stands, with all of it.
std::vector<RewardType> Summed(const std::vector<RewardType>& rewards) {
  std::vector<RewardType> sums;
  for (const RewardType& each : rewards) {
    const RewardType sum{each.SelectedType, TotalOf(rewards, each.SelectedType)};
    if (sum.Currency() != CurrencyType::None && std::find(sums.begin(), sums.end(), sum) == sums.end())
      sums.push_back(sum);
  }
  return sums;
}

}  // namespace

void CurrencyCollectAnimation::ShowReward(const std::vector<RewardType>& rewards) {
  node().SetActive(true);
  rewards_ = Summed(rewards);
  m_currencyMultiply = NextRewardMultiplier(1);
  TextLocalization::GetText(m_currencyMultiply > 2 ? "reward_tripled" : "reward_doubled",
                            m_rewardMultiplyText.get());
  List(*m_rewardCurrencyPrefab, *m_rewardContent, 1);
  List(*m_rewardMultiplyPrefab, *m_multiplyRewardContent, m_currencyMultiply);
  SetDoubled(false);
  Pay(1, *m_rewardContent);
}

void CurrencyCollectAnimation::DoubleCurrency() {
  if (isDoubleIt_ || rewards_.empty()) return;
  SetDoubled(true);
  Pay(m_currencyMultiply - 1, *m_multiplyRewardContent);
  ReportDoubling();
}

void CurrencyCollectAnimation::List(const RewardCurrencyPrefab& rowTemplate, Node& list, int times) const {
  while (Node* old = list.child(0)) old->DestroyNow();
  for (const RewardType& each : rewards_) {
    Node& row = rowTemplate.node().Clone(list);
    row.Get<RewardCurrencyPrefab>()->InitShowCurrency(each.SelectedType, times * each.Amount);
    row.SetActive(true);
  }
}

void CurrencyCollectAnimation::SetDoubled(bool doubled) {
  isDoubleIt_ = doubled;
  if (offer) offer->SetActive(!doubled);
  if (multiplied) multiplied->SetActive(doubled);
}

CurrencyTransactionAnim* CurrencyCollectAnimation::FlightOf(const RewardType& reward) const {
  if (reward.Amount <= 0) return nullptr;
  if (reward.Currency() == CurrencyType::Coin) return m_currencyTransactionAnim_Coin.get();
  return reward.Currency() == CurrencyType::Diamond ? m_currencyTransactionAnim_Diamond.get() : nullptr;
}

void CurrencyCollectAnimation::Pay(int times, Node& list) {
  StopRoutines();
  m_currencyTransactionAnim_Coin->Cut();
  m_currencyTransactionAnim_Diamond->Cut();
  std::vector<Wallet::Amount> paid;
  for (const RewardType& each : rewards_) {
    if (FlightOf(each)) paid.push_back({each.Currency(), times * each.Amount});
  }
  Wallet::Earn(paid);
  if (running()) Start(Fly(times, list));
}

Routine CurrencyCollectAnimation::Fly(int times, Ref<Node> list) {
  for (const RewardType& each : rewards_) {
    if (CurrencyTransactionAnim* flight = FlightOf(each))
      flight->HoldBack(each.Currency(), times * each.Amount);
  }
  // The rows have to be in their places, and the window open.
  co_await RealSeconds(0.3);
  for (size_t i = 0; i < rewards_.size(); ++i) {
    CurrencyTransactionAnim* flight = FlightOf(rewards_[i]);
    if (!flight) continue;
    const CurrencyType currency = rewards_[i].Currency();
    Node* end = currency == CurrencyType::Coin ? m_headerCoinHandler->CoinEffectPoint()
                                               : m_headerCoinHandler->DiamondEffectPoint();
    flight->StartAnimation(currency, times * rewards_[i].Amount, list->child(i), end);
    co_await Until([flight] { return flight->IsFinisehd; });
  }
}

void CurrencyCollectAnimation::ReportDoubling() const {
  const int coins = m_currencyMultiply * TotalOf(rewards_, RewardType::Type::COIN);
  const int diamonds = m_currencyMultiply * TotalOf(rewards_, RewardType::Type::DIAMOND);
  ZelqFireBaseEvents::DoubleCoins();
  ZelqFireBaseEvents::RewardsByWatchVideo(rewardLabels[GameDatas::instance.GameMode], 0, coins, coins,
                                          diamonds, m_currencyMultiply, "", 0);
  if (coins > 0) ZelqFireBaseEvents::CurrencyEarned("video", CurrencyType::Coin, coins);
  if (diamonds > 0) ZelqFireBaseEvents::CurrencyEarned("video", CurrencyType::Diamond, diamonds);
}
