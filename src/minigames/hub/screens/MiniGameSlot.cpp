#include "minigames/hub/screens/MiniGameSlot.h"

#include "ads/ZelqAdHelper.h"
#include "ads/screens/PlayAndEarn.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/PuzzleEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/EnumNames.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/RewardSystem.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "voting/VotingEventHandler.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using MyGame::CurrentMiniGame;
using Zelq::DailyRewards::DailyRewardsManager;
using enum CurrentMiniGame;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<MiniGameSlot> type;

CurrentMiniGame GameNamed(std::string_view name) {
  int64_t value = 0;
  return EnumNames::Of<CurrentMiniGame>().Find(name, value) ? static_cast<CurrentMiniGame>(value) : None;
}

void EnterVoting() {
  Game::accessedMiniGameFromStore = false;  // there is no way back from there
  Zelq::Voting::VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING);
  Events::LogSelectContent("unlocked", Events::ChapterEventName(GameMode::Voting), "minigame",
                           Game::VotingPose, "tap");
}

}  // namespace

void MiniGameSlot::InitMiniGameDetails(const MiniGameSO& miniGame) {
  name_ = miniGame.name;
  game_ = GameNamed(name_);
  node().SetName(name_);
  m_backgroundImage->SetPicture(Resources::Sprite(miniGame.bgImage));
  TextLocalization::GetText(name_, m_gameName.get());
  TextLocalization::GetText(miniGame.description, m_gameDescription.get());
  if (game_ == play_and_earn) {
    node().SetActive(Player::RemoveAdsPurchased != 1);
    PlayAndEarn::OnPopupClose.Add(*this, &MiniGameSlot::OnPlayAndEarnClose);
    OnPlayAndEarnClose();
  }
  if (statusHandler) {
    statusHandler->onTimerUpdateUI.Add(*this, &MiniGameSlot::UpdateUI);
    statusHandler->UpdateUI();
  }
  ManageMiniGameRedirection();
}

void MiniGameSlot::UpdateUI(bool canShowTimer) {
  m_gameDescription->node().SetActive(!canShowTimer);
  m_PlayButton->SetActive(!canShowTimer);
}

void MiniGameSlot::OnPlayAndEarnClose() {
  onTickIcon->SetActive(*Player::CanShowIngameAds);
  offTickIcon->SetActive(!*Player::CanShowIngameAds);
}

// The screen was opened for this game.
void MiniGameSlot::ManageMiniGameRedirection() {
  if (!Game::OpenMiniGame || Game::currentMiniGame != game_) return;
  Game::OpenMiniGame = false;
  if (CanBePlayed()) OnMiniGameClicked();
}

bool MiniGameSlot::CanBePlayed() const {
  if (game_ == special_gift) return RewardSystem::instance && RewardSystem::instance->IsGiftWaiting();
  if (game_ == daily_reward) return DailyRewardsManager::IsRewardAvailable;
  return game_ != play_and_earn;
}

void MiniGameSlot::OnMiniGameClicked() {
  if (!m_gameDescription->node().activeSelf()) return;  // a countdown stands in its place
  if (game_ == play_and_earn) {
    MiniGameLevelSelect::Instance->ShowPlayAndEarn();
    return Events::LogFreeRewardList(GameAction::tap, name_, "play_and_earn");
  }
  Events::LogFreeRewardList(GameAction::tap, name_, "play");
  if (game_ == None || !Game::NetworkAvailable(true)) return;
  Game::currentMiniGame = game_;
  if (game_ != vote_n_win) ZelqAdHelper::isIngameTimeStarted = true;
  Events::LogDisplayMiniGame(GameAction::shown, name_, "");
  EnterGame();
}

void MiniGameSlot::EnterGame() const {
  const auto reportStart = [this] {
    Events::LogDisplayMiniGameGamePlay(GameAction::tap, name_, MiniGameStatus::start, name_);
  };
  const auto load = [](std::string_view scene) { LevelLoader::LoadLevelAdditive(scene, ""); };
  switch (game_) {
    case word_connect: return load(Strings::SCENE_MINI_GAME_WORD_CONNECT);
    case spot_the_difference:
      Events::LogMiniGameStartLevel(name_, 1);
      Events::LogDisplayMiniGameGamePlay_STD("tap", "start", "no",
                                             ZelqPlugin::STD::GetProgression().currentLevel, name_);
      return load(Strings::SCENE_MINI_GAME_STD);
    case spin_wheel:
    case scratch_card:
      reportStart();
      Events::LogMiniGameStartLevel(name_, 1);
      return load(statusHandler->game().names.scene);
    case special_gift: reportStart(); return load(Strings::SCENE_REWARDS);
    case daily_reward:
      reportStart();
      if (DailyRewardsManager::Instance) DailyRewardsManager::Instance->OpenDailyRewardPopUp();
      return;
    case vote_n_win: return EnterVoting();
    case play_and_earn:
    case None: return;
  }
}
