/*
 * A popup that turns from an offer into a progress display. The tap on its button hides that
 * button, shows the bar with a cancel button and asks the downloader for the next level;
 * OnProgress moves the bar and, with the last archive, puts the ok button in place of cancel.
 */
#include "content/AssetBundleDownloader.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "state/facades/DeviceQueries.h"
#include "ui/popups/PopupPanel.h"

namespace {

using Downloader = AssetBundleDownloader;

// Offers to fetch new clothes now. Who doesn't want a download to stop comes here, unless that goes on by
// itself.
class NewContentAlert final : public PopupPanel {
 public:
  Ref<Text> loadingText;
  Ref<Slider> progressBar;
  Ref<Node> fillingArea, cancelbutton, okButton;
  Ref<Button> downloadButton;
  FIELDS(loadingText, progressBar, fillingArea, cancelbutton, okButton, downloadButton, downloadAssets)

  void downloadAssets() {
    // Without a network nothing has changed yet, so the same button can be tapped again.
    if (!DeviceQueries::NetworkAvailable(true)) return;
    downloadButton->interactable = false;
    downloadButton->node().SetActive(false);
    cancelbutton->SetActive(true);
    progressBar->node().SetActive(true);
    fillingArea->SetActive(false);
    loadingText->SetText("");
    // Added before the download is asked for, or a report made during that call would be lost.
    Downloader::DownloadProgressEvent.Add(*this, &NewContentAlert::OnProgress);
    Downloader::AllowDownloads();
    Downloader::Instance().DownloadNextLevel();
  }

 private:
  void OnProgress(int current, int total) {
    // At 0 the filling is hidden altogether; it appears with the first archive.
    fillingArea->SetActive(current > 0);
    progressBar->SetRange(0, static_cast<float>(total));
    // The former slide has to end before the next one moves the same bar.
    Tweens::StopOf(*progressBar);
    Slide(*progressBar, static_cast<float>(current), 0.2f).InRealTime();
    if (current < total) return;
    // What is fetched afterwards is for later levels.
    Downloader::DownloadProgressEvent.RemoveAll(*this);
    cancelbutton->SetActive(false);
    okButton->SetActive(true);
  }
};

const ComponentType<NewContentAlert, PopupPanel> type;

}  // namespace
