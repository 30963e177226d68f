/*
 * The common part of screens that wait for archives; a derived screen says what to fetch, how to
 * report and what follows. After the start come Report("shown") and AskFor, and once the archives
 * are here Report("downloaded") and OnComplete. If the player leaves early, Close is called
 * instead. The back key does the same as the cancel button: it asks first.
 */
#pragma once

#include <string_view>

#include "content/AssetBundleDownloader.h"
#include "content/screens/DownloadProgress.h"
#include "ui/BackKey.h"
#include "ui/popups/ScreenPopup.h"

// The player waits for archives, and is told whatever stops them. Its nodes are the template
// "DownloadPanels".
class DownloadScreen : public Component {
 public:
  Ref<DownloadProgress> progress;
  Ref<ScreenPopup> noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel;
  FIELDS(progress, noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel,
         OnClickNoInternetOkayButton, OnClickCancelDownload, OnClickCancelDownloadYesButton,
         OnClickCancelDownloadNoButton, OnClickNoSpaceOkayButton, OnClickInternetTimeOutOkayButton)

  void OnClickNoInternetOkayButton() { noInternetPanel->Hide(); }
  void OnClickCancelDownload();
  void OnClickCancelDownloadYesButton() { GiveUpWith("yes"); }
  void OnClickCancelDownloadNoButton();
  void OnClickNoSpaceOkayButton() { Close(); }
  void OnClickInternetTimeOutOkayButton() { GiveUpWith("okay"); }

 protected:
  explicit DownloadScreen(BackRank rank) : rank_(rank) {}

  // Has to set a download going, since the wait ends only with a progress report in which
  // `current` reaches `total`.
  virtual void AskFor(AssetBundleDownloader& downloader) = 0;
  // Gets "shown", "downloaded", "cancel", "yes", "no" or "okay".
  virtual void Report(std::string_view action) const = 0;
  // The screen stays open after this; taking it away is up to the derived class or to what it
  // starts.
  virtual void OnComplete() = 0;
  // Without the archives.
  virtual void Close() = 0;

  void OnCreate() override { BackKey::Take(rank_, *this, &DownloadScreen::OnClickCancelDownload); }
  void OnStart() override;
  void OnDisable() override;

 private:
  Routine Download();
  Routine RemindOfNetwork();
  Routine GoOnWithNetwork();
  void OnProgress(int current, int total);
  void TellIfOffline();
  void ShowAlone(ScreenPopup& panel);
  void GiveUpWith(std::string_view action);

  BackRank rank_;
  // Empty until Download has run, hence the check in OnDisable.
  Ref<AssetBundleDownloader> downloader_;
  // All archives are here; what they were for is being prepared.
  bool hasArrived_ = false, isComplete_ = false;
};
