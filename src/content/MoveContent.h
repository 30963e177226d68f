#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"
#include "engine/Component.h"

// A list of archives with their check-sums. The app brings one along and remembers it, so that the next
// version knows what has changed.
struct AssetBundleInfoJSON {
  struct AssetBundleInfo {
    std::string Name;
    int64_t CRC = 0;
    std::string Version;
    FIELDS(Name, CRC, Version)
  };
  std::vector<AssetBundleInfo> assetBundleInfoList;
  FIELDS(assetBundleInfoList)
};

// Keeps the stored archives up to date: at every start it deletes those that this version of the app has in
// another form, and then lays those into storage that are packed into the app.
class MoveContent final : public Component {
 public:
  static Ref<MoveContent> instance;

  enum MoveStatus { NOT_DOWNLOADED, IS_DOWNLOADING, IS_MOVED };
  static int GetAssetBundleMoveStatus();
  static void SetAssetBundleMoveStatus(int status);

  Routine MoveLocalBundles();

 protected:
  void OnCreate() override;
};
