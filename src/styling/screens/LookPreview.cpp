#include "styling/screens/LookPreview.h"

#include "ads/ZelqAdHelper.h"
#include "ads/screens/InGameCheckAdBreak.h"
#include "analytics/catalogue/StylingEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/ui/GraphicTweens.h"
#include "results/EndScreenATTHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/MandatoryItems.h"
#include "styling/Submission.h"
#include "styling/screens/BeforeAndAfter.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/CompanionFlowHandler.h"
#include "styling/screens/InCompleteStylingPopup.h"
#include "styling/screens/InGameScoreReport.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LookCamera.h"
#include "styling/screens/TogglePreviewLockedPopup.h"
#include "ui/popups/PopUp.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

const ComponentType<LookPreview> type;

using Game = ZelqGameConstants;

constexpr float buttonSeconds = 0.5f, fadeSeconds = 0.3f;

void FadeIn(CanvasGroup& group) {
  Tweens::StopOf(group);
  group.alpha = 0;
  Fade(group, 1, fadeSeconds);
}

}  // namespace

void LookPreview::OnStart() {
  submitButton->SetActive(!Game::isMultiPlayerGameplay());
  submitButtonOnline->SetActive(Game::isMultiPlayerGameplay());
  btnInstagram->SetActive(GameDatas::instance.DynamicInstaButtonVisibilityData["previewscreen"].IsOn());
  PopUp::uploadPicOnServer.Add(*this, [this] {
    if (IsShown()) SendToClient();
  });
}

// ---- Coming and going

void LookPreview::onClickPreviewButton() {
  if (StylingScreen().IsCompanionMode && !CompanionFlowHandler::isCompanionLoaded())
    return StylingScreen().companionFlow->BeginCompanionView();
  CallPreviewScreen();
}

void LookPreview::CallPreviewScreen() {
  if (IsShown()) return;
  OnDropUnpaidPieces.Raise();
  StylingScreen().companionFlow->ConfirmCompanion();
  ZelqFireBaseEvents::Preview();
  StylingScreen().togglePreviewLockPopup->forcedDisable();
  Show(true);
  StylingScreen().beforeAndAfter->Introduce();
}

void LookPreview::hidePreviewPanel() {
  if (!IsShown()) return;
  sharing_.Stop();
  lookCamera->PutAway();
  inCompleteStylingPopup->HidePanel();
  hideSharePanel();
  Show(false);
}

void LookPreview::BackToStylingFromPreview() {
  hidePreviewPanel();
  StylingScreen().companionFlow->EndCompanionView();
}

void LookPreview::Show(bool shown) {
  StylingState::SetShown(StylingPanel::Preview, shown);
  previewPanel->node().SetActive(shown);
  StylingScreen().HUD->SetActive(!shown);
  FadeIn(shown ? *previewPanel : *StylingScreen().HUD->Get<CanvasGroup>());
  StylingScreen().canvasCamera->ResetSettingsForPreview(shown);
  StylingScreen().beforeAndAfter->SetActiveBeforeAndAfterObject(shown);
  ZelqAdHelper::ToggleBanner(!shown);
  InGameCheckAdBreak::instance->OnPreviewToggled();
}

void LookPreview::onClickRestyle() {
  InGameScript::StyleScoreEventTriggered = false;
  Leave("restyle");
}

void LookPreview::Leave(std::string_view buttonName) {
  inGameScoreReport->TriggerFirebaseEvent("hide", buttonName);
  BackToStylingFromPreview();
}

void LookPreview::OnBackButtonHandler() {
  if (lookCamera->IsSnapShown()) return lookCamera->HidePerfectSnapPopup();
  Leave("device_back_button_close");
}

// ---- Handing in

bool LookPreview::CheckAllOutfitApplied() {
  OnDropUnpaidPieces.Raise();
  if (MandatoryItems::Missing().empty()) return true;
  hideSharePanel();
  inCompleteStylingPopup->InitItems(InGameScript::ItemCategory(), InGameScript::myEvent());
  return false;
}

void LookPreview::SendToClient() {
  if (isSubmitting_) return;
  InGameScript::StyleScoreEventTriggered = false;
  inGameScoreReport->TriggerFirebaseEvent("tap", "submit");
  Start(Submit());
}

void LookPreview::SetSubmitting(bool submitting) {
  InGameCheckAdBreak& breaks = *InGameCheckAdBreak::instance;
  submitting ? breaks.CancelAdInvoke() : breaks.CallInvoke();
  isSubmitting_ = submitting;
  previewPanel->blocksTouches = !submitting;
}

Routine LookPreview::Submit() {
  // A piece that was put on a moment ago belongs on the picture; one that never comes mustn't hold it up.
  constexpr int mostFramesForPieces = 180;
  sharing_.Stop();
  lookCamera->PutAway();
  SetSubmitting(true);
  co_await Seconds(buttonSeconds);
  if (!CheckAllOutfitApplied()) co_return SetSubmitting(false);
  Game::isFirstLevelFtue = false;
  const bool isDuel = Game::isMultiPlayerGameplay();
  if (isDuel && !Game::NetworkAvailable(true)) co_return SetSubmitting(false);
  // For the moment that it takes, the look is seen whole.
  StylingScreen().beforeAndAfter->SetActiveBeforeAndAfterObject(false);
  for (int frame = 0; frame < mostFramesForPieces && !StylingScreen().ingameModel().IsComplete(); ++frame)
    co_await NextFrame();

  Submission::HandIn(StylingScreen().canvasCamera->Photograph());
  if (isDuel)
    LevelLoader::LoadLevel(Strings::SCENE_COMPARE_SCREEN_MPC, Strings::SCENE_IN_GAME);
  else
    EndScreenATTHandler::HandleATT();
}

// ---- Showing it to others

void LookPreview::Share() {
  if (sharing_.ended()) sharing_ = Start(ShareWhenComplete());
}

Routine LookPreview::ShareWhenComplete() {
  co_await Seconds(buttonSeconds);
  if (CheckAllOutfitApplied()) co_await lookCamera->onClickShareBtn();
}

void LookPreview::gotoNextSharePanel() {
  if (!IsShown()) return;
  sharePanel->Show();
  ShowControls(false);
}

void LookPreview::hideSharePanel() {
  if (!sharePanel->IsShown()) return;
  sharePanel->Hide();
  ShowControls(true);
}

void LookPreview::ShowControls(bool shown) {
  lowerPanel->SetActive(shown);
  StylingScreen().beforeAndAfter->SetActiveBeforeAndAfterObject(shown);
}

void LookPreview::OnInstagramBtnClick() {
  Game::Firebase_Event_No_Internet_Source = "ingame";
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_INSTAGRAM_SCREEN);
}
