#include "minigames/hub/screens/MiniGameLevelSelect.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "ads/screens/PlayAndEarn.h"
#include "analytics/FirstTime.h"
#include "analytics/catalogue/RewardEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "home/screens/MainMenuScript.h"
#include "minigames/hub/screens/MiniGameSlot.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"

using Game = ZelqGameConstants;
using MyGame::CurrentMiniGame;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<MiniGameLevelSelect> type;

}  // namespace

Ref<MiniGameLevelSelect> MiniGameLevelSelect::Instance;

bool MiniGameLevelSelect::Open(GameScreen source, CurrentMiniGame game) {
  if (!Game::NetworkAvailable(true)) return false;
  Events::MinigamePopupSource = source;
  Game::OpenMiniGame = game != CurrentMiniGame::None;
  Game::currentMiniGame = game;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT, "");
  return true;
}

void MiniGameLevelSelect::ReturnFrom(std::string_view gameScene) {
  LevelLoader::UnloadAdditive(gameScene);
  if (Instance) LevelLoader::UnloadAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT, "");
}

void MiniGameLevelSelect::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::MiniGameLevelSelect, *this, &MiniGameLevelSelect::HandleDeviceBackButton);
  ZelqAdHelper::ToggleBanner(false);
}

void MiniGameLevelSelect::OnEnable() { Game::isMiniGame = true; }

void MiniGameLevelSelect::OnDisable() {
  Game::isMiniGame = Game::OpenMiniGame = false;
  Game::currentMiniGame = CurrentMiniGame::None;
}

void MiniGameLevelSelect::OnDestroy() {
  ZelqAdHelper::ActionType_STD.clear();
  ZelqAdHelper::ToggleBanner(true);
}

void MiniGameLevelSelect::OnStart() {
  Events::LogFreeRewardList(GameAction::shown, "minigame", "");
  if (IsFirstTime(ZelqPlayerState::FTUEMiniGame)) Events::LogFTUEFreeRewardList(GameAction::tap, "minigame");
  MakeEntries();
  PresentChildren(*buttonContainer, 0.3f, 0.04f);
}

void MiniGameLevelSelect::MakeEntries() {
  const auto add = [this](const Node& prefab) -> Node& {
    Node& entry = prefab.Clone(*buttonContainer);
    entry.SetActive(true);
    return entry;
  };
  const auto list = Resources::Data<GameListSO>(gameList);
  for (size_t i = 0; list && i < list->miniGames.size(); ++i)
    add(*miniGameButtonPrefabList.at(i)).Get<MiniGameSlot>()->InitMiniGameDetails(list->miniGames[i]);
  add(*m_moreGameComingSoon);
}

void MiniGameLevelSelect::ShowPlayAndEarn() {
  if (!playAndEarnPopup_) playAndEarnPopup_ = Resources::Instantiate("PlayAndEarnPopup", *popupParent);
  playAndEarnPopup_->Get<PlayAndEarn>()->Show(WordFor(Events::MinigamePopupSource));
}

void MiniGameLevelSelect::Leave(std::string_view button) {
  if (MainMenuScript::instance && !BackKey::IsTaken(BackRank::Profile))
    MainMenuScript::instance->ManageHomePageCounter();
  if (std::exchange(Game::accessedMiniGameFromStore, false))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
  LevelLoader::UnloadAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT);
  Events::LogFreeRewardList(GameAction::tap, "minigame", button);
}
