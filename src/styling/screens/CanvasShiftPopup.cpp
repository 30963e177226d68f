#include "styling/screens/CanvasShiftPopup.h"

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/screens/InGameScript.h"

namespace {

const ComponentType<CanvasShiftPopup, PopupPanel> type;

using Player = ZelqPlayerState;

bool WasAnswered() { return ZelqGameConstants::FTUECanvasShiftPopup == 1; }

void Report(std::string_view buttonName, GameAction action) {
  if (WasAnswered())
    ZelqFireBaseEvents::DisplayCanvasShiftPopup(GameScreen::ingame, buttonName, action);
  else
    ZelqFireBaseEvents::DisplayFTUECanvasShiftPopup(GameScreen::ingame, buttonName, action);
}

}  // namespace

void CanvasShiftPopup::ShowPopup() {
  handClick->SetActive(!WasAnswered());
  Player::FtueCanvasPanelShift = true;
  Report("", GameAction::shown);
}

static void SetAnswered() {
  CanvasShiftPopup::showCanvasShiftTutorial = false;
  ZelqGameConstants::FTUECanvasShiftPopup = 1;
}

bool CanvasShiftPopup::HandleBackButton() {
  SetAnswered();
  return false;
}

void CanvasShiftPopup::OnClickShiftBtn() {
  Player::ToggleCanvasPanelShift = !Player::ToggleCanvasPanelShift;
  if (InGameScript::instance) InGameScript::instance->SetCanvasPanelPos();
  Answer(Player::ToggleCanvasPanelShift ? "canvas_panel_shift_right" : "canvas_panel_shift_left");
}

void CanvasShiftPopup::Answer(std::string_view buttonName) {
  Report(buttonName, GameAction::tap);
  SetAnswered();
  handClick->SetActive(false);
  Leave();
}
