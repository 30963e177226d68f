#include "home/screens/MainMenuScript.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "ads/offers/PromotionsManager.h"
#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "base/Format.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "events/SpecialEventHandler.h"
#include "home/BackButtonScript.h"
#include "home/SideDoors.h"
#include "home/screens/MenuPosition.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/screens/FtueTapHandler.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/GameUpdateRewardManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/popups/OnlineCheck.h"
#include "ui/popups/PopUp.h"
#include "voting/VotingEventHandler.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;
using Zelq::DailyRewards::DailyRewardsManager;

static const ComponentType<MainMenuScript> type;

// ---- What is reported

namespace Events = ZelqFireBaseEvents;

static void ReportChoice(const char* state, GameMode mode, const char* source, int position) {
  Events::LogSelectContent(state, Events::ChapterEventName(mode), source, position, "tap");
}

static void ReportFirstTap(const auto& flag, const char* event) {
  if (IsFirstTime(flag)) GAHelper::LogFireBaseEvent(event, "source", "home", true);
}

static void ReportShown() {
  GAHelper::LogFireBaseEvent("display_home_screen", "action", "shown", true);
  if (IsFirstTime(Game::FTUEHomeScreen))
    GAHelper::LogFireBaseEvent("ftue_display_home_screen", "action", "shown", true);
}

void MainMenuScript::LogHomeScreenFirebaseEvent() {
  GAHelper::LogFireBaseEvent("get_ftue_ala_carte_flow", "action", "on", true);
  ReportShown();
  GAHelper::LogFireBaseEvent("get_ftue_fastrack_flow", "action", Game::FastTrackToggle == 1 ? "on" : "off",
                             true);
}

// The mode that other screens have asked for.
static void clearAll() {
  Game::ResetAllClickedOnValue(false);
  GameManager::ResetAllDoOpenValue();
}

Ref<MainMenuScript> MainMenuScript::instance;

void MainMenuScript::OnCreate() {
  instance = *this;
  BackKey::Take(BackRank::MainMenu, *this, &MainMenuScript::OnBackButtonHandler);
  BackButtonScript::onClickOnlineEvents.Add(*this, [this](const std::string& source) {
    clearAll();
    onClickOnlineEvents(source);
  });
  PopUp::onClickStyleDiary.Add(*this, [this](const std::string& source) {
    clearAll();
    onClickStyleDiary(source);
  });
  PopUp::SetActiveMainmenuPanel.Add(*this, &MainMenuScript::SetActiveMainmenuPanel);
  Events::RecommendationSource = Events::SECarouselSource = GameScreen::none;
  Game::AppRatorShown = Game::InstaPopupShown = false;
  Game::CanShowBackButton = true;
  if (Player::GracePlay < 1) Player::GracePlay = 1;
  HandleTapToStyleButton();
  checkModePosition();
  checkForUnlock();
}

// The popups find all of the screen's own parts ready.
void MainMenuScript::OnStart() {
  PromoCaching::LoadAllPromotionData();
  Zelq::Voting::VotingEventHandler::Instance().assetBundleToDownload.clear();
  PresentChildren(*entries, 0.35f, 0.07f);
  homepagePopupHandler->InitHomepage();
  checkForUnlock();
  Events::LogDisplayVotingButtonEvent(Game::VotingUnlocked ? "unlocked" : "locked", GameAction::shown,
                                      GameScreen::home);
  OpenWhatWasAskedFor();
  GAHelper::LogFireBaseEvent("screen", "chapter_select_screen", "tap", true);
  if (!welcomeScreenIsActive() && Game::ZelqConsentShown > 0) ReportShown();
  Zelq::GameUpdateRewardManager::ManageGameUpdateReward();
}

void MainMenuScript::FollowCards(const Vec2& position) {
  constexpr float reach = 90;
  place->SetAnchoredPosition({0, reach * (0.5f - position.y)});
}

// ---- The cards' order, and their locks

void MainMenuScript::checkModePosition() {
  Game::MultiPlayerUnlocked = 1;
  Game::SinglePlayerUnlocked = 1;
  Game::SpecialEventSetProgression->unlockPopUpShown = true;
  // Each takes its place among the others, so that the last ones push those before them aside.
  for (const Ref<Node>& each : {btnSpecialEvent, btnSpecialChallenge, btnWordConnect, btnOnline,
                                btnFreeRewards, btnOffline, btnVoting, btnMoreGames, btnSuperStarStudio})
    MenuPosition::TryGetComponent(each.get());
}

