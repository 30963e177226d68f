#include <algorithm>
#include <map>
#include <string_view>

#include "GameTypes.h"
#include "content/Catalogue.h"
#include "content/Drawings.h"
#include "content/JsonText.h"
#include "content/Worlds.h"
#include "work/Files.h"
#include "work/Maker.h"

namespace {

namespace fs = std::filesystem;

struct NamedPicture {
  std::string name, archive;
};

// The pictures of one category, sorted by what their names say.
struct Shelf {
  std::vector<NamedPicture> items, maskItems, otherItems;

  void Add(const std::string& name, const std::string& archive) {
    auto& list = name.find("_mask") != name.npos   ? maskItems
                 : name.find("_back") != name.npos ? otherItems
                                                   : items;
    if (std::ranges::count(list, name, &NamedPicture::name) == 0) list.push_back({name, archive});
  }
};

// By the game's numbers of theme, model and category.
using Shelves = std::map<int, Shelf>;
using Tree = std::map<int, std::map<int, Shelves>>;

// The tool has no sets of these for events.
bool IsOnlyRegular(std::string_view category) { return category == "addons" || category == "crown"; }

std::vector<int> ThemesOf(const GameItem& item) {
  constexpr int casual = int(MyGame::SubCategory::Casual), events = int(MyGame::SubCategory::SpecialEvents);
  if (!item.exclusiveIn.empty()) {
    if (IsOnlyRegular(item.category)) return {events, WorldOf(item.exclusiveIn).number};
    return {events};
  }
  if (item.category == "skintone" || item.theme == "Casual") return {casual};
  if (item.theme != "Beauty") return {WorldOf(item.theme).number};
  std::vector<int> themes;
  for (const World& world : Worlds())
    if (world.model == item.model) themes.push_back(world.number);
  return themes;
}

void AddItem(Tree& tree, const GameItem& item, int category, const std::string& layouts) {
  const std::string id = item.Id();
  for (const int theme : ThemesOf(item)) {
    Shelf& shelf = tree[theme][NumberOfModel(item.model == "none" ? "brd_a" : item.model)][category];
    shelf.Add(id, item.Archive());
    shelf.Add(item.category + "_thumb_" + std::to_string(item.number), item.Archive());
    if (HasMask(item)) shelf.Add(id + "_mask", item.Archive());
    // The layouts know it without anything being drawn.
    if (layouts.find('"' + id + "_back\"") != layouts.npos) shelf.Add(id + "_back", item.Archive());
  }
}

JsonText Written(const std::vector<NamedPicture>& pictures) {
  return ListOf(pictures, [](const NamedPicture& each) -> JsonText {
    return {{"name", each.name}, {"archive", each.archive}};
  });
}

JsonText Written(const Shelves& shelves) {
  return ListOf(shelves, [](const auto& each) -> JsonText {
    return {{"category", each.first},
            {"items", Written(each.second.items)},
            {"maskItems", Written(each.second.maskItems)},
            {"otherItems", Written(each.second.otherItems)}};
  });
}

JsonText Written(const Tree& tree) {
  const auto model = [](const auto& each) -> JsonText {
    return {{"model", each.first}, {"toolsCategories", Written(each.second)}};
  };
  return ListOf(tree, [&](const auto& each) -> JsonText {
    return {{"theme", each.first}, {"toolsModelList", ListOf(each.second, model)}};
  });
}

void MakeAll(const fs::path& art) {
  Tree tree;
  for (const GameCategory& category : GameCategories()) {
    const std::string file = category.table + std::string(".json");
    const std::string layouts = ReadWhole(art / "Outfit" / file);
    // The exclusive event brings whole copies of the game's sets, and uses the game's own for the rest.
    if (!IsOnlyRegular(category.word)) WriteIfChanged(art / "OutfitSpecialEvents" / file, layouts);
    for (const GameItem& item : Catalogue())
      if (item.category == category.word)
        AddItem(tree, item, int(&category - GameCategories().data()), layouts);
  }
  const JsonText content{{"toolsItemsList", Written(tree)}};
  WriteIfChanged(art / "ToolsContentConfig.json", JsonText{{"toolsContent", content}}.text);
}

}  // namespace

int main(int argc, char** argv) {
  return RunMaker(argc, argv, "what the layout tool works on, into a folder that has the game's tables",
                  MakeAll);
}
