#include <algorithm>
#include <iterator>
#include <map>
#include <set>

#include <zlib.h>

#include "AppVersion.h"
#include "backgrounds/Backgrounds.h"
#include "content/Drawings.h"
#include "content/Levels.h"
#include "content/TableFile.h"
#include "content/Worlds.h"
#include "packing/HeaderPictures.h"
#include "packing/Packing.h"
#include "packing/Thumbnails.h"
#include "packing/ZipFile.h"
#include "work/Files.h"
#include "work/Frame.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

// As the game asks for it.
const std::string serverFolder = "content/" + ContentFolder();

// How many levels of each mode can be played without a network.
constexpr int packedLevels[] = {12, 2, 1};

// A picture that is placed by another one's middle: this says where that middle lies on it.
struct Hung {
  std::string name;
  double x, y;
};

Hung HangOn(const std::string& name, const PictureFile& picture, const PictureFile& on) {
  const double x = on.x + on.width / 2.0 - picture.x, y = on.y + on.height / 2.0 - picture.y;
  return {name, x / picture.width, 1 - y / picture.height};
}

// All pictures of one item.
struct ItemPictures {
  std::vector<PackedFile> files;
  std::vector<Hung> hung;
  NamedPicture thumbnail;
};

ItemPictures PicturesOf(const GameItem* item) {
  const std::string id = item->Id();
  ItemPictures pictures;
  const PictureFile worn = PictureOf(*item);
  const auto add = [&](const std::string& name, const PictureFile& picture) {
    if (picture.IsEmpty()) return;
    pictures.files.push_back({name + ".webp", picture.bytes});
    if (name != id) pictures.hung.push_back(HangOn(name, picture, worn));
  };
  add(id, worn);
  if (HasBack(*item)) add(id + "_back", BackOf(*item));
  if (HasMask(*item)) add(id + "_mask", MaskOf(*item));
  pictures.thumbnail = {item->category + "_thumb_" + std::to_string(item->number), ThumbnailOf(*item)};
  return pictures;
}

// What an archive says of its pictures: where the small ones lie on the page that they share, and by which
// point those hang that aren't placed by their middle.
JsonText Contents(const Atlas& atlas, const std::vector<Hung>& hung) {
  JsonText places = ListOf(atlas.places, [](const Atlas::Place& each) -> JsonText {
    return {
        {"name", each.name}, {"x", each.x}, {"y", each.y}, {"width", each.width}, {"height", each.height}};
  });
  JsonText pivots = ListOf(hung, [](const Hung& each) -> JsonText {
    return {{"name", each.name}, {"x", each.x}, {"y", each.y}};
  });
  return {{"atlas", places}, {"pivots", pivots}};
}

struct PackedArchive {
  std::string name, bytes;
};

PackedArchive Pack(const std::string& name, std::vector<PackedFile> files, const Atlas& atlas,
                   const std::vector<Hung>& hung) {
  if (!atlas.page.empty()) files.push_back({name + ".webp", atlas.page});
  files.push_back({"contents.json", Contents(atlas, hung).text});
  return {name, Zipped(files)};
}

PackedArchive PackItems(const std::string& name, const std::vector<const ItemPictures*>& items) {
  std::vector<PackedFile> files;
  std::vector<Hung> hung;
  std::vector<NamedPicture> thumbnails;
  for (const ItemPictures* item : items) {
    files.insert(files.end(), item->files.begin(), item->files.end());
    hung.insert(hung.end(), item->hung.begin(), item->hung.end());
    thumbnails.push_back(item->thumbnail);
  }
  return Pack(name, std::move(files), MakeAtlas(thumbnails), hung);
}

// The archive's one picture is the page itself.
PackedArchive PackDefaultPlace(const World& world) {
  const PictureFile place = PictureOf(BackgroundNamed(world.defaultPlace));
  const Atlas atlas{.places = {{world.defaultPlace, 0, 0, place.width, place.height}}, .page = place.bytes};
  return Pack(DefaultPlaceArchive(world), {}, atlas, {});
}

