#include "ui/popups/PrivacyPolicyScript.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopupTransaction.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;

static const ComponentType<PrivacyPolicyScript> type;

Ref<PrivacyPolicyScript> PrivacyPolicyScript::instance;
Event<> PrivacyPolicyScript::OnPopupClosedEvent;

void PrivacyPolicyScript::OnCreate() {
  instance = *this;
  BackKey::Hold(*this);
}

void PrivacyPolicyScript::OnEnable() { ZelqAdHelper::ToggleBanner(false); }
void PrivacyPolicyScript::OnDisable() { ZelqAdHelper::ToggleBanner(true); }

void PrivacyPolicyScript::OnStart() {
  if (Game::ZelqConsentShown == 0) return ShowPopup();
  ZelqFireBaseEvents::InstallDayCount();
  ClosePolicyAsync();
}

void PrivacyPolicyScript::ShowPopup() {
  zelqPrivacyPopup->SetActive(true);
  PermissionBlackPatch->node().SetActive(true);
  ZelqFireBaseEvents::GDPR_Popup("gdpr_popup_shown", "shown");
}

void PrivacyPolicyScript::AcceptZelqPrivayPolicy() {
  ZelqFireBaseEvents::GDPR_Popup("gdpr_popup_accept", "accept");
  Game::HasAgreedConsent = true;
  ClosePolicyAsync();
}

void PrivacyPolicyScript::ClosePolicyAsync() {
  PrivacyPopupShown();
  auto* transition = zelqPrivacyPopup->GetBelow<PopupTransaction>();
  if (!transition) return Close();
  if (transition->isScaling()) return;
  transition->DisablePanel([](bool) { Close(); });
}

void PrivacyPolicyScript::PrivacyPopupShown() {
  if (Game::FTUE_AD_PERMISSION != 1) ZelqFireBaseEvents::FTUE_AdPermission();
  Game::FTUE_AD_PERMISSION = 1;
  Game::ZelqConsentShown = 1;
  GameDataManager::SavePlayerData(false);
  GameDataManager::SaveGameData();
}

void PrivacyPolicyScript::Close() {
  OnPopupClosedEvent.Raise();
  LevelLoader::UnloadAdditive(Strings::SCENE_CONSENT);
}

void PrivacyPolicyScript::openPrivayPolicyURL() {
  GAHelper::LogFireBaseEvent("gdpr_popup_pp", "tap", "tap", true);
  ZelqFireBaseEvents::Send("tap_privacy_policy", {{"action", "tap"}, {"source", "gdpr_popup_pp"}});
  Game::OpenLink(Game::PRIVACY_CONFIG.PrivacyPolicyURL);
}
void PrivacyPolicyScript::openTermsOfServiceURL() {
  GAHelper::LogFireBaseEvent("gdpr_popup_tos", "tap", "tap", true);
  GAHelper::LogFireBaseEvent("tap_terms_of_service", "action", "tap", true);
  Game::OpenLink(Game::PRIVACY_CONFIG.TermsOfServiceURL);
}

// ---- Past the question

void PrivacyPolicyScript::RequestPermission() {
  constexpr std::string_view locationPermission = "android.permission.ACCESS_COARSE_LOCATION";
  if (Device::PermissionFor(locationPermission) != Device::Permission::Granted)
    Device::AskPermission(locationPermission);
  if (IsFirstTime(Game::FTUE_NATIVE_PERMISSION_SHOWN))
    GAHelper::LogFireBaseEvent("ftue_location_permission_popup", "action", "shown", true);
  OpenNativePopup();
}

void PrivacyPolicyScript::AskLocationPermission() {
  Game::ZelqConsentShown == 0 ? ShowPopup() : OpenNativePopup();
}

// The home screen lies below. Loading it anew would cut its greeting short.
void PrivacyPolicyScript::loadMainMenu() {
  ZelqFireBaseEvents::InstallDayCount();
  GameManager::fromIngame = GameManager::doOpenStyleDiary = GameManager::doOpenStyleEvent = false;
  GameDatas::isSetting = false;
  ClosePolicyAsync();
}

Routine PrivacyPolicyScript::RemovePrivacyPopup() {
  const bool wasAsked = IsZelqPrivacyPopupActive();
  zelqPrivacyPopup->SetActive(false);
  PermissionBlackPatch->node().SetActive(false);
  ZelqFireBaseEvents::InstallDayCount();
  PrivacyPopupShown();
  if (wasAsked && Device::IsOnline()) co_await CheckForProgressSaveAndRestore();
  Close();
}

Routine PrivacyPolicyScript::CheckForProgressSaveAndRestore() {
  const Request<bool> restored;
  progressCheckMessageText->SetActive(true);
  co_await Seconds(0.3);
  GameManager::Instance().RestoreProgress(Finishing(restored));
  co_await restored;
  progressCheckMessageText->SetActive(false);
  if (!restored.answer()) co_return;

  const Request<Nothing> hidden;
  progressRestoredModalPopUp->OnHidden = Finishing(hidden);
  progressRestoredModalPopUp->Show(TextLocalization::Get("progress_restored"),
                                   TextLocalization::Get("cloud_popup"),
                                   TextLocalization::Get("continuebutton"));
  co_await hidden;
}
