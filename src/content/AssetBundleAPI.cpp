#include "content/AssetBundleAPI.h"

#include <algorithm>
#include <optional>

#include "base/AppVersion.h"
#include "base/Log.h"
#include "base/Text.h"
#include "content/AssetPackList.h"
#include "core/data/Categories.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/VotingEventHandler.h"

namespace {

const ComponentType<AssetBundleAPIBehaviour> type;

constexpr std::string_view contentStatus = "CONTENT_DOWNLOADED";

bool Has(ItemCanvas set, ItemCanvas canvas) {
  return (static_cast<unsigned>(set) & static_cast<unsigned>(canvas)) != 0;
}

// Every level needs them from its first moment.
constexpr ItemCanvas essential[] = {ItemCanvas::Dress,        ItemCanvas::Swim,
                                    ItemCanvas::Top,          ItemCanvas::Skintone,
                                    ItemCanvas::InnerwearTop, ItemCanvas::InnerwearBottom};

bool IsNeededAtOnce(ItemCanvas canvas) {
  if (canvas == ItemCanvas::Eyes) return ZelqPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
  return std::ranges::find(essential, canvas) != std::end(essential);
}

// As it stands in the names of archives.
std::string WordFor(ItemCanvas canvas) {
  using MyGame::GameVariables;
  const auto category = std::ranges::find(Categories::all, canvas, GameVariables::GetCanvasByCategory);
  return category == Categories::all.end() ? "" : ToLower(GameVariables::GetCategoryName(*category));
}

// Hands the one's outcome on as the other's.
void PassOn(const Request<SpritePointer>& from, const Request<SpritePointer>& to) {
  from.ThenForever([to](const Request<SpritePointer>& ended) {
    ended.done() ? to.Finish(ended.answer()) : to.Fail(ended.error());
  });
}

// Ends with the last of them, and fails when any of them has.
Request<Nothing> AllOf(const std::vector<Request<Nothing>>& parts) {
  struct Tally {
    size_t left;
    std::optional<std::string> error = {};
  };
  const Request<Nothing> all;
  if (parts.empty()) all.Finish({});
  const auto tally = std::make_shared<Tally>(Tally{parts.size()});
  for (const Request<Nothing>& part : parts) {
    part.ThenForever([all, tally](const Request<Nothing>& ended) {
      if (!ended.done()) tally->error = ended.error();
      if (--tally->left == 0) tally->error ? all.Fail(*tally->error) : all.Finish({});
    });
  }
  return all;
}

const CachedBundle* Find(ItemCanvas canvas, std::string_view item,
                         bool (CachedBundle::*holds)(std::string_view) const) {
  for (const CachedBundle& each : AssetBundleAPIBehaviour::CachedBundles[canvas])
    if (each.IsOpen() && (each.*holds)(item)) return &each;
  return nullptr;
}

Request<SpritePointer> NoSprite(const std::string& why) {
  LogError("[AssetBundleAPIBehaviour:] Zelq_ERROR: " + why);
  const Request<SpritePointer> request;
  request.Fail(why);
  return request;
}

}  // namespace

Ref<AssetBundleAPIBehaviour> AssetBundleAPIBehaviour::instance;
std::map<ItemCanvas, AssetBundleAPIBehaviour::Bundles> AssetBundleAPIBehaviour::CachedBundles;

// The archives' names follow it.
static void UseAddress(std::string address) {
  if (address.empty()) return;
  if (!address.ends_with('/')) address += '/';
  ArchiveStore::address = std::move(address);
}

void AssetBundleAPI::Initialise() {
  if (!AssetBundleAPIBehaviour::instance)
    World::Root().AddChild("AssetBundleAPIBehaviour").Add<AssetBundleAPIBehaviour>();
}

void AssetBundleAPIBehaviour::OnCreate() {
  if (!StayAsTheOnlyOne(*this, instance)) return;
  CachedBundles.clear();
  UseAddress("https://content.styling.example/" + ContentFolder());
}

void AssetBundleAPIBehaviour::OnStart() {
  RemoteConfigManager::WhenLoaded(*this, &AssetBundleAPIBehaviour::TakeRemoteAddress);
}

