#include "devtools/modeltools/LayoutStore.h"

#include <algorithm>
#include <memory>

#include "base/EnumNames.h"
#include "base/FieldTypes.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Jobs.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/data/Categories.h"
#include "core/data/GameVariables.h"
#include "core/helpers/JsonHelper.h"
#include "engine/Resources.h"
#include "platform/Files.h"

namespace Zelq::ModelTools {

using MyGame::Category;
using enum MyGame::Category;

namespace {

std::string FileNameOf(Category category) {
  return std::string(MyGame::GameVariables::GetCategoryName(category));
}

// What can't be read leaves the family as it is.
void Read(const std::string& folder, Category category, std::map<Category, OutfitDatas>& family) {
  OutfitDatas set;
  if (FromJson(set, Resources::Text(folder + FileNameOf(category)).value_or("")))
    family[category] = std::move(set);
}

}  // namespace

LayoutStore::LayoutStore() {
  for (const Category category : Categories::all) {
    Read("Outfit/", category, regular_);
    if (category == Addons || category == Crown)
      specialEvent_[category] = {};
    else
      Read("OutfitSpecialEvents/", category, category == Companion ? regular_ : specialEvent_);
  }
}

OutfitDatas* LayoutStore::GetOutfitData(Category category) {
  // Both families share their companions.
  Family& family = IsSpecialEvent() && category != Companion ? specialEvent_ : regular_;
  const auto found = family.find(category);
  return found == family.end() ? nullptr : &found->second;
}

OutfitInfo* LayoutStore::GetOutfitInfo(Category category, std::string_view outfitId) {
  OutfitDatas* set = GetOutfitData(category);
  return set ? FindBy(set->outfitLayerDatas, outfitId, &OutfitInfo::id) : nullptr;
}

void LayoutStore::SaveLayerData(Category category, std::string_view outfitId, int layer,
                                std::string_view layerName) {
  OutfitInfo* record = GetOutfitInfo(category, outfitId);
  if (!record) return;
  record->layerName = std::string(layerName);
  record->layer = layer;
}

void LayoutStore::SaveCoordinationData(Category category, std::string_view outfitId, Vec3 cordinate) {
  if (OutfitInfo* record = GetOutfitInfo(category, outfitId))
    record->AddorUpdateCordinates(NameOf(m_currentModel), cordinate);
}

Request<LayoutStore::Saving> LayoutStore::SaveAllOutfitDataJSON() {
  // Not the name of the folder that they are read from.
  const std::string folder = IsSpecialEvent() ? "OutfitSpecialEvent" : "Outfit";
  const auto saving = std::make_shared<Saving>(Saving{folder});
  for (const Category category : Categories::all) {
    Log(Format("{0} SAVE FOR: {1}", ToLower(NameOf(category)), NameOf(category)));
    const std::string file = FileNameOf(category) + ".txt";
    const OutfitDatas* set = GetOutfitData(category);
    if (!set) {
      saving->skipped.push_back(file);
      continue;
    }
    Files::Data().WriteLater(
        folder + "/" + file,
        [set = *set] { return ZelqPlugin::Utility::JsonHelper::FormatJson(ToJson(set)); },
        [saving, file](bool written) { written ? void(++saving->written) : saving->failed.push_back(file); });
  }
  const Request<Saving> request;
  Jobs::RunInOrder([] {}, [saving, request] { request.Finish(*saving); });
  return request;
}

int LayoutStore::GetSortOrder(Category category) {
  constexpr Category order[] = {
      Dress, Top,  Bottom, Bag, Shoes,        Accessory,       Jewellery,  Prop,       Beach,     Skintone,
      Hair,  Eyes, Lips,   BG,  InnerwearTop, InnerwearBottom, Wheelchair, Silhouette, Companion, Face};
  const Category* found = std::ranges::find(order, category);
  return found == std::end(order) ? 0 : static_cast<int>(found - order) + 1;
}

}  // namespace Zelq::ModelTools
