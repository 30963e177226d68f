/*
 * One routine makes passes over the list of archives until all are present, then marks the whole
 * pack as downloaded and hands over to the preparation of the level. Before a pass it waits for
 * the network and for disk space; a pass fetches what is missing, one archive after the other, and
 * ends at the first failure. Closing merely asks the player: isAsking_ holds the routine back
 * between archives until the answer comes through the events of PopUp.
 */
#include <algorithm>

#include "analytics/catalogue/PopupEvents.h"
#include "content/ArchiveTransfer.h"
#include "content/AssetBundleAPI.h"
#include "content/AssetPackList.h"
#include "content/PreGameScript.h"
#include "content/screens/DownloadProgress.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "ui/BackKey.h"
#include "ui/popups/PopUp.h"

namespace {

using Loader = AssetBundleAPIBehaviour;

constexpr std::string_view scene = "AssetPackDownloader";
// In megabytes, as it is compared with the free ones: with 54 free the routine waits, with 55 it
// goes on.
constexpr int TOTAL_BUNDLE_SIZE_HARDCODED = 55;

void SetStatus(const std::string& name, int status) { Preferences::SetInt(name + "_status", status); }

void ShowPanel(std::string_view panel) {
  if (!PopUp::IsShowing(panel)) LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
}

// Fetches every archive that the app knows in one go, and then leads into the selected level.
class AssetBundleDownloadHelper final : public Component {
 public:
  Ref<DownloadProgress> progress;
  FIELDS(progress, OnClickCloseButton)

  void OnClickCloseButton() {
    // Button and back key both lead here. While the question is open a further tap does nothing,
    // so the two handlers below are added once per question.
    if (std::exchange(isAsking_, true)) return;
    PopUp::OnClickYesEvent.Add(*this, &AssetBundleDownloadHelper::OnClickYes);
    PopUp::OnClickNoEvent.Add(*this, &AssetBundleDownloadHelper::OnClickNo);
    ShowPanel(Strings::POPUP_CANCEL_DOWNLOAD);
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::AssetDownloader, *this, &AssetBundleDownloadHelper::OnClickCloseButton);
  }
  void OnStart() override { Start(Download()); }
  void OnDestroy() override { transfer_.Abandon(); }

 private:
  Routine Download() {
    const std::vector<std::string>& filesInCloud = AssetPackList().list_to_download;
    // ShowProgress both draws the state and decides whether to go on. If everything is here
    // already, there is no pass and no wait for network or space.
    for (int failures = 0; !ShowProgress(filesInCloud);) {
      if (failures > 0) co_await RealSeconds(ArchiveTransfer::PauseAfter(failures));
      co_await WaitForNetwork();
      co_await WaitForSpace();
      co_await Pass(filesInCloud);
      // The last transfer tells how the pass ended. The panel comes up at the first failure only;
      // later ones just count towards the pause.
      if (!transfer_.done() && ++failures == 1) ShowPanel(Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
    }
    while (isAsking_) co_await NextFrame();
    // Reached with no question open, so that a yes after the last archive still keeps the level
    // from being prepared.
    Loader::SetPackStatus(Loader::IS_DOWNLOADED);
    PreGameScript::Instance().DoPrecaching([](bool ready) {
      if (!ready) LevelLoader::UnloadAdditive(scene);
    });
  }

  Routine WaitForNetwork() {
    if (!Device::IsOnline()) {
      co_await RealSeconds(0.5);
      ShowPanel(Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
    }
    while (!Device::IsOnline()) co_await RealSeconds(1);
    // Also done when the network was there all along: it takes away the panel that a failed pass
    // has put up.
    PopUp::Dismiss(Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
  }

  Routine WaitForSpace() {
    if (Files::FreeMegabytes() >= TOTAL_BUNDLE_SIZE_HARDCODED) co_return;
    ShowPanel(Strings::POPUP_NOT_ENOUGH_SPACE);
    while (Files::FreeMegabytes() < TOTAL_BUNDLE_SIZE_HARDCODED) co_await RealSeconds(2);
    PopUp::Dismiss(Strings::POPUP_NOT_ENOUGH_SPACE);
  }

  // Up to the first that fails.
  Routine Pass(const std::vector<std::string>& names) {
    for (const std::string& name : names) {
      while (isAsking_) co_await NextFrame();
      // What earlier passes or runs have fetched is skipped, so a new pass goes on at the archive
      // that failed.
      if (Loader::IsBundleIsAvailable(name)) continue;
      SetStatus(name, Loader::IS_DOWNLOADING);
      // Kept in a member so that OnDestroy can abandon a transfer still under way.
      co_await (transfer_ = ArchiveTransfer::Begin(name));
      SetStatus(name, transfer_.done() ? Loader::IS_LOADED_IN_MEMORY : Loader::NOT_DOWNLOADED);
      if (!transfer_.done()) co_return;
      if (!GameDatas::DiskSpaceAvailable())
        ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
      Loader::SetPackStatus(name, Loader::IS_DOWNLOADED);
      // Brings the bar forward after each archive; the result matters only to the loop in
      // Download.
      ShowProgress(names);
    }
  }

  // True: all are here.
  bool ShowProgress(const std::vector<std::string>& names) {
    const auto present = std::ranges::count_if(names, Loader::IsBundleIsAvailable);
    progress->Show(static_cast<int>(present), static_cast<int>(names.size()));
    return present == std::ssize(names);
  }

  void OnClickYes() {
    // The routines must end before isAsking_ is cleared, as that flag is what keeps them from the
    // next archive.
    StopRoutines();
    OnClickNo();
    LevelLoader::UnloadAdditive(scene);
  }
  void OnClickNo() {
    // Ends the question after either answer. The events belong to all popups, so a handler left
    // behind would also hear the answer to a different question.
    isAsking_ = false;
    PopUp::OnClickYesEvent.RemoveAll(*this);
    PopUp::OnClickNoEvent.RemoveAll(*this);
    PopUp::Dismiss(Strings::POPUP_CANCEL_DOWNLOAD);
  }

  Request<double> transfer_;
  // Whether to stop; no further archive is begun meanwhile.
  bool isAsking_ = false;
};

const ComponentType<AssetBundleDownloadHelper> type;

}  // namespace