void AssetBundleAPIBehaviour::TakeRemoteAddress() {
  UseAddress(RemoteConfigManager::FetchString("asset_bundle_url", ""));
}

// ---- What is on the device

bool AssetBundleAPIBehaviour::CheckAssetBundleContent(int level, GameMode gameMode) {
  const LevelInfo* info = AssetBundleLevelInfo::GetLevelInfoData(level, gameMode);
  return !info || CheckAssetBundleContent(info->assetBundleList);
}
bool AssetBundleAPIBehaviour::CheckAssetBundleContent(const std::vector<std::string>& assetBundleList) {
  return std::ranges::all_of(assetBundleList, IsBundleIsAvailable);
}

bool AssetBundleAPIBehaviour::IsAllBundleDownloaded() {
  const auto& list = AssetPackList();
  return CheckAssetBundleContent(list.list_to_download) && CheckAssetBundleContent(list.list_to_stream);
}

int AssetBundleAPIBehaviour::GetPackStatus() { return Preferences::Int(contentStatus); }
void AssetBundleAPIBehaviour::SetPackStatus(int status) { Preferences::SetInt(contentStatus, status); }
void AssetBundleAPIBehaviour::SetPackStatus(std::string_view bundleName, int status) {
  Preferences::SetInt(bundleName, status);
}

// ---- Levels

std::vector<ItemCanvas> AssetBundleAPIBehaviour::SplitItemCanvases(ItemCanvas canvases) {
  std::vector<ItemCanvas> single;
  for (auto bit = 1u; bit < 1u << Categories::count; bit <<= 1)
    if (::Has(canvases, static_cast<ItemCanvas>(bit))) single.push_back(static_cast<ItemCanvas>(bit));
  return single;
}

Request<Nothing> AssetBundleAPIBehaviour::PreCacheBundlesForLevel(MyGame::SubCategory theme,
                                                                  ItemCanvas canvases, GameMode gameMode,
                                                                  bool loadAllCanvas) {
  CurrentTheme = theme;
  const LevelInfo* level =
      AssetBundleLevelInfo::GetLevelInfoData(ZelqPlayerState::SelectedEventID + 1, gameMode);
  return PreCacheBundles(level ? *level : LevelInfo(), canvases, loadAllCanvas);
}

Request<Nothing> AssetBundleAPIBehaviour::PreCacheBundles(LevelInfo level, ItemCanvas canvases,
                                                          bool loadAllCanvas) {
  IsPreCachingDone = false;
  currentAssetBundleLevelInfoData = std::move(level);
  std::vector<Request<Nothing>> loads;
  for (const ItemCanvas canvas : SplitItemCanvases(canvases)) {
    if (loadAllCanvas || IsNeededAtOnce(canvas))
      loads.push_back(LoadBundleForCanvas(canvas));
    else
      CachedBundles[canvas].clear();
  }
  const Request<Nothing> all = AllOf(loads);
  all.Then(*this, [this, asked = ++levelInHand_](const Request<Nothing>& ended) {
    if (asked == levelInHand_) IsPreCachingDone = ended.done();
  });
  return all;
}

// An archive's name says which items it holds; "top" also finds what is in "innerweartop", which does no
// harm.
std::vector<std::string> AssetBundleAPIBehaviour::ArchivesOf(ItemCanvas itemCanvas) const {
  using Zelq::Voting::VotingEventHandler;
  std::vector<std::string> names;
  const std::string canvas = WordFor(itemCanvas);
  for (const std::string& name : currentAssetBundleLevelInfoData.assetBundleList)
    if (Contains(name, canvas) && !Contains(name, "_default_bg")) names.push_back(name);
  if (!VotingEventHandler::IsShowingLooks()) return names;
  // A look that was entered may hold things from the closet.
  for (const std::string& name : VotingEventHandler::Instance().assetBundleToDownload) {
    if (Contains(name, canvas) && !Contains(name, "_default_bg") && std::ranges::count(names, name) == 0)
      names.push_back(name);
  }
  return names;
}

