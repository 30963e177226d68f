#include "styling/screens/LookCamera.h"

#include "analytics/GAHelper.h"
#include "analytics/catalogue/StylingEvents.h"
#include "base/Format.h"
#include "core/screens/StoragePermission.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/MandatoryItems.h"
#include "styling/screens/BeforeAndAfter.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/DragLineController.h"
#include "styling/screens/InGameScript.h"
#include "ui/TextLocalization.h"
#include "ui/sound/SoundManager.h"

namespace {

const ComponentType<LookCamera> type;

using Game = ZelqGameConstants;

Request<std::string> TakePicture() {
  return Pictures::EncodePngLater(InGameScript::instance->canvasCamera->Photograph(),
                                  Pictures::PngKind::Opaque);
}

std::string Title() {
  const Date::Reading now = Date::Now().Read();
  return Format("qmst_{0:D4}-{1:D2}-{2:D2}_{3:D2}-{4:D2}-{5:D2}", now.year, now.month, now.day, now.hour,
                now.minute, now.second);
}

}  // namespace

void LookCamera::onclickCameraBtn() {
  ZelqFireBaseEvents::TapCameraButton();
  InGameScript::instance->beforeAndAfter->handle->BackToTheMiddle();
  if (InGameScript::instance->storagePermission->IsAccessGranted()) Start(SaveImage());
}

// The photograph is kept first: the player may be gone before the click.
Routine LookCamera::SaveImage() {
  constexpr float untilTheClick = 0.5f, flashSeconds = 0.5f;
  isPutAway_ = btnScreenshot->interactable = false;
  HidePerfectSnapPopup();
  ++Game::SaveImageCounter;
  const Request<std::string> png = TakePicture();
  co_await png;
  Files::Data().WriteLater(Game::ScreenShotName(), png.answer());
  const Request<std::string> kept = Game::SaveImageToGallery(png.answer(), Title(), "decr");

  co_await Seconds(untilTheClick);
  if (!isPutAway_) {
    SoundManager::PlayOneShot(GameSounds::camera);
    cameraEffect->color.a = 1;
    co_await Fade(*cameraEffect, 0, flashSeconds, Ease::OutQuad);
  }
  co_await kept;
  btnScreenshot->interactable = true;
  if (!kept.done()) co_return Device::ShowToast(TextLocalization::Get("snap_failed"));
  if (isPutAway_) co_return;
  perfectSnapPanel->SetActive(true);
  perfectSnapPanel->SetScale(0.6f);
  Scale(*perfectSnapPanel, 1, 0.3f, Ease::OutBack);
}

void LookCamera::onClickPerfectSnapBtn() {
  HidePerfectSnapPopup();
  if (MandatoryItems::Missing().empty()) GAHelper::LogFireBaseEvent("share_click", "click", 1, true);
}

void LookCamera::PutAway() {
  isPutAway_ = true;
  HidePerfectSnapPopup();
}

Routine LookCamera::onClickShareBtn() {
  const Request<std::string> png = TakePicture();
  co_await png;
  Files::Data().WriteLater(Game::ScreenShotName(), png.answer());
  Device::Share(TextLocalization::Get("share_text"), png.answer(), TextLocalization::Get("brightorbit1"));
}
