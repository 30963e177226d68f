#include "wardrobe/OutfitDatas.h"

#include <algorithm>

#include "base/Find.h"
#include "wardrobe/ItemId.h"

int OutfitInfo::GetID() const { return ItemId::NumberOf(id); }

const Coordinates* OutfitInfo::GetCoordinates(std::string_view modelId) const {
  return FindBy(coordinatesList, modelId, &Coordinates::modelId);
}

void OutfitInfo::AddorUpdateCordinates(std::string_view modelId, Vec3 cordinate) {
  const auto found = std::ranges::find(coordinatesList, modelId, &Coordinates::modelId);
  if (found == coordinatesList.end())
    coordinatesList.push_back({std::string(modelId), cordinate});
  else
    found->cordinate = cordinate;
}

const OutfitInfo* OutfitDatas::GetOutfitInfo(std::string_view id) const {
  return FindBy(outfitLayerDatas, id, &OutfitInfo::id);
}

std::string OutfitDatas::GetAssetBundleName(std::string_view id) const {
  const OutfitInfo* info = GetOutfitInfo(id);
  return info ? info->assetBundleName : "";
}

void OutfitDatas::Update(std::string_view id, std::string_view layerName) {
  const auto found = std::ranges::find(outfitLayerDatas, id, &OutfitInfo::id);
  if (found != outfitLayerDatas.end() && !layerName.empty()) found->layerName = layerName;
}
void OutfitDatas::Update(std::string_view id, int layer) {
  const auto found = std::ranges::find(outfitLayerDatas, id, &OutfitInfo::id);
  if (found != outfitLayerDatas.end()) found->layer = layer;
}
