#include "events/SetProgression.h"

#include <algorithm>
#include <numeric>

#include "analytics/catalogue/VideoEvents.h"
#include "base/Find.h"
#include "base/Saturate.h"
#include "core/services/ServerTimeManager.h"
#include "events/SetArchives.h"
#include "events/SetHandler.h"
#include "state/facades/DeviceQueries.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {

int64_t TimeTo(int64_t time) { return SaturatedDifference(time, ServerTimeManager::NOW()); }

int Total(const std::vector<EntryProgression*>& records, int EntryProgression::*count) {
  int sum = 0;
  for (const EntryProgression* record : records) sum = SaturatedSum(sum, record->*count);
  return sum;
}

}  // namespace

const EntryConfig* EntryProgression::Config() const {
  const SetHandler* handler = SetHandler::Of(mode());
  const SetEntry* entry = handler ? handler->Entry(handler->GetSpecialEventIndex(eventID)) : nullptr;
  return entry ? &entry->Config() : nullptr;
}

void EntryProgression::Save() { ZelqPlayerState::Save(false); }

int EntryProgression::TotalLevels() const {
  return currentStars.empty() ? UsualLevelCount() : static_cast<int>(currentStars.size());
}

void EntryProgression::SetLevelsPlayed(int count) {
  if (count != levelsPlayed) CountOverall();
  levelsPlayed = count;
  Save();
}

void EntryProgression::initStars(int levelCount) {
  if (levelCount > std::ssize(currentStars)) currentStars.resize(static_cast<size_t>(levelCount));
}

bool EntryProgression::AddStars(float count, int level, bool /*gameWon*/) {
  const auto index = static_cast<size_t>(level);
  if (index >= currentStars.size() || count < currentStars[index]) return false;
  currentStars[index] = count;
  Save();
  return true;
}

float EntryProgression::TotatlStars() const {
  const EntryConfig* config = Config();
  const EventMilestoneRewards* mega = config ? config->MegaReward() : nullptr;
  return mega ? std::min(TotatlStarsActual(), static_cast<float>(mega->starsRequired)) : TotatlStarsActual();
}

float EntryProgression::TotatlStarsActual() const {
  return std::accumulate(currentStars.begin(), currentStars.end(), 0.f);
}

float EntryProgression::TotalStarsBeforeAdding(float count, int level) const {
  const auto index = static_cast<size_t>(level);
  return TotatlStarsActual() + (index < currentStars.size() ? std::max(count - currentStars[index], 0.f) : 0);
}

bool EntryProgression::isRewardClaimedForIndex(int index) const {
  return std::ranges::count(rewardsClaimed, index) > 0;
}

std::vector<int> EntryProgression::DueMilestones() const {
  const EventMilestoneRewards* mega = FindBy(gifts, true, &EventMilestoneRewards::isMegaReward);
  const float stars = TotatlStarsActual();
  std::vector<int> due;
  for (size_t i = gifts.size(); i-- > 0;) {
    const int needed = gifts[i].starsRequired;
    const bool isReached = stars >= static_cast<float>(needed) && (!mega || needed <= mega->starsRequired);
    if (isReached && !isRewardClaimedForIndex(static_cast<int>(i))) due.push_back(static_cast<int>(i));
  }
  std::ranges::stable_partition(due, [&](int i) { return !gifts[static_cast<size_t>(i)].isMegaReward; });
  return due;
}

void EntryProgression::claimReward(int index) {
  if (!isRewardClaimedForIndex(index)) rewardsClaimed.push_back(index);
  Save();
}

void EntryProgression::addUnlockedDress(std::string id) {
  dressesUnlocked.push_back(std::move(id));
  Save();
}

bool EntryProgression::isDressUnlocked(std::string_view id) const {
  return std::ranges::count(dressesUnlocked, id) > 0;
}

int64_t EntryProgression::UntilNextStart() const {
  const EntryConfig* config = Config();
  return TimeTo(config ? config->NextEventStartTime() : -1);
}

bool EntryProgression::isCurrentEventRunning() const {
  return !HasEnd() || (eventEndTime >= 1 && !endPopupShown && TimeTo(eventEndTime) >= 0);
}

bool EntryProgression::isEventCompletedAndNewEventNotStartedYet() const {
  return HasEnd() && TimeTo(eventEndTime) < 1 && UntilNextStart() > 0;
}

bool EntryProgression::isEventCompletedAndNewEventStarted() const {
  return UntilNextStart() < 1 && TimeTo(eventEndTime) < 1;
}

std::string EntryProgression::getRemainingTime() const {
  return HasEnd() ? TextLocalization::Get("endsin") + " " + getRemainingTime1() : "";
}

std::string EntryProgression::getRemainingTime1() const {
  return HasEnd() ? DeviceQueries::TimeHelper::formatEpochTime(std::max<int64_t>(TimeTo(eventEndTime), 0))
                  : "";
}

std::string EntryProgression::getRemainingTimeForNextEventStart() const {
  return DeviceQueries::TimeHelper::formatEpochTime(UntilNextStart());
}

EntryProgression* SetProgression::getEventProgression(int eventID) {
  for (EntryProgression* record : Records())
    if (record->eventID == eventID) return record;
  return nullptr;
}

int SetProgression::TotalLevelsPlayed() { return Total(Records(), &EntryProgression::totalLevelPlayed); }
int SetProgression::TotalUniqueLevelsPlayed() { return Total(Records(), &EntryProgression::levelsPlayed); }

void SetProgression::SetHelpShown(bool shown) {
  helpShown = shown;
  EntryProgression::Save();
}

void SetProgression::SetEndPopupShown(bool shown) {
  endPopupShown = shown;
  EntryProgression::Save();
}

void SetProgression::resetProgression(const std::vector<const EntryConfig*>& set, int eventSetId,
                                      std::string metaName) {
  bundleName = std::move(metaName);
  eventSetID = eventSetId;

  std::vector<int> leaving;
  std::vector<Wallet::Amount> won;
  for (const EntryProgression* record : Records()) {
    if (record->eventID == -1 || std::ranges::count(set, record->eventID, &EntryConfig::eventId)) continue;
    leaving.push_back(record->eventID);
    SetArchives::Forget(record->bundleName);
    if (!record->CanGiveNow()) continue;
    for (const int gift : record->DueMilestones())
      for (const Wallet::Amount& amount : record->gifts[static_cast<size_t>(gift)].Amounts())
        won.push_back(amount);
  }
  for (const int id : leaving) RemoveRecord(id);

  for (const EntryConfig* config : set) {
    if (EntryProgression* known = getEventProgression(config->eventId)) {
      known->gifts = config->milestoneRewards;
      continue;
    }
    EntryProgression& record = AddRecord(config->Kind());
    record.eventID = config->eventId;
    record.eventEndTime = config->EventEndTime();
    record.useNewEventHeadersAndTitles = config->newHeadersAndTitles;
    record.bundleName = config->levelsBundleName;
    record.gifts = config->milestoneRewards;
  }
  if (won.empty()) return EntryProgression::Save();
  Wallet::Earn(won);
  for (const auto& [currency, amount] : won)
    ZelqFireBaseEvents::CurrencyEarned("event_result", currency, amount);
}
