#include "ui/popups/ProgressFoundData.h"

#include <algorithm>

#include "base/Format.h"
#include "base/Saturate.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

ProgressFoundData ProgressFoundData::OfThisDevice() {
  return {.CoinBalance = ZelqPlayerState::CoinBalance,
          .TicketBalance = ZelqPlayerState::TicketBalance,
          .DiamondBalance = ZelqPlayerState::DiamondBalance,
          .LevelsPlayed = ZelqGameConstants::LevelsPlayed,
          .MultiPlayerLevelsPlayed = ZelqGameConstants::MultiPlayerLevelsPlayed,
          .SuperStatStudioLevelsPlayed = ZelqGameConstants::SuperStatStudioLevelsPlayed};
}

std::optional<ProgressFoundData> ProgressFoundData::OfCopy(std::string_view json) {
  ProgressFoundData copy;
  if (!FromJson(copy, json)) return {};
  for (int* balance : {&copy.CoinBalance, &copy.TicketBalance, &copy.DiamondBalance})
    *balance = std::max(*balance, 0);
  return copy;
}

int ProgressFoundData::TotalLevels() const {
  return Saturated<int>(int64_t{LevelsPlayed} + MultiPlayerLevelsPlayed + SuperStatStudioLevelsPlayed);
}

bool ProgressFoundData::IsGreaterThan(const ProgressFoundData& other) const {
  return CoinBalance > other.CoinBalance || DiamondBalance > other.DiamondBalance ||
         TicketBalance > other.TicketBalance || TotalLevels() > other.TotalLevels();
}

std::string ProgressFoundData::ToString() const {
  return Format("Coin = {0}, Diamond = {1}, Ticket = {2}, TotalLevels = {3}", CoinBalance, DiamondBalance,
                TicketBalance, TotalLevels());
}
