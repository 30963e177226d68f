#include "results/LevelResult.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "analytics/GAHelper.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "analytics/catalogue/StylingEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Random.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "levels/Mode.h"
#include "platform/SavedTogether.h"
#include "state/Wallet.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "voting/VotingEventHandler.h"

namespace {

using Game = ZelqGameConstants;
using MyGame::CurrencyType;
namespace Events = ZelqFireBaseEvents;

struct Titles {
  const char* stem;
  int count;
  std::string_view color;
};

Titles HandleScoreTitleLocalisationText(float score) {
  constexpr std::string_view green = "#449e16", red = "#e34729";
  if (score > 7) return {"new_SG7_", 3, green};
  if (score == 7) return {"new_SE7_", 2, green};
  return score >= 4 ? Titles{"new_SG4_", 3, red} : Titles{"new_SL4_", 3, green};
}

// Taking part is never paid in tickets.
Payout InitParticipationReward() {
  const auto& [currency, amount] = Zelq::Voting::VotingEventHandler::GetDefaultValues().participationReward;
  return {.rewardCoins = currency == CurrencyType::Coin ? amount : 0,
          .rewardDiamonds = currency == CurrencyType::Diamond ? amount : 0};
}

void UnlockAchievements(const LevelResult& result) {
  using ZelqPlugin::AchievementHandler;
  if (result.isDuelWon && ++Game::MultiplayerWinCounter > 9) {
    AchievementHandler::UnlockAchievement(Game::ZRQ_VOTE_10_DESIGNS);
    Game::AchievementMultiplayerWinTenTimes = true;
  }
  if (result.rules->isGreat(result.score) && !Game::AchievementScoredAboveEight) {
    AchievementHandler::UnlockAchievement(Game::ZRQ_SCORE_ABOVE_8);
    Game::AchievementScoredAboveEight = true;
  }
}

void ReportFirstResult(const Mode& mode) {
  struct First {
    bool* isDue;
    const char* event;
  };
  const ByMode<First> firsts{{&Game::canShowFtueEndLevel1_sp, "get_ftue_end_level_1_sp"},
                             {&Game::canShowFtueEndLevel1_mp, "get_ftue_end_level_1_mp"},
                             {&Game::canShowFtueEndLevel1_sss, "get_ftue_end_level_1_sss"},
                             {&Game::canShowFtueEndLevel1_se, "get_ftue_end_level_1_se"},
                             {&Game::VotingProgressInfo().canShowFtueEndLevel1_vf, "get_ftue_end_level_1_vf"},
                             {&Game::canShowFtueEndLevel1_sc, "get_ftue_end_level_1_sc"}};
  if (mode.id == GameMode::SinglePlayer && Game::FTUEEndLevel != 1) {
    Game::FTUEEndLevel = 1;
    Events::FTUE_Level("ftue_end_level", ReportedLevel::InHand(), GameAction::shown, true);
  }
  const First& first = firsts[mode.id];
  const std::string_view name =
      mode.id == GameMode::SuperstarStudio ? Events::SUPER_STAR_STUDIO : Events::CONTENTTYPE();
  if (std::exchange(*first.isDue, false)) Events::Send(first.event, {{"content_name", name}});
}

void ReportLook(const Mode& mode) {
  // Both count the levels before this one.
  if (mode.id == GameMode::SinglePlayer)
    GAHelper::UserProperty("style_diary_played", Game::FBOfflinePlayedLevelCount - 1);
  if (mode.id == GameMode::Multiplayer)
    GAHelper::UserProperty("events_played", Game::FBOnlinePlayedLevelCount - 1);
  Events::AssetSubmitLevel();
  Events::AssetRecycledSubmitLevel();
  Events::FreeAssetSubmit();
  for (const MyGame::Category category : Zelq::GameManager::Instance().ItemCategory) {
    if (category == MyGame::Category::Accessory) Events::ApplyAssetsAccessories();
    if (category == MyGame::Category::Jewellery) Events::ApplyAssetsJewelleries();
  }
}

void ReportPayout(const Payout& payout) {
  const auto seconds = static_cast<float>(Date::Now().SecondsSince(Game::levelStartTime));
  Events::SubmitLevel(payout.rewardCoins, payout.rewardDiamonds, seconds, payout.bonusCoins,
                      payout.bonusDiamonds);
  Events::GetApplyCompanionCharacter();
  Events::Screen("end_screen");
  Events::CurrencyEarned("levels", CurrencyType::Coin, payout.rewardCoins);
  Events::CurrencyEarned("levels", CurrencyType::Diamond, payout.rewardDiamonds);
}

// After it nothing is owed.
void Earn(int coins, int diamonds, bool isSilent) {
  Wallet::Earn({{CurrencyType::Coin, coins}, {CurrencyType::Diamond, diamonds}},
               [] { ZelqPlayerState::PendingReward = ZelqPlayerState::PendingDiamonds = 0; },
               {.toCloud = true, .isSilent = isSilent});
}

}  // namespace

