#include "gallery/LookMaker.h"

#include <algorithm>
#include <random>

#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/model/BodyPlaces.h"

namespace {

constexpr int looksPerTheme = 5;
// Levels with fewer kinds of items make plain looks.
constexpr size_t fewestCategories = 9;

using Names = std::vector<std::string>;

void PutOn(EventInfo& look, const std::string& id) {
  const MyGame::Category category = MyGame::GameVariables::GetCategoryFromItemName(id);
  look.setValues(category, ItemId::NumberOf(id));
  if (const OutfitInfo* info = GameDataManager::GetOutfitInfo(category, id))
    BodyPlaces::MakeRoomFor(look, category, *info);
}

bool IsOf(const std::string& id, std::string_view word) { return ItemId::WordOf(id) == word; }

// One thing on the head is enough.
bool IsForHead(const std::string& id) {
  const std::string place = GameDataManager::GetOutfitPlacement(MyGame::Category::Accessory, id);
  return place.starts_with("head") || place == "turban";
}

}  // namespace

LookMaker::LookMaker() {
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
    for (const EventData& level : GameDataManager::EventsContest(mode).m_eventDataList) {
      if (level.canvas.size() < fewestCategories || level.bestScoreType.empty()) continue;
      auto theme = std::ranges::find(themes_, level.type, &Theme::name);
      if (theme == themes_.end()) theme = themes_.insert(theme, {level.type, {}});
      theme->levels.push_back({mode, level.id});
    }
  }
}

int LookMaker::count() const { return static_cast<int>(themes_.size()) * looksPerTheme; }

MadeLook LookMaker::Make(int number) const {
  std::mt19937 chance(static_cast<unsigned>(number) * 7919 + 5);
  const auto any = [&](const auto& list) -> const auto& { return list[chance() % list.size()]; };

  const Theme& theme = themes_[static_cast<size_t>(number) % themes_.size()];
  const Level& level = any(theme.levels);
  const auto& levels = GameDataManager::EventsContest(level.mode).m_eventDataList;
  const EventData& data = *std::ranges::find(levels, level.id, &EventData::id);

  MadeLook look{
      theme.name, data.model, *AssetBundleLevelInfo::GetLevelInfoData(level.id + 1, level.mode), {}};
  for (const std::string& id : any(data.bestScoreType).best) PutOn(look.items, id);
  // Some of what is relevant lies in other levels' archives.
  const auto isAtHand = [&](const std::string& id) {
    const OutfitInfo* outfit =
        GameDataManager::GetOutfitInfo(MyGame::GameVariables::GetCategoryFromItemName(id), id);
    return outfit && std::ranges::count(look.level.assetBundleList, outfit->assetBundleName) > 0;
  };
  // A second jewel and a second accessory, if they go together.
  for (const std::string_view word : {"jewellery", "accessory"}) {
    Names more;
    for (const Names* items : {&data.hotItems, &data.relevantItems})
      std::ranges::copy_if(*items, std::back_inserter(more),
                           [&](const auto& id) { return IsOf(id, word) && !IsForHead(id) && isAtHand(id); });
    if (!more.empty() && chance() % 3 != 0) PutOn(look.items, any(more));
  }
  // Half of them keep their own colour, and nearly all others have a natural one.
  constexpr size_t naturalColors = 4;
  const auto& colors = HairColorConfiguration::OfTheGame().GetDefaultColorOptions();
  const bool isNatural = data.model == "male_a" || chance() % 6 != 0;
  if (chance() % 2 == 0 && colors.size() > naturalColors)
    look.hairColor = &colors[chance() % (isNatural ? naturalColors : colors.size())];
  return look;
}