void MainMenuScript::checkForUnlock() {
  if (Game::SinglePlayerUnlocked == 1) {
    offlineLockpatch->SetActive(false);
    offlineUnlockpatch->SetActive(true);
  }

  auto& multiplayer = GameManager::m_chapterUnlockHandler_MP;
  const int left = multiplayer.UnlockLevelRemain();
  if (left < 1) {
    Game::MultiPlayerUnlocked = 1;
    multiplayer.ProgressData().m_isUnlockedPopupShown = true;
  }
  onlineLockpatch->SetActive(multiplayer.IsChapterLocked());
  const char* key = left == 1                                      ? "unlock_mp_play1morelevel"
                    : left == multiplayer.UnlockData().unlockLevel ? "unlock_mp_desc_1"
                                                                   : "unlock_mp_playmorelevels";
  MultiplayerMessage->SetText(Format(TextLocalization::GetText(key, MultiplayerMessage.get()), left));

  auto& studio = SuperStarStudioUnlockHandler::Instance;
  if (studio.UnlockLevelRemain() < 1) {
    studio.EndScreenNotification = false;
    Game::SuperStarStudioUnlocked = Game::SuperStarStudioUnlockedAll = true;
  }
  m_superStarStudioLock->Refresh();

  if (SpecialEventHandler::UnlockLevelRemain() < 1) {
    SetConfig& events = SpecialEventHandler::instance->configSet;
    if (events.unlocksAfterLevel != 0) events.SetUnlocksAfterLevel(0);
    Game::SpecialEventSetProgression->unlockPopUpShown = true;
  }
  m_votingPatch->Refresh();
}

void MainMenuScript::HandleTapToStyleButton() {
  m_tapToStyle->SetActive(Player::FtueTapToStyleMainMenu != 1);
}

void MainMenuScript::ManageHomePageCounter() {
  homepagePopupHandler->IncrementHomePageCount();
  homepagePopupHandler->CheckHomepageCount();
}

// ---- The way into a mode

bool MainMenuScript::IsOnline(const char* button) { return IsOnlineFor("home", button); }

void MainMenuScript::TakeHintAway() {
  FtueTapHandler::HandleFirbaseEvent();
  HandleTapToStyleButton();
}

void MainMenuScript::onClickStyleDiary(const std::string& /*source*/) {
  constexpr const char* firstChoiceKey = "select_content_firsttime";
  checkForUnlock();
  TakeHintAway();
  GameDatas::instance.GameMode = GameMode::SinglePlayer;
  if (IsFirstTime(Game::FTUEChapterNameSD)) Events::FTUE_ChapterName();
  if (!IsOnline("style_challenge"))
    return ReportChoice("no_internet", GameMode::SinglePlayer, "home", Game::SinglePlayerPos);
  if (Preferences::Int(firstChoiceKey) == 0) Preferences::SetInt(firstChoiceKey, 1);
  ReportFirstTap(Game::FTUE_TAP_CHAPTER_SP, "tap_ftue_chapter_sp");
  ReportChoice("unlocked", GameMode::SinglePlayer, "home", Game::SinglePlayerPos);
  LevelLoader::LoadLevel(Strings::SCENE_OFFLINE_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
}

void MainMenuScript::onClickOnlineEvents(const std::string& /*source*/) {
  constexpr const char* lockedSource = "mp_chapter_locked_popup_home";
  checkForUnlock();
  TakeHintAway();
  if (Game::FTUEChapterNameSD != 1) Game::FTUEChapterNameSE = 1;
  if (IsFirstTime(Game::FTUEChapterNameSD)) Events::FTUE_ChapterName();
  if (!IsOnline("style_challenge"))
    return ReportChoice("no_internet", GameMode::Multiplayer, lockedSource, Game::MultiPlayerPos);
  ReportFirstTap(Game::FTUE_TAP_CHAPTER_MP, "tap_ftue_chapter_mp");
  auto& multiplayer = GameManager::m_chapterUnlockHandler_MP;
  if (multiplayer.IsChapterLocked()) {
    ReportChoice("locked", GameMode::Multiplayer, lockedSource, Game::MultiPlayerPos);
    GameManager::styleEventClicked = true;
    return LevelLoader::ReplacePopup(Strings::POPUP_UNLOCK_CHAPTER_MP);
  }
  GameDatas::instance.GameMode = GameMode::Multiplayer;
  if (!std::exchange(Game::DontTriggerEvent, false))
    ReportChoice("unlocked", GameMode::Multiplayer, "home", Game::MultiPlayerPos);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
  multiplayer.SetAnnounced();
}

void MainMenuScript::onClickSuperStarStudio() {
  constexpr const char* lockedSource = "sss_chapter_locked_popup_home";
  checkForUnlock();
  if (!IsOnline("levelselectplaynow"))
    return ReportChoice("no_internet", GameMode::SuperstarStudio, lockedSource, Game::SuperStarStudioPos);
  ReportFirstTap(Game::FTUE_TAP_CHAPTER_SSS, "tap_ftue_chapter_sss");
  if (!Game::SuperStarStudioUnlocked) {
    ReportChoice("locked", GameMode::SuperstarStudio, lockedSource, Game::SuperStarStudioPos);
    return LevelLoader::ReplacePopup(Strings::POPUP_SUPERSTARSTUDIO_LOCK);
  }
  ReportChoice("unlocked", GameMode::SuperstarStudio, "home", Game::SuperStarStudioPos);
  SuperStarStudioUnlockHandler::Instance.HideNotification();
  GameDatas::instance.GameMode = GameMode::SuperstarStudio;
  LevelLoader::LoadLevel(Strings::SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
}

void MainMenuScript::StartVotingMode() {
  checkForUnlock();
  if (!IsOnline("vote_and_win"))
    return ReportChoice("no_internet", GameMode::Voting, "voting_chapter_locked_popup_home",
                        Game::VotingPose);
  if (!Game::VotingUnlocked) {
    ReportChoice("locked", GameMode::Voting, "vf_chapter_locked_popup_home", Game::VotingPose);
    return LevelLoader::ReplacePopup(Strings::POPUP_VOTING_LOCKED);
  }
  GameDatas::instance.GameMode = GameMode::Voting;
  if (!std::exchange(Game::DontTriggerEvent, false))
    ReportChoice("unlocked", GameMode::Voting, "home", Game::VotingPose);
  Zelq::Voting::VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING);
}

void MainMenuScript::onClickSpecialEvent() {
  checkForUnlock();
  const bool isAvailable = SpecialEventHandler::instance->isSpecialEventAvailable();
  if (isAvailable) SpecialEventChapterSelect::ReportButton(GameAction::tap);
  if (!IsOnline("special_event")) return;
  if (!isAvailable) return specialEventLoadingScreen->Await([this] { onClickSpecialEvent(); });
  GameDatas::instance.GameMode = GameMode::SpecialEvents;
  SpecialEventChapterSelect::ReportChoice("home");
  LevelLoader::LoadLevel(Strings::SCENE_SPECIAL_EVENTS, Strings::SCENE_MAIN_MENU);
}

// Other screens ask for a mode before they open this one.
void MainMenuScript::OpenWhatWasAskedFor() {
  if (Game::clickedOnStyleEvent || GameManager::doOpenStyleEvent) return clearAll(), onClickOnlineEvents("");
  if (Game::clickedOnStyleDiary || GameManager::doOpenStyleDiary) return clearAll(), onClickStyleDiary("");
  if (Game::clickedOnSpecialEvent || GameManager::doOpenSpecialEvents)
    return clearAll(), onClickSpecialEvent();
  if (Game::clickedOnSpecialChallenge || GameManager::doOpenSpecialChallenge)
    return clearAll(), specialChallengeChapterSelectUI->OpenSpecialChallenge();
  if (std::exchange(GameManager::doEnterSpecialEvent, false)) return onClickSpecialEvent();
  if (std::exchange(Game::clickedOnVoting, false)) StartVotingMode();
}

// ---- Everything else

void MainMenuScript::onClickSettingBtn() { SideDoors::OpenSettings("home", Strings::SCENE_MAIN_MENU); }
void MainMenuScript::openProfile() { SideDoors::OpenProfile("home"); }

void MainMenuScript::openStore() {
  Game::storeAccessed = Strings::SCENE_MAIN_MENU;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}

void MainMenuScript::openFeedBack() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}
void MainMenuScript::OpenMoreGames() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_MOREGAMES);
}
void MainMenuScript::openPrivacy() {
  Events::Send("tap_privacy_policy", {{"action", "tap"}, {"source", "home"}});
  Game::OpenLink(Game::PRIVACY_CONFIG.PrivacyPolicyURL);
}
void MainMenuScript::onMoreGamesClick() { Game::OpenLink(Game::DEFAULT_VALUES.MoreGameUrl); }
void MainMenuScript::onRateUsClick() { Game::OpenLink(Game::RATE_US_CONFIG.RateUsLink()); }
void MainMenuScript::showAchievements() {
  GAHelper::LogFireBaseEvent("Achievements", "Tap", "homescreen", true);
  ZelqPlugin::AchievementHandler::ShowAchievement();
}

