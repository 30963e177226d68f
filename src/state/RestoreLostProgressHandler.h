#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/Fields.h"
#include "base/Ref.h"

struct Restorevalue {
  int lost_coins = 0, lost_diamonds = 0, lost_tickets = 0;
  int bonus_coins = 0, bonus_diamonds = 0, bonus_tickets = 0;
  FIELDS(lost_coins, lost_diamonds, lost_tickets, bonus_coins, bonus_diamonds, bonus_tickets)
};

// Gives players back what they have lost through a fault, as far as the server knows of it, with a little on
// top. They see it only by their balances.
class RestoreLostProgressHandler : public Object {
 public:
  // Looks for it, as soon as it is known who the player is.
  void Init();

  bool IsDataFetched() const { return dataFetched_; }
  bool IsDataFetching() const { return dataIsFetching_; }
  bool CanShowRestorePopup() const { return !currencies_.empty(); }
  const std::vector<Restorevalue>& GetRestoreValues() const { return currencies_; }

  void RequestRestoreDataFromServerByUserId(const std::string& userId);
  // Whether the server has handed it out. Ignored while a claim is under way.
  void RequesServerClaimProgress(std::function<void(bool)> callback);
  void ClaimProgress();

 private:
  void FinishClaimOfEarlierRun();

  bool dataFetched_ = false, dataIsFetching_ = false, requestServerClaimCalled_ = false;
  std::vector<Restorevalue> currencies_;
};
