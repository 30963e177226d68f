#include "content/PreGameScript.h"
#include "content/screens/DownloadScreen.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"

namespace {

// The scene "AssetDownloader": the player waits for the archives of the selected level, which then begins.
class AssetBundleDownloadHelperV2 final : public DownloadScreen {
 public:
  AssetBundleDownloadHelperV2() : DownloadScreen(BackRank::AssetDownloaderV2) {}

 private:
  void AskFor(AssetBundleDownloader& downloader) override {
    downloader.DownloadCurrentLevel(GameDatas::instance.contestId + 1, GameDatas::instance.GameMode);
  }
  void Report(std::string_view action) const override { TriggerViradurerPopupEvent(action); }

  // Whoever hears yes stops taking taps, so it is said only when the level really comes.
  void OnComplete() override {
    PreGameScript::Instance().DoPrecaching(
        [](bool ready) { ready ? Zelq::GameManager::OnLevelAssetsReady(true) : Refuse(); });
  }
  void Close() override { Refuse(); }

  static void Refuse() {
    Zelq::GameManager::OnLevelAssetsReady(false);
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  }
};

const ComponentType<AssetBundleDownloadHelperV2, DownloadScreen> type;

}  // namespace