void MainMenuScript::OnClickDailyRewards() {
  if (!Device::IsOnline()) return;
  DailyRewardsManager::OpenedFromSource = "home_screen";
  Events::TapScreenButton("home", "daily_rewards");
  if (DailyRewardsManager::Instance) DailyRewardsManager::Instance->OpenDailyRewardPopUp();
}

void MainMenuScript::CheckUpdateAlert() {
  if (welcomeScreenIsActive() || !UpdateAlertPopup::TakeTurn()) return;
  updatePanel->Show();
  GAHelper::LogFireBaseEvent("display_update", "popup", "shown", true);
  if (std::exchange(PromotionsManager::ShowUpsellPopUp, false))
    LevelLoader::UnloadAdditive(Strings::SCENE_PROMOTION_POP_UP);
}

void MainMenuScript::onUpdateButtonClick() {
  GAHelper::LogFireBaseEvent("display_update", "action", "update_now", true);
  // The present waits for the player in the new version.
  Player::CanGetGameUpdateReward = 1;
  Player::Save(true);
  Game::OpenLink(Game::DEFAULT_VALUES.UpdateUrl);
}

void MainMenuScript::OnBackButtonHandler() {
  const bool isUsed = homepagePopupHandler->OnBackButtonHandler();
  if (specialEventLoadingScreen->IsActive()) return specialEventLoadingScreen->ClosePopup();
  if (isUsed) return;
  if (specialChallengeLoading->IsActive()) return specialChallengeLoading->ClosePopup();
  LevelLoader::LoadLevel(Strings::SCENE_INTRO, "");
  ZelqAdHelper::ToggleBanner(false);
}