Request<Nothing> AssetBundleAPIBehaviour::LoadBundleForCanvas(ItemCanvas itemCanvas) {
  CachedBundles.try_emplace(itemCanvas);
  std::vector<Request<Nothing>> openings;
  for (const std::string& name : ArchivesOf(itemCanvas)) openings.push_back(OpenInto(itemCanvas, name));
  return AllOf(openings);
}

Request<Nothing> AssetBundleAPIBehaviour::OpenInto(ItemCanvas itemCanvas, const std::string& name) {
  const Request<Nothing> request;
  Open(name).Then(*this, [this, itemCanvas, name, request](const Request<AssetBundlePointer>& opening) {
    if (!opening.done()) {
      LogError("[AssetBundleAPIBehaviour:] Zelq_ERROR: Name:" + name +
               " AssetBundle is null: " + opening.error());
      return request.Fail(name + ": " + opening.error());
    }
    if (opening.answer()->unloaded()) return request.Fail(name + " is closed");
    if (!IsAssetBundleCached(itemCanvas, name)) CachedBundles[itemCanvas].emplace_back(opening.answer());
    request.Finish({});
    RefreshThumbnails.Raise();
  });
  return request;
}

Request<Nothing> AssetBundleAPIBehaviour::LoadMyClosetBundle(ItemCanvas itemCanvas,
                                                             const std::string& bundleName) {
  if (!IsBundleIsAvailable(bundleName) && !Device::IsOnline()) showToggleNoInternetPopup.Raise();
  return OpenInto(itemCanvas, bundleName);
}

Routine AssetBundleAPIBehaviour::DelayedUnloadBundles() {
  IsPreCachingDone = false;
  ++levelInHand_;
  UnloadCachedAssetBundlesAsync();
  co_await NextFrame();
  CachedBundles.clear();
  co_await NextFrame();
}

// ---- Pictures

bool AssetBundleAPIBehaviour::IsAssetBundleCached(ItemCanvas itemCanvas, std::string_view bundleId) const {
  const auto found = CachedBundles.find(itemCanvas);
  return found != CachedBundles.end() && std::ranges::any_of(found->second, [&](const CachedBundle& each) {
           return each.IsOpen() && each.Name == bundleId;
         });
}

Request<SpritePointer> AssetBundleAPIBehaviour::GetThumb(ItemCanvas itemCanvas, std::string itemId) {
  if (!CachedBundles.contains(itemCanvas))
    return NoSprite("Canvas for " + WordFor(itemCanvas) +
                    " has not been precached. Have you called PreCacheBundlesForLevel yet?");
  const CachedBundle* holder = Find(itemCanvas, itemId, &CachedBundle::HasThumb);
  return holder ? holder->bundle->LoadSprite(itemId) : NoSprite("there is no " + itemId);
}

Request<SpritePointer> AssetBundleAPIBehaviour::GetContentPiece(ItemCanvas itemCanvas, std::string itemId) {
  if (itemId.ends_with("_0")) return NoSprite(itemId + " is not a valid item. Exiting");
  if (const CachedBundle* holder = Find(itemCanvas, itemId, &CachedBundle::HasItem))
    return holder->bundle->LoadSprite(itemId);
  const Request<SpritePointer> request;
  Start(FindContent(itemCanvas, std::move(itemId), request));
  return request;
}

Routine AssetBundleAPIBehaviour::FindContent(ItemCanvas itemCanvas, std::string itemId,
                                             Request<SpritePointer> request) {
  // One archive that is late, or never comes, doesn't keep what is in the others.
  const Request<Nothing> load = LoadBundleForCanvas(itemCanvas);
  const auto find = [&] { return Find(itemCanvas, itemId, &CachedBundle::HasItem); };
  co_await Until([&] { return load.ended() || find(); });
  const CachedBundle* holder = find();
  PassOn(holder ? holder->bundle->LoadSprite(itemId) : NoSprite("there is no " + itemId), request);
}

Request<AssetBundlePointer> AssetBundleAPIBehaviour::LoadDefaultBG(const std::string& bundleName) {
  if (IsBundleIsAvailable(bundleName)) return Open(bundleName);
  LogError(bundleName + " BUNDLE NOT AVAILABLE");
  const Request<AssetBundlePointer> request;
  request.Fail(bundleName + " isn't on the device");
  return request;
}
