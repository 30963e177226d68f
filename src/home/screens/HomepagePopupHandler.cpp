#include "home/screens/HomepagePopupHandler.h"

#include <optional>
#include <utility>

#include "ads/offers/PromotionsManager.h"
#include "ads/screens/SpecialOfferTwirlo.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "events/SetHandler.h"
#include "home/RecommendationManager.h"
#include "home/screens/MainMenuScript.h"
#include "platform/Device.h"
#include "rewards/DailyRewardsManager.h"
#include "state/RestoreLostProgressHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/PurchaseNews.h"
#include "ui/BackKey.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/PrivacyPolicyScript.h"
#include "voting/EventResult.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;
using Zelq::DailyRewards::DailyRewardsManager;

static const ComponentType<HomepagePopupHandler> type;

bool HomepagePopupHandler::onLanguageChanged = false;
int HomepagePopupHandler::homePageOpenedCount = 0;

static bool IsUncovered() { return !BackKey::IsTakenBefore(BackRank::MainMenu); }

template <class Popup>
Popup& HomepagePopupHandler::Open(Ref<Popup>& popup, std::string_view path) {
  popup = Resources::Instantiate(path, *popupParent).Get<Popup>();
  dusk->node().SetActive(false);
  Start(BrightenAfter(popup->node()));
  return *popup;
}

Routine HomepagePopupHandler::BrightenAfter(Ref<Node> popup) {
  co_await Until([popup] { return !popup; });
  co_await Brighten();
}

// The next one may need some frames to open. Home doesn't flash up between the two.
Routine HomepagePopupHandler::Brighten() {
  const bool isDark = checkingForProgressObject->active() || !popupParent->children().empty();
  if (isDark || !IsUncovered()) co_return;
  dusk->node().SetActive(true);
  dusk->alpha = 1;
  co_await Fade(*dusk, 0, 0.2f, Ease::InQuad).InRealTime();
  dusk->node().SetActive(false);
}

// ---- The order of things

void HomepagePopupHandler::OnCreate() {
  languageWasChanged_ = std::exchange(onLanguageChanged, false);
  if (!languageWasChanged_) ++homePageOpenedCount;
}

void HomepagePopupHandler::InitHomepage() {
  if (!std::exchange(languageWasChanged_, false)) return CheckHomepageCount();
  watch_ = Start(WatchForPurchases());
}

void HomepagePopupHandler::IncrementHomePageCount() {
  isNewUser_ = false;
  ++homePageOpenedCount;
}

void HomepagePopupHandler::CheckHomepageCount() { Start(Greet()); }

// The next run asks again.
static bool hasPutOffTheChoice = false;

// Once in a run.
static bool IsCloudSignIn() {
  return !ZelqPlugin::Social::Instance().IsLoggedIn() && !Game::SignInPopupShown;
}

// The answer is kept in two files. Either is enough, and makes up for the other.
static bool RecallConsent() {
  if (!Game::HasAgreedConsent && Game::ZelqConsentShown <= 0) return false;
  Game::HasAgreedConsent = true;
  if (Game::ZelqConsentShown <= 0) Game::ZelqConsentShown = 1;
  return true;
}

Routine HomepagePopupHandler::Greet() {
  if (homePageOpenedCount != 1) {
    // Another device has written its progress meanwhile.
    if (ScriptableObjectHolder::isRestoreOffered() && GameManager::Instance().HasCloudData() &&
        !hasPutOffTheChoice)
      co_await ShowProgressFoundPopup("auto");
    co_await TellOfPurchases();
    co_await CheckRecSetsDownloaded();
    co_return OpenDailyRewards();
  }

  const bool isKnown = RecallConsent();
  if (isKnown) {
    EndFirstRun();
    if (IsCloudSignIn())
      co_await OfferSignIn();
    else if (ScriptableObjectHolder::isRestoreOffered())  // the player left without an answer the last time
      co_await (GameManager::Instance().HasCloudData() ? ShowProgressFoundPopup("auto")
                                                       : AwaitCloudData("auto"));
  } else {
    co_await ShowConsent();
    co_await ShowRestoreCloudDataPopup();
    EndFirstRun();
  }

  co_await AskForAdConsent();
  const bool isAskedToSignIn = !isKnown && IsCloudSignIn();
  if (isAskedToSignIn)
    co_await OfferSignIn();
  else
    GameManager::restoreLostProgressHandler.Init();

  // News of an update waits for the first recommendation. A newcomer hears of it only if she is signed in.
  if (Player::FTUERecommmedationPopupShown || (isNewUser_ && !isAskedToSignIn)) co_await ShowUpdatePopup();
  co_await TellOfPurchases();
  co_await CheckRecSetsDownloaded();
  co_await NextFrame();  // what she chose there has opened
  if (!isNewUser_ && IsUncovered()) co_await ShowUpdatePopup();
  OpenDailyRewards();
  co_await CheckVotingResult();
}

