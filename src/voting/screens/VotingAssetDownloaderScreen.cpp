#include "analytics/catalogue/LevelEvents.h"
#include "base/Text.h"
#include "content/screens/DownloadScreen.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "state/facades/RunGlobals.h"
#include "voting/VotingEventHandler.h"

namespace {

using Zelq::Voting::VotingEventHandler;

// The scene "VotingAssetDownloader": the player waits for the archives of the looks that she is about to see.
class VotingAssetDownloaderScreen final : public DownloadScreen {
 public:
  VotingAssetDownloaderScreen() : DownloadScreen(BackRank::VotingAssetDownloader) {}

 private:
  void AskFor(AssetBundleDownloader& downloader) override {
    downloader.DownloadVotingLevel(VotingEventHandler::Instance().assetBundleToDownload);
  }

  void Report(std::string_view action) const override {
    const GameDatas& run = GameDatas::instance;
    const auto archives = AssetBundleDownloader::GetBundleListToDownload(run.contestId + 1, run.GameMode);
    ZelqFireBaseEvents::OnViradurerPopup(
        action, static_cast<int>(archives.size()),
        Contains(RunGlobals::LEVELSTARTSOURCE, "end") ? "voting_levelend" : "voting",
        ReportedLevel::Of(run.GameMode,
                          Mode::Played().PositionOf(VotingEventHandler::Instance().levelDownloading)));
  }

  void OnComplete() override { VotingEventHandler::Instance().IsDownloadingComplete = true; }
  void Close() override { LevelLoader::UnloadAdditive(Strings::SCENE_VOTING_ASSET_DOWNLOADER); }
};

const ComponentType<VotingAssetDownloaderScreen, DownloadScreen> type;

}  // namespace
