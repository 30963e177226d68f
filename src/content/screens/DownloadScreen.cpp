/*
 * Download listens to the downloader, lets the derived screen ask for its archives and then waits
 * frame by frame until OnProgress has seen the last one. A second routine keeps looking whether
 * the network is gone. Both share hasArrived_, and the panels give way to one another in
 * TellIfOffline and ShowAlone. While the question whether to stop is open the downloader is
 * paused, so each way out of the question has to lift the pause or cancel the download.
 */
#include "content/screens/DownloadScreen.h"

#include "content/AssetBundleAPI.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"

using Downloader = AssetBundleDownloader;

static const ComponentType<DownloadScreen> type;

void DownloadScreen::OnStart() {
  Report("shown");
  Start(Download());
  Start(RemindOfNetwork());
}

void DownloadScreen::OnDisable() {
  // The pause belongs to this screen's question and mustn't outlast the screen. There is no
  // downloader yet if Download hasn't run.
  if (downloader_) downloader_->PauseDownloading = false;
}

Routine DownloadScreen::Download() {
  downloader_ = Downloader::Instance();
  Downloader::DownloadProgressEvent.Add(*this, &DownloadScreen::OnProgress);
  Downloader::DeviceMemoryFullEvent.Add(*this, [this] { ShowAlone(*spaceCheckPanel); });
  Downloader::DownloadCancelledEvent.Add(*this, &DownloadScreen::TellIfOffline);
  Downloader::DownloadStartedEvent.Add(*this, [this] { noInternetPanel->Hide(); });
  Downloader::DownloadTimeout.Add(*this, [this] { ShowAlone(*internetTimeoutPanel); });
  Downloader::AllowDownloads();
  // Comes after the handlers, so that even a report made during this call is heard.
  AskFor(*downloader_);

  // Nothing begins behind the question whether to stop.
  while (!hasArrived_ || downloadCancelPanel->IsShown()) co_await NextFrame();
  // From now on the cancel button and the back key do nothing: the level is being prepared.
  isComplete_ = true;
  noInternetPanel->Hide();
  AssetBundleAPIBehaviour::SetPackStatus(AssetBundleAPIBehaviour::IS_DOWNLOADED);
  Report("downloaded");
  OnComplete();
}

Routine DownloadScreen::RemindOfNetwork() {
  constexpr double first = 0.5, again = 10;
  // Looks after half a second, then every ten seconds. The loop has no end of its own; after the
  // arrival TellIfOffline simply shows nothing.
  for (double pause = first;; pause = again) {
    co_await RealSeconds(pause);
    TellIfOffline();
  }
}

// What the downloader goes on to afterwards is no longer the player's concern.
void DownloadScreen::OnProgress(int current, int total) {
  if (hasArrived_) return;
  progress->Show(current, total);
  // Nothing to fetch counts as arrived: 0 of 0 ends the wait.
  hasArrived_ = current >= total;
  if (!hasArrived_) return;
  // Lack of space or a timeout would now concern later archives, and their panels would cover a
  // screen that is finished.
  Downloader::DeviceMemoryFullEvent.RemoveAll(*this);
  Downloader::DownloadTimeout.RemoveAll(*this);
}

// ---- The panels

void DownloadScreen::TellIfOffline() {
  const bool isBusy = hasArrived_ || downloadCancelPanel->IsShown() || spaceCheckPanel->IsShown() ||
                      internetTimeoutPanel->IsShown();
  if (!Device::IsOnline() && !isBusy) noInternetPanel->Show();
}

void DownloadScreen::ShowAlone(ScreenPopup& panel) {
  noInternetPanel->Hide();
  downloadCancelPanel->Hide();
  panel.Show();
}

void DownloadScreen::OnClickCancelDownload() {
  if (isComplete_) return;
  Downloader::Instance().PauseDownloading = true;
  Report("cancel");
  downloadCancelPanel->Show();
  // Online, the question stays until the player answers it.
  if (!Device::IsOnline()) Start(GoOnWithNetwork());
}

// Whoever is asked only because nothing came needn't answer once it comes again.
Routine DownloadScreen::GoOnWithNetwork() {
  co_await Until(Device::IsOnline);
  // The player may have answered while this waited; the answer has then settled the pause already.
  if (!downloadCancelPanel->IsShown()) co_return;
  downloadCancelPanel->Hide();
  Downloader::Instance().PauseDownloading = false;
}

void DownloadScreen::OnClickCancelDownloadNoButton() {
  Downloader::Instance().PauseDownloading = false;
  Report("no");
  downloadCancelPanel->Hide();
}

void DownloadScreen::GiveUpWith(std::string_view action) {
  // Stopped first, so that Download can't go on to OnComplete for archives that are being given
  // up.
  StopRoutines();
  Report(action);
  downloader_->CancelDownload(true);
  Close();
}
