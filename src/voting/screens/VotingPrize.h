#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "base/Request.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/currency/PrizeFlights.h"
#include "voting/RewardsPack.h"

// A prize of voting on its way to the player: it is shown, also on the buttons that claim it, and paid once.
class VotingPrize final : public Component {
 public:
  using Packs = std::vector<Zelq::Voting::Pack>;

  Ref<RewardCurrencyPrefabHandler> amounts;
  Maybe<RewardCurrencyPrefabHandler> claimAmounts, doubledAmounts;
  Ref<PrizeFlights> prizeFlights;
  FIELDS(amounts, claimAmounts, doubledAmounts, prizeFlights)

  // `timesPaid`: it comes back after it was claimed.
  void Offer(Packs prize, int timesPaid = 0);
  Packs Times(int multiplier) const;
  int timesPaid() const { return timesPaid_; }

  // Pays and saves at once, with `settle`, what is missing to so many times the prize.
  void Pay(int multiplier, const Wallet::Settle& settle = {});
  // `watched` pays, and so it has to call `Pay`.
  void OfferVideo(std::string_view placement, std::function<void()> watched);
  // When the video has gone, if there was one, what was paid since the last flight flies to the header.
  Routine Fly(Ref<HeaderCoinHandler> header);

 private:
  Packs prize_;
  int timesPaid_ = 0;
  // So many times it has still to fly.
  int timesToFly_ = 0;
  std::optional<Request<Nothing>> video_;
};