// ---- Consent, and the welcome

Routine HomepagePopupHandler::ShowConsent() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_CONSENT, "");
  co_await Raised(PrivacyPolicyScript::OnPopupClosedEvent, *this);
  co_await NextFrame();
  Start(Brighten());
}

Routine HomepagePopupHandler::ShowRestoreCloudDataPopup() {
  const bool hasCopy = ScriptableObjectHolder::hasLoadedCloudSave() && GameManager::Instance().HasCloudData();
  co_await (Device::IsOnline() && hasCopy ? ShowProgressFoundPopup("auto") : HandleWelcomeScreen());
}

Routine HomepagePopupHandler::HandleWelcomeScreen() {
  isNewUser_ = Game::SessionCount <= 1 && Player::IsFirstRun;
  if (isNewUser_) {
    Player::IsDiamondUpdateShown = true;
    Open(welcomeScreen_, "WelcomeScreen").ShowWelcomeScreen();
  } else {
    Player::FtueTapToStyleLevel = 1;
    Player::FtueTapToStyleMainMenu = 1;
  }
  GameDataManager::SavePlayerData(false);
  if (MainMenuScript::instance) MainMenuScript::instance->HandleTapToStyleButton();
  if (!isNewUser_) co_return;
  co_await Raised(WelcomeScreen::OnPopupClosedEvent, *this);
  welcomeScreen_->node().DestroyNow();
}

// For all who come past the welcome without taking its gift.
void HomepagePopupHandler::EndFirstRun() {
  if (!Player::IsFirstRun) return;
  // A purchase that was delivered before doesn't take their place.
  const auto give = [](const auto& balance, int bought, int gift) {
    if (balance <= bought) balance += gift;
  };
  Player::IsFirstRun = false;
  give(Player::CoinBalance, Player::BoughtCoin, Game::InGameCoin);
  give(Player::DiamondBalance, Player::BoughtDiamond, Game::InGameDiamond);
  give(Player::TicketBalance, Player::BoughtTicket, Game::InGameTicket);
  GameDataManager::SavePlayerData(false);
}

// ---- Who the player is, and progress in the cloud

Routine HomepagePopupHandler::OfferSignIn() {
  Game::SignInPopupShown = true;
  const Request<bool> signedIn;
  Open(signInPopup_, "SignInPopup").InitPopup(Finishing(signedIn));
  co_await signedIn;
  signInPopup_->node().DestroyNow();
  if (signedIn.answer()) {
    ScriptableObjectHolder::SetHasLoadedCloudSave(false);
    co_await AwaitCloudData("sign_in_popup");
  }
  SetActiveCheckingForSavedProgress(false);
}

Routine HomepagePopupHandler::AwaitCloudData(std::string source) {
  // Until her picture has come, nobody knows whose copy it is.
  const auto& social = ZelqPlugin::Social::Instance();
  while (social.IsLoggedIn() && !social.IsSettled()) co_await NextFrame();
  cloudData_ = {};
  GameManager::OnCloudDataLoadedEvent.Add(*this, Finishing(cloudData_));
  GameManager::Instance().InitCloudSave();
  co_await cloudData_;
  SetActiveCheckingForSavedProgress(false);
  if (cloudData_.answer()) co_await ShowProgressFoundPopup(source);
}

void HomepagePopupHandler::StopCheckingForSavedProgress() {
  if (signInPopup_)
    signInPopup_->OnClickCloseButton();
  else
    cloudData_.Finish(false);
}

static void ShowBalances() {
  HeaderCoinHandler::OnCoinValueChanged(Player::CoinBalance);
  HeaderCoinHandler::OnDiamondValueChanged(Player::DiamondBalance);
  HeaderCoinHandler::OnTicketValueChanged(Player::TicketBalance);
}

// What was paid for on another device comes along, also when the two look alike.
static void KeepThisDevices() {
  ScriptableObjectHolder::instance.OnDeviceChosen(GameManager::Instance().GetCloudData());
  ShowBalances();
}

// The greeting of an earlier visit may still be about to ask.
Routine HomepagePopupHandler::ShowProgressFoundPopup(std::string source) {
  if (choice_.ended()) choice_ = Start(LetHerChoose(std::move(source)));
  co_await choice_;
}

