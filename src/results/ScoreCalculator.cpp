/*
 * Turns the look of the player or the opponent into a score of at most 100. CalculateScoreV2 walks
 * the item categories with a short-lived scorer: Count picks the pieces that matter,
 * ManageAppliedCount sorts each by kind and adds it to the counts, and Score works from those
 * counts alone. On the way it writes to the shared GameManager, so the resets there come before
 * the counting.
 */
#include "results/ScoreCalculator.h"

#include <algorithm>

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "levels/EventInfo.h"
#include "levels/Mode.h"
#include "state/facades/PlayerItems.h"

using MyGame::Category;
using Zelq::GameManager;
using ItemType = ZelqPlugin::Scoring::ItemType;

namespace {

constexpr float highestScore = 100, scoreOfNothing = 10;
// One good piece doesn't make a look.
constexpr int fewestItems = 2;

}  // namespace

ScoreCalculator::ScoreCalculator(bool isOpponentScore)
    : gameMode_(GameDatas::instance.GameMode), isOpponentScore_(isOpponentScore) {}

float ScoreCalculator::CalculateScoreV2(bool isOpponentScore) {
  GameManager& match = GameManager::Instance();
  // The opponent's pieces are never recorded as applied items, so judging the opponent must leave
  // the player's record alone.
  if (!isOpponentScore) match.ResetModelAppliedItem();
  match.InitUpdateCanvasScore();
  ScoreCalculator scorer(isOpponentScore);
  if (const EventInfo* look = isOpponentScore ? match.currentOpponentEvent : match.currentPlayerEvent)
    for (const Category category : match.ItemCategory) scorer.Count(*look, category);
  match.UpdateAllItemsList();
  return scorer.Score();
}

ItemType ScoreCalculator::TypeOf(std::string_view itemId, GameMode gameMode, bool isBot) {
  // The first match wins, so the order is a ranking: an item that is both hot and locked counts as
  // HOT.
  if (GameManager::IsItemPerfect(itemId)) return ItemType::PERFECT;
  if (GameManager::IsItemHot(itemId)) return ItemType::HOT;
  if (GameManager::IsItemRelevantLocked(itemId, gameMode, isBot)) return ItemType::RELEVANTLOCKED;
  if (GameManager::IsItemRelevantUnLocked(itemId, gameMode)) return ItemType::RELEVANTUNLOCKED;
  return GameManager::IsItemLocked(itemId, gameMode, isBot) ? ItemType::LOCKED : ItemType::FREE;
}

void ScoreCalculator::Count(const EventInfo& look, Category category) {
  const int index = look.getDressIndex(category);
  const std::string item = EventInfo::GetMultipleItemData(category, index);
  if (category == Category::Skintone && !isOpponentScore_)
    GameManager::Instance().InitModelAppliedItem(item, category);
  // Skintone is recorded for the player but not scored. An index of 0 or -1 ends the category
  // here, before the lists of several pieces are read.
  if (category == Category::Skintone || index == 0 || index == -1) return;
  if (PlayerItems::IsItemUnlockedByCoin(item, gameMode_)) GameManager::Instance().CLOSET_ITEM = 1;

  const bool wearsSeveral = !isOpponentScore_ && Categories::IsWornSeveralTimes(category);
  if (!wearsSeveral) return ManageAppliedCount(item, category);
  for (const auto& [place, worn] : category == Category::Accessory ? look.GetAccList() : look.GetJwlList())
    if (worn >= 1) ManageAppliedCount(EventInfo::GetMultipleItemData(category, worn), category);
}

void ScoreCalculator::ManageAppliedCount(const std::string& applied_Item, Category category) {
  if (!isOpponentScore_) GameManager::Instance().InitModelAppliedItem(applied_Item, category);
  const ItemType type = TypeOf(applied_Item, gameMode_, isOpponentScore_);
  applied_.Add(type);
  // This figure goes only to the category's canvas score. Score draws afresh from the counts, so
  // the canvas scores need not add up to the total.
  const int perScore = GameManager::GetScoring(gameMode_).GetScorePerItem(applied_Item, type);
  GameManager::Instance().UpdateCanvasScore(category, perScore);
}

float ScoreCalculator::Score() const {
  const int position = Mode::Of(gameMode_).Position();
  ZelqPlugin::Scoring::Counts items = applied_;
  // This raises what is expected, not what was earned: a lone piece worth 6 against a target of 6
  // gives 6 / 12 * 10 = 5.
  items.levelItems = std::max(items.levelItems, fewestItems);
  const float raw = GameManager::GetScoring(gameMode_).GetScore(position + 1, items);
  const float multiplier = GameDataManager::GetScoreMultiplier(position, gameMode_);
  // The cap comes before the handicap: raw 8 at multiplier 1.5 makes 120, cut to 100, and an
  // opponent with handicap 0.5 gets 50, not 60.
  const float score =
      std::min((raw == 0 ? scoreOfNothing : raw * 10) * (multiplier == 0 ? 1 : multiplier), highestScore);
  if (!isOpponentScore_) return score;
  const float handicap = GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(position);
  return handicap > 0 && handicap < 1 ? score * handicap : score;
}
