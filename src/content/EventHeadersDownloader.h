#pragma once

#include <deque>

#include "base/Request.h"
#include "content/EventHeaders.h"
#include "engine/Component.h"

namespace EventHeaders {

// Fetches the headers that aren't on the device, one at a time: those of a mode, and then the other modes'.
class EventHeadersDownloader final : public Component {
 public:
  // Begins one when there is none.
  static EventHeadersDownloader& Instance();

  // In the place of what it was fetching.
  void StartDownloadBundles(GameMode gameMode);
  // The player is looking at its empty place: it comes next.
  void Hurry(const DownloadBundleInfo& header);
  void CancelDownload();

 protected:
  void OnDestroy() override { transfer_.Abandon(); }

 private:
  struct Wanted {
    DownloadBundleInfo header;
    int failures = 0;
  };

  void List(GameMode gameMode);
  bool CheckAndDownloadNextMode();
  Routine StartDownloadBundle(bool goesOnToOtherModes);

  std::deque<Wanted> wanted_;
  Running routine_;
  Request<double> transfer_;
  int downloadCount_ = 0;  // modes that it went on to by itself
};

}  // namespace EventHeaders
