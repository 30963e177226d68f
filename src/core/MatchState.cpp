#include "core/MatchState.h"

#include <algorithm>
#include <functional>

#include "base/Find.h"
#include "base/Random.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "events/SetMode.h"
#include "state/facades/PlayerItems.h"
#include "wardrobe/ItemPriceConfig.h"

namespace {

bool IsTagged(std::string_view itemId, std::string_view tag) {
  const GameDatas& run = GameDatas::instance;
  const int level = GameDataManager::GetLevelOrder(run.GameMode, run.contestId);
  const auto& items = GameDataManager::GetTaggedItemsForLevel(level, run.GameMode, tag);
  return std::ranges::find(items, itemId) != items.end();
}

// Events may be newer than this version of the game, which can't show their newest clothes.
bool CanBeWorn(const EventData::BestScore& look) {
  return std::ranges::all_of(look.best, [](const std::string& item) {
    return item.empty() ||
           GameDataManager::GetOutfitInfo(MyGame::GameVariables::GetCategoryFromItemName(item), item);
  });
}

bool HasPrice(std::string_view itemId) {
  const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(
      MyGame::GameVariables::GetCategoryFromItemName(itemId), itemId);
  return price && price->currencyType != MyGame::CurrencyType::None;
}

bool IsPaidFor(std::string_view itemId, GameMode gameMode) {
  return PlayerItems::IsItemUnlockedByCoin(itemId, gameMode) && !PlayerItems::IsItemUnlockedByTicket(itemId);
}

template <class T>
T DrawUnused(std::span<const T> all, std::vector<int>& used) {
  if (all.empty()) return {};
  if (used.size() >= all.size()) used.clear();
  int index = 0;
  do index = Random::Below(0, static_cast<int>(all.size()));
  while (std::ranges::find(used, index) != used.end());
  used.push_back(index);
  return all[static_cast<size_t>(index)];
}

}  // namespace

// ---- What an item is to the level

bool MatchState::IsItemHot(std::string_view itemId) { return IsTagged(itemId, "Hot"); }
bool MatchState::IsItemPerfect(std::string_view itemId) { return IsTagged(itemId, "Perfect"); }

bool MatchState::IsItemLocked(std::string_view itemId, GameMode gameMode, bool isBot) {
  return (!isBot && PlayerItems::IsItemUnlockedByCoin(itemId, gameMode)) || HasPrice(itemId);
}

bool MatchState::IsItemRelevantLocked(std::string_view itemId, GameMode gameMode, bool isBot) {
  return IsTagged(itemId, "Relevant") && (isBot ? HasPrice(itemId) : IsPaidFor(itemId, gameMode));
}

bool MatchState::IsItemRelevantUnLocked(std::string_view itemId, GameMode gameMode) {
  return IsTagged(itemId, "Relevant") && !IsPaidFor(itemId, gameMode);
}

// ---- Opponents

void MatchState::InitBotBestScores(std::optional<size_t> place) {
  GameDatas& run = GameDatas::instance;
  const Mode& mode = SetMode::Of(run.GameMode) ? Mode::Played() : Mode::Of(GameMode::Multiplayer);
  const CatalogueRow row = mode.Row(mode.SelectedLevel());
  const EventData* level = FindBy(row.catalogue.m_eventDataList, row.id, &EventData::id);
  if (!level || level->bestScoreType.empty()) return;
  auto looks = level->bestScoreType;
  if (std::ranges::any_of(looks, CanBeWorn)) std::erase_if(looks, std::not_fn(CanBeWorn));
  if (!place) place = static_cast<size_t>(Random::Below(0, static_cast<int>(looks.size())));
  run.BotLook.clear();
  for (const std::string& item : looks[*place % looks.size()].best) {
    if (!item.empty() && !FindBy(run.BotLook, item, &Table::m_label)) run.BotLook.emplace_back(item);
  }
}

std::string MatchState::GenerateRandomBotName(std::span<const std::string_view> botUserNames) {
  return std::string(DrawUnused(botUserNames, botNameIndexList_));
}

SpritePointer MatchState::GenerateRandomBotImage(std::span<const SpritePointer> botUserImages) {
  return DrawUnused(botUserImages, botImageIndexList_);
}
