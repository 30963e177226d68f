#include "core/LevelLoader.h"
#include "core/Social.h"
#include "core/Strings.h"
#include "engine/Scenes.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
#include "ui/popups/PopUp.h"

void PopUp::Close() {
  ZelqGameConstants::isLoading = false;
  Leave();
}

void PopUp::notEnoughSpaceOkCLick() {
  if (panel()) panel()->node().SetActive(false);
}

void PopUp::onLeaveClick() {
  Unload();
  if (ZelqGameConstants::NetworkAvailable(true))
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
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
  if (!OnClickYesEvent.empty()) return OnClickYesEvent.Raise();
  if (Scenes::IsLoaded(Strings::SCENE_ASSET_DOWNLOADER))
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  Close();
}

void PopUp::onDownloadNoClick() {
  if (!OnClickNoEvent.empty()) return OnClickNoEvent.Raise();
  Leave();
}

void PopUp::AllowMessages() {
  Device::AskPermission("android.permission.POST_NOTIFICATIONS");
  Leave();
}
