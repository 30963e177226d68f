/*
 * Runs one coroutine at a time that compares a list of archives with what is on the device,
 * fetches the missing ones in order and walks on to later levels and modes. The public calls
 * choose a level or a list and go through Restart. DownloadLevel and WalkAfter then take a list in
 * hand, DownloadList repeats it until it is complete, DownloadMissing goes through its entries and
 * Fetch watches a single transfer. They share files_, level_, gameMode_, header_ and budget_, so
 * an old routine has to be stopped before these are set for a new one.
 */
#include "content/AssetBundleDownloader.h"

#include <algorithm>

#include "analytics/catalogue/LevelEvents.h"
#include "base/Clock.h"
#include "base/Log.h"
#include "base/Text.h"
#include "content/ArchiveTransfer.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

using EventHeaders::EventHeadersHandler;
using EventHeaders::Utility::GetBundlePath;

namespace {

const ComponentType<AssetBundleDownloader> type;

Ref<AssetBundleDownloader> instance;

const std::string errorTag = "[AssetBundleDownloader:] Zelq_ERROR: ";
constexpr std::string_view cancelledByUser = "user_cancelled_downloading", statusKey = "_BG_STATUS",
                           hasEverBegun = "GetAssetBundleFirstEventCalled";

// Seconds without progress.
constexpr double patienceForArchives = 20, patienceForHeaders = 4;
// Counts failures in a row that brought no new archive; a stalled transfer doesn't wait for this
// number.
constexpr int triesBeforeTimeout = 5;
// Below so many megabytes the disk is asked again.
constexpr double lowBudget = 20;

// Each chain has to run into NONE, since TurnToNextMode follows it until then; a ring would never
// end once all its levels are complete.
constexpr ByMode<GameMode> nextMode{
    GameMode::Multiplayer,  GameMode::SuperstarStudio, GameMode::NONE,
    GameMode::SinglePlayer, GameMode::SuperstarStudio, GameMode::SinglePlayer};

// Among whose complete levels a mode's are noted. Those of events and challenges are never asked for: a
// number stands for another level in each of them.
GameMode FamilyOf(GameMode gameMode) {
  return gameMode == GameMode::Voting ? GameMode::SuperstarStudio : gameMode;
}

EventHeaders::DownloadBundleInfo HeaderOfSelectedLevel() {
  return EventHeadersHandler::HeaderOf(PlayerLooks::SelectedEventID, GameDatas::instance.GameMode);
}

void SetBundleStatus(AssetBundleDownloader::DownloadStatus status) {
  Preferences::SetInt(statusKey, static_cast<int>(status));
}

}  // namespace

AssetBundleDownloader& AssetBundleDownloader::Instance() {
  return TheOnlyOne(instance, "AssetBundleDownloader");
}

// ---- What is asked of it

void AssetBundleDownloader::DownloadNextLevel() {
  // contestId counts from 0: at 4, level 5 is being played and level 6 is fetched.
  const Mode& mode = Mode::Played();
  const int level = GameDatas::instance.contestId + 2;
  const bool isBorrowed = mode.id == GameMode::SpecialEvents || mode.id == GameMode::SpecialChallenge;
  if (isBorrowed && level >= mode.MaxLevel()) return;
  // A restart would abandon the transfer under way, and the walk reaches the later levels by
  // itself, so only the numbers are told again.
  if (!routine_.ended() && mode.id == gameMode_) return TellProgress();
  if (level <= mode.MaxLevel()) return DownloadCurrentLevel(level, mode.id);
  // TurnToNextMode sets the level and mode that DownloadLevel reads, so it has to succeed first.
  if (!AssetBundleAPIBehaviour::IsAllBundleDownloaded() && TurnToNextMode()) Restart(DownloadLevel());
}

void AssetBundleDownloader::DownloadCurrentLevel(int level, GameMode gameMode) {
  if (Preferences::Int(cancelledByUser) == 1 || level > Mode::Of(gameMode).MaxLevel()) return;
  level_ = level;
  gameMode_ = gameMode;
  Restart(DownloadLevel());
}

void AssetBundleDownloader::DownloadVotingLevel(Names bundleToDownload) {
  Restart(WalkAfter(std::move(bundleToDownload)));
}

// The player's stop also forgets the place in the walk; any other stop keeps level_ and gameMode_.
// The routine is stopped before the transfer is abandoned, so that it can't take this for a
// failure and try again.
void AssetBundleDownloader::CancelDownload(bool byUser) {
  if (byUser) {
    Preferences::SetInt(cancelledByUser, 1);
    level_ = 0;
    gameMode_ = GameMode::SinglePlayer;
  }
  routine_.Stop();
  transfer_.Abandon();
  DownloadCancelledEvent.Raise();
}

