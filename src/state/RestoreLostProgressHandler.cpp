#include "state/RestoreLostProgressHandler.h"

#include <algorithm>

#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/services/RemoteConfigManager.h"
#include "platform/Preferences.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/ServerAPIHandler.h"

using APIHandler::ServerAPIHandler;
using APIHandler::ServerResponse;
using MyGame::CurrencyType;

namespace {

struct RestoreLostProgressData {
  std::vector<Restorevalue> currencies;
  FIELDS(currencies)
};

struct ClaimProgressData {
  // Older answers don't say it.
  bool success = true;
  FIELDS(success)
};

// What the services call a player whom they don't know yet.
bool IsKnown(const std::string& userId) { return !userId.empty() && userId != "FakeId" && userId != "N"; }

// An amount that can't be is none.
std::vector<Wallet::Amount> PaidFor(const Restorevalue& lost) {
  const auto sum = [](int amount, int bonus) {
    return SaturatedSum(std::max(amount, 0), std::max(bonus, 0));
  };
  std::vector<Wallet::Amount> amounts{{CurrencyType::Coin, sum(lost.lost_coins, lost.bonus_coins)},
                                      {CurrencyType::Diamond, sum(lost.lost_diamonds, lost.bonus_diamonds)},
                                      {CurrencyType::Ticket, sum(lost.lost_tickets, lost.bonus_tickets)}};
  std::erase_if(amounts, [](const Wallet::Amount& each) { return each.amount == 0; });
  return amounts;
}

// What the server was asked to hand out, until it has arrived or was refused. The game may end in between.
constexpr std::string_view claimKey = "lostCurrencyClaim";

}  // namespace

void RestoreLostProgressHandler::Init() {
  dataFetched_ = false;
  const std::string& userId = ZelqGameConstants::FirebaseUserID;
  if (!userId.empty()) return RequestRestoreDataFromServerByUserId(userId);
  auto& fetched = RemoteConfigManager::OnUserIdFetchedAction;
  fetched.RemoveAll(*this);
  fetched.Add(*this, &RestoreLostProgressHandler::RequestRestoreDataFromServerByUserId);
}

void RestoreLostProgressHandler::RequestRestoreDataFromServerByUserId(const std::string& userId) {
  if (!IsKnown(userId) || dataIsFetching_) return;
  dataIsFetching_ = true;
  using Answer = ServerResponse<RestoreLostProgressData>;
  ServerAPIHandler::RequestRestoreDataFromServer<RestoreLostProgressData>(
      userId, [this](const Answer& answer) {
        dataFetched_ = true;
        dataIsFetching_ = false;
        if (!answer.Data) return;
        currencies_ = answer.Data->currencies;
        // What would pay nothing isn't claimed, for that can be done only once.
        std::erase_if(currencies_, [](const Restorevalue& lost) { return PaidFor(lost).empty(); });
        if (currencies_.empty()) return FinishClaimOfEarlierRun();
        RequesServerClaimProgress([this](bool claimed) {
          if (claimed) ClaimProgress();
        });
      });
}

void RestoreLostProgressHandler::RequesServerClaimProgress(std::function<void(bool)> callback) {
  if (requestServerClaimCalled_) return;
  // Lost money can be claimed only once, and must be on the disk then.
  if (!GameDatas::DiskSpaceAvailable()) return callback(false);
  requestServerClaimCalled_ = true;
  // Whether an earlier claim was granted isn't known; then "no" may mean "already".
  const bool isFirstClaim = !Preferences::Has(claimKey);
  if (!currencies_.empty()) Preferences::SetText(claimKey, ToJson(currencies_.front()));
  using Answer = ServerResponse<ClaimProgressData>;
  const auto end = [this, isFirstClaim, callback = std::move(callback)](const Answer& answer) {
    requestServerClaimCalled_ = false;
    const bool isRefused = answer.Data ? !answer.Data->success
                                       : isFirstClaim && answer.StatusCode >= 400 && answer.StatusCode < 500;
    if (isRefused) Preferences::Delete(claimKey);
    callback(answer.Data && !isRefused);
  };
  ScriptableObjectHolder::instance.WhenSaved([end] {
    ServerAPIHandler::ClaimRestoreDataFromServer<ClaimProgressData>(ZelqGameConstants::FirebaseUserID, end);
  });
  ZelqPlayerState::Save(false);
}

void RestoreLostProgressHandler::ClaimProgress() {
  if (currencies_.empty()) return;
  Wallet::Grant(PaidFor(currencies_.front()), [] { Preferences::Delete(claimKey); });
}

// Once it is handed out, the server doesn't tell of it any more.
void RestoreLostProgressHandler::FinishClaimOfEarlierRun() {
  Restorevalue claimed;
  if (!Preferences::Has(claimKey) || !GameDatas::DiskSpaceAvailable()) return;
  if (FromJson(claimed, Preferences::Text(claimKey))) currencies_ = {claimed};
  ClaimProgress();
}