Routine HomepagePopupHandler::LetHerChoose(std::string source) {
  while (!IsFree()) co_await NextFrame();  // the copy may come while she is in a small game
  // Or in the settings, where she may sign out again.
  if (ScriptableObjectHolder::isRestoreOffered() && !GameManager::Instance().HasCloudData()) co_return;
  const ProgressFoundData device = ProgressFoundData::OfThisDevice();
  const auto cloud = ProgressFoundData::OfCopy(GameManager::Instance().GetCloudData());
  if (!cloud || cloud->Compare(device)) {
    KeepThisDevices();
    co_await ShowUpdatePopup();
    co_return;
  }
  const Request<std::optional<bool>> choice;
  const Request<bool> restored;
  // The popup reports the tap with what she then has.
  const auto choose = [=](std::optional<bool> takesCloud) {
    if (takesCloud == true) GameManager::Instance().RestoreProgress(Finishing(restored));
    choice.Finish(takesCloud);
  };
  Open(progressFoundPopup_, "ProgressFoundPopup").SetInfo(device, *cloud, source, choose);
  co_await choice;
  progressFoundPopup_->node().DestroyNow();
  GameManager::Instance().ManageCMPRequest();
  const std::optional<bool> takesCloud = choice.answer();
  hasPutOffTheChoice = !takesCloud;
  if (takesCloud == true) co_await TellOfRestore(restored);
  if (takesCloud == false) KeepThisDevices();
  OnRestoreCloudDataCall();
}

Routine HomepagePopupHandler::TellOfRestore(Request<bool> restored) {
  co_await restored;
  isNewUser_ = false;
  if (!restored.answer()) {
    // The copy stays as it is, and the next run offers it again.
    Game::NetworkAvailableAlert();
    co_return co_await UntilUncovered();
  }
  Player::FTUERecommmedationPopupShown = true;
  ShowBalances();

  const Request<Nothing> closed;
  Open(progressRestoredPopup_, "ProgressRestoredPopup").Init("cloud", Finishing(closed));
  co_await closed;
  progressRestoredPopup_->node().DestroyNow();
}

void HomepagePopupHandler::OnRestoreCloudDataCall() {
  Player::FtueTapToStyleLevel = 1;
  Player::FtueTapToStyleMainMenu = 1;
  if (!MainMenuScript::instance) return;
  MainMenuScript::instance->HandleTapToStyleButton();
  MainMenuScript::instance->checkForUnlock();
  MainMenuScript::instance->HandleSpecialEventsLayout();
  MainMenuScript::instance->HandleSpecialChallengeLayout();
}

// ---- What is left to tell and to ask

Routine HomepagePopupHandler::ShowUpdatePopup() {
  if (!UpdateAlertPopup::TakeTurn()) co_return;
  Open(updatePanel_, "UpdateAlertPopup");
  co_await Raised(UpdateAlertPopup::OnPopupClosedEvent, *this);
}

Routine HomepagePopupHandler::AskForAdConsent() {
  if (Zelq::CMP::GoogleCMPHandler::CONSENT_REQUESTED()) co_return;
  GameManager::Instance().ManageCMPRequest();
  co_await Raised(GameManager::CMPCallbackEvent, *this);
  co_await UntilUncovered();  // she may have looked around meanwhile
}

// ---- What is waiting for the player

static constexpr double quiet = 0.3;

bool HomepagePopupHandler::IsFree() const {
  return IsUncovered() && popupParent->children().empty() && recommendation_.ended();
}

Routine HomepagePopupHandler::UntilUncovered() {
  co_await NextFrame();  // whatever was asked for in this one has opened
  co_await Until([this] { return IsFree(); });
}

// Time enough for one popup to lead to the next.
Routine HomepagePopupHandler::UntilQuietFor(double seconds) {
  do {
    co_await Until([this] { return IsFree(); });
    co_await Seconds(seconds);
  } while (!IsFree());
}

// Before anything is offered to her. From here on one may arrive at any time.
Routine HomepagePopupHandler::TellOfPurchases() {
  if (watch_.ended()) watch_ = Start(WatchForPurchases());
  if (!PurchaseNews::Any()) co_return;
  co_await Until([] { return !PurchaseNews::Any(); });
  co_await UntilUncovered();
}

Routine HomepagePopupHandler::WatchForPurchases() {
  while (true) {
    co_await Until([this] { return PurchaseNews::Any() && IsFree(); });
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_PURCHASE_ARRIVED);
    co_await UntilUncovered();
  }
}

// At a run's first visit, and at one more.
static bool recPopupShown = false;

Routine HomepagePopupHandler::CheckRecSetsDownloaded() {
  if (recPopupShown || !PromotionsManager::MayComeUnasked()) co_return;
  if (recommendation_.ended()) recommendation_ = Start(ShowRecommendation());
  co_await Until([this] { return recommendation_.ended(); });
}

