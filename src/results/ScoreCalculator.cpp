#include "results/ScoreCalculator.h"

#include <algorithm>

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "levels/EventInfo.h"
#include "levels/Mode.h"
#include "state/facades/PlayerItems.h"
#include "wardrobe/ItemPriceConfig.h"

using MyGame::Category;
using Zelq::GameManager;
using ItemType = ZelqPlugin::Scoring::ItemType;

namespace {

constexpr float highestScore = 100, scoreOfNothing = 10;
// One good piece doesn't make a look.
constexpr int fewestItems = 2;

bool HasPrice(std::string_view itemId) {
  const LockedItemCategory* price = GameManager::m_itemPriceConfig.GetItemCost(
      MyGame::GameVariables::GetCategoryFromItemName(itemId), itemId);
  return price && price->currencyType != MyGame::CurrencyType::None;
}

}  // namespace

ScoreCalculator::ScoreCalculator(bool isOpponentScore)
    : gameMode_(GameDatas::instance.GameMode), isOpponentScore_(isOpponentScore) {}

float ScoreCalculator::CalculateScoreV2(bool isOpponentScore) {
  GameManager& match = GameManager::Instance();
  match.InitUpdateCanvasScore();
  ScoreCalculator scorer(isOpponentScore);
  if (const EventInfo* look = isOpponentScore ? match.currentOpponentEvent : match.currentPlayerEvent)
    for (const Category category : match.ItemCategory) scorer.Count(*look, category);
  return scorer.Score();
}

ItemType ScoreCalculator::TypeOf(std::string_view itemId, GameMode gameMode, bool isBot) {
  const int level = GameDataManager::GetLevelOrder(gameMode, GameDatas::instance.contestId);
  const auto isAmong = [&](const GameDataManager::Names& items) {
    return std::ranges::find(items, itemId) != items.end();
  };
  if (isAmong(GameDataManager::GetPefectItemsForLevel(level, gameMode))) return ItemType::PERFECT;
  if (isAmong(GameDataManager::GetHotItemsForLevel(level, gameMode))) return ItemType::HOT;

  const bool isBought = PlayerItems::IsItemUnlockedByCoin(itemId, gameMode);
  if (isAmong(GameDataManager::getRelevantItemsForLevel(level, gameMode))) {
    const bool isPaidFor = isBought && !PlayerItems::IsItemUnlockedByTicket(itemId);
    if (isBot ? HasPrice(itemId) : isPaidFor) return ItemType::RELEVANTLOCKED;
    if (!isPaidFor) return ItemType::RELEVANTUNLOCKED;
  }
  return (isBought && !isBot) || HasPrice(itemId) ? ItemType::LOCKED : ItemType::FREE;
}

void ScoreCalculator::Count(const EventInfo& look, Category category) {
  const int index = look.getDressIndex(category);
  if (category == Category::Skintone || index == 0 || index == -1) return;
  const std::string item = EventInfo::GetMultipleItemData(category, index);
  if (PlayerItems::IsItemUnlockedByCoin(item, gameMode_)) GameManager::Instance().CLOSET_ITEM = 1;

  const bool wearsSeveral =
      !isOpponentScore_ && (category == Category::Accessory || category == Category::Jewellery);
  if (!wearsSeveral) return ManageAppliedCount(item, category);
  for (const auto& [place, worn] : category == Category::Accessory ? look.GetAccList() : look.GetJwlList())
    if (worn >= 1) ManageAppliedCount(EventInfo::GetMultipleItemData(category, worn), category);
}

void ScoreCalculator::ManageAppliedCount(const std::string& applied_Item, Category category) {
  const ItemType type = TypeOf(applied_Item, gameMode_, isOpponentScore_);
  applied_.Add(type);
  const int perScore = GameManager::GetScoring(gameMode_).GetScorePerItem(applied_Item, type);
  GameManager::Instance().UpdateCanvasScore(category, perScore);
}

float ScoreCalculator::Score() const {
  const int position = Mode::Of(gameMode_).Position();
  ZelqPlugin::Scoring::Counts items = applied_;
  items.all = std::max(items.all, fewestItems);
  const float raw = GameManager::GetScoring(gameMode_).GetScore(position + 1, items);
  const float multiplier = GameDataManager::GetScoreMultiplier(position, gameMode_);
  const float score =
      std::min((raw == 0 ? scoreOfNothing : raw * 10) * (multiplier == 0 ? 1 : multiplier), highestScore);
  if (!isOpponentScore_) return score;
  const float handicap = GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(position);
  return handicap > 0 && handicap < 1 ? score * handicap : score;
}
