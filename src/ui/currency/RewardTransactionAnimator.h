#pragma once

#include "engine/ui/Text.h"
#include "ui/currency/CurrencyFlight.h"

// Shows coins, diamonds or tickets flying from a reward panel while a number counts up with them. It never
// changes a balance.
class RewardTransactionAnimator final : public CurrencyFlight {
 public:
  Maybe<Node> coin, diamond, ticket;
  FIELDS(coin, diamond, ticket)

  struct Credit {
    MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
    int rewardsToCredit = 0;
    Node *startPoint = nullptr, *endPoint = nullptr;  // none: as last time
    Ref<Text> currentRewardBalanceText;
    int currentRewardBalance = 0;  // before the reward
    // The amount stands behind the sum, in red, and the headers stay calm.
    bool showHighlightedScore = false;
    std::function<void()> onRewardsCredited;
  };
  // Cuts off what it still shows. Nothing happens, and nobody is called, for no reward.
  void CreditRewards(Credit credit);

 protected:
  Node* TemplateFor(MyGame::CurrencyType type) const override;
  float FadeSeconds() const override { return 0.5f; }
};
