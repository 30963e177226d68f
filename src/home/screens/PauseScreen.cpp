#include "home/screens/PauseScreen.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "home/SideDoors.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "styling/StylingState.h"
#include "voting/VotingEventHandler.h"

namespace {

const ComponentType<PauseScreen> type;

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

constexpr const char* source = "pausescreen";
constexpr const char* replay = "pause_replay";

void ReportSinglePlayer() { Events::SelectSinglePlayerLevel("unlocked", replay); }
void ReportMultiplayer() { Events::SelectMPLevel("unlocked", replay); }
void ReportSuperstarStudio() { Events::SelectSuperstarStudioLevel(GameAction::tap, replay, "unlocked"); }
void ReportVoting() { Events::SelectVotingLevel(GameAction::tap, replay, "unlocked"); }

enum class Offline {
  FirstLevels,  // can be played without a network
  NoLevel,
  NoOpponent,  // the player is told that there is no network, not that more levels await
};

struct Ways {
  Offline offline;
  void (*reportReplay)() = nullptr;
  bool* clickedOn = nullptr;  // tells its list that the player has asked for it
  bool forgetsStartSource = false;
};
constexpr ByMode<Ways> ways{{Offline::FirstLevels, ReportSinglePlayer, &Game::clickedOnStyleDiary},
                            {Offline::NoOpponent, ReportMultiplayer, &Game::clickedOnStyleEvent},
                            {Offline::NoLevel, ReportSuperstarStudio},
                            {.offline = Offline::FirstLevels, .forgetsStartSource = true},
                            {Offline::NoLevel, ReportVoting, &Game::clickedOnVoting},
                            {.offline = Offline::FirstLevels, .forgetsStartSource = true}};

// False: the player has been told why not.
bool CanBePlayedNow(const Mode& mode) {
  const Offline offline = ways[mode.id].offline;
  if (offline == Offline::NoOpponent) return Game::NetworkAvailable(true);
  if (offline == Offline::FirstLevels && mode.Position() < ZelqPlayerState::GracePlay) return true;
  if (Game::NetworkAvailable(false)) return true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  return false;
}

void PlayAgain(Mode& mode) {
  mode.Select(std::max(mode.Position(), 0));
  if (mode.HasOpponent(mode.SelectedLevel())) GameManager::InitBotBestScores();
  if (const auto report = ways[mode.id].reportReplay) report();
  if (mode.id != GameMode::SinglePlayer) Game::LEVELSTARTSOURCE = replay;
  GameManager::Instance().StartLevel();
}

void GoHome() {
  Game::HomeButtonClicked = true;
  Events::MinigamePopupSource = GameScreen::ingame;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_IN_GAME);
}

void GoToTheList(const Mode& mode) {
  if (bool* clickedOn = ways[mode.id].clickedOn) *clickedOn = true;
  if (mode.id == GameMode::Voting)
    Zelq::Voting::VotingEventHandler::Instance().defaultTabLevelSelect = VotingLevelSelectTab::EVENTS;
  LevelLoader::LoadLevel(mode.listScene, Strings::SCENE_MAIN_MENU);
}

}  // namespace

void PauseScreen::OnCreate() {
  ZelqPlugin::IAP::InAppPurchase::OnIapPurchaseEvent.Add(*this, [this] { SetActivatePauseScreen(false); });
}

void PauseScreen::OnStart() {
  m_panel->node()
      .FindBelow("instagram")
      ->SetActive(GameDatas::instance.DynamicInstaButtonVisibilityData["pausescreen"].IsOn());
}

void PauseScreen::SetActivatePauseScreen(bool active) {
  for (ScreenPopup* question : {m_confirmReplay.get(), m_confirmLevelSelct.get()}) {
    if (question->IsShown()) return Answer(*question, "close_device_back_button");
  }
  if (active)
    m_panel->Show();
  else
    m_panel->Hide();
  if (active && !std::exchange(IAPDisplayed_, true)) pausePromo->ShowFreeGameReward();
  Game::isGamePaused = active;
  StylingState::SetShown(StylingPanel::Pause, active);
  ZelqAdHelper::ToggleBanner(!active);
}

void PauseScreen::OnBackButtonHandler() {
  Report("close_device_back_button", "back_button");
  SetActivatePauseScreen(false);
}

void PauseScreen::Report(std::string_view action, std::string_view buttonName) const {
  Events::LogPauseScreenDisplay(action, buttonName, pausePromo->DisplayOfferPackSku());
}

void PauseScreen::CloseBy(std::string_view buttonName) {
  Report("close", buttonName);
  SetActivatePauseScreen(false);
}

void PauseScreen::OnSettingButton() {
  Report("shown", "settings");
  SideDoors::OpenSettings(source, Strings::SCENE_IN_GAME);
}

void PauseScreen::OnInstagramBtnClick() {
  Game::Firebase_Event_No_Internet_Source = source;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_INSTAGRAM_SCREEN);
}

// ---- The questions

void PauseScreen::OnReplay() {
  Report("shown", "replay");
  m_confirmReplay->Show();
  ReportQuestion(*m_confirmReplay, "shown");
}

void PauseScreen::AskWhetherToLeave(bool forHome) {
  onClickHomeBtn_ = forHome;
  Report("shown", forHome ? "home" : "levelselect");
  m_confirmLevelSelct->Show();
  ReportQuestion(*m_confirmLevelSelct, "shown");
}

void PauseScreen::Answer(ScreenPopup& question, std::string_view action) {
  ReportQuestion(question, action);
  question.Hide();
}

void PauseScreen::ReportQuestion(const ScreenPopup& question, std::string_view action) const {
  Events::LogAbandonLevelDisplay(action, &question == m_confirmReplay.get() ? replay : WayOut(), "pause");
}

void PauseScreen::StartReplayLevel() {
  Game::IsLevelReplayed = true;
  if (GameManager::IsStartingLevel()) return;
  Events::LogAbandonLevel(source, "pause_levelrestart");
  ReportQuestion(*m_confirmReplay, "yes");
  if (CanBePlayedNow(Mode::Played())) PlayAgain(Mode::Played());
}

void PauseScreen::ShowLevelSelect() {
  // A replay that is on its way would come over the next screen.
  if (GameManager::IsStartingLevel()) return;
  Events::LogAbandonLevel(source, WayOut());
  ReportQuestion(*m_confirmLevelSelct, "yes");
  Events::LogHomeScreen("pause", onClickHomeBtn_ ? "select_home" : "select_level");

  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  GameManager::fromIngame = true;
  Game::isGamePaused = Game::isFirstLevelFtue = false;
  if (ways[Mode::Played().id].forgetsStartSource) Game::LEVELSTARTSOURCE.clear();
  if (onClickHomeBtn_)
    GoHome();
  else
    GoToTheList(Mode::Played());
}
