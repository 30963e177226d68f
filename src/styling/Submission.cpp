#include "styling/Submission.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <memory>

#include "analytics/catalogue/ResultEvents.h"
#include "base/Format.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameVariables.h"
#include "levels/Mode.h"
#include "platform/Files.h"
#include "platform/Pictures.h"
#include "results/LevelResult.h"
#include "results/ScoreCalculator.h"
#include "state/LateSave.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace Submission {

namespace {

using Game = ZelqGameConstants;

constexpr std::string_view pictureEnding = ".png.bytes";

// "QMST_32_8.5_2.png.bytes" is the second.
int64_t NumberOf(std::string_view picture) {
  picture.remove_suffix(pictureEnding.size());
  constexpr int64_t most = 1'000'000'000;
  return std::min(ParseWhole(picture.substr(picture.rfind('_') + 1)).value_or(0), most);
}

// With a point in every language, and no noughts at its end.
std::string Shortest(float score) {
  const long thousandths = std::lround(score * 1000);
  std::string text = Format("{0}.{1:D3}", thousandths / 1000, thousandths % 1000);
  text.erase(text.find_last_not_of('0') + 1);
  if (text.ends_with('.')) text.pop_back();
  return text;
}

template <class Flag>
void Achieve(const std::string& achievement, const Flag& flag) {
  ZelqPlugin::AchievementHandler::UnlockAchievement(achievement);
  flag = 1;
}

void Score(bool isDuel) {
  GameDatas& run = GameDatas::instance;
  run.myCurrentScore = ScoreCalculator::CalculateScoreV2(false);
  if (!isDuel) return;
  const DuelScores scores = Adjusted({run.myCurrentScore, ScoreCalculator::CalculateScoreV2(true)});
  run.myCurrentScore = scores.player;
  run.botScore = scores.bot;
}

// On a full disk it waits for room, as the level's prize does, and gets its number only then.
void Write(std::function<std::string()> name, std::function<std::string()> file) {
  const auto kept = std::make_shared<std::string>();
  Files::Data().WriteLater(
      name(), [=, file = std::move(file)] { return *kept = file(); },
      [=](bool written) {
        if (!written) SaveWhenThereIsRoom([=] { Write(name, [kept] { return *kept; }); });
      });
}

void Keep(Pixels picture) {
  if (picture.bytes.empty()) return;
  Write([folder = Mode::Played().photographs, level = ZelqPlayerState::SelectedEventID,
         score = Game::RoundOffScore()] { return creationName(folder, level, score); },
        [picture = std::move(picture)] { return Pictures::EncodePng(picture, Pictures::PngKind::Opaque); });
}

bool IsPreWedding(const std::string& eventType) { return Contains(ToLower(eventType), "prewedding"); }

void Count(bool isDuel) {
  const int submitted = ++Game::SubmitImageCounter;
  ++Game::LevelsPlayedPerSession;
  if (submitted >= 100) Achieve(Game::ZRQ_SUBMIT_100_DESIGNS, Game::AchievementSubmitHundredDesigns);
  if (submitted >= 10) Achieve(Game::ZRQ_SUBMIT_10_DESIGNS, Game::AchievementSubmitTenDesigns);
  if (isDuel)
    Achieve(Game::ZRQ_SUBMIT_ENTRY, Game::AchievementSubmitEntryFirstTime);
  else
    Achieve(Game::ZRQ_VOTE_FIRST_TIME, Game::AchievementVoteFirstTime);
  const CatalogueRow row = Mode::Played().Row(ZelqPlayerState::SelectedEventID);
  const std::string& theme = row.catalogue.EventType(row.id);
  PreWeddingAchievement(IsPreWedding(theme) ? theme : row.catalogue.Occasion(row.id),
                        ReportedLevel::InHand().name);
}

}  // namespace

DuelScores Adjusted(DuelScores scores) {
  constexpr float star = 10, most = 100;
  auto& [player, bot] = scores;
  if (player == bot) bot -= star;
  if (bot >= most + star) bot = most;
  player = std::ceil(std::min(player, most));
  bot = std::ceil(bot);
  // Whoever wins is seen to have more.
  while (bot > 0 && Game::ShownScore(player) == Game::ShownScore(bot)) bot -= star;
  return {player, std::max(bot, 0.0f)};
}

std::string GetOutFitIds(std::span<const MyGame::Category> offered, const EventInfo& look) {
  std::string ids;
  for (const MyGame::Category category : offered) {
    const int index = look.getDressIndex(category);
    if (index < 1) continue;
    const std::string name(MyGame::GameVariables::GetCategoryShortName(category, true));
    ids += Format("{0}{1}_{2:D3}", ids.empty() ? "" : ",", name, index);
  }
  return ids;
}

std::string creationName(std::string_view folder, int level, float score) {
  int64_t highest = 0;
  for (const std::string& picture : Files::Data().List(folder, pictureEnding))
    highest = std::max(highest, NumberOf(picture));
  return std::string(folder) + Format("/QMST_{0}_{1}_{2}", level, Shortest(score), highest + 1) +
         std::string(pictureEnding);
}

void PreWeddingAchievement(const std::string& eventType, const std::string& eventName) {
  constexpr size_t needed = 10;
  auto& levels = ScriptableObjectHolder::instance.PlayerStateScriptObj.PreweddingAchievemntList;
  const auto isThis = [&](const auto& level) {
    return level.EventType == eventType && level.EventName == eventName;
  };
  if (IsPreWedding(eventType) && std::ranges::none_of(levels, isThis))
    levels.push_back({eventType, eventName});
  if (levels.size() >= needed && !Game::AchievementLeaderBoardTopper)
    Achieve(Game::ZRQ_LEADERBOARD_TOPPER, Game::AchievementLeaderBoardTopper);
}

void HandIn(Pixels picture) {
  const MatchState& match = Zelq::GameManager::Instance();
  EventInfo& look = *match.currentPlayerEvent;
  const bool isDuel = Game::isMultiPlayerGameplay();

  LevelResult::UpdatePendingRewards();
  Score(isDuel);
  const Payout owed = LevelResult::PayoutOfLevelInHand();
  ZelqPlayerState::PendingReward = owed.Coins();
  ZelqPlayerState::PendingDiamonds = owed.Diamonds();
  Game::outfitID = GetOutFitIds(match.ItemCategory, look);
  // The compare screen still has to show a duel's look.
  if (!isDuel) look.setBackToDefault();
  const bool wasCompleted = look.isCracked;
  look.levelComplete(Game::RoundOffScore());
  Keep(std::move(picture));
  Count(isDuel);
  Mode::Played().BookSubmit(wasCompleted);  // last, for some modes save in it
  ZelqFireBaseEvents::SubmitLook(0, 0, static_cast<float>(Date::Now().SecondsSince(Game::levelStartTime)), 0,
                                 0);
}

}  // namespace Submission
