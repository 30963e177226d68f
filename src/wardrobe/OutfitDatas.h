#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

// Where an item sits on one model: x and y from the figure's own place, z its scale.
struct Coordinates {
  std::string modelId;
  Vec3 cordinate;
  FIELDS(modelId, cordinate)
};

// How an item is put on a figure.
struct OutfitInfo {
  std::string id;
  std::string layerName;  // what kind of thing it is to the figure: "turban", "headaccessory", "longshoes"
  int layer = 0;          // its drawing order
  std::string assetBundleName;
  std::string placement;             // of accessories and jewellery: "neck", "left_hand"
  std::string backItemImage;         // a second picture, drawn behind the figure
  std::string maskCoordinationFrom;  // the item whose place the mask takes
  std::vector<Coordinates> coordinatesList;
  FIELDS(id, layerName, layer, assetBundleName, placement, backItemImage, maskCoordinationFrom,
         coordinatesList)

  int GetID() const;
  // Null: it has no place of its own on that model.
  const Coordinates* GetCoordinates(std::string_view modelId) const;
  void AddorUpdateCordinates(std::string_view modelId, Vec3 cordinate);
};

// All items of a category.
struct OutfitDatas {
  std::vector<OutfitInfo> outfitLayerDatas;
  FIELDS(outfitLayerDatas)

  bool ContainsID(std::string_view id) const { return GetOutfitInfo(id) != nullptr; }
  const OutfitInfo* GetOutfitInfo(std::string_view id) const;
  std::string GetAssetBundleName(std::string_view id) const;
  void Update(std::string_view id, std::string_view layerName);
  void Update(std::string_view id, int layer);
};
