#include "core/data/GameVariables.h"

#include <algorithm>
#include <string>

#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/data/Categories.h"
#include "levels/Mode.h"

namespace MyGame {

namespace {

struct CategoryNames {
  std::string_view name, shortName, shortNameInLower;
  std::string_view key;  // as look-ups by name know it
  ItemCanvas canvas;
};

// In the order of the categories.
constexpr CategoryNames categories[] = {
    {"dress", "DRES", "dres", "dress", ItemCanvas::Dress},
    {"top", "TOPS", "tops", "top", ItemCanvas::Top},
    {"bottom", "PANT", "pant", "bottom", ItemCanvas::Bottom},
    {"shoes", "SHOE", "shoe", "shoes", ItemCanvas::Shoes},
    {"bag", "BAGS", "bags", "bag", ItemCanvas::Bag},
    {"hair", "HAIR", "hair", "hair", ItemCanvas::Hair},
    {"accessory", "ACCS", "accs", "accessory", ItemCanvas::Accessory},
    {"jewellery", "JWLS", "jwls", "jewellery", ItemCanvas::Jewellery},
    {"prop", "PROP", "prop", "prop", ItemCanvas::Prop},
    {"eyes", "EYES", "eyes", "eyes", ItemCanvas::Eyes},
    {"lips", "LIPS", "lips", "lips", ItemCanvas::Lips},
    {"bg", "BGS", "bgs", "bg", ItemCanvas::BG},
    {"skintone", "SKIN", "skin", "skintone", ItemCanvas::Skintone},
    {"swim", "BECH", "bech", "swim", ItemCanvas::Swim},
    {"innerwearTop", "", "", "innerweartop", ItemCanvas::InnerwearTop},
    {"innerwearBottom", "", "", "innerwearbottom", ItemCanvas::InnerwearBottom},
    {"wheelchair", "WHEELCHAIR", "wheelchair", "wheelchair", ItemCanvas::Wheelchair},
    {"silhouette", "SILT", "silt", "silhouette", ItemCanvas::Silhouette},
    {"companion", "COMP", "comp", "companion", ItemCanvas::Companion},
    {"face", "FACE", "face", "face", ItemCanvas::Face},
    {"addons", "ADDONS", "addons", "addons", ItemCanvas::Addons},
    {"crown", "CROWN", "crown", "crown", ItemCanvas::Crown},
    {"blush", "BLUSH", "blush", "blush", ItemCanvas::Blush},
};
static_assert(std::size(categories) == Categories::count, "each category has its names");

const CategoryNames* NamesOf(Category category) {
  const auto index = static_cast<size_t>(category);
  return category >= Category::Dress && index < std::size(categories) ? &categories[index] : nullptr;
}

const CategoryNames* FindByKey(std::string_view key) {
  for (const CategoryNames& each : categories) {
    if (each.key == key) return &each;
  }
  return nullptr;
}

struct Word {
  std::string_view text;
  Category category;
};

// The first one that an item's name contains decides: "innerweartop" stands before "top".
constexpr Word itemWords[] = {
    {"innerwearbottom", Category::InnerwearBottom},
    {"innerweartop", Category::InnerwearTop},
    {"silhouette", Category::Silhouette},
    {"wheelchair", Category::Wheelchair},
    {"accessory", Category::Accessory},
    {"companion", Category::Companion},
    {"jewellery", Category::Jewellery},
    {"skintone", Category::Skintone},
    {"bottom", Category::Bottom},
    {"addons", Category::Addons},
    {"beach", Category::Beach},
    {"dress", Category::Dress},
    {"shoes", Category::Shoes},
    {"crown", Category::Crown},
    {"eyes", Category::Eyes},
    {"face", Category::Face},
    {"hair", Category::Hair},
    {"lips", Category::Lips},
    {"prop", Category::Prop},
    {"swim", Category::Beach},
    {"bag", Category::Bag},
    {"top", Category::Top},
    {"bg", Category::BG},
    {"blush", Category::Blush},
};
static_assert(std::ranges::all_of(Categories::all,
                                  [](Category each) {
                                    return std::ranges::find(itemWords, each, &Word::category) !=
                                           std::end(itemWords);
                                  }),
              "items of each category can be told by their names");

// The same for the names; both orders are older than the newest categories, which stand first here.
constexpr std::string_view itemNames[] = {
    "wheelchair",   "silhouette",      "companion", "addons", "crown",     "blush", "face",
    "innerweartop", "innerwearbottom", "accessory", "bag",    "beach",     "swim",  "bg",
    "bottom",       "dress",           "eyes",      "hair",   "jewellery", "lips",  "prop",
    "shoes",        "skintone",        "top",
};

constexpr std::string_view languageNames[] = {
    "English",    "Francais", "Italiano",  "Espanol",    "Portuguese",  "Deutsche",
    "Indonesian", "Russian",  "Turkish",   "Japanese",   "Mandarin",    "TraditionalChinese",
    "Dutch",      "Finnish",  "Swedish",   "Vietnamese", "Arabic",      "Thai",
    "Norwegian",  "Korean",   "Ukrainian", "Kazakh",     "MalayBahasa", "Filipino",
    "Romanian",   "Polish",
};

}  // namespace

std::string_view GameVariables::GetCategoryName(Category category) {
  const CategoryNames* names = NamesOf(category);
  return names ? names->name : "";
}

std::string_view GameVariables::GetCategoryShortName(Category category, bool inUpper) {
  const CategoryNames* names = NamesOf(category);
  if (!names) return "";
  return inUpper ? names->shortName : names->shortNameInLower;
}

ItemCanvas GameVariables::GetCanvasByCategory(Category category) {
  const CategoryNames* names = NamesOf(category);
  return names ? names->canvas : ItemCanvas::Dress;
}

ItemCanvas GameVariables::GetCanvasByName(std::string_view categoryName) {
  const CategoryNames* names = FindByKey(categoryName);
  return names ? names->canvas : ItemCanvas::Dress;
}

Category GameVariables::GetCategoryByName(std::string_view categoryName) {
  if (categoryName == "beach") return Category::Beach;
  const CategoryNames* names = FindByKey(categoryName);
  return names ? static_cast<Category>(names - categories) : Category::Dress;
}

Category GameVariables::GetCategoryFromItemName(std::string_view itemName) {
  for (const Word& word : itemWords) {
    if (Contains(itemName, word.text)) return word.category;
  }
  return Category::Dress;
}

std::string_view GameVariables::GetCategoryNameFromItemName(std::string_view itemName) {
  for (const std::string_view name : itemNames) {
    if (Contains(itemName, name)) return name;
  }
  return "dress";
}

SubCategory GameVariables::GetSubCategoryByName(std::string_view categoryName) {
  int64_t value = 0;
  const bool known = !categoryName.empty() && EnumNames::Of<SubCategory>().Find(categoryName, value);
  return known ? static_cast<SubCategory>(value) : SubCategory::Casual;
}

bool GameVariables::IsSuperStarStduioTheme(SubCategory subCategory) {
  return subCategory >= SubCategory::PopQueen && subCategory <= SubCategory::StreetChic;
}

CharacterPose GameVariables::GetCharacterPoseByModelName(std::string_view modelName) {
  int64_t value = 0;
  const bool known = EnumNames::Of<CharacterPose>().Find(modelName, value);
  const auto pose = static_cast<CharacterPose>(value);
  return known && NameOf(pose) == modelName ? pose : CharacterPose::brd_a;
}

std::string_view GameVariables::GetLanguageName(Languages language) {
  const auto index = static_cast<size_t>(language);
  return index < std::size(languageNames) ? languageNames[index] : languageNames[0];
}

LevelType GameVariables::GetLevelTypeByLevelTypeName(std::string_view leveltype) {
  const std::string name = ToLower(leveltype);
  if (name == "upcycle") return LevelType::Upcycle;
  if (name == "makeup") return LevelType::Makeup;
  return LevelType::None;
}

std::string_view GameVariables::GetDefaultBG(GameMode gameMode, int level) {
  const CatalogueRow row = Mode::Of(gameMode).Row(level);
  const SubCategory theme = row.catalogue.SubCategory(row.id);
  return NameOf(theme == SubCategory::SpecialEvents ? SubCategory::Casual : theme);
}

}  // namespace MyGame
