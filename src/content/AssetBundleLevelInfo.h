#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "core/data/GameTypes.h"

class Json;

// Which content archives each level needs.
class AssetBundleLevelInfo {
 public:
  struct AssetBundleLevelInfoData {
    int level = 0;  // counted from 1
    std::string levelName, eventType, modelID;
    std::vector<std::string> assetBundleList;

    AssetBundleLevelInfoData() = default;
    explicit AssetBundleLevelInfoData(const Json& data);
  };
  using Levels = std::vector<AssetBundleLevelInfoData>;

  // Reads the app's own tables.
  AssetBundleLevelInfo();
  // The same off the frame.
  static Request<Nothing> Prepare();
  // What is no list gives none.
  static Levels InitLevelInfoData(std::string_view dataText);

  // Null: the table doesn't know the level.
  static const AssetBundleLevelInfoData* GetLevelInfoData(int level, GameMode gameMode);

  static Levels offlineAssetBundleLevelInfoDataList, onlineAssetBundleLevelInfoDataList,
      superStarStudioAssetBundleLevelInfoDataList;
};
