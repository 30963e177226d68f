#include "ui/popups/PopUp.h"

#include <algorithm>

#include "analytics/GAHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Preferences.h"
#include "ui/BackKey.h"

namespace {

const ComponentType<PopUp, PanelScene> type;

constexpr float waitingBackdrop = 0.39f;
constexpr const char* gracePlayShown = "GRACEPLAY_SHOWN";

std::string TemplateOf(std::string_view panelName) { return "popups/" + std::string(panelName); }

// ---- What is reported when a panel comes up

namespace Events = ZelqFireBaseEvents;

void ReportHijabAlert() { Events::DisplayFTUEHijabPopup(GameAction::shown, ""); }

const std::pair<std::string_view, void (*)()> reports[] = {
    {Strings::POPUP_GRACEPLAY,
     [] {
       GAHelper::LogFireBaseEvent("graceplay_popup", "popup_shown", "1", true);
       Events::TriggerGracePopup();
     }},
    {Strings::POPUP_HAIR_COLOR_FEATURE,
     [] {
       Events::LogInGameAction(GameScreen::ingame, GameItemCategory::new_feature_popup, GameAction::shown);
     }},
    {Strings::POPUP_HIJAB_ALERT_HAIR, ReportHijabAlert},
    {Strings::POPUP_HIJAB_ALERT_ACCESSORY, ReportHijabAlert},
    {Strings::POPUP_HIJAB_ALERT_JEWELLERY, ReportHijabAlert},
    {Strings::POPUP_INSTA_FOLLOW_POPUP, [] { Events::TriggerInstaEvent("shown", "none", "ingame"); }},
    {Strings::POPUP_PNS_ALLOW_POPUP, [] { Events::LogCustomPNS(GameAction::shown); }},
    {Strings::POPUP_RESTORE_SUCCESS,
     [] { Events::LogRestoreSuccess(GameDatas::instance.SourceScreen, GameAction::shown); }},
};

void ReportShown(std::string_view panelName) {
  for (const auto& [panel, report] : reports) {
    if (panel == panelName) report();
  }
}

}  // namespace

Ref<PopUp> PopUp::instance;
Ref<Component> PopUp::waitsForSpace;
Event<> PopUp::OnClickYesEvent, PopUp::OnClickNoEvent, PopUp::OnBackButtonEvent,
    PopUp::OnBackButtonCloseEvent;

bool PopUp::IsShowing(std::string_view panelName) {
  return std::ranges::any_of(AllOpen(Strings::SCENE_POPUP),
                             [&](const PanelScene* each) { return each->Shows(panelName); });
}

// ---- Which panel

void PopUp::OnCreate() {
  PanelScene::OnCreate();
  instance = *this;
  BackKey::Take(BackRank::PopUp, *this, [this] {
    if (!Shows(Strings::POPUP_HAIR_COLOR_FEATURE)) OnBackButtonHandler();
  });
}

void PopUp::OnDestroy() {
  PanelScene::OnDestroy();
  instance = Uppermost<PopUp>();
}

void PopUp::OnStart() {
  PanelScene::OnStart();
  if (GameDatas& run = GameDatas::instance; run.GameMode == GameMode::Multiplayer && run.EventCount.empty())
    run.EventCount = "0";
  activatePanel(asked());
}

void PopUp::activatePanel(std::string_view panelName) {
  if (panelName == Strings::POPUP_IAP_WAIT_RESPONSE_POPUP) {
    Darken(waitingBackdrop);
    return SetActiveLoadingPatch(true);
  }
  if (panelName == Strings::POPUP_RESTORE_WAIT_RESPONSE_POPUP) {
    Darken(waitingBackdrop);
    return SetActiveRestoreLoadingPatch(true);
  }
  if (panelName.empty()) return Unload();
  if (Resources::TemplateFile(TemplateOf(panelName)).empty()) {
    LogError("there is no popup \"" + std::string(panelName) + "\"");
    return Unload();
  }
  confettiBlastFX->SetActive(Show(TemplateOf(panelName), panelName).confetti);
  ReportShown(panelName);
  if (panelName == Strings::POPUP_GRACEPLAY) Preferences::SetInt(gracePlayShown, 1);
}

void PopUp::OnBackButtonHandler(const std::function<void()>& callback) {
  OnBackButtonEvent.Raise();
  if (!panel() || panel()->back == PopupPanel::Back::Stays || panel()->HandleBackButton()) return;
  // The download goes on. If none waits for the answer, the question stays.
  if (Shows(Strings::POPUP_CANCEL_DOWNLOAD)) return OnClickNoEvent.Raise();
  if (panel()->back == PopupPanel::Back::ClosesAtOnce) return Unload();
  Leave([callback] {
    OnBackButtonCloseEvent.Raise();
    if (callback) callback();
  });
}

void PopUp::OnDisable() {
  SetActiveLoadingPatch(false);
  SetActiveRestoreLoadingPatch(false);
}

// ---- Waits

bool PopUp::IsLoadingPatchActive() {
  return instance && instance->m_loadingPatch_ && instance->m_loadingPatch_->active();
}

void PopUp::SetPatch(Ref<Node>& patch, std::string_view name, bool active) {
  if (active && !patch) patch = Resources::Instantiate(name, *panels);
  if (patch) patch->SetActive(active);
}
