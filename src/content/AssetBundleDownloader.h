#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "base/Request.h"
#include "content/EventHeaders.h"
#include "engine/Component.h"

// Fetches the archives of a level, one at a time, and then walks on to the following levels and modes, so
// that the player seldom has to wait. Levels are counted from 1 here.
class AssetBundleDownloader final : public Component {
 public:
  using Names = std::vector<std::string>;
  enum class DownloadStatus { NotDownloaded, IsDownloading, IsDownloaded, IsInMemory };

  // Begins one when there is none.
  static AssetBundleDownloader& Instance();

  // How many of the list in hand are there, and its length.
  static inline Event<int, int> DownloadProgressEvent;
  // A download was broken off, and one begins or begins again.
  static inline Event<> DownloadCancelledEvent, DownloadStartedEvent;
  // There is no room; both are raised, and nothing is tried again.
  static inline Event<> DeviceMemoryFullEvent, DisableLoadPatchEvent;
  // The downloader has given up. While nobody listens, it never does.
  static inline Event<> DownloadTimeout;

  // No further archive is begun, and no silence counts.
  bool PauseDownloading = false;

  // The level after the one being played, unless it is at work in that mode already.
  void DownloadNextLevel();
  // Now, in the place of whatever it was fetching.
  void DownloadCurrentLevel(int level, GameMode gameMode);
  void DownloadVotingLevel(Names bundleToDownload);
  // After the player's own "stop" nothing is fetched until somebody allows it again.
  void CancelDownload(bool byUser);
  static void AllowDownloads();

  static Names GetBundleListToDownload(int level, GameMode gameMode);
  // The level was found complete in this run.
  bool IsLevelDownloaded(int level, GameMode gameMode) const;
  int CurrentDownloaded() const;
  int TotalDownload() const { return static_cast<int>(files_.size()); }
  int LevelDownloading() const { return level_; }

 protected:
  void OnDestroy() override { transfer_.Abandon(); }

 private:
  enum class Outcome { Complete, Failed, Stalled, NoRoom };

  void Restart(Routine routine);
  void TakeInHand(Names files);
  bool TurnToNextMode();
  Routine DownloadLevel();
  Routine WalkAfter(Names files);
  Routine DownloadList();
  RoutineFor<Outcome> DownloadMissing();
  RoutineFor<Outcome> Fetch(std::string entry, double patience);
  bool IsPresent(const std::string& entry) const;
  bool IsHeader(const std::string& entry) const;
  bool IsComplete() const { return CurrentDownloaded() == TotalDownload(); }
  void TellProgress() const { DownloadProgressEvent.Raise(CurrentDownloaded(), TotalDownload()); }

  int level_ = 0;
  GameMode gameMode_ = GameMode::SinglePlayer;
  Names files_;
  // That of the level being played goes first, when it is missing; it is tried once.
  EventHeaders::DownloadBundleInfo header_;
  std::map<GameMode, std::set<int>> completeLevels_;
  double budget_ = 0;
  Running routine_;
  Request<double> transfer_;
};

// What the player did with the download of the selected level: "shown", "cancel", "yes", "no" …
void TriggerViradurerPopupEvent(std::string_view action);
