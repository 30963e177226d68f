#include "styling/MandatoryItems.h"

#include <algorithm>

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameVariables.h"
#include "levels/EventInfo.h"
#include "state/facades/TunedValues.h"

namespace MandatoryItems {

using MyGame::GameVariables;

static bool IsListed(MyGame::Category category, std::span<const std::string> names) {
  return std::ranges::find(names, GameVariables::GetCategoryName(category)) != names.end();
}

static std::vector<std::string> OfTheMode() {
  return TunedValues::GetMandatoryItems(GameDatas::instance.GameMode);
}

bool IsMandatory(MyGame::Category category) { return IsListed(category, OfTheMode()); }

bool IsStyled(MyGame::Category category, const EventInfo& look) { return look.getDressIndex(category) > 0; }

CategoryList Missing(std::span<const MyGame::Category> offered, std::span<const std::string> mandatory,
                     const EventInfo& look) {
  CategoryList missing;
  for (const MyGame::Category category : offered)
    if (IsListed(category, mandatory) && !IsStyled(category, look)) missing.push_back(category);
  return missing;
}

CategoryList Missing() {
  const MatchState& match = Zelq::GameManager::Instance();
  return Missing(match.ItemCategory, OfTheMode(), *match.currentPlayerEvent);
}

std::string Names(std::span<const MyGame::Category> categories) {
  std::string names;
  for (const MyGame::Category category : categories)
    names.append(names.empty() ? "" : ", ").append(GameVariables::GetCategoryName(category));
  return names;
}

}  // namespace MandatoryItems
