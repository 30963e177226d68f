#pragma once

#include <string_view>

#include "core/data/GameTypes.h"

// One bit for each category of items: content archives are chosen by them.
enum class ItemCanvas {
  None = 0,
  Accessory = 1,
  Bag = 2,
  Bottom = 4,
  Dress = 8,
  Hair = 16,
  Jewellery = 32,
  Prop = 64,
  Shoes = 128,
  Swim = 256,
  Top = 512,
  Eyes = 1024,
  Lips = 2048,
  BG = 4096,
  Skintone = 8192,
  InnerwearTop = 16384,
  InnerwearBottom = 32768,
  Wheelchair = 65536,
  Silhouette = 131072,
  Companion = 262144,
  Face = 524288,
  Addons = 1048576,
  Crown = 2097152,
  Blush = 4194304,
};

namespace MyGame {

// Items, themes, models and languages go by names in files and tables; this tells what each name means.
class GameVariables {
 public:
  // ---- Categories: "dress", "swim" for Beach, "innerwearTop"; none for None and Makeup
  static std::string_view GetCategoryName(Category category);
  static std::string_view GetCategoryShortName(Category category, bool inUpper);
  static ItemCanvas GetCanvasByCategory(Category category);
  // For the names in small letters; Dress for any other text.
  static ItemCanvas GetCanvasByName(std::string_view categoryName);
  static Category GetCategoryByName(std::string_view categoryName);

  // ---- Items carry their category in their names: "innerweartop_7", "hair_3"
  static Category GetCategoryFromItemName(std::string_view itemName);
  static std::string_view GetCategoryNameFromItemName(std::string_view itemName);

  // ---- Themes, models, languages, kinds of levels
  // In any case of letters; Casual for any other text.
  static SubCategory GetSubCategoryByName(std::string_view categoryName);
  static bool IsSuperStarStduioTheme(SubCategory subCategory);
  static CharacterPose GetCharacterPoseByModelName(std::string_view modelName);
  static std::string_view GetLanguageName(Languages language);
  static LevelType GetLevelTypeByLevelTypeName(std::string_view leveltype);
  // The theme whose background a level begins with, by the level's id.
  static std::string_view GetDefaultBG(GameMode gameMode, int level);
};

}  // namespace MyGame
