#include "ui/currency/RewardTransactionAnimator.h"

#include <memory>

#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "ui/currency/HeaderCoinHandler.h"

using MyGame::CurrencyType;

namespace {

const ComponentType<RewardTransactionAnimator, CurrencyFlight> type;

// The number on the way up.
class Count {
 public:
  Count(CurrencyType currency, int balance, int reward)
      : currency_(currency), balance_(balance), batchSize_(static_cast<float>(reward) / 10) {}

  // Coins come in even lots; the others one by one.
  int Next() {
    if (currency_ == CurrencyType::Coin)
      return balance_ = SaturatedSum(balance_, static_cast<int>(batchSize_));
    carry_ += batchSize_;
    // A little less than 1 is a whole one that lost something in the adding.
    if (carry_ > 0.999f) balance_ = SaturatedSum(balance_, 1), --carry_;
    return balance_;
  }

 private:
  CurrencyType currency_;
  int balance_;
  float batchSize_, carry_ = 0;
};

}  // namespace

void RewardTransactionAnimator::CreditRewards(Credit credit) {
  StopRoutines();
  if (credit.rewardsToCredit <= 0) return;

  const auto show = [text = credit.currentRewardBalanceText](const std::string& number) {
    if (text) text->SetText(number);
  };
  const CurrencyType currency = credit.currencyType;
  const bool isCalm = credit.showHighlightedScore;
  const auto count = std::make_shared<Count>(currency, credit.currentRewardBalance, credit.rewardsToCredit);
  show(ToText(credit.currentRewardBalance));

  Flight flight{.type = currency, .flashes = !isCalm};
  flight.arrived = [=] {
    show(ToText(count->Next()));
    if (!isCalm) HeaderCoinHandler::Highlight(currency);
  };
  flight.ended = [show, isCalm, credit] {
    const int sum = SaturatedSum(credit.currentRewardBalance, credit.rewardsToCredit);
    show(Format(isCalm ? "{0}<color=red><size=24>+{1}</size></color>" : "{0}", sum, credit.rewardsToCredit));
    if (credit.onRewardsCredited) credit.onRewardsCredited();
  };
  Launch(std::move(flight), credit.startPoint, credit.endPoint);
}

Node* RewardTransactionAnimator::TemplateFor(CurrencyType currency) const {
  switch (currency) {
    case CurrencyType::Diamond: return diamond.get();
    case CurrencyType::Ticket: return ticket.get();
    default: return coin.get();
  }
}
