#pragma once

#include "base/Request.h"
#include "engine/Component.h"
#include "events/SetArchives.h"

class SetHandler;

// The way into the chosen event or challenge: its levels archive is found or fetched, its levels are read,
// and their list opens. However that ends, the panel goes, and a failure is explained.
class LevelsDownload final : public Component {
 public:
  Ref<SetHandler> handler;

  Request<Nothing> Enter();
  bool IsRunning() const { return !routine_.ended(); }

  // From 0 to 1.
  float progress() const { return progress_; }
  // Once all has arrived, it only takes the panel away.
  void cancelDownload();

 private:
  Routine checkAndDownloadLevelsDataAssetBundle();
  void OnDownload(float progress);
  void Fail(SetArchives::Outcome why);
  void openSpecialEventsList();
  void HidePanel();

  Request<Nothing> entering_;
  Running routine_;
  Ref<Node> panel_;
  float progress_ = 0;
};
