#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "content/ArchiveStore.h"
#include "content/AssetBundleLevelInfo.h"
#include "content/CachedBundle.h"
#include "core/data/GameVariables.h"

// Every screen asks here for pictures of items, thumbnails and backgrounds. Before a level it opens the
// archives that the level always needs; the others follow when somebody first asks for something in them.
class AssetBundleAPIBehaviour final : public ArchiveStore {
 public:
  using LevelInfo = AssetBundleLevelInfo::AssetBundleLevelInfoData;
  using Bundles = std::vector<CachedBundle>;

  static Ref<AssetBundleAPIBehaviour> instance;
  // What is open for the current level.
  static std::map<ItemCanvas, Bundles> CachedBundles;

  // ---- For the item tray
  // An archive has opened.
  static inline Event<> RefreshThumbnails;
  // One of the closet's would have to be fetched, and there is no network.
  static inline Event<> showToggleNoInternetPopup;

  // The level that is being prepared or played.
  LevelInfo currentAssetBundleLevelInfoData;
  MyGame::SubCategory CurrentTheme = MyGame::SubCategory::Casual;
  bool IsPreCachingDone = false;

  // ---- What is on the device
  static bool IsBundleIsAvailable(std::string_view bundleName) { return Has(bundleName); }
  static bool CheckAssetBundleContent(int level, GameMode gameMode);
  static bool CheckAssetBundleContent(const std::vector<std::string>& assetBundleList);
  static bool IsAllBundleDownloaded();

  // How far the download of all content, or of one archive, has come.
  enum PackStatus { NOT_DOWNLOADED, IS_DOWNLOADING, IS_DOWNLOADED, IS_LOADED_IN_MEMORY };
  static int GetPackStatus();
  static void SetPackStatus(int status);
  static void SetPackStatus(std::string_view bundleName, int status);

  // ---- Levels. A request fails when an archive could neither be opened nor fetched; the others are open
  // then
  Request<Nothing> PreCacheBundlesForLevel(MyGame::SubCategory theme, ItemCanvas canvases, GameMode gameMode,
                                           bool loadAllCanvas);
  // The same for a level that isn't the selected one.
  Request<Nothing> PreCacheBundles(LevelInfo level, ItemCanvas canvases, bool loadAllCanvas);
  Request<Nothing> LoadBundleForCanvas(ItemCanvas itemCanvas);
  // An archive that the level itself doesn't need: something of the player's own.
  Request<Nothing> LoadMyClosetBundle(ItemCanvas itemCanvas, const std::string& bundleName);
  // Closes everything, a step in each frame. Pictures that are still shown stay.
  Routine DelayedUnloadBundles();

  // ---- Pictures: "dress_12", "dress_thumb_12". A request fails when all that could hold it was searched
  Request<SpritePointer> GetThumb(ItemCanvas itemCanvas, std::string itemId);
  Request<SpritePointer> GetContentPiece(ItemCanvas itemCanvas, std::string itemId);
  bool IsAssetBundleCached(ItemCanvas itemCanvas, std::string_view bundleId) const;
  // The archive with the background that a theme begins with.
  Request<AssetBundlePointer> LoadDefaultBG(const std::string& bundleName);

  // A set of canvases, one by one.
  static std::vector<ItemCanvas> SplitItemCanvases(ItemCanvas canvases);

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void TakeRemoteAddress();
  std::vector<std::string> ArchivesOf(ItemCanvas itemCanvas) const;
  Request<Nothing> OpenInto(ItemCanvas itemCanvas, const std::string& name);
  Routine FindContent(ItemCanvas itemCanvas, std::string itemId, Request<SpritePointer> request);

  int levelInHand_ = 0;  // counts on, so that a level that was left doesn't answer for the next
};

class AssetBundleAPI {
 public:
  static void Initialise();
};
