#include <utility>

#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "content/AssetBundleDownloader.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/services/Social.h"
#include "engine/Scenes.h"
#include "home/BackButtonScript.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
#include "ui/BackKey.h"
#include "ui/popups/PopUp.h"

void PopUp::Close() {
  ZelqGameConstants::isLoading = false;
  Leave();
}

void PopUp::HijabCloseClick() {
  ZelqFireBaseEvents::DisplayFTUEHijabPopup(GameAction::tap, "close");
  Close();
}
void PopUp::HijabOkClick() {
  ZelqFireBaseEvents::DisplayFTUEHijabPopup(GameAction::tap, "okay");
  Close();
}

void PopUp::OnHairFeatureCoolClick() {
  for (const GameAction action : {GameAction::tap, GameAction::close})
    ZelqFireBaseEvents::LogInGameAction(GameScreen::ingame, GameItemCategory::new_feature_popup, action);
  Leave();
}

void PopUp::OnRestoreSuccessOkCancelClick() {
  ZelqFireBaseEvents::LogRestoreSuccess(GameDatas::instance.SourceScreen, GameAction::close);
  Leave();
}

static bool IsResultOpen() {
  return Scenes::IsLoaded(Strings::SCENE_END_SCENE) || Scenes::IsLoaded(Strings::SCENE_SCORE_SCENE);
}

void PopUp::OnStorageOkCloseClick() {
  ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("close", IsResultOpen() ? "endscreen" : "levelselect");
  Close();
}

void PopUp::notEnoughSpaceOkCLick() {
  if (!waitsForSpace) return Leave();
  panel()->node().SetActive(false);
  Start(WaitForSpace());
}

Routine PopUp::WaitForSpace() {
  co_await Until([] { return !waitsForSpace; });
  Unload();
}

void PopUp::onLeaveClick() {
  Unload();
  if (ZelqGameConstants::NetworkAvailable(true))
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
}

void PopUp::goBack() { BackButtonScript::instance->backButtonPressed(); }

void PopUp::ShowMainmenu() {
  Unload();
  BackKey::Release(BackRank::PopUp, *this);
  if (IsResultOpen()) goBack();
}

void PopUp::HIDELOADING() {
  if (Scenes::IsLoaded(Strings::SCENE_LOADING)) LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  Leave();
}

// ---- To the modes

static void ForgetWhatWasAskedFor() {
  Zelq::GameManager::ResetAllDoOpenValue();
  ZelqGameConstants::ResetAllClickedOnValue(false);
}

void PopUp::onclickPlayNow() {
  ForgetWhatWasAskedFor();
  Zelq::GameManager::fromIngame = true;
  GameDatas::instance.GameMode = GameMode::Multiplayer;
  BackButtonScript::instance->showStyleEvents();
}

void PopUp::onClickSTYLEEVENT() {
  ForgetWhatWasAskedFor();
  GameDatas::instance.GameMode = GameMode::Multiplayer;
  ZelqGameConstants::clickedOnStyleDiary = Zelq::GameManager::doOpenStyleEvent = true;
  Unload();
  BackButtonScript::onClickOnlineEvents.Raise("home_screen");
}

static void AskForStyleDiary() {
  ForgetWhatWasAskedFor();
  GameDatas::instance.GameMode = GameMode::SinglePlayer;
  ZelqGameConstants::clickedOnStyleDiary = Zelq::GameManager::doOpenStyleDiary = true;
}

void PopUp::onClickPlayNowSTYLEDIARY() {
  AskForStyleDiary();
  Unload();
  Preferences::SetInt("FirstStyleDiary", 0);
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
}

Event<const std::string&> PopUp::onClickStyleDiary;
Event<bool> PopUp::SetActiveMainmenuPanel;

void PopUp::onClickSTYLEDIARY() {
  ZelqFireBaseEvents::Send("not_enough_coins_popup",
                           {{"action", ZelqFireBaseEvents::ChapterEventName(GameMode::SinglePlayer)}});
  AskForStyleDiary();
  Unload();
  onClickStyleDiary.Raise("se_locked_popup");
}

// ---- Money

void PopUp::openStore() {
  const bool fromDuels = Zelq::GameManager::styleEventClicked;
  if (fromDuels)
    ZelqFireBaseEvents::Send("not_enough_coins_popup",
                             {{"action", "buy_coins"}, {"source", "multiplayer_lock_popup"}});
  ZelqGameConstants::storeAccessed = fromDuels ? "locked_popup_se" : "locked_popup_vt";
  Leave([] { LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, ""); });
}

void PopUp::feedbackCloseClick() {
  ZelqFireBaseEvents::Send("enough_coins_popup", {{"action", "close"}});
  Close();
}

void PopUp::closeMultiplayerPopup() {
  ZelqFireBaseEvents::Send("not_enough_coins_popup", {{"action", "close"}});
  Leave();
}

void PopUp::getReward() {
  int& totalReward = Zelq::GameManager::Instance().totalReward;
  const int reward = totalReward;
  Wallet::Earn({{MyGame::CurrencyType::Coin, reward}}, [&] { totalReward = 0; });
  ZelqFireBaseEvents::CurrencyEarned("event_result", MyGame::CurrencyType::Coin, reward);
  Leave();
}

// ---- Whose progress it is

Event<> PopUp::uploadPicOnServer;

void PopUp::signIn() {
  if (!ZelqGameConstants::NetworkAvailable(true)) return;
  ZelqPlugin::Social::Instance().Login();
  onSignInContinueClick();
}

void PopUp::onSignInContinueClick() {
  Leave([] { uploadPicOnServer.Raise(); });
}

void PopUp::RestorePurchaseAndroid() {
  if (!ZelqGameConstants::NetworkAvailable(true)) return;
  Unload();
  ZelqPlugin::IAP::InAppPurchase::RestorePurchases([](bool) {});
}

// ---- Whether a download shall stop; whoever asked listens

void PopUp::onDownloadYesClick() {
  TriggerViradurerPopupEvent("yes");
  if (!OnClickYesEvent.empty()) return OnClickYesEvent.Raise();
  AssetBundleDownloader::Instance().CancelDownload(true);
  if (Scenes::IsLoaded(Strings::SCENE_ASSET_DOWNLOADER))
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  Close();
}

void PopUp::onDownloadNoClick() {
  TriggerViradurerPopupEvent("no");
  if (!OnClickNoEvent.empty()) return OnClickNoEvent.Raise();
  TurnTo("NewContentAlert", "newContentAlert");
}

void PopUp::stopDownload() { TurnTo("popups/CancelDownload", Strings::POPUP_CANCEL_DOWNLOAD); }

void PopUp::AllowMessages() {
  ZelqFireBaseEvents::LogCustomPNS(GameAction::allow_notification);
  Device::AskPermission("android.permission.POST_NOTIFICATIONS");
  Leave();
}
void PopUp::PutMessagesOff() {
  ZelqFireBaseEvents::LogCustomPNS(GameAction::later);
  Leave();
}
