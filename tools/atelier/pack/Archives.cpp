#include "pack/Archives.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "backgrounds/Backgrounds.h"
#include "content/Drawings.h"
#include "content/Levels.h"
#include "content/TableFile.h"
#include "content/Worlds.h"
#include "draw/Encoding.h"
#include "pack/Thumbnails.h"
#include "pack/ZipFile.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

// The game asks for assets by names that end so. Their bytes are WebP, which takes a quarter of the room.
std::string AssetNamed(const std::string& name) { return name + ".png"; }

// The figure puts an item's other pictures where the first one goes, middle on middle.
std::string EncodedAround(const PictureFile& first, const Picture& other) {
  if (other.width == 0) return EncodeWebp(Picture(0, 0, 1, 1));
  double x = first.x + first.width / 2.0, y = first.y + first.height / 2.0;
  auto reach = [](double middle, int from, int size) { return int(std::ceil(std::max(middle - from, from + size - middle))); };
  int half = reach(x, other.x, other.width), halfHeight = reach(y, other.y, other.height);
  int oddWidth = first.width % 2, oddHeight = first.height % 2;
  Picture centred(int(std::floor(x)) - half, int(std::floor(y)) - halfHeight, 2 * half + oddWidth, 2 * halfHeight + oddHeight);
  Lay(centred, other);
  return EncodeWebp(centred);
}

std::vector<PackedFile> FilesOf(const GameItem& item) {
  PictureFile picture = PictureOf(item);
  std::vector<PackedFile> files{{AssetNamed(item.Id()), picture.IsEmpty() ? EncodeWebp(Picture(0, 0, 1, 1)) : picture.bytes}};
  if (HasBack(item)) files.push_back({AssetNamed(item.Id() + "_back"), EncodedAround(picture, BackOf(item).Decoded())});
  if (HasMask(item)) files.push_back({AssetNamed(item.Id() + "_mask"), EncodedAround(picture, MaskOf(item).Decoded())});
  return files;
}

// One picture with all thumbnails, each in a square of its own.
std::vector<PackedFile> PackThumbnails(const std::string& name, const std::vector<const GameItem*>& items) {
  constexpr int gap = 2, step = thumbnailSide + 2 * gap;
  int columns = int(std::ceil(std::sqrt(items.size())));
  int rows = (int(items.size()) + columns - 1) / columns;
  Picture sheet(0, 0, columns * step, rows * step);
  std::string places;
  for (size_t i = 0; i < items.size(); ++i) {
    Picture thumbnail = ThumbnailOf(*items[i]);
    int left = int(i) % columns * step + gap, top = int(i) / columns * step + gap;
    thumbnail.x = left + (thumbnailSide - thumbnail.width) / 2;
    thumbnail.y = top + (thumbnailSide - thumbnail.height) / 2;
    Lay(sheet, thumbnail);
    places += (places.empty() ? "{" : ",") + JsonText("thumb/" + AssetNamed(items[i]->Id())).text + ":" +
              ListOf(std::vector{left, top, thumbnailSide, thumbnailSide}).text;
  }
  return {{AssetNamed(name), EncodeWebp(sheet)}, {name + ".json", places + "}"}};
}

struct Archive {
  std::string name;
  std::vector<const GameItem*> items;
  // The place in which a world's levels begin, for an archive that holds only that.
  std::string place = {};
  uint32_t checkSum = 0;

  std::vector<PackedFile> Files() const {
    if (!place.empty()) return {{AssetNamed(place), PictureOf(BackgroundNamed(place)).bytes}};
    std::vector<PackedFile> files;
    for (const GameItem* item : items)
      for (PackedFile& file : FilesOf(*item)) files.push_back(std::move(file));
    for (PackedFile& file : PackThumbnails(name, items)) files.push_back(std::move(file));
    return files;
  }
};

std::vector<Archive> AllArchives() {
  std::map<std::string, std::vector<const GameItem*>> byName;
  for (const GameItem& item : Catalogue()) byName[item.Archive()].push_back(&item);
  std::vector<Archive> archives;
  for (auto& [name, items] : byName) archives.push_back({.name = name, .items = std::move(items)});
  for (const World& world : Worlds()) archives.push_back({.name = DefaultPlaceArchive(world), .items = {}, .place = world.defaultPlace});
  return archives;
}

// What the first levels of each mode need is there before anything can be downloaded.
std::set<std::string> NeededAtFirst() {
  constexpr std::pair<Mode, int> beginnings[] = {{Mode::Single, 8}, {Mode::Multiplayer, 2}, {Mode::Superstar, 2}};
  std::set<std::string> needed;
  for (const auto& [mode, count] : beginnings)
    for (const GameLevel& level : Levels(mode))
      if (level.position < count) needed.insert(level.archives.begin(), level.archives.end());
  for (const World& world : Worlds()) needed.insert(DefaultPlaceArchive(world));
  return needed;
}

void WriteLists(const fs::path& folder, const std::vector<Archive>& archives, const std::set<std::string>& inApp) {
  std::vector<std::string> packed, onServer;
  for (const Archive& archive : archives) (inApp.contains(archive.name) ? packed : onServer).push_back(archive.name);
  WriteTable(folder, "AssetPackList", {{"list_to_stream", ListOf(packed)}, {"list_to_download", ListOf(onServer)}, {"list_to_update", ListOf(std::vector<int>())}});
  WriteTable(folder, "BundleInfoJSON/BundleInfoJSON_Android", {{"assetBundleInfoList", ListOf(archives, [](const Archive& archive) -> JsonText {
                                                                  return {{"Name", archive.name}, {"CRC", size_t(archive.checkSum)}, {"Version", "1"}};
                                                                })}});
}

}  // namespace

void MakeArchives(const Order& order) {
  fs::path inApp = order.folder / "packed", onServer = order.folder / "server";
  for (const fs::path& folder : {inApp, onServer}) fs::create_directories(folder);
  std::set<std::string> needed = NeededAtFirst();
  std::vector<Archive> archives = AllArchives();
  InParallel(archives.size(), [&](size_t i) {
    Archive& archive = archives[i];
    if (!order.Wants(archive.name)) return;
    bool isInApp = needed.contains(archive.name);
    archive.checkSum = WriteZip((isInApp ? inApp : onServer) / archive.name, archive.Files());
    fs::remove((isInApp ? onServer : inApp) / archive.name);
  });
  if (order.names.empty()) WriteLists(order.folder, archives, needed);
}
