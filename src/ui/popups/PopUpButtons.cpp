#include "analytics/catalogue/PopupEvents.h"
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
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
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

void PopUp::OnStorageOkCloseClick() {
  const bool isLevelEnd =
      Scenes::IsLoaded(Strings::SCENE_END_SCENE) || Scenes::IsLoaded(Strings::SCENE_SCORE_SCENE);
  ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("close", isLevelEnd ? "endscreen" : "levelselect");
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

void PopUp::onclickPlayNow() {
  Zelq::GameManager::ResetAllDoOpenValue();
  ZelqGameConstants::ResetAllClickedOnValue(false);
  Zelq::GameManager::fromIngame = true;
  GameDatas::instance.GameMode = GameMode::Multiplayer;
  BackButtonScript::instance->showStyleEvents();
}

static void AskForStyleDiary() {
  GameDatas::instance.GameMode = GameMode::SinglePlayer;
  Zelq::GameManager::ResetAllDoOpenValue();
  ZelqGameConstants::ResetAllClickedOnValue(false);
  ZelqGameConstants::clickedOnStyleDiary = Zelq::GameManager::doOpenStyleDiary = true;
}

void PopUp::onClickPlayNowSTYLEDIARY() {
  AskForStyleDiary();
  Unload();
  Preferences::SetInt("FirstStyleDiary", 0);
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
}

Event<const std::string&> PopUp::onClickStyleDiary;

void PopUp::onClickSTYLEDIARY() {
  ZelqFireBaseEvents::Send("not_enough_coins_popup",
                           {{"action", ZelqFireBaseEvents::ChapterEventName(GameMode::SinglePlayer)}});
  AskForStyleDiary();
  Unload();
  onClickStyleDiary.Raise("se_locked_popup");
}

void PopUp::signIn() {
  if (!ZelqGameConstants::NetworkAvailable(true)) return;
  ZelqPlugin::Social::Instance().Login();
  Leave();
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
  if (Scenes::IsLoaded(Strings::SCENE_ASSET_DOWNLOADER))
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  Close();
}

void PopUp::onDownloadNoClick() {
  TriggerViradurerPopupEvent("no");
  if (!OnClickNoEvent.empty()) return OnClickNoEvent.Raise();
  Leave();
}

void PopUp::AllowMessages() {
  ZelqFireBaseEvents::LogCustomPNS(GameAction::allow_notification);
  Device::AskPermission("android.permission.POST_NOTIFICATIONS");
  Leave();
}
void PopUp::PutMessagesOff() {
  ZelqFireBaseEvents::LogCustomPNS(GameAction::later);
  Leave();
}
