#pragma once

#include <memory>
#include <vector>

#include "base/Request.h"
#include "engine/Component.h"
#include "events/SetArchives.h"

class SetHandler;
class SpecialEventLevelsData;

// The way into the chosen event or challenge: its levels archive is found or fetched, its levels are read,
// and their list opens. However that ends, the panel goes, and a failure is explained.
class LevelsDownload final : public Component {
 public:
  using Levels = std::shared_ptr<SpecialEventLevelsData>;

  Ref<SetHandler> handler;

  Request<Nothing> Enter();
  bool IsRunning() const { return !routine_.ended(); }

  // From 0 to 1.
  float progress() const { return progress_; }
  // Once all has arrived, it only takes the panel away.
  void cancelDownload();

  // The levels of each entry that has a wardrobe of its own and is on the device. Nothing is entered.
  static RoutineFor<std::vector<Levels>> ReadWardrobes(const SetHandler& set);

 private:
  static SetArchives::Order OrderFor(const SetHandler& set, int entry, std::shared_ptr<Levels> levels);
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
