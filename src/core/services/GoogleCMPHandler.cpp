#include "core/services/GoogleCMPHandler.h"

#include <algorithm>

#include "base/Text.h"
#include "base/TimeLimit.h"
#include "platform/Device.h"
#include "platform/Preferences.h"

namespace Zelq::CMP {

namespace {
constexpr std::string_view requestedKey = "GOOGLE_CMP_REQUESTED";
constexpr std::string_view advertisingService = "2878";
constexpr float patience = 10;

Consent::Parameters GetConsentDebugSettings() {
  if (!GoogleCMPHandler::USE_DEBUG_MODE) return {};
  return {.inEurope = GoogleCMPHandler::IS_DEBUG_GEGOGRAPHY_EEA_ON, .testDevice = ToUpper(Device::Id())};
}
}  // namespace

bool GoogleCMPHandler::cmpConsent = true;

GoogleCMPHandler& GoogleCMPHandler::Instance() {
  static GoogleCMPHandler handler;
  return handler;
}

bool GoogleCMPHandler::CONSENT_REQUESTED() { return Preferences::Int(requestedKey) == 1; }

void GoogleCMPHandler::SendRequest(Callback OnConsentCallback) {
  step_.Abandon();
  callback_ = std::move(OnConsentCallback);
  step_ = Within(patience, Consent::Update(GetConsentDebugSettings()));
  step_.Then(*this, [this](const Request<Nothing>& update) { OnConsentInfoUpdated(update); });
}

void GoogleCMPHandler::GiveUp() {
  if (step_.ended()) return;  // the player has answered just now
  step_.Abandon();
  callback_ = {};
  ForceSetConsent(false);
}

void GoogleCMPHandler::OnConsentInfoUpdated(const Request<Nothing>& update) {
  Preferences::SetInt(requestedKey, 1);
  if (!update.done()) {
    cmpConsent = false;
    return HandleCallbackEvent(ConsentResult::NotRequired, update.error());
  }
  const ConsentResult status = Consent::CurrentStatus();
  if (status == ConsentResult::Unknown || status == ConsentResult::Required) HandleCallbackEvent(status);
  step_ = Consent::ShowFormIfRequired();
  step_.Then(*this, [this](const Request<Nothing>& form) { OnFormCompleted(form); });
}

void GoogleCMPHandler::OnFormCompleted(const Request<Nothing>& form) {
  if (!form.done()) {
    cmpConsent = false;
    return HandleCallbackEvent(ConsentResult::NotRequired, form.error());
  }
  const ConsentResult status = Consent::CurrentStatus();
  cmpConsent = Consent::CanRequestAds() &&
               (status == ConsentResult::NotRequired || ContainAddtlConsentString(Get_IABTCF_AddtlConsent()));
  HandleCallbackEvent(status);
}

void GoogleCMPHandler::HandleCallbackEvent(ConsentResult result, const std::string& error) {
  if (const Callback callback = callback_) callback(result);
  OnConsentInfoUpdateCallbackEvent.Raise(result, error);
}

// "1~7.12.35.2878" and "2~7.2878~dv.61.89", where what follows the second "~" was only shown.
bool GoogleCMPHandler::ContainAddtlConsentString(std::string_view addtlString) {
  const std::vector<std::string> parts = Split(addtlString, "~");
  const bool isKnown = (parts[0] == "1" && parts.size() == 2) || (parts[0] == "2" && parts.size() == 3);
  if (!isKnown) return false;
  return std::ranges::count(Split(parts[1], "."), advertisingService) > 0;
}

}  // namespace Zelq::CMP
