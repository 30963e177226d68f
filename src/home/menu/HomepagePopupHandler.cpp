#include "home/menu/HomepagePopupHandler.h"

#include <utility>

#include "core/GameDataManager.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "home/menu/MainMenuScript.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/PrivacyPolicyScript.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;

static const ComponentType<HomepagePopupHandler> type;

bool HomepagePopupHandler::onLanguageChanged = false;
int HomepagePopupHandler::homePageOpenedCount = 0;

template <class Popup>
Popup& HomepagePopupHandler::Open(Ref<Popup>& popup, std::string_view path) {
  popup = Resources::Instantiate(path, *popupParent).Get<Popup>();
  return *popup;
}

// ---- The order of things

void HomepagePopupHandler::OnCreate() {
  languageWasChanged_ = std::exchange(onLanguageChanged, false);
  if (!languageWasChanged_) ++homePageOpenedCount;
}

void HomepagePopupHandler::InitHomepage() {
  if (std::exchange(languageWasChanged_, false)) return;
  if (homePageOpenedCount == 1) {
    if (!Game::HasAgreedConsent) return ShowConsent();
    if (Player::IsFirstRun) GiveStartingBalances();
    if (OfferSignIn()) return;
    // The player left without an answer the last time.
    if (ScriptableObjectHolder::isRestoreOffered() && GameManager::Instance().HasCloudData())
      return ShowProgressFoundPopup("auto");
    if (ScriptableObjectHolder::isRestoreOffered() && ZelqPlugin::Social::Instance().IsLoggedIn())
      return AwaitCloudData("auto");
  }
  CheckHomepageCount();
}

void HomepagePopupHandler::IncrementHomePageCount() {
  offerShown_ = isNewUser_ = false;
  ++homePageOpenedCount;
}

void HomepagePopupHandler::CheckHomepageCount() {
  const bool mayTellOfUpdate =
      !Game::UpdateAlertShown && Game::UpdateAlertCount < UpdateAlertPopup::mostTimes;
  if (homePageOpenedCount == 1 && mayTellOfUpdate) return ShowUpdatePopup();
  CheckForSpecialOffer();
}

// ---- Consent, and who the player is

void HomepagePopupHandler::ShowConsent() {
  PrivacyPolicyScript::OnPopupClosedEvent.Add(*this, &HomepagePopupHandler::OnConsentClosed);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_CONSENT, "");
}

void HomepagePopupHandler::OnConsentClosed() {
  PrivacyPolicyScript::OnPopupClosedEvent.RemoveAll(*this);
  const bool hasCopy = ScriptableObjectHolder::hasLoadedCloudSave() && GameManager::Instance().HasCloudData();
  if (Device::IsOnline() && hasCopy)
    ShowProgressFoundPopup("auto");
  else
    HandleWelcomeScreen();
}

void HomepagePopupHandler::GiveStartingBalances() {
  const auto give = [](const auto& balance, int gift) {
    if (balance < 1) balance = gift;
  };
  Player::IsFirstRun = false;
  give(Player::CoinBalance, Game::InGameCoin);
  give(Player::DiamondBalance, Game::InGameDiamond);
  give(Player::TicketBalance, Game::InGameTicket);
  GameDataManager::SavePlayerData(false);
}

// Once in a run. True: the popup is open.
bool HomepagePopupHandler::OfferSignIn() {
  if (ZelqPlugin::Social::Instance().IsLoggedIn() || std::exchange(Game::SignInPopupShown, true))
    return false;
  Open(signInPopup_, "SignInPopup").InitPopup([this](bool signedIn) { OnSignInClosed(signedIn); });
  return true;
}

void HomepagePopupHandler::OnSignInClosed(bool signedIn) {
  signInPopup_->node().Destroy();
  if (!signedIn) {
    SetActiveCheckingForSavedProgress(false);
    return CheckHomepageCount();
  }
  ScriptableObjectHolder::SetHasLoadedCloudSave(false);
  AwaitCloudData("sign_in_popup");
}

// ---- Progress in the cloud

void HomepagePopupHandler::AwaitCloudData(std::string source) {
  cloudSource_ = std::move(source);
  GameManager::OnCloudDataLoadedEvent.Add(*this, &HomepagePopupHandler::OnCloudDataLoaded);
  GameManager::Instance().InitCloudSave();
}

void HomepagePopupHandler::OnCloudDataLoaded(bool loaded) {
  GameManager::OnCloudDataLoadedEvent.RemoveAll(*this);
  if (loaded) return ShowProgressFoundPopup(cloudSource_);
  SetActiveCheckingForSavedProgress(false);
  CheckHomepageCount();
}

void HomepagePopupHandler::StopCheckingForSavedProgress() {
  if (signInPopup_)
    signInPopup_->OnClickCloseButton();
  else
    OnCloudDataLoaded(false);
}

void HomepagePopupHandler::ShowProgressFoundPopup(const std::string& source) {
  SetActiveCheckingForSavedProgress(false);
  const ProgressFoundData device = ProgressFoundData::OfThisDevice();
  ProgressFoundData cloud;
  if (!FromJson(cloud, GameManager::Instance().GetCloudData()) || cloud.Compare(device)) {
    ScriptableObjectHolder::SetRestoreOffered(false);
    return ShowUpdatePopup();
  }
  if (progressFoundPopup_) return;
  Open(progressFoundPopup_, "ProgressFoundPopup").SetInfo(device, cloud, source, [this](bool fromCloud) {
    OnProgressChosen(fromCloud);
  });
}

