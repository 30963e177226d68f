#include "content/KnownArchive.h"

#include <algorithm>

#include <boost/crc.hpp>

#include "base/Find.h"
#include "content/EventHeaders.h"
#include "content/MoveContent.h"
#include "core/data/Categories.h"
#include "core/data/GameOutfits.h"
#include "engine/Resources.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/ModelDefaults.h"

namespace {

using Names = std::vector<std::string>;

void AddPicturesOf(const OutfitInfo& item, Names& pictures) {
  pictures.push_back(item.id);
  pictures.push_back(std::string(ItemId::WordOf(item.id)) + "_thumb_" + std::to_string(item.GetID()));
  if (!item.backItemImage.empty()) pictures.push_back(item.backItemImage);
  if (!item.maskCoordinationFrom.empty()) pictures.push_back(item.id + "_mask");
}

Names PicturesIn(const std::string& archive) {
  Names pictures;
  for (size_t category = 0; category < Categories::count; ++category)
    for (const OutfitInfo& item : GameOutfits(static_cast<MyGame::Category>(category)).outfitLayerDatas)
      if (item.assetBundleName == archive) AddPicturesOf(item, pictures);
  if (const auto places = Resources::Data<DefaultBGConfig>("DefaultBGConfig"))
    for (const DefaultBGConfig::BGData& place : places->datas)
      if (place.bundleName == archive) pictures.push_back(place.fileName);
  return pictures;
}

}  // namespace

KnownArchive::KnownArchive(const std::string& path) : name_(path.substr(path.rfind('/') + 1)) {
  const bool isHeader = path.starts_with(EventHeaders::Utility::SUB_FOLDER_NAME);
  checkSums_ = Resources::Text(isHeader ? "BundleInfoJSON/EH_BundleInfoJSON_Android"
                                        : "BundleInfoJSON/BundleInfoJSON_Android")
                   .value_or("");
  pictures_ = isHeader ? Names{name_} : PicturesIn(name_);
}

bool KnownArchive::IsServedBy(const AssetBundle& archive, const std::string& bytes) const {
  AssetBundleInfoJSON list;
  FromJson(list, checkSums_);
  const auto* own = FindBy(list.assetBundleInfoList, name_, &AssetBundleInfoJSON::AssetBundleInfo::Name);
  if (!own) return true;
  boost::crc_32_type sum;
  sum.process_bytes(bytes.data(), bytes.size());
  const auto isThere = [&](const std::string& picture) { return archive.Contains(picture); };
  return own->CRC == sum.checksum() || (!pictures_.empty() && std::ranges::all_of(pictures_, isThere));
}
