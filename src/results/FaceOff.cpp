#include "results/FaceOff.h"

#include <algorithm>

#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "levels/EventInfo.h"
#include "results/Scoring.h"
#include "state/facades/LookScores.h"
#include "state/facades/PlayCounters.h"

using Zelq::GameManager;
using ItemType = ZelqPlugin::Scoring::ItemType;

namespace {

using enum MyGame::Category;
constexpr MyGame::Category categorySequenceToAnimate[] = {Eyes,      Addons,    Crown, Lips, Blush, Hair,
                                                          Accessory, Jewellery, Prop,  Bag,  Dress, Beach,
                                                          Top,       Bottom,    Shoes, BG};

ItemType TypeOf(const std::string& item, bool isBot) {
  if (GameManager::IsItemPerfect(item)) return ItemType::PERFECT;
  if (GameManager::IsItemHot(item)) return ItemType::HOT;
  return GameManager::IsItemLocked(item, GameMode::Multiplayer, isBot) ? ItemType::LOCKED : ItemType::FREE;
}

}  // namespace

bool FaceOff::IsPlayerWin() { return GameDatas::instance.myCurrentScore > GameDatas::instance.botScore; }
bool FaceOff::IsBotWin() { return GameDatas::instance.myCurrentScore < GameDatas::instance.botScore; }

int FaceOff::ShownScore(bool isOpponentScore) {
  return Saturated<int>(isOpponentScore ? LookScores::RoundOffScoreForBot() : LookScores::RoundOffScore());
}

int FaceOff::GetScorePerItem(MyGame::Category category, bool isOpponentScore) {
  const MatchState& match = GameManager::Instance();
  const EventInfo* look = isOpponentScore ? match.currentOpponentEvent : match.currentPlayerEvent;
  const int index = look ? look->getDressIndex(category) : -1;
  if (index < 1) return 0;
  const std::string item = EventInfo::GetMultipleItemData(category, index);
  return GameManager::GetScoring(GameMode::Multiplayer).GetScorePerItem(item, TypeOf(item, isOpponentScore));
}

std::vector<MyGame::Category> FaceOff::CategoriesToAnimate() {
  std::vector<MyGame::Category> categories;
  for (const MyGame::Category category : categorySequenceToAnimate)
    if (std::ranges::count(GameManager::Instance().ItemCategory, category) > 0)
      categories.push_back(category);
  return categories;
}

std::vector<FaceOff::ScoreHolder> FaceOff::InitScoreHolder(bool isOpponentScore) {
  std::vector<ScoreHolder> scores;
  for (const MyGame::Category category : CategoriesToAnimate()) {
    if (const int score = GetScorePerItem(category, isOpponentScore); score > 0)
      scores.push_back({static_cast<float>(score) / 10, category});
  }
  return scores;
}

void FaceOff::CountDuel() {
  constexpr ByMode<bool> countsWins{true, true, true, false, false, false};
  ++PlayCounters::EventsParticipated;
  PlayCounters::TotalMultiplayerScore = PlayCounters::TotalMultiplayerScore + LookScores::RoundOffScore();
  if (countsWins[GameDatas::instance.GameMode] && !IsBotWin()) ++PlayCounters::TotalMultiplayerWin;
}

void FaceOff::Conclude() {
  const MatchState& match = GameManager::Instance();
  if (match.currentPlayerEvent) match.currentPlayerEvent->levelComplete(LookScores::RoundOffScore());
  for (EventInfo* look : {match.currentPlayerEvent, match.currentOpponentEvent})
    if (look) look->setBackToDefault();
}
