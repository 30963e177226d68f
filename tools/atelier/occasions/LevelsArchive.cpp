#include <algorithm>

#include "content/LevelRows.h"
#include "models/Model.h"
#include "occasions/Contents.h"
#include "occasions/Makers.h"
#include "occasions/Pictures.h"
#include "work/Files.h"

namespace {

std::string Joined(const GameLevel::Items& items) {
  std::string ids;
  for (const GameItem* item : items) ids += (ids.empty() ? "" : ",") + item->Id();
  return ids;
}

JsonText Infos(const Occasion& occasion, const OccasionLevels& levels) {
  constexpr const char* modeNames[] = {"SP", "MP", "SSS"};
  constexpr size_t filtered = 16;  // up to "InnerwearBottom"
  JsonText infos;
  for (const OccasionLevel& each : levels) {
    JsonText info{{"Mode", modeNames[size_t(each.mode)]}, {"ActualLevel", each.base->id + 1}}, trays;
    // Where its archives hold more than the level shows.
    for (const GameCategory& category : GameCategories().first(filtered)) {
      const auto tray = std::ranges::find(each.level.trays, category.word, &GameLevel::Tray::category);
      if (tray == each.level.trays.end() || tray->category == DefaultCompanion().category) continue;
      const GameLevel::Items shown = each.Shown(*tray, occasion);
      const auto all = std::ranges::count_if(Catalogue(), [&](const GameItem& item) {
        return item.category == category.word && std::ranges::count(each.level.archives, item.Archive()) > 0;
      });
      if (std::ssize(shown) < all)
        AddMember(occasion.IsEvent() ? info : trays, Lower(category.name), IdsOf(shown));
    }
    if (!trays.text.empty()) AddMember(info, "Trays", trays);
    AddMember(infos, std::to_string(each.level.id + 1), info);
  }
  return infos;
}

int FirstOf(std::string_view category, const std::string& model, const std::string& drawing) {
  return std::ranges::find_if(Catalogue(),
                              [&](const GameItem& item) {
                                return item.category == category && item.model == model &&
                                       item.drawing == drawing;
                              })
      ->number;
}

// A table in an archive replaces the game's, so it holds all of its category.
void AddCollection(JsonText& data, Contents& contents, const Occasion& occasion,
                   const std::filesystem::path& art) {
  std::vector<std::string> layouts;
  std::vector<JsonText> inventories;
  for (const GameCategory& category : GameCategories()) {
    const auto isExclusive = [&](const GameItem& item) {
      return item.theme == occasion.collection && item.category == category.word;
    };
    if (std::ranges::none_of(Catalogue(), isExclusive)) continue;
    const std::string file = category.table + std::string(".json");
    layouts.push_back(contents.AddFile(file, ReadWhole(art / "Outfit" / file)));
    inventories.emplace_back().text = ReadWhole(art / "Inventory" / (category.name + std::string(".json")));
  }
  AddMember(data, "outfitDataLayerFiles", ListOf(layouts));
  AddMember(data, "m_inventoryConfigAll", ListOf(inventories));
}

void AddNewLevels(JsonText& data, Contents& contents, const Occasion& occasion,
                  const OccasionLevels& levels) {
  const auto ofAll = [&](const auto& make) {
    return ListOf(levels, [&](const OccasionLevel& each) { return make(each.level); });
  };
  AddMember(data, occasion.IsEvent() ? "m_specialEventsContest" : "challengeLevels",
            {{"m_eventDataList", ofAll(CatalogueRow)}});
  const JsonText tagged{{"Hot", ofAll([](const GameLevel& level) { return Joined(level.hot); })},
                        {"Perfect", ofAll([](const GameLevel& level) { return Joined(level.perfect); })},
                        {"Relevant", ofAll([](const GameLevel& level) { return Joined(level.relevant); })}};
  AddMember(data, "hotAndPerfect", contents.AddJson("hot_and_perfect", tagged));
  AddMember(data, "specialEventAssetBundleLevelInfoDataFile",
            contents.AddJson("archives", ofAll(ArchivesRow)));
  const JsonText wishes = ofAll(WishesRow);
  AddMember(data, "customerRequests", {{"customerRequestData_SE", {{"customerRequestList", wishes}}}});

  // New levels bring no hair, so the game's own prices of its colours hold.
  JsonText hair;
  for (const char* list : {"hairIds", "type", "videoCount", "currencyType", "currencyAmount"})
    AddMember(hair, list, ListOf(std::vector<int>()));
  AddMember(data, "hairPurchaseData", contents.AddJson("hair", hair));

  const Model& model = ModelNamed(levels.front().level.model);
  const int skin = FirstOf("skintone", model.name, model.skin),
            underwear = FirstOf("innerweartop", model.name, "plain");
  AddMember(data, "skintoneRange", Pair(skin, skin));
  AddMember(data, "innerwearRange", Pair(underwear, underwear));
}

std::string ObjectName(const Occasion& occasion) {
  if (occasion.IsEvent()) return "SpecialEventLevelData";
  return (occasion.id < 10 ? "Leveldata0" : "Leveldata") + std::to_string(occasion.id);
}

}  // namespace

std::string LevelsArchiveOf(const Occasion& occasion, const std::filesystem::path& art) {
  const OccasionLevels levels = LevelsOf(occasion);
  Contents contents;
  const JsonText headers = ListOf(levels, [&](const OccasionLevel& each) -> JsonText {
    const std::string name = "header_" + std::to_string(each.level.id);
    return {{"id", each.level.id}, {"eventHeaderBg", contents.AddPicture(name, HeaderOf(occasion, each))}};
  });
  const JsonText order{{"event_no", ListOf(levels, [](const OccasionLevel& each) { return each.level.id; })}};
  JsonText data{{"levels", headers},
                {"levlsInfo", contents.AddJson("levels", Infos(occasion, levels))},
                {"specialEventLevelOrderFile", contents.AddJson("order", order)},
                {"eventDesInfoBg", contents.AddPicture("info", PictureOf(occasion, View::Portrait))}};
  if (occasion.IsEvent()) {
    const JsonText coins{{"coin_multiplier_per_level", ListOf(std::vector(levels.size(), coinMultiplier))}};
    AddMember(data, "coinMultiplier", contents.AddJson("coins", coins));
  }
  AddNewLevels(data, contents, occasion, levels);
  if (occasion.origin == Origin::Exclusive) AddCollection(data, contents, occasion, art);
  contents.AddJson(ObjectName(occasion), data);
  return contents.Bytes();
}