std::vector<PackedArchive> MakeAll() {
  std::vector<const GameItem*> items;
  for (const GameItem& item : Catalogue()) items.push_back(&item);
  const std::vector<ItemPictures> pictures = MapInParallel(items, PicturesOf);
  std::map<std::string, std::vector<const ItemPictures*>> byArchive;
  for (size_t i = 0; i < items.size(); ++i) byArchive[items[i]->Archive()].push_back(&pictures[i]);

  const std::vector<std::pair<std::string, std::vector<const ItemPictures*>>> shelves(byArchive.begin(),
                                                                                      byArchive.end());
  std::vector<PackedArchive> archives =
      MapInParallel(shelves, [](const auto& shelf) { return PackItems(shelf.first, shelf.second); });
  std::ranges::move(MapInParallel(Worlds(), PackDefaultPlace), std::back_inserter(archives));
  return archives;
}

std::set<std::string> ArchivesOfFirstLevels() {
  std::set<std::string> names;
  for (Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      if (level.position >= packedLevels[size_t(mode)]) continue;
      names.insert(level.archives.begin(), level.archives.end());
      names.insert(DefaultPlaceArchive(WorldOf(level.line->theme)));
    }
  }
  return names;
}

void ForgetOthers(const fs::path& folder, const std::set<std::string>& names) {
  std::vector<fs::path> old;
  for (const fs::directory_entry& entry : fs::directory_iterator(folder))
    if (entry.is_regular_file() && !names.contains(entry.path().filename())) old.push_back(entry.path());
  for (const fs::path& file : old) fs::remove(file);
}

JsonText CheckSum(const PackedArchive& archive) {
  const auto* bytes = reinterpret_cast<const unsigned char*>(archive.bytes.data());
  const uLong sum = crc32(0, bytes, uInt(archive.bytes.size()));
  return {{"Name", archive.name}, {"CRC", size_t(sum)}, {"Version", "1"}};
}

// A header in the app is a plain picture; on the server it is an archive with this picture as its page.
void PackHeaders(const fs::path& art) {
  const fs::path app = art / headersInApp, server = art / serverFolder / "eventheaders";
  fs::create_directories(app);
  fs::create_directories(server);
  const std::vector<PictureFile> pictures =
      MapInParallel(Headers(), [](const Header& header) { return HeaderPicture(header); });
  std::vector<PackedArchive> archives;
  std::set<std::string> files;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const std::string name = Headers()[i].Name();
    const PictureFile& picture = pictures[i];
    if (Headers()[i].isPacked) {
      WriteIfChanged(app / *files.insert(name + ".webp").first, picture.bytes);
    } else {
      archives.push_back(Pack(name, {}, {{{name, 0, 0, picture.width, picture.height}}, picture.bytes}, {}));
      WriteIfChanged(server / *files.insert(name).first, archives.back().bytes);
    }
  }
  ForgetOthers(app, files);
  ForgetOthers(server, files);
  WriteTable(art, "BundleInfoJSON/EH_BundleInfoJSON_Android",
             {{"assetBundleInfoList", ListOf(archives, CheckSum)}});
}

}  // namespace

void PackArchives(const Order& order) {
  const std::vector<PackedArchive> archives = MakeAll();
  const std::set<std::string> first = ArchivesOfFirstLevels();
  const fs::path app = order.folder / "packed", server = order.folder / serverFolder;
  fs::create_directories(app);
  fs::create_directories(server);

  std::set<std::string> inApp, onServer;
  for (const PackedArchive& archive : archives) {
    const bool isFirst = first.contains(archive.name);
    if (isFirst) inApp.insert(archive.name);
    // The server has them all: a damaged one is fetched again.
    onServer.insert(archive.name);
    if (isFirst) WriteIfChanged(app / archive.name, archive.bytes);
    WriteIfChanged(server / archive.name, archive.bytes);
  }
  std::set<std::string> stay = inApp;
  stay.insert(std::begin(packedSets), std::end(packedSets));
  ForgetOthers(app, stay);
  ForgetOthers(server, onServer);
  std::erase_if(onServer, [&](const std::string& name) { return inApp.contains(name); });

  WriteTable(order.folder, "AssetPackList",
             {{"list_to_stream", ListOf(inApp)},
              {"list_to_download", ListOf(onServer)},
              {"list_to_update", ListOf(std::vector<std::string>())}});
  WriteTable(order.folder, "BundleInfoJSON/BundleInfoJSON_Android",
             {{"assetBundleInfoList", ListOf(archives, CheckSum)}});
  PackHeaders(order.folder);
}
