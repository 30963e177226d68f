#include "voting/VotingEventHandler.h"

#include <algorithm>
#include <utility>

#include "analytics/catalogue/VideoEvents.h"
#include "base/Random.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "levels/Mode.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/Complexion.h"
#include "voting/ServerAPIHandler.h"
#include "voting/VotingUnlockHandler.h"

namespace Zelq::Voting {

namespace {

using APIHandler::ServerAPIHandler;
using APIHandler::ServerResponse;
using Game = ZelqGameConstants;

const ComponentType<VotingEventHandler> type;

Ref<VotingEventHandler> instance;

const Mode& Lender() { return Mode::Of(GameMode::SuperstarStudio); }
std::string UserId() { return std::to_string(*Game::ServerUserId); }

std::vector<Pack> UnclaimedPrizes(const APIHandler::EventResult& results) {
  std::vector<Pack> prizes;
  for (const APIHandler::ResultData& result : results.GetEvents()) {
    for (const APIHandler::RewardsPack& band : result.rewards) {
      const VotingUtils::Range range = VotingUtils::GetScoreRangeByPackType(band.packType);
      if (result.reward_claimed || !VotingUtils::IsScoreInRange(result.submission.votes_average, range))
        continue;
      for (const APIHandler::Rewards& award : band.awards)
        prizes.push_back({VotingUtils::GetCurrencyType(award.currencyType), award.amount});
    }
  }
  return prizes;
}

}  // namespace

VotingEventData VotingEventData::At(int position) {
  return CreateNewEventData(position, Lender().LevelAt(position));
}

VotingEventHandler& VotingEventHandler::Instance() { return TheOnlyOne(instance, "VotingEventHandler"); }

// ---- Its levels

const VotingConfig& VotingEventHandler::config() { return GameManager::m_votingUnlockHandler.config(); }

int VotingEventHandler::GetLevelOrder() {
  if (!instance) return 0;
  const auto& level = instance->currentEventData ? instance->currentEventData : instance->currentResultData;
  return level ? Lender().LevelAt(level->indexLevel) : 0;
}

std::string VotingEventHandler::GetEventName(int levelId) { return Lender().Catalogue().EventName(levelId); }
std::string VotingEventHandler::MoldelId(int levelId) { return Lender().Catalogue().ModelId(levelId); }

VotingEventData VotingEventHandler::GetNextVotingEventData(const VotingEventData& currentData) {
  const int next = currentData.indexLevel + 1;
  return VotingEventData::At(next < MaxLevel() ? next : 0);
}

bool VotingEventHandler::HasLooksToVoteOn(int levelId) {
  const AutoLooks* looks = config().GetAutoLooks(levelId);
  return looks && std::ssize(looks->autoLooksDatas) >= 2 * votesPerLevel;
}

void VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab tab) {
  Instance().defaultTabLevelSelect = tab;
  // For as long as a level is open, it has to stay in its own mode.
  if (Scenes::IsLoaded(Strings::SCENE_IN_GAME))
    return LevelLoader::LoadLevel(Strings::SCENE_VOTING_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  GameDatas::instance.GameMode = GameMode::Voting;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
}

// ---- Looks

bool VotingEventHandler::IsShowingLooks() {
  return GameDatas::instance.GameMode == GameMode::Voting && instance &&
         instance->votingMode == Step::VOTING_VOTE;
}

EventInfo& VotingEventHandler::GetEventInfo(int eventId) {
  static EventInfo currentEventInfo;
  if (currentEventInfo.eventID != eventId) currentEventInfo = {};
  currentEventInfo.eventID = eventId;
  currentEventInfo.type = MyGame::EventCategory::Voting;
  return currentEventInfo;
}

void VotingEventHandler::SubmitVotingEvents(int actualLevel, int score, Names looksApplied) {
  auto& progress = Game::VotingProgressInfo();
  std::vector<Wallet::Amount> won;
  if (const auto* former = progress.GetEventsData(actualLevel); former && former->IsDue())
    for (const Pack& pack : PrizeFor(former->score, GetDefaultValues().rewards))
      won.push_back({pack.currencyType, pack.amount});
  const auto enter = [&] {
    progress.SaveEventsData(actualLevel, score, std::move(looksApplied),
                            GetDefaultValues().resultTimeSeconds);
    Complexion::Keep(actualLevel);
  };
  Wallet::Earn(won, enter, {.toCloud = true, .isSilent = true});
  for (const auto& [currency, amount] : won)
    ZelqFireBaseEvents::CurrencyEarned("event_result", currency, amount);
}

void VotingEventHandler::OnCreate() {
  ServerTimeManager::OnWorldTime.Add(*this, &VotingEventHandler::BringResultsToThePresent);
  if (ServerTimeManager::KnowsWorldTime()) BringResultsToThePresent();
}

void VotingEventHandler::BringResultsToThePresent() {
  const int64_t latest = ServerTimeManager::NOW() / 1000 + GetDefaultValues().resultTimeSeconds;
  bool changed = false;
  for (auto& look : Game::VotingProgressInfo().eventsLooksSubmitted)
    if (look.resultTime > latest) changed = (look.resultTime = latest, true);
  if (changed) ZelqPlayerState::Save(false);
}

bool VotingEventHandler::IsTimerEnded(int64_t timer) { return timer <= ServerTimeManager::NOW() / 1000; }

std::string VotingEventHandler::GetUserNameForAutoLook() {
  static std::vector<std::string_view> unused;
  if (unused.empty()) {
    unused.assign(std::begin(Strings::BOOT_USER_NAMES), std::end(Strings::BOOT_USER_NAMES));
    std::ranges::shuffle(unused, Random::Generator());
  }
  const std::string_view name = unused.back();
  unused.pop_back();
  return std::string(name);
}

// ---- The server's prizes

void VotingEventHandler::CheckForServerResult() {
  bool& isSettled = Game::VotingProgressInfo().updatedUserServerResultClaimed;
  if (*Game::ServerUserId == 0) isSettled = true;
  if (*Game::ServerUserId <= 0 || isSettled) return;
  ServerAPIHandler::GetRequest<APIHandler::EventResult>(
      UserId(), "events/winnings", [](const ServerResponse<APIHandler::EventResult>& reply) {
        if (instance) instance->UpdateEventsResult(reply.Data.value_or(APIHandler::EventResult()));
      });
}

void VotingEventHandler::UpdateEventsResult(APIHandler::EventResult results) {
  using enum MyGame::CurrencyType;
  eventResult_ = std::move(results);
  const std::vector<Pack> prizes = UnclaimedPrizes(eventResult_);
  updatedUserRewardPacks.clear();
  for (const auto currency : {Coin, Diamond, Ticket})
    if (const int total = TotalOf(prizes, currency); total > 0)
      updatedUserRewardPacks.push_back({currency, total});
}

Running VotingEventHandler::ClaimAllResultFromServer() { return Start(ClaimOneByOne()); }

// The player has been paid already, so whatever the server answers changes nothing.
Routine VotingEventHandler::ClaimOneByOne() {
  const APIHandler::EventResult results = eventResult_;
  for (const APIHandler::ResultData& result : results.GetEvents()) {
    if (result.reward_claimed) continue;
    const Request<Nothing> answered;
    ServerAPIHandler::GetRequest<APIHandler::ClaimResponse>(UserId(), "event/claim",
                                                            [answered](const auto&) { answered.Finish({}); },
                                                            {{"event_id", std::to_string(result.event_id)}});
    co_await answered;
  }
}

}  // namespace Zelq::Voting
