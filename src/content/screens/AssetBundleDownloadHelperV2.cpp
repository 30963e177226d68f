#include "content/AssetBundleAPI.h"
#include "content/AssetBundleDownloader.h"
#include "content/PreGameScript.h"
#include "content/screens/DownloadProgress.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "ui/BackKey.h"
#include "ui/popups/ScreenPopup.h"

namespace {

using Downloader = AssetBundleDownloader;

// The scene "AssetDownloader": the player waits for the archives of the selected level, which then begins.
class AssetBundleDownloadHelperV2 final : public Component {
 public:
  Ref<DownloadProgress> progress;
  Ref<ScreenPopup> noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel;
  FIELDS(progress, noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel,
         OnClickNoInternetOkayButton, OnClickCancelDownload, OnClickCancelDownloadYesButton,
         OnClickCancelDownloadNoButton, OnClickNoSpaceOkayButton, OnClickInternetTimeOutOkayButton)

  void OnClickNoInternetOkayButton() { noInternetPanel->Hide(); }

  void OnClickCancelDownload() {
    if (isComplete_) return;
    Downloader::Instance().PauseDownloading = true;
    TriggerViradurerPopupEvent("cancel");
    downloadCancelPanel->Show();
  }
  void OnClickCancelDownloadYesButton() { GiveUpWith("yes"); }
  void OnClickCancelDownloadNoButton() {
    Downloader::Instance().PauseDownloading = false;
    TriggerViradurerPopupEvent("no");
    downloadCancelPanel->Hide();
  }

  void OnClickNoSpaceOkayButton() { Close(); }
  void OnClickInternetTimeOutOkayButton() { GiveUpWith("okay"); }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::AssetDownloaderV2, *this, &AssetBundleDownloadHelperV2::OnBackButtonHandler);
  }
  void OnStart() override {
    TriggerViradurerPopupEvent("shown");
    Start(Download());
    Start(RemindOfNetwork());
  }
  void OnDisable() override {
    if (downloader_) downloader_->PauseDownloading = false;
  }

 private:
  Routine Download() {
    const GameDatas& run = GameDatas::instance;
    downloader_ = Downloader::Instance();
    Downloader::DownloadProgressEvent.Add(*this, &AssetBundleDownloadHelperV2::OnProgress);
    Downloader::DeviceMemoryFullEvent.Add(*this, [this] { ShowAlone(*spaceCheckPanel); });
    Downloader::DownloadCancelledEvent.Add(*this, &AssetBundleDownloadHelperV2::TellIfOffline);
    Downloader::DownloadStartedEvent.Add(*this, [this] { noInternetPanel->Hide(); });
    Downloader::DownloadTimeout.Add(*this, [this] { ShowAlone(*internetTimeoutPanel); });
    Downloader::AllowDownloads();
    downloader_->DownloadCurrentLevel(run.contestId + 1, run.GameMode);

    // The level doesn't begin behind the question whether to stop.
    while (!hasArrived_ || downloadCancelPanel->IsShown()) co_await NextFrame();
    isComplete_ = true;
    noInternetPanel->Hide();
    AssetBundleAPIBehaviour::SetPackStatus(AssetBundleAPIBehaviour::IS_DOWNLOADED);
    TriggerViradurerPopupEvent("downloaded");
    // Whoever hears yes stops taking taps, so it is said only when the level really comes.
    PreGameScript::Instance().DoPrecaching(
        [](bool ready) { ready ? Zelq::GameManager::OnLevelAssetsReady(true) : Close(); });
  }

  Routine RemindOfNetwork() {
    constexpr double first = 0.5, again = 10;
    for (double pause = first;; pause = again) {
      co_await RealSeconds(pause);
      TellIfOffline();
    }
  }

  // What the downloader goes on to afterwards is no longer the player's concern.
  void OnProgress(int current, int total) {
    if (hasArrived_) return;
    progress->Show(current, total);
    hasArrived_ = current >= total;
    if (!hasArrived_) return;
    Downloader::DeviceMemoryFullEvent.RemoveAll(*this);
    Downloader::DownloadTimeout.RemoveAll(*this);
  }

  void TellIfOffline() {
    const bool isBusy = hasArrived_ || downloadCancelPanel->IsShown() || spaceCheckPanel->IsShown() ||
                        internetTimeoutPanel->IsShown();
    if (!Device::IsOnline() && !isBusy) noInternetPanel->Show();
  }

  void ShowAlone(ScreenPopup& panel) {
    noInternetPanel->Hide();
    downloadCancelPanel->Hide();
    panel.Show();
  }

  void GiveUpWith(std::string_view action) {
    StopRoutines();
    TriggerViradurerPopupEvent(action);
    downloader_->CancelDownload(true);
    Close();
  }

  static void Close() {
    Zelq::GameManager::OnLevelAssetsReady(false);
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  }

  void OnBackButtonHandler() {
    if (noInternetPanel->IsShown()) return OnClickNoInternetOkayButton();
    if (spaceCheckPanel->IsShown()) return OnClickNoSpaceOkayButton();
    if (downloadCancelPanel->IsShown()) return OnClickCancelDownloadNoButton();
    if (internetTimeoutPanel->IsShown()) return OnClickInternetTimeOutOkayButton();
    OnClickCancelDownload();
  }

  Ref<Downloader> downloader_;
  // All archives are here; the level is being prepared.
  bool hasArrived_ = false, isComplete_ = false;
};

const ComponentType<AssetBundleDownloadHelperV2> type;

}  // namespace
