#pragma once

#include <vector>

#include "rewards/RewardCurrencyPrefab.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

// A panel that lists rewards, pays their coins and diamonds and lets them fly to the header; then, if its
// owner wishes, a multiple of them. Tickets are listed and not paid.
class CurrencyCollectAnimation final : public Component {
 public:
  Ref<RewardCurrencyPrefab> m_rewardCurrencyPrefab, m_rewardMultiplyPrefab;
  Ref<Node> m_rewardContent, m_multiplyRewardContent;
  Ref<Text> m_rewardMultiplyText;
  // Seen only before the rewards are multiplied, and only after.
  Maybe<Node> offer, multiplied;
  Ref<HeaderCoinHandler> m_headerCoinHandler;
  Ref<CurrencyTransactionAnim> m_currencyTransactionAnim_Coin, m_currencyTransactionAnim_Diamond;
  FIELDS(m_rewardCurrencyPrefab, m_rewardMultiplyPrefab, m_rewardContent, m_multiplyRewardContent,
         m_rewardMultiplyText, offer, multiplied, m_headerCoinHandler, m_currencyTransactionAnim_Coin,
         m_currencyTransactionAnim_Diamond, DoubleCurrency)

  void ShowReward(const std::vector<Zelq::RewardType>& rewards);
  // Pays what the multiple is more, once for a showing.
  void DoubleCurrency();

 private:
  void List(const RewardCurrencyPrefab& rowTemplate, Node& list, int times) const;
  void SetDoubled(bool doubled);
  void Pay(int times, Node& list);
  Routine Fly(int times, Ref<Node> list);
  CurrencyTransactionAnim* FlightOf(const Zelq::RewardType& reward) const;
  void ReportDoubling() const;

  std::vector<Zelq::RewardType> rewards_;  // one for each currency
  int m_currencyMultiply = 1;
  bool isDoubleIt_ = false;
};
