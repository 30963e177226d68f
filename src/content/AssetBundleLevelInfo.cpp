/*
 * Reads the tables that say which archives a level needs and finds a level's entry in the one that
 * belongs to its mode. The constructor fills static lists that GetLevelInfoData searches, so
 * Prepare has to finish before anyone asks. A mode that borrows levels is first traced to their
 * owner.
 */
#include "content/AssetBundleLevelInfo.h"

#include "base/Find.h"
#include "base/Jobs.h"
#include "base/Json.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/data/ByMode.h"
#include "engine/Resources.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"

namespace {

// The tables may give a level or an archive as a number or as text; both become text here, and an
// absent value becomes empty.
std::string AnyText(const Json& value) { return value.IsText() ? value.Text() : value ? value.Write() : ""; }

AssetBundleLevelInfo::Levels Read(std::string_view table) {
  const std::string path = "AssetBundleLevelInfo/" + std::string(table) + "AssetBundleLevelInfoJSON";
  return AssetBundleLevelInfo::InitLevelInfoData(Resources::Text(path).value_or(""));
}

}  // namespace

AssetBundleLevelInfo::Levels AssetBundleLevelInfo::offlineAssetBundleLevelInfoDataList,
    AssetBundleLevelInfo::onlineAssetBundleLevelInfoDataList,
    AssetBundleLevelInfo::superStarStudioAssetBundleLevelInfoDataList;

AssetBundleLevelInfo::AssetBundleLevelInfoData::AssetBundleLevelInfoData(const Json& data)
    : level(static_cast<int>(ParseWhole(AnyText(data["level"])).value_or(0))),
      levelName(data["levelName"].Text()),
      eventType(data["eventType"].Text()),
      modelID(data["modelID"].Text()) {
  for (const Json& archive : data["assetBundleList"].items()) assetBundleList.push_back(AnyText(archive));
}

AssetBundleLevelInfo::AssetBundleLevelInfo() {
  // Each list is replaced as a whole, so pointers that GetLevelInfoData gave out earlier no longer
  // hold.
  offlineAssetBundleLevelInfoDataList = Read("Offline");
  onlineAssetBundleLevelInfoDataList = Read("Online");
  superStarStudioAssetBundleLevelInfoDataList = Read("SuperstarStudio");
}

Request<Nothing> AssetBundleLevelInfo::Prepare() {
  Request<Nothing> request;
  // The object is made only for what its constructor does to the static lists.
  Jobs::Run([] { Guarded("the levels' archives", [] { AssetBundleLevelInfo(); }); },
            [request] { request.Finish({}); });
  return request;
}

AssetBundleLevelInfo::Levels AssetBundleLevelInfo::InitLevelInfoData(std::string_view dataText) {
  Levels levels;
  const Json list = Json::Parse(dataText);
  for (const Json& each : list.items()) levels.emplace_back(each);
  return levels;
}

const AssetBundleLevelInfo::AssetBundleLevelInfoData* AssetBundleLevelInfo::GetLevelInfoData(
    int level, GameMode gameMode) {
  // Events and challenges bring their own, or name the mode whose level they borrow.
  if (const SpecialEventLevelsData* own = SetMode::NewLevelsOf(gameMode))
    return own->getAssetBundleInfo(level);
  if (SetMode::LevelsOf(gameMode)) {
    // Rows count from 0 and levels from 1: level 3 reads row 2, and if its id is 7, level 8 of the
    // owner is looked up.
    const CatalogueRow row = Mode::Of(gameMode).Row(level - 1);
    return GetLevelInfoData(row.id + 1, row.owner);
  }
  static const Levels none;
  const ByMode<const Levels*> levels{
      &offlineAssetBundleLevelInfoDataList,         &onlineAssetBundleLevelInfoDataList,
      &superStarStudioAssetBundleLevelInfoDataList, &none,
      &superStarStudioAssetBundleLevelInfoDataList, &none};
  return FindBy(*levels[gameMode], level, &AssetBundleLevelInfoData::level);
}
