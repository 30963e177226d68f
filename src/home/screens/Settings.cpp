#include "home/screens/Settings.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/ProfileEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "devtools/console/Console.h"
#include "devtools/console/DevConsoleHandler.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "styling/screens/CanvasShiftPopup.h"
#include "styling/screens/InGameScript.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;
using ZelqPlugin::Social;
using ZelqPlugin::DevConsole::Console;
using ZelqPlugin::DevConsole::DevConsoleHandler;
namespace Events = ZelqFireBaseEvents;

const ComponentType<Settings> type;

void Report(std::string_view action) { Events::OpenSettings(Game::SettingSource, action); }

// For a button that needs the network. False: the player has been told that there is none.
bool ReportAndConnect(std::string_view action) {
  Report(action);
  Game::Firebase_Event_No_Internet_ButtonSource = action;
  return Game::NetworkAvailableAlert();
}

GameScreen ScreenOf(std::string_view scene) {
  if (scene == Strings::SCENE_STORE) return GameScreen::store;
  return scene == Strings::SCENE_END_SCENE || scene == Strings::SCENE_SCORE_SCENE ? GameScreen::levelend
                                                                                  : GameScreen::home;
}

}  // namespace

Ref<Settings> Settings::instance;

void Settings::OnCreate() {
  instance = *this;
  BackKey::Take(BackRank::Settings, *this, &Settings::OnBackButtonHandler);
  ZelqAdHelper::ToggleBanner(false);
  GameDatas::instance.SourceScreen = ScreenOf(LevelLoader::PreviousScene);
  TextLocalize::Follow(*m_userIDText,
                       [] { return TextLocalization::Get("settings_user_id") + Game::FirebaseUserID; });
  HandleButtons();
  ShowPanelSide();
  handClick->SetActive(std::exchange(CanvasShiftPopup::showCanvasShiftTutorial, false));
  if (handClick->activeSelf()) Game::FTUECanvasShiftPopup = 1;
  devConsoleRow->SetActive(static_cast<bool>(DevConsoleHandler::instance));
  devConsoleRow->Get<Toggle>()->SetOnQuietly(Console::SHOW_OPEN_DEV_CONSOLE_BUTTON);
  m_panel->Show();
}

void Settings::OnDestroy() { ZelqAdHelper::ToggleBanner(true); }

// ---- Who plays

// Also the achievements' button and a slow start sign the player in, and tell nobody here.
void Settings::OnFrame() {
  const Social& social = Social::Instance();
  if (social.IsSettled() != showsAccount_ && signingOut_.ended()) HandleButtons();
  if (social.IsSettled() || social.state() == Social::State::FAILED) loadingPanel->SetActive(false);
}

void Settings::HandleButtons() {
  showsAccount_ = Social::Instance().IsSettled();
  btnSignIn->SetActive(!showsAccount_);
  invitation->SetActive(!showsAccount_);
  btnSignOut->SetActive(showsAccount_);
  m_playerNameText->SetText(showsAccount_ ? Social::Instance().FirstName() : "");
}

void Settings::SignIn() {
  if (!ReportAndConnect("sign_in")) return;
  loadingPanel->SetActive(true);
  GameManager::Instance().Login();
}

void Settings::SignOut() {
  if (!ReportAndConnect("sign_out") || !Social::Instance().IsLoggedIn()) return;
  GameManager::Logout();
  signingOut_ = Wait(0.5f).With(*this);
}

void Settings::CopyUserID() {
  Device::SetClipboard(Game::FirebaseUserID);
  Device::ShowToast(TextLocalization::Get("settings_copied"));
}

// ---- Choices

void Settings::OnClickLanguageSelectionButton() {
  Events::DisplayLanguageBox("shown");
  m_languageSelectionPanel->ShowPanel();
}

void Settings::ShowPanelSide() { (Player::ToggleCanvasPanelShift ? rightBtn : leftBtn)->SetOnQuietly(true); }

void Settings::OnToggleCanvasShift(bool value) {
  Report(value ? "canvas_panel_shift_right" : "canvas_panel_shift_left");
  if (value == Player::ToggleCanvasPanelShift) return;
  Player::ToggleCanvasPanelShift = value;
  ShowPanelSide();
  if (Game::FTUECanvasShiftPopup == 0) Game::FTUECanvasShiftPopup = 1;
  handClick->SetActive(false);
  if (InGameScript::instance) InGameScript::instance->SetCanvasPanelPos();
}

void Settings::OnClickShowDevButton() {
  DevConsoleHandler::instance->UpdateConsoleOpenButton(!Console::SHOW_OPEN_DEV_CONSOLE_BUTTON);
}

// ---- Ways elsewhere

void Settings::RestorePurchases() {
  if (ReportAndConnect("restore_purchase")) ZelqPlugin::IAP::InAppPurchase::RestorePurchases([](bool) {});
}

void Settings::openPrivacy() {
  const bool isOnline = ReportAndConnect("privacy_policy");
  Events::Send("tap_privacy_policy", {{"action", "tap"}, {"source", "settings"}});
  if (isOnline) Device::OpenLink(Game::PRIVACY_CONFIG.PrivacyPolicyURL);
}

void Settings::OpenTermsOfServiceURL() {
  Report("terms_of_service");
  Events::Send("tap_terms_of_service", {{"action", "tap"}, {"source", "settings"}});
  Game::OpenLink(Game::PRIVACY_CONFIG.TermsOfServiceURL);
}

void Settings::onClickStartTutorial() {
  Report("tutorial");
  LevelLoader::LoadLevelAdditive("Tutorial", "");
  Player::IsFirstRun = false;
}

void Settings::onMoreGamesClick() {
  if (ReportAndConnect("play_more_games")) Device::OpenLink(Game::DEFAULT_VALUES.MoreGameUrl);
}

void Settings::onRateUsClick() {
  if (ReportAndConnect("rate_us")) Device::OpenLink(Game::RATE_US_CONFIG.RateUsLink());
}

void Settings::showAchievements() {
  if (ReportAndConnect("achievement")) ZelqPlugin::AchievementHandler::ShowAchievement();
}

void Settings::openFeedBack() {
  Game::FeedbackSource = "setting";
  if (ReportAndConnect("feedback"))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}

// ---- Leaving

void Settings::OnBackButtonHandler() {
  // A sign-in that never answers doesn't keep the player; should it come after all, it still counts.
  if (loadingPanel->activeSelf()) return loadingPanel->SetActive(false);
  Close();
}

void Settings::Close() {
  if (!m_panel->IsShown()) return;
  Events::TriggerOpenEvent("open_setting", "close");
  Start(Leave());
}

Routine Settings::Leave() {
  m_panel->Hide();
  co_await Until([this] { return !m_panel->node().activeSelf(); });
  LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
}
