#include "results/screens/EndScreenNavigation.h"

#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "ads/offers/PromotedGames.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "content/AssetBundleDownloader.h"
#include "content/Twirlocaching.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "events/SetMode.h"
#include "home/SideDoors.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "platform/Device.h"
#include "results/screens/FastTrackModeHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/popups/OnlineCheck.h"
#include "voting/VotingEventHandler.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

const ComponentType<EndScreenNavigation> type;

struct Way {
  // What the list, and later the home screen, read of where the player comes from.
  bool *clicked, *doOpen;
  bool hasListButton, hasReplay;
};
constexpr ByMode<Way> waysOf{
    {&Game::clickedOnStyleDiary, &GameManager::doOpenStyleDiary, true, true},
    {&Game::clickedOnStyleEvent, &GameManager::doOpenStyleEvent, true, true},
    {&Game::clickedOnSuperStarStudio, &GameManager::doOpenSuperStarStudio, true, true},
    {&Game::clickedOnSpecialEvent, &GameManager::doOpenSpecialEvents, false, true},
    {&Game::clickedOnVoting, &GameManager::doOpenVoting, true, false},
    {&Game::clickedOnSpecialChallenge, &GameManager::doOpenSpecialChallenge, false, true}};

GameDatas& Run() { return GameDatas::instance; }

// Offline the player is told so, unless the level is among the first ones and the mode lets her play those.
bool MayPlay(const Mode& mode, int position) {
  if (mode.id == GameMode::Multiplayer) return Game::NetworkAvailable(true);
  const bool isGracePlay = mode.id != GameMode::SuperstarStudio && position < ZelqPlayerState::GracePlay;
  if (isGracePlay || Device::IsOnline()) return true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  return false;
}

void ForgetWaysIn() {
  Game::ResetAllClickedOnValue(false);
  GameManager::ResetAllDoOpenValue();
}

void ReportLeaving(std::string_view select, std::string_view chapter, const LevelResult& result) {
  Events::Send("home_level", {{"select", select},
                              {"chapter_name", chapter},
                              When(Run().GameMode != GameMode::SpecialChallenge ||
                                       (result.rules->tellsChallengesLevel && select == "home"),
                                   {{"level", result.position + 1}}),
                              {"source", "levelend"},
                              Events::LevelNameAlways});
}

}  // namespace

void EndScreenNavigation::CountFrom(const LevelResult& result) {
  result_ = result;
  played_ = Run().GameMode;
}

void EndScreenNavigation::Show(const LevelResult& result) {
  CountFrom(result);
  const Twirlocaching::Creative creative = Twirlocaching::showTwirlo();
  twirloImage->Show(creative.file);
  twirloClickURL_ = creative.clickUrl;
  const Way& way = waysOf[Run().GameMode];
  m_levelSelectButton->SetActive(way.hasListButton);
  m_replayButton->SetActive(way.hasReplay);
  ways->SetActive(true);
  LevelLoader::OnSceneLoadedAction.Add(*this, [this](const std::string& scene) {
    if (scene == Strings::SCENE_ASSET_DOWNLOADER) DisableLoadingPatch();
  });
  AssetBundleDownloader::DisableLoadPatchEvent.Add(*this, &EndScreenNavigation::DisableLoadingPatch);
}

bool EndScreenNavigation::IsLeaving() const { return hasLeft_ || GameManager::IsStartingLevel(); }

// ---- Into a level

void EndScreenNavigation::Launch(std::string_view source) {
  Game::LEVELSTARTSOURCE = source;
  if (Game::isMultiPlayerGameplay()) GameManager::InitBotBestScores();
  loadingPatch->SetActive(true);
  GameManager::Instance().StartLevel([self = Ref(*this)](bool ready) {
    if (!self) return;
    self->hasLeft_ = ready;
    self->loadingPatch->SetActive(ready);
    if (!ready) self->KeepLevel();
  });
}

// What is told on this screen is of its own level again.
void EndScreenNavigation::KeepLevel() { Mode::Of(played_).Select(result_.position); }

// The notice still speaks of the level that was wished for.
Routine EndScreenNavigation::KeepLevelAfterNotice() {
  co_await NextFrame();
  co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_NO_INTERNET); });
  KeepLevel();
}