Routine HomepagePopupHandler::ShowRecommendation() {
  co_await NextFrame();
  co_await Until([this] { return IsUncovered() && popupParent->children().empty(); });
  recPopupShown = homePageOpenedCount > 1;
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (const SetHandler* set = SetHandler::Of(mode); !set || !set->IsAvailable()) co_return;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_RECOMMENDATION, "");
  co_await Raised(Zelq::RecommendationManager::OnClose, *this);
  co_await NextFrame();
  Start(Brighten());
}

void HomepagePopupHandler::OpenDailyRewards() {
  if (!Device::IsOnline()) Start(ShowWhatsNewPopup());
  if (!Player::IsFirstRun && DailyRewardsManager::Instance && dailyCheck_.ended())
    dailyCheck_ = Start(CheckDailyRewards());
}

// The answer may take long, offline for good; by then the player may be in the store.
Routine HomepagePopupHandler::CheckDailyRewards() {
  const Request<bool> hasRewards;
  DailyRewardsManager::Instance->CheckRewards(*this, Finishing(hasRewards));
  co_await hasRewards;
  co_await UntilUncovered();
  // The next visit tells the rest.
  if (hasRewards.answer()) co_return DailyRewardsManager::Instance->OpenDailyRewardPopUp();
  CheckNewDiamondsIntro();
  co_await ShowWhatsNewPopup();
  co_await ShowWhatsNewPopupMiniGame();
  co_await ShowSpecialOffer();
}

// In the first run after an update. Who follows one of them into its feature is spared the rest.
Routine HomepagePopupHandler::ShowWhatsNewPopup() {
  if (!Game::isNewVersion || !Game::CanShowWhatsNewPopup) co_return;
  co_await UntilUncovered();
  if (!std::exchange(Game::isNewVersion, false)) co_return;
  for (const std::string_view popup : {"WhatsNewPopupMain", "WhatsNewPopupVoting"}) {
    const Request<Nothing> closed;
    Open(whatsNewpopup_, popup).ShowPopup(Finishing(closed));
    co_await Until([this] { return !whatsNewpopup_; });
    if (!closed.ended()) co_return;
  }
}

// Once in a run, for the player who has come home from a level.
Routine HomepagePopupHandler::ShowWhatsNewPopupMiniGame() {
  if (!Game::HomeButtonClicked || Game::MiniGamePopUpShown != 0) co_return;
  co_await UntilUncovered();
  Game::MiniGamePopUpShown = 1;
  Open(whatsNewpopup_, "WhatsNewPopupMiniGame").ShowPopup({});
  co_await Until([this] { return !whatsNewpopup_; });
}

void HomepagePopupHandler::CheckNewDiamondsIntro() {
  if (Game::DiamondRange > 0 && !Player::IsDiamondUpdateShown && !DailyRewardsManager::isDiamondUpdateShown)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NEW_DIAMOND_UPDATE);
}

// Once in a run. A newcomer isn't asked for money before she has played.
Routine HomepagePopupHandler::ShowSpecialOffer() {
  if (isNewUser_ || PromotionsManager::HasShownUpsellInCurrentSession) co_return;
  if (!PromotionsManager::MayComeUnasked()) co_return;
  co_await UntilQuietFor(0.5);
  PromotionsManager::HasShownUpsellInCurrentSession = true;
  if (!Device::IsOnline()) co_return;
  ZelqFireBaseEvents::UpsellPopupSource = GameScreen::home;
  promotionCarousel->Show({.source = GameScreen::home});
}

void HomepagePopupHandler::openUpsellPopup() {
  if (!SpecialOfferTwirlo::TakeTap()) return;
  PromotionsManager::ShowUpsellPopUp = true;
  ZelqFireBaseEvents::UpsellPopupSource = GameScreen::home;
  promotionCarousel->Show(
      {.source = GameScreen::auto_, .showRandom = true, .closed = [this](bool) { OpenDailyRewards(); }});
}

// Last of all. Offline the daily reward's check may never end.
Routine HomepagePopupHandler::CheckVotingResult() {
  using Zelq::Voting::EventResult;
  if (Device::IsOnline()) co_await dailyCheck_;
  co_await UntilQuietFor(quiet);
  if (EventResult::CanShowNotification() && !std::exchange(EventResult::firstResultPopupShown, true))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_RESULT_ARRIVED);
}

// ---- The device's back key

bool HomepagePopupHandler::OnBackButtonHandler() {
  if (whatsNewpopup_) return whatsNewpopup_->HandleBackButton(), true;
  const auto answer = [](const auto& popup) {
    if (!popup || !popup->node().active()) return false;
    popup->OnClickDeviceBackButton();
    return true;
  };
  return answer(progressFoundPopup_) || answer(progressRestoredPopup_) || answer(signInPopup_) ||
         answer(updatePanel_) || IsWelcomeScreenActive();
}
