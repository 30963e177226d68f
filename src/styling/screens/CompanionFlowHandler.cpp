#include "styling/screens/CompanionFlowHandler.h"

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/RunGlobals.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/TogglePreviewLockedPopup.h"
#include "ui/TextLocalization.h"
#include "ui/popups/ToastMessage.h"
#include "wardrobe/model/CharacterModel.h"
#include "wardrobe/model/CompanionModel.h"

namespace {

const ComponentType<CompanionFlowHandler> type;

constexpr auto category = MyGame::Category::Companion;
constexpr float modelCharacterPose = 1.1f, slideDistance = 35, slideSeconds = 1;
constexpr float middleOfThePair = -0.9f, roomForThePair = 1.08f;
constexpr float secondsToTheTray = 1.2f, secondsToTheHint = 0.5f;

void SetX(Node& figure, float x) {
  const Vec3 place = figure.localPosition();
  figure.SetLocalPosition({x, place.y, place.z});
}

void SlideIn(Node& figure, float to, float from) {
  SetX(figure, from);
  Number(
      figure, from, to, slideSeconds, [&figure](float x) { SetX(figure, x); }, Ease::InOutSine);
}

void Report(std::string_view action, std::string_view buttonName) {
  ZelqFireBaseEvents::DisplayCompanionScreen(action, RunGlobals::CurrentCompanionModelSpriteID, buttonName);
}

}  // namespace

void CompanionFlowHandler::SetDefaultCompanion() {
  const Node& model = StylingScreen().ingameModel().node();
  pairMark->SetPosition({middleOfThePair, model.position().y, model.position().z});
  pairMark->SetScale(model.scale().y * roomForThePair);

  m_companionCharacter = CompanionModel::Create(RunGlobals::CurrentCompanionName, *m_gamelayArea);
  m_companionCharacter->node().SetName("companion");
  // Seen on both sides of the preview's line, which would else hide it.
  m_companionCharacter->node().SetLayer(Layers::Named("Companion"));
  Dress(InGameScript::myEvent());
  m_companionCharacter->node().SetActive(false);
}

void CompanionFlowHandler::SetDefaultCompanionSelect(EventInfo& look) {
  look.SetCatValue(category, RunGlobals::DefaultCompanionID);
}

void CompanionFlowHandler::Dress(EventInfo& look) {
  if (look.getDressIndex(category) < 1) SetDefaultCompanionSelect(look);
  m_companionCharacter->ActualImageLoader(look);
}

bool CompanionFlowHandler::isCompanionLoaded() { return StylingState::Shows(StylingPanel::CompanionView); }

// ---- The step

void CompanionFlowHandler::BeginCompanionView() {
  if (!StylingScreen().isCompanionShown) introducing_ = Start(Introduce());
}

Routine CompanionFlowHandler::Introduce() {
  m_prevCat = StylingScreen().currentCategory;
  LookPreview::OnDropUnpaidPieces.Raise();
  StylingScreen().togglePreviewLockPopup->forcedDisable();
  ShowControls(false);
  StylingScreen().canvasCamera->OnCanvasChanged(category);
  ShowCompanion();

  co_await Seconds(secondsToTheTray);
  ShowChoice(true);
  StylingScreen().tabs->performSideCanvasClick(category);

  if (!PlayerFlags::FtueCompanionToastShown) {
    ZelqFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "", "companion_character_screen");
    PlayerFlags::FtueCompanionToastShown = true;
    co_await Seconds(secondsToTheHint);
    // It comes once, and the pause would hide it.
    co_await Until([] { return !StylingState::Shows(StylingPanel::Pause); });
    companionToast->Show(TextLocalization::Get("companion_ftue_text"), companionToast->node(),
                         ToastMessage::ToastSize::Large, false);
  }
  Report("shown", "");
}

void CompanionFlowHandler::ReportTap(std::string_view buttonName) const {
  if (!introducing_.ended()) Report("shown", "");  // she was quicker than the hint
  Report("tap", buttonName);
}

void CompanionFlowHandler::ConfirmCompanion() {
  if (!isCompanionLoaded()) return;
  ReportTap("done");
  introducing_.Stop();
  ShowChoice(false);
}

void CompanionFlowHandler::OnClickCompanionBack() {
  ReportTap("back");
  StylingScreen().preview->onClickRestyle();
}

void CompanionFlowHandler::EndCompanionView() {
  if (!StylingScreen().isCompanionShown) return;
  introducing_.Stop();
  ShowChoice(false);
  ShowControls(true);
  // While the companion is still there, for one that was on trial has to be put back.
  StylingScreen().tabs->performSideCanvasClick(m_prevCat);
  HideCompanion();
}

// ---- The controls

void CompanionFlowHandler::ShowControls(bool shown) {
  for (const Ref<Node>& each :
       {pauseBtn, upperTools, bottomPanel, StylingScreen().sidePanel, StylingScreen().toolPanel})
    each->SetActive(shown);
}

void CompanionFlowHandler::ShowChoice(bool shown) {
  StylingState::SetShown(StylingPanel::CompanionView, shown);
  companionBackButton->SetActive(shown);
  companionTitle->SetActive(shown);
  if (!shown) return companionToast->Hide();

  StylingScreen().toolPanel->SetActive(true);
  bottomPanel->SetActive(true);
  const auto rise = [this](float y) { bottomPanel->SetAnchoredPosition({0, y}); };
  const float restingAt = bottomPanel->anchoredPosition().y;
  Number(*this, restingAt - bottomPanel->size().y, restingAt, 0.3f, rise, Ease::OutCubic);
  rise(restingAt - bottomPanel->size().y);
}

// ---- The figures

void CompanionFlowHandler::ShowCompanion() {
  m_companionCharacter->node().SetActive(true);
  Dress(InGameScript::myEvent());
  StylingScreen().canvasCamera->Watch(*pairMark);
  StartModelAnimation();
  LineUpTheDuplicate(modelCharacterPose);
  RunGlobals::IsCompanionMode = StylingScreen().isCompanionShown = true;
}

void CompanionFlowHandler::StartModelAnimation() {
  m_companionCharacter->SetPosition();
  const float companionCharacterPose = m_companionCharacter->node().localPosition().x;
  SlideIn(m_companionCharacter->node(), companionCharacterPose, companionCharacterPose - slideDistance);
  SlideIn(StylingScreen().ingameModel().node(), modelCharacterPose, modelCharacterPose + slideDistance);
}

void CompanionFlowHandler::HideCompanion() {
  CharacterModel& model = StylingScreen().ingameModel();
  Tweens::StopOf(m_companionCharacter->node());
  Tweens::StopOf(model.node());
  m_companionCharacter->node().SetActive(false);
  model.SetPosition();
  StylingScreen().canvasCamera->Watch(model.node());
  LineUpTheDuplicate(model.node().localPosition().x);
  RunGlobals::IsCompanionMode = StylingScreen().isCompanionShown = false;
}

// "Before" and "after" must meet at the preview's line.
void CompanionFlowHandler::LineUpTheDuplicate(float x) { SetX(*m_gamelayArea->Find("duplicateModel"), x); }