void EndScreenNavigation::OnClickNextButton() {
  if (IsLeaving()) return;
  Events::LogDisplayEndScreen(GameAction::tap, "next_level_button");
  // Before another level is in hand.
  result_.Report("chapter_endscreen_2", GameAction::tap, "next");
  Game::IsLevelReplayed = false;
  const GameMode mode = Mode::Played().id;
  const int next = result_.position + 1;
  if (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer) StartNextOpenLevel(next);
  if (mode == GameMode::SuperstarStudio) StartNextSSSLevel(next);
  if (SetMode::Of(mode)) {
    Events::SECarouselSource = GameScreen::none;
    LoadSpecialEventNextLevel();
  }
  if (mode == GameMode::Voting) LoadVotingNextLevel(next);
}

void EndScreenNavigation::StartNextOpenLevel(int position) {
  const Mode& mode = Mode::Played();
  if (Game::FastTrackToggle == 1 && position < mode.MaxLevel()) {
    if (MayPlay(mode, position)) FastTrackModeHandler::StartUnlockedMode(*this, mode.id, position);
  } else if (mode.id == GameMode::SinglePlayer) {
    StartNextSPLevel(position);
  } else {
    StartNextMPLevel(position);
  }
}

void EndScreenNavigation::StartNextSPLevel(int position) {
  Mode& mode = Mode::Of(GameMode::SinglePlayer);
  if (!MayPlay(mode, position)) return;
  if (position >= mode.MaxLevel()) return LoadLevelList();
  mode.Select(position);
  Launch("sp_levelend");
}

void EndScreenNavigation::StartNextMPLevel(int position) {
  Mode& mode = Mode::Of(GameMode::Multiplayer);
  if (position >= mode.MaxLevel()) return LoadLevelList();
  mode.Select(position);
  ForgetWaysIn();
  ZelqPlayerState::IsFirstStyleEvent = false;
  GameManager::fromIngame = Game::clickedOnStyleEvent = true;
  GameManager::m_chapterUnlockHandler_MP.ProgressData().m_levelSelectFtueShown = true;
  const bool isFirst = position == 0;  // the duels have just opened
  constexpr const char* source = "mp_unlock_by_sp_levels_played";
  Events::SelectMPLevel("unlocked", source);
  if (isFirst) Events::DisplayFTUELevelInfoMP();
  if (MayPlay(mode, position)) return Launch(source);
  Start(KeepLevelAfterNotice());
}

void EndScreenNavigation::StartNextSSSLevel(int position) {
  Mode& mode = Mode::Of(GameMode::SuperstarStudio);
  auto& batches = SuperStarStudioUnlockHandler::Instance;
  if (!MayPlay(mode, position)) return;
  if (position >= mode.MaxLevel()) return LoadLevelList();
  if (batches.IsSuperStarStudioLevelLocked(position + 1)) {
    Events::LogSelectContent("locked", Events::ChapterEventName(mode.id), "", Game::SuperStarStudioPos,
                             "tap");
    return LevelLoader::ReplacePopup(Strings::POPUP_SUPERSTARSTUDIO_LevelLock_LevelEnd);
  }
  mode.Select(position);
  Events::SelectSuperstarStudioLevel(GameAction::tap, "sss_levelend", "unlocked");
  batches.HideNotification();
  Launch("sss_levelend");
}

void EndScreenNavigation::LoadVotingNextLevel(int position) {
  constexpr const char* source = "vf_levelend";
  Mode& mode = Mode::Of(GameMode::Voting);
  Game::LEVELSTARTSOURCE = source;
  if (position >= mode.MaxLevel()) return LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
  Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEventsBUD("vf_levelend_next");
  if (!Game::NetworkAvailable(true)) return;
  mode.Select(position);
  Launch(source);
}

void EndScreenNavigation::LoadMPNextLevel() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  Mode& mode = Mode::Of(Run().GameMode = GameMode::Multiplayer);
  if (mode.LevelsPlayed() >= mode.MaxLevel()) return LoadLevelList();
  mode.Select(mode.LevelsPlayed());
  ForgetWaysIn();
  ZelqPlayerState::IsFirstStyleEvent = false;
  Launch("sp_levelend");
}

void EndScreenNavigation::LoadStyleDiaryNextLevel() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  Run().GameMode = GameMode::SinglePlayer;
  StartNextSPLevel(Game::LevelsPlayed);
}

void EndScreenNavigation::LoadSSSNextLevel() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  Run().GameMode = GameMode::SuperstarStudio;
  StartNextSSSLevel(result_.position + 1);
}