void HomepagePopupHandler::OnProgressChosen(bool cloud) {
  progressFoundPopup_->node().Destroy();
  GameManager::Instance().ManageCMPRequest();
  if (cloud)
    return GameManager::Instance().RestoreProgress([screen = Ref(*this)](bool restored) {
      if (screen) screen->OnProgressRestored(restored);
    });
  ScriptableObjectHolder::SetRestoreOffered(false);
  GoOnWithProgress();
}

void HomepagePopupHandler::OnProgressRestored(bool restored) {
  isNewUser_ = false;
  if (!restored) {
    // The copy stays as it is, and the next run offers it again.
    Game::NetworkAvailableAlert();
    return GoOnWithProgress();
  }
  ScriptableObjectHolder::SetRestoreOffered(false);
  Player::FTUERecommmedationPopupShown = true;
  HeaderCoinHandler::OnCoinValueChanged(Player::CoinBalance);
  HeaderCoinHandler::OnDiamondValueChanged(Player::DiamondBalance);
  HeaderCoinHandler::OnTicketValueChanged(Player::TicketBalance);
  if (progressRestoredPopup_) return;
  Open(progressRestoredPopup_, "ProgressRestoredPopup").Init("cloud", [this] {
    progressRestoredPopup_->node().Destroy();
    GoOnWithProgress();
  });
}

void HomepagePopupHandler::GoOnWithProgress() {
  Player::FtueTapToStyleLevel = 1;
  Player::FtueTapToStyleMainMenu = 1;
  if (MainMenuScript::instance) {
    MainMenuScript::instance->HandleTapToStyleButton();
    MainMenuScript::instance->checkForUnlock();
  }
  CheckHomepageCount();
}

// ---- The welcome, and what follows it

void HomepagePopupHandler::HandleWelcomeScreen() {
  if (Game::SessionCount <= 1 && Player::IsFirstRun) {
    Player::IsDiamondUpdateShown = true;
    isNewUser_ = true;
    WelcomeScreen::OnPopupClosedEvent.Add(*this, &HomepagePopupHandler::OnWelcomeClosed);
    Open(welcomeScreen_, "WelcomeScreen").ShowWelcomeScreen();
  } else {
    Player::FtueTapToStyleLevel = 1;
    Player::FtueTapToStyleMainMenu = 1;
  }
  GameDataManager::SavePlayerData(false);
  if (MainMenuScript::instance) MainMenuScript::instance->HandleTapToStyleButton();
  if (!isNewUser_) CheckHomepageCount();
}

void HomepagePopupHandler::OnWelcomeClosed() {
  WelcomeScreen::OnPopupClosedEvent.RemoveAll(*this);
  welcomeScreen_->node().Destroy();
  AskForAdConsent();
}

void HomepagePopupHandler::AskForAdConsent() {
  if (Zelq::CMP::GoogleCMPHandler::CONSENT_REQUESTED()) return OnConsentInfoUpdateCMPCallBack();
  GameManager::CMPCallbackEvent.Add(*this, &HomepagePopupHandler::OnConsentInfoUpdateCMPCallBack);
  GameManager::Instance().ManageCMPRequest();
}

void HomepagePopupHandler::OnConsentInfoUpdateCMPCallBack() {
  GameManager::CMPCallbackEvent.RemoveAll(*this);
  if (!MainMenuScript::instance || OfferSignIn()) return;
  GameManager::restoreLostProgressHandler.Init();
  ShowUpdatePopup();
}

void HomepagePopupHandler::ShowUpdatePopup() {
  if (!Game::UpdateAlertShown && Game::UpdateAlertCount < UpdateAlertPopup::mostTimes) {
    Game::UpdateAlertShown = true;
    const bool isOld = Game::APPLICATION_VERSION() < Game::LatestVersion;
    Game::UpdateAlertCount = isOld ? Game::UpdateAlertCount + 1 : 0;
    GameDataManager::SavePlayerData(false);
    if (isOld) {
      UpdateAlertPopup::OnPopupClosedEvent.Add(*this, &HomepagePopupHandler::OnUpdateClosed);
      Open(updatePanel_, "UpdateAlertPopup");
      return;
    }
  }
  CheckHomepageCount();
}

void HomepagePopupHandler::OnUpdateClosed() {
  UpdateAlertPopup::OnPopupClosedEvent.RemoveAll(*this);
  CheckHomepageCount();
}

void HomepagePopupHandler::CheckForSpecialOffer() {
  if (std::exchange(offerShown_, true) || isNewUser_ || homePageOpenedCount != 1) return;
  if (MainMenuScript::instance) AskForAdConsent();
}

// ---- The device's back key

bool HomepagePopupHandler::OnBackButtonHandler() {
  const auto answer = [](const auto& popup) {
    if (!popup || !popup->node().active()) return false;
    popup->OnClickDeviceBackButton();
    return true;
  };
  return answer(progressFoundPopup_) || answer(progressRestoredPopup_) || answer(signInPopup_) ||
         answer(updatePanel_) || IsWelcomeScreenActive();
}
