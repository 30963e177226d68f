#include "core/screens/AppTrackingTransparency.h"

#include <vector>

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/World.h"
#include "engine/ui/Text.h"
#include "home/screens/MainMenuScript.h"
#include "results/EndScreenATTHandler.h"
#include "ui/BackKey.h"

namespace Zelq::ATT {

namespace {

using Application = AppTrackingTransparencyApplication;
using View = AppTrackginTransperencyView;

const ComponentType<View> viewType;
const ComponentType<Application> type;

Ref<Application> instance;

}  // namespace

// ---- What the player sees

void View::ApplySkin(const ATTSkin& skin) {
  std::vector<Text*> AllTexts;
  node().Collect(AllTexts, true);
  for (Text* each : AllTexts) each->font = skin.FontStyle;
  imgBorder->SetPicture(skin.Border);
  imgBg->SetPicture(skin.Bg);
  imgGdprCharacter->SetPicture(skin.gdprCharacter);
  imgGameOverCharacter->SetPicture(skin.gameOverCharacter);
  imgLogo->SetPicture(skin.Logo);
  btnEnableAtt->SetPicture(skin.ButtonEnableATT);
  btnDisableAtt->SetPicture(skin.ButtonDisableATT);
}

void View::Show(ATTPrimerSource source) {
  gdprView->SetActive(source != ATTPrimerSource::GameOver);
  gameOverView->SetActive(source == ATTPrimerSource::GameOver);
  popup->Show();
}

// While it leaves, it has its answer.
void View::OnAccept() {
  if (popup->IsShown()) Application::Instance().NotifyATTController(ATTPrimerState::Accepted);
}
void View::OnDeny() {
  if (popup->IsShown()) Application::Instance().NotifyATTController(ATTPrimerState::Denied);
}

// ---- The question and its answer

Application& Application::Instance() {
  if (instance) return *instance;
  instance = Resources::Instantiate("TrackingPrimer", World::Root()).Get<Application>();
  Scenes::Keep(instance->node());
  if (const auto skin = Resources::Data<ATTSkin>("ATTSkin")) instance->ATTView->ApplySkin(*skin);
  return *instance;
}

void Application::CheckATT() {
  if (AppTrackingData::IsValidVersion()) InitAppTracking();
}

void Application::InitAppTracking() {
  if (!CanShow() || ATTView->popup->IsShown()) return;
  Model.CountShowing();
  Report("shown", "");
  NotifyATTController(ATTPrimerState::Show);
}

void Application::NotifyATTController(ATTPrimerState state) {
  if (state == ATTPrimerState::Show) {
    ATTView->Show(Model.Source);
    BackKey::Hold(*this);  // it wants an answer
  } else {
    OnAnswer(state);
  }
  if (OnATTConsentReceivedCallback) OnATTConsentReceivedCallback(state);
}

void Application::OnAnswer(ATTPrimerState state) {
  ATTView->popup->Hide();
  BackKey::Release(BackRank::Held, *this);
  UpdateUIManager();
  Model.SetState(state);
  Report("tap", state == ATTPrimerState::Accepted ? "allow" : "deny");
}

// Whatever it has held up goes on.
void Application::UpdateUIManager() const {
  const bool isAtALevelsEnd = BackKey::IsTaken(BackRank::InGame) || BackKey::IsTaken(BackRank::CompareScreen);
  if (Model.Source == ATTPrimerSource::GameOver && isAtALevelsEnd) EndScreenATTHandler::AttPopupClosed();
  const bool isCovered = Scenes::IsLoaded(Strings::SCENE_STORE) || Scenes::IsLoaded(Strings::SCENE_CONSENT);
  const auto& home = MainMenuScript::instance;
  if (Model.Source != ATTPrimerSource::GDPR || !home || isCovered || home->IsUpdatePanelActive()) return;
  if (SpecialOfferHandler::CanShowSpecialOfferInMain()) home->homepagePopupHandler->openUpsellPopup();
}

void Application::Report(std::string_view action, std::string_view button) const {
  ZelqFireBaseEvents::LogAttPopupDisplay(action, button, Model.AppTrackingTransparencyPopUpCount(),
                                         NameOf(Model.Source));
}

}  // namespace Zelq::ATT