// The way on leads over the list, where the stars are counted and the gifts wait.
void EndScreenNavigation::LoadSpecialEventNextLevel() {
  const bool isEvent = Run().GameMode == GameMode::SpecialEvents;
  if (isEvent && result_.rules->leadsToGifts && Events::SE_RewardSource == GameScreen::none) {
    Events::SE_RewardSource = GameScreen::endscreen_next;
    if (ZelqPlayerState::CanshowNewUIFlow()) ZelqAdHelper::CheckForInterstitial(ButtonName::next);
  }
  Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEventsBUD(isEvent ? "levelend_next_spl_event"
                                                                          : "levelend_next_spl_challenge");
  Game::LEVELSTARTSOURCE = isEvent ? "se_levelend" : "sc_levelend";
  LeaveForList();
}

void EndScreenNavigation::OnClickReplay() {
  constexpr const char* source = "levelend_replay";
  if (IsLeaving()) return;
  Events::LogReplayEvent("levelend");
  Game::IsLevelReplayed = true;
  Mode& mode = Mode::Played();
  if (mode.id == GameMode::Multiplayer) Events::SelectMPLevel("unlocked", source);
  if (MayPlay(mode, result_.position)) {
    mode.Select(result_.position);
    if (mode.id == GameMode::SinglePlayer) Events::SelectSinglePlayerLevel("unlocked", source);
    Launch(source);
  }
  result_.Report("chapter_endscreen_2", GameAction::tap, "replay");
}

// ---- Out of the levels

void EndScreenNavigation::OnClickHome() {
  if (IsLeaving()) return;
  hasLeft_ = true;
  ReportLeaving("home", Events::ChapterName(), result_);
  Game::HomeButtonClicked = true;
  Events::MinigamePopupSource = GameScreen::endscreen;
  ForgetWaysIn();
  if (result_.rules->leadsToGifts) {
    if (Events::SE_RewardSource == GameScreen::none) Events::SE_RewardSource = GameScreen::levelselect;
    GameManager::doEnterSpecialEvent = false;
  }
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, LevelLoader::ActiveSceneName());
  result_.Report("chapter_endscreen_2", GameAction::tap, "home");
}

void EndScreenNavigation::OnClickLevelSelectionButton() {
  if (IsLeaving()) return;
  const bool isStudio = Run().GameMode == GameMode::SuperstarStudio;
  if (isStudio) SuperStarStudioUnlockHandler::Instance.HideNotification();
  ReportLeaving("select_level", isStudio ? "super_star_studio" : Events::ChapterName(), result_);
  LeaveForList();
  result_.Report("chapter_endscreen_2", GameAction::tap, "levelselect");
}

void EndScreenNavigation::LeaveForList() {
  ForgetWaysIn();
  *waysOf[Run().GameMode].clicked = GameManager::fromIngame = true;
  LoadLevelList();
}

void EndScreenNavigation::OnBackPressed() { BackKey::Press(); }

void EndScreenNavigation::LoadLevelList() {
  if (IsLeaving()) return;
  hasLeft_ = *waysOf[Run().GameMode].doOpen = true;
  if (Run().GameMode == GameMode::Voting)
    Zelq::Voting::VotingEventHandler::Instance().defaultTabLevelSelect = VotingLevelSelectTab::EVENTS;
  LevelLoader::LoadLevel(Mode::Played().listScene, Strings::SCENE_MAIN_MENU);
}

// ---- Side doors

void EndScreenNavigation::openStore() {
  Game::storeAccessed = "End Screen";
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}

void EndScreenNavigation::onClickSettingBtn() {
  SideDoors::OpenSettings("levelend", LevelLoader::ActiveSceneName());
}
void EndScreenNavigation::OpenProfile() { SideDoors::OpenProfile("levelend"); }

void EndScreenNavigation::openFeedBack() {
  Game::Firebase_Event_OpenEventSource = "levelend";
  Game::FeedbackSource = "endscreen";
  if (Game::NetworkAvailable(true))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}

void EndScreenNavigation::OnInstagramBtnClick() {
  result_.Report("chapter_endscreen_2", GameAction::tap, "instagram");
}

void EndScreenNavigation::OnRemindLaterClick() {
  Game::FeedbackSource = "rateus_popup";
  GAHelper::LogFireBaseEvent("rateus", "action", "feedback", true);
  if (!Game::NetworkAvailable(true)) return;
  Game::RateUsDone = true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}

void EndScreenNavigation::Twirlo() {
  if (!IsOnlineFor("levelend", "bud")) return;
  Events::PromoClicked(twirloClickURL_);
  PromotedGames::OpenLink(twirloClickURL_);
}

void EndScreenNavigation::RewardDoubleCoins() {
  GameDatas::video_count_source = "double_coin";
  GameDatas::ManageNoAdByVideo();
}
