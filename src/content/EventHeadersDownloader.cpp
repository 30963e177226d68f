#include "content/EventHeadersDownloader.h"

#include <algorithm>

#include "base/Log.h"
#include "content/ArchiveStore.h"
#include "content/ArchiveTransfer.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "platform/Device.h"

namespace EventHeaders {

namespace {

const ComponentType<EventHeadersDownloader> type;

Ref<EventHeadersDownloader> instance;

const std::string errorTag = "[EventHeadersDownloader:] Zelq_ERROR: ";
constexpr int mostTries = 4, mostFollowingModes = 3;

bool IsMissing(const DownloadBundleInfo& header) {
  return ArchiveStore::IsArchiveName(header.bundleName) &&
         !EventHeadersHandler::IsBundleAvailable(header.bundleName, header.gameMode);
}

}  // namespace

EventHeadersDownloader& EventHeadersDownloader::Instance() {
  return TheOnlyOne(instance, "EventHeadersDownloader");
}

void EventHeadersDownloader::StartDownloadBundles(GameMode gameMode) {
  CancelDownload();
  List(gameMode);
  routine_ = Start(StartDownloadBundle(true));
}

void EventHeadersDownloader::Hurry(const DownloadBundleInfo& header) {
  std::erase_if(wanted_, [&](const Wanted& each) { return each.header.bundleName == header.bundleName; });
  wanted_.push_front({header});
  if (routine_.ended()) routine_ = Start(StartDownloadBundle(false));
}

void EventHeadersDownloader::CancelDownload() {
  routine_.Stop();
  transfer_.Abandon();
  wanted_.clear();
}

void EventHeadersDownloader::List(GameMode gameMode) {
  // The votes go through the studio's levels.
  if (gameMode == GameMode::Voting) gameMode = GameMode::SuperstarStudio;
  // Modes without a table of their own borrow the headers with their levels.
  std::vector<DownloadBundleInfo> headers;
  for (std::string& name : EventHeadersHandler::GetBundleList(gameMode, true))
    headers.push_back({std::move(name), gameMode});
  if (!EventHeadersHandler::GetEventHeadersConfig(gameMode)) {
    const Mode& mode = Mode::Of(gameMode);
    for (int position = 0; position < mode.MaxLevel(); ++position)
      headers.push_back(EventHeadersHandler::HeaderOf(mode.LevelAt(position), gameMode));
  }
  for (const DownloadBundleInfo& header : headers) {
    const auto isIt = [&](const Wanted& each) { return each.header.bundleName == header.bundleName; };
    if (std::ranges::none_of(wanted_, isIt)) wanted_.push_back({header});
  }
}

bool EventHeadersDownloader::CheckAndDownloadNextMode() {
  if (downloadCount_ >= mostFollowingModes) return false;
  ++downloadCount_;
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio})
    if (wanted_.empty()) List(mode);
  return !wanted_.empty();
}

Routine EventHeadersDownloader::StartDownloadBundle(bool goesOnToOtherModes) {
  double budget = ArchiveTransfer::DiskBudget();
  int failuresInARow = 0;
  // Those who ask in this frame are heard first.
  co_await NextFrame();
  while (!wanted_.empty() || (goesOnToOtherModes && CheckAndDownloadNextMode())) {
    while (!Device::IsOnline()) co_await RealSeconds(1);
    Wanted next = wanted_.front();
    wanted_.pop_front();
    if (!IsMissing(next.header)) continue;

    const std::string path = Utility::GetBundlePath(next.header.bundleName);
    if (!Utility::IsBundleAvailableInLocal(next.header.bundleName)) {
      co_await (transfer_ = ArchiveTransfer::Begin(path, {.budget = budget}));
      if (transfer_.ending() == Ending::Refused) co_return LogError(errorTag + transfer_.error());
      if (!transfer_.done()) {
        if (Device::IsOnline())
          LogError(errorTag + "Downloading Error: " + ArchiveStore::address + path +
                   " :: " + transfer_.error());
        // One that fails doesn't keep the others waiting.
        if (++next.failures < mostTries) wanted_.push_back(next);
        ++failuresInARow;
        co_await RealSeconds(ArchiveTransfer::PauseAfter(failuresInARow));
        continue;
      }
      budget -= transfer_.answer();
    }
    failuresInARow = 0;
    EventHeadersHandler::UpdateDownloadedBundle(next.header.bundleName);
  }
}

}  // namespace EventHeaders