const ResultRules ResultRules::usual{
    .bookStars = [](const LevelResult& won, Mode& mode) { mode.BookStars(StarsOf(won.score), true); },
    .isGreat = [](float score) { return score > 7; }};

Payout LevelResult::PayoutOfLevelInHand() {
  const GameDatas& run = GameDatas::instance;
  const Mode& mode = Mode::Played();
  if (mode.id == GameMode::Voting) return InitParticipationReward();
  const bool isDuelWon = Game::isMultiPlayerGameplay() && run.myCurrentScore > run.botScore;
  Payout payout = Payout::For(Game::RoundOffScore(), mode.CoinMultiplier(mode.Position()),
                              Game::RewardDiamondsPerScores, isDuelWon);
  if (isDuelWon && mode.id == GameMode::SpecialChallenge && Game::BonusMultiplier > 0)
    payout.bonusCoins = Saturated<int>(int64_t{Game::BonusMultiplier} * payout.rewardCoins);
  return payout;
}

void LevelResult::UpdatePendingRewards() {
  using Player = ZelqPlayerState;
  const int coins = Player::PendingReward, diamonds = Player::PendingDiamonds;
  if (coins > 0 || diamonds > 0) Earn(coins, diamonds, false);
}

LevelResult LevelResult::OfLevelInHand() {
  const GameDatas& run = GameDatas::instance;
  LevelResult result;
  result.position = Mode::Played().Position();
  result.score = Game::RoundOffScore();
  const bool isDuel = Game::isMultiPlayerGameplay();
  if (isDuel) result.botScore = run.botScore;
  result.isDuelWon = isDuel && run.myCurrentScore > run.botScore;
  result.payout = PayoutOfLevelInHand();
  const Titles titles = HandleScoreTitleLocalisationText(result.score);
  result.titleTextKey = titles.stem + std::to_string(Random::Between(1, titles.count));
  result.titleColor = titles.color;
  return result;
}

void LevelResult::Settle() const {
  const Preferences::OneSave step;
  Mode& mode = Mode::Played();
  if (rules->isReportedFirst) Events::LogDisplayEndScreen(GameAction::shown, "");
  Game::SetLastPlayedData(position + 1, mode.id);
  // A duel has booked them; where there is no opponent, there is nobody to lose to.
  if (!Game::isMultiPlayerGameplay()) rules->bookStars(*this, mode);
  mode.BookResult(StarsOf(score));
  UnlockAchievements(*this);

  Guarded("the reports of a result", [&] {
    ReportFirstResult(mode);
    Events::DisplayThemeEndText(theme, TextLocalization::Get(titleTextKey));
    if (!rules->isReportedFirst) Events::LogDisplayEndScreen(GameAction::shown, "");
    ReportPayout(payout);
    ReportLook(mode);
  });
  Earn(payout.Coins(), payout.Diamonds(), true);  // the screen itself tells of a full disk
}

void LevelResult::Multiply(int multiplier) {
  const Payout plain = payout;
  payout = plain.Times(multiplier);
  PayForVideo(plain.Times(multiplier - 1), payout, multiplier);
}

void LevelResult::PayForVideo(const Payout& paid, const Payout& told, int multiplier) {
  const int coins = told.Coins(), diamonds = told.Diamonds();
  GameDatas::video_count_source = "double_coin";
  Wallet::Earn({{CurrencyType::Coin, paid.Coins()}, {CurrencyType::Diamond, paid.Diamonds()}});
  Events::DoubleCoins();
  Events::RewardsByWatchVideo(GetPlacementID(), Events::VIDEO_WATCHED, coins, coins, diamonds, multiplier, "",
                              0);
  if (coins > 0) Events::CurrencyEarned("video", CurrencyType::Coin, coins);
  if (diamonds > 0) Events::CurrencyEarned("video", CurrencyType::Diamond, diamonds);
}

void LevelResult::Report(std::string_view event, GameAction action, std::string_view button,
                         int times) const {
  if (!rules->reportsItsSteps) return;
  const auto whole = [](float points) { return Saturated<int>(std::nearbyint(double{points} * 10) / 10); };
  Events::LogChapterEndscreenEvents(event, action, button, whole(GameDatas::instance.myCurrentScore),
                                    whole(botScore), Saturated<int>(int64_t{times} * payout.rewardCoins),
                                    Saturated<int>(int64_t{times} * payout.rewardDiamonds));
}

const char* LevelResult::GetPlacementID() {
  using Places = VideoPlacements;
  constexpr ByMode<const char*> placements{Places::REWARD_BOX_ID_SP,     Places::REWARD_BOX_ID_MP,
                                           Places::REWARD_BOX_ID_SSS,    Places::REWARD_BOX_ID_SE,
                                           Places::REWARD_BOX_ID_VOTING, Places::REWARD_BOX_ID_SC};
  return placements[GameDatas::instance.GameMode];
}