void AssetBundleDownloader::AllowDownloads() { Preferences::SetInt(cancelledByUser, 0); }

void AssetBundleDownloader::Restart(Routine routine) {
  routine_.Stop();
  // The new list may begin with the very archive that is half here.
  const Request<double> former = std::exchange(transfer_, {});
  // Both are read before the start, because TakeInHand needs the header and Fetch passes the
  // budget on.
  budget_ = ArchiveTransfer::DiskBudget();
  header_ = HeaderOfSelectedLevel();
  routine_ = Start(std::move(routine));
  former.Abandon();
}

// ---- The lists

AssetBundleDownloader::Names AssetBundleDownloader::GetBundleListToDownload(int level, GameMode gameMode) {
  // LevelAt counts from 0, hence the two corrections: level 5 asks for LevelAt(4), and an answer
  // of 4 looks up level 5 again.
  const auto* info =
      AssetBundleLevelInfo::GetLevelInfoData(Mode::Of(gameMode).LevelAt(level - 1) + 1, gameMode);
  // An unknown level gives an empty list, which counts as complete (0 of 0), so the walk passes
  // over it.
  return info ? info->assetBundleList : Names();
}

bool AssetBundleDownloader::IsLevelDownloaded(int level, GameMode gameMode) const {
  const auto found = completeLevels_.find(FamilyOf(gameMode));
  return found != completeLevels_.end() && found->second.contains(level);
}

bool AssetBundleDownloader::IsHeader(const std::string& entry) const {
  return entry == GetBundlePath(header_.bundleName);
}

bool AssetBundleDownloader::IsPresent(const std::string& entry) const {
  return IsHeader(entry) ? EventHeadersHandler::IsBundleAvailable(header_.bundleName, header_.gameMode)
                         : AssetBundleAPIBehaviour::IsBundleIsAvailable(entry);
}

// Asks for each file anew instead of keeping a count, so an archive that arrived by another way
// counts too.
int AssetBundleDownloader::CurrentDownloaded() const {
  return static_cast<int>(
      std::ranges::count_if(files_, [this](const auto& each) { return IsPresent(each); }));
}

void AssetBundleDownloader::TakeInHand(Names files) {
  files_ = std::move(files);
  const std::string header = GetBundlePath(header_.bundleName);
  if (ArchiveStore::IsArchiveName(header_.bundleName) && !IsPresent(header))
    files_.insert(files_.begin(), header);
  TellProgress();
}

// ---- The walk

// To its first level that isn't known to be complete. False: there is none.
bool AssetBundleDownloader::TurnToNextMode() {
  // Begins with the mode after the current one. When nothing is found, level_ and gameMode_ stay
  // as they were.
  for (GameMode mode = nextMode[gameMode_]; mode != GameMode::NONE; mode = nextMode[mode]) {
    for (int level = 1; level <= Mode::Of(mode).MaxLevel(); ++level) {
      if (IsLevelDownloaded(level, mode)) continue;
      level_ = level;
      gameMode_ = mode;
      return true;
    }
  }
  return false;
}

Routine AssetBundleDownloader::DownloadLevel() {
  while (true) {
    // Fetch lowers the budget with each finished transfer, so it is renewed here before it runs
    // out.
    if (budget_ < lowBudget) budget_ = ArchiveTransfer::DiskBudget();
    TakeInHand(GetBundleListToDownload(level_, gameMode_));
    if (!IsComplete()) co_await DownloadList();
    // DownloadList also returns when it gives up; the walk ends there and the level isn't noted as
    // complete.
    if (!IsComplete()) co_return;
    completeLevels_[FamilyOf(gameMode_)].insert(level_);

    if (level_ < Mode::Of(gameMode_).MaxLevel())
      ++level_;
    else if (AssetBundleAPIBehaviour::IsAllBundleDownloaded() || !TurnToNextMode())
      co_return;
    // Looking through hundreds of levels at once would be felt.
    co_await NextFrame();
  }
}

// The files needn't belong to level_, so nothing is noted as complete for it. The walk goes on
// with the level after it: from 0, where nothing was chosen yet, that is level 1.
Routine AssetBundleDownloader::WalkAfter(Names files) {
  TakeInHand(std::move(files));
  co_await DownloadList();
  if (!IsComplete() || level_ >= Mode::Of(gameMode_).MaxLevel()) co_return;
  ++level_;
  co_await DownloadLevel();
}

