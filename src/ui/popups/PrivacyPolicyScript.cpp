#include "ui/popups/PrivacyPolicyScript.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/LevelLoader.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/popups/PopupTransaction.h"

using Game = ZelqGameConstants;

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
  const bool isAnswered = Game::ZelqConsentShown != 0;
  zelqPrivacyPopup->SetActive(!isAnswered);
  PermissionBlackPatch->node().SetActive(!isAnswered);
  if (!isAnswered) return ZelqFireBaseEvents::GDPR_Popup("gdpr_popup_shown", "shown");
  ZelqFireBaseEvents::InstallDayCount();
  ClosePolicyAsync();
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
  Fade(*PermissionBlackPatch, 0, 0.18f).InRealTime();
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
