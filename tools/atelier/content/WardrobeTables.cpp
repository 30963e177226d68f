#include <algorithm>

#include "content/Drawings.h"
#include "content/Prices.h"
#include "content/TableFile.h"
#include "content/Tables.h"
#include "content/Worlds.h"
#include "models/Model.h"
#include "work/Workers.h"

namespace {

std::vector<const GameItem*> ItemsOf(std::string_view word) {
  std::vector<const GameItem*> items;
  for (const GameItem& item : Catalogue())
    if (item.category == word) items.push_back(&item);
  return items;
}

// What suits everything has no theme of its own.
std::string ThemeOf(const GameItem& item) {
  if (!item.exclusiveIn.empty()) return item.exclusiveIn;
  return item.theme == "Beauty" ? "Casual" : item.theme;
}

JsonText Row(const GameItem* item) {
  return {{"m_label", item->Id()},      {"m_category", ThemeOf(*item)},    {"m_scoreMap", item->Id()},
          {"m_character", item->model}, {"m_assetBundleTag", item->Tag()}, {"m_recycledFrom", item->madeFrom},
          {"m_sameAs", item->sameAs}};
}

bool HasTag(const GameItem& item, std::initializer_list<const char*> tags) {
  return std::ranges::any_of(tags, [&](const char* tag) { return std::ranges::count(item.tags, tag) > 0; });
}

// By this the figure knows what must make way for the item.
std::string LayerNameOf(const GameItem& item) {
  if (!item.item) return "";
  if (item.item->slot == Slot::Turban) return "turban";
  if (item.item->placement == "head_neck") return "hijabaccessory";
  if (item.item->placement == "head") return "headaccessory";
  if (item.category == "bottom")
    return HasTag(item, {"leggings", "slim", "cropped", "straight", "flared", "wide", "palazzo", "culottes",
                         "joggers", "harem", "cargo", "hotpants", "shorts", "bermuda", "bikers"})
               ? "bottom"
               : "skirt";
  if (item.category == "shoes" && HasTag(item, {"kneeboots", "boots", "wellingtons"})) return "longshoes";
  return "";
}

int LayerOf(const GameItem& item) {
  constexpr int underwear = 10;
  if (item.item) return ::LayerOf(item.item->slot);
  return item.category.starts_with("innerwear") ? underwear : 0;
}

JsonText Layout(const GameItem* item) {
  const PlaceOnFigure place = PlaceOf(*item);
  std::vector<std::string> models;
  if (item->category != "bg") models.push_back(item->model);
  if (item->category == "companion") models.push_back("comp_a");  // the figure that shows it
  return {{"id", item->Id()},
          {"layerName", LayerNameOf(*item)},
          {"layer", LayerOf(*item)},
          {"assetBundleName", item->Archive()},
          {"placement", item->item ? item->item->placement : ""},
          {"backItemImage", HasBack(*item) ? item->Id() + "_back" : ""},
          {"maskCoordinationFrom", item->item && item->item->hides ? item->Id() : ""},
          {"coordinatesList", ListOf(models, [&](const std::string& model) -> JsonText {
             return {{"modelId", model}, {"cordinate", {{"x", place.x}, {"y", place.y}, {"z", place.size}}}};
           })}};
}

JsonText PriceRow(const GameItem* item) {
  constexpr const char* currencies[] = {"None", "Coin", "Diamond", "Ticket"};
  const Cost cost = PriceOf(*item).value_or(Cost{Currency::None, 0});
  return {{"itemName", item->Id()},
          {"itemId", item->number},
          {"currencyTypeString", currencies[int(cost.currency) + 1]},
          {"currencyType", int(cost.currency)},
          {"currencyValue", cost.amount}};
}

int NumberOf(const GameCategory& category) {
  const auto found =
      std::ranges::find(GameCategories(), std::string_view(category.word), &GameCategory::word);
  return int(found - GameCategories().begin());
}

JsonText Prices() {
  const auto pricedOf = [](const GameCategory& category) {
    std::vector<const GameItem*> priced = ItemsOf(category.word);
    std::erase_if(priced, [](const GameItem* item) { return !IsLocked(*item); });
    return priced;
  };
  const std::span all = GameCategories();
  std::vector categories(all.begin(), all.end());
  std::erase_if(categories, [&](const GameCategory& category) { return pricedOf(category).empty(); });
  JsonText lists = ListOf(categories, [&](const GameCategory& category) -> JsonText {
    return {{"categoryString", Lower(category.name)},
            {"category", NumberOf(category)},
            {"lockedItemCategoryList", ListOf(pricedOf(category), PriceRow)}};
  });
  return {{"version", 1}, {"lockedItemCurrencyList", lists}};
}

// One entry for each colour of any hair: the natural ones are free.
// A colour is for one look: it costs a tenth of what stays hers, and one video.
JsonText ColourPrices() {
  const auto all = [](const char* entry) { return ListOf(std::vector{entry}); };
  return {{"type", all("0,0,0,0,1,1,1,1")},
          {"videoCount", all("0,0,0,0,1,1,1,1")},
          {"currencyType", all("0,0,0,0,0,0,0,0")},
          {"currencyAmount", all("0,0,0,0,50,80,100,120")}};
}

int FirstOf(std::string_view category, const Model& model, const std::string& drawing) {
  for (const GameItem& item : Catalogue())
    if (item.category == category && item.model == model.name && item.drawing == drawing) return item.number;
  return 0;
}

template <class Default>
JsonText ForAllModels(const char* datas, const Default& defaultOf) {
  return ListOf(Models(), [&](const Model& model) -> JsonText {
    const int number = defaultOf(model);
    return {{"model", NumberOfModel(model.name)},
            {"rangeValue", {{"low", number}, {"high", number + 1}}},
            {"defaultValue", number},
            {datas, ListOf(std::vector<int>())}};
  });
}

void WriteDefaults(const std::filesystem::path& folder) {
  WriteTable(folder, "DefaultInnerWearConfig",
             {{"defaultInnerWearInfos", ForAllModels("defaultInnerWearDatas", [](const Model& model) {
                 return FirstOf("innerweartop", model, "plain");
               })}});
  WriteTable(folder, "DefaultSkintoneConfig",
             {{"defaultSkintoneInfos", ForAllModels("defaultSkintoneDatas", [](const Model& model) {
                 return FirstOf("skintone", model, model.skin);
               })}});
  WriteTable(folder, "MakeupSkintoneConfig", {{"makeupSkintoneInfos", ListOf(std::vector<int>())}});
  WriteTable(folder, "DefaultBGConfig", {{"datas", ListOf(Worlds(), [](const World& world) -> JsonText {
                                            const std::string archive = DefaultPlaceArchive(world);
                                            return {{"themeName", world.number},
                                                    {"fileName", world.defaultPlace},
                                                    {"spriteAtlasName", archive},
                                                    {"bundleName", archive}};
                                          })}});
}

}  // namespace

void WriteWardrobe(const std::filesystem::path& folder) {
  for (const GameCategory& category : GameCategories()) {
    const std::vector<const GameItem*> items = ItemsOf(category.word);
    WriteTable(folder, std::string("Inventory/") + category.name,
               {{"tables", ListOf(items, Row)},
                {"inventoryFileName", category.word},
                {"category", NumberOf(category)}});
    const std::vector<JsonText> layouts = MapInParallel(items, Layout);
    WriteTable(folder, std::string("Outfit/") + category.table, {{"outfitLayerDatas", ListOf(layouts)}});
  }
  WriteTable(folder, "ItemPriceConfig", Prices());
  WriteTable(folder, "HairColorPurchase", ColourPrices());
  WriteDefaults(folder);
}