// Until the list in hand is complete, or it gives up.
Routine AssetBundleDownloader::DownloadList() {
  int failures = 0;
  while (!IsComplete()) {
    while (!Device::IsOnline()) co_await RealSeconds(1);
    DownloadStartedEvent.Raise();
    if (Preferences::Int(hasEverBegun) == 0) {
      Preferences::SetInt(hasEverBegun, 1);
      ZelqFireBaseEvents::DownloadInBackground(level_, gameMode_, true);
    }
    const int before = CurrentDownloaded();
    const Outcome outcome = co_await DownloadMissing();
    // The outcome alone doesn't end the loop; its condition asks the device once more.
    if (outcome == Outcome::Complete) continue;

    if (outcome == Outcome::NoRoom) {
      DeviceMemoryFullEvent.Raise();
      DisableLoadPatchEvent.Raise();
    }
    DownloadCancelledEvent.Raise();
    if (outcome == Outcome::NoRoom) co_return;
    // An attempt that brought at least one archive, or that ended offline, starts the count again
    // at 1. After 3 failures, a fruitless one online makes 4, while one that got two archives
    // before failing makes 1.
    failures = CurrentDownloaded() > before || !Device::IsOnline() ? 1 : failures + 1;
    const bool isHopeless = outcome == Outcome::Stalled || failures >= triesBeforeTimeout;
    if (isHopeless && !DownloadTimeout.empty()) co_return DownloadTimeout.Raise();
    co_await RealSeconds(ArchiveTransfer::PauseAfter(failures));
  }
  TellProgress();
  Preferences::Delete(statusKey);
  ZelqFireBaseEvents::DownloadInBackground(level_, gameMode_, false);
}

RoutineFor<AssetBundleDownloader::Outcome> AssetBundleDownloader::DownloadMissing() {
  // Goes through a copy, because a header that can't be had is erased from files_ inside the loop.
  for (const std::string& entry : Names(files_)) {
    while (PauseDownloading) co_await NextFrame();
    // Asked only after the pause, as the archive may have arrived meanwhile.
    if (IsPresent(entry)) continue;
    SetBundleStatus(DownloadStatus::NotDownloaded);
    const Outcome outcome = co_await Fetch(entry, IsHeader(entry) ? patienceForHeaders : patienceForArchives);
    if (IsHeader(entry)) {
      EventHeadersHandler::UpdateDownloadedBundle(header_.bundleName);
      // A level can be played without it.
      if (!IsPresent(entry)) std::erase(files_, entry), header_ = {};
    } else if (outcome != Outcome::Complete) {
      co_return outcome;
    }
    SetBundleStatus(DownloadStatus::IsInMemory);
    // The complete count is left to DownloadList, which tells it after its loop.
    if (!IsComplete()) TellProgress();
  }
  co_return Outcome::Complete;
}

RoutineFor<AssetBundleDownloader::Outcome> AssetBundleDownloader::Fetch(std::string entry, double patience) {
  if (!IsHeader(entry) && !ArchiveStore::IsArchiveName(entry)) {
    LogError(errorTag + "\"" + entry + "\" is no archive's name");
    co_return Outcome::Failed;
  }

  transfer_ = ArchiveTransfer::Begin(entry, {.budget = budget_});
  float progress = 0;
  // Silence is real time since the progress last changed. With a patience of 20, a change after 15
  // seconds begins the count again, and a pause holds it at 0.
  for (double silence = 0; !transfer_.ended(); silence += Clock::UnscaledDeltaTime()) {
    const float now = ArchiveTransfer::Progress(entry);
    if (std::exchange(progress, now) != now || PauseDownloading) silence = 0;
    // Without a network nothing more will come; it begins again when there is one.
    const bool isCutOff = !Device::IsOnline() && now < 1;
    // An archive that has fully arrived (progress 1) isn't cut off by a lost network. If both
    // hold, it counts as stalled.
    if (silence > patience || isCutOff) {
      transfer_.Abandon();
      co_return silence > patience ? Outcome::Stalled : Outcome::Failed;
    }
    co_await NextFrame();
  }

  if (transfer_.done()) {
    budget_ -= transfer_.answer();
    co_return Outcome::Complete;
  }
  // A refusal is treated as lack of room, which ends the downloader's work instead of leading to
  // another try.
  if (transfer_.ending() == Ending::Refused) {
    LogError(errorTag + transfer_.error());
    co_return Outcome::NoRoom;
  }
  if (Device::IsOnline())
    LogError(errorTag + "Downloading Error: URL = " + ArchiveStore::address + entry +
             " : Error = " + transfer_.error());
  co_return Outcome::Failed;
}

void TriggerViradurerPopupEvent(std::string_view action) {
  const GameDatas& run = GameDatas::instance;
  // The selected level itself, so 1 is added here and not 2; all its archives are counted, present
  // or not.
  const auto archives = AssetBundleDownloader::GetBundleListToDownload(run.contestId + 1, run.GameMode);
  ZelqFireBaseEvents::OnViradurerPopup(
      action, static_cast<int>(archives.size()),
      Contains(RunGlobals::LEVELSTARTSOURCE, "end") ? "levelend" : "levelselect");
}
