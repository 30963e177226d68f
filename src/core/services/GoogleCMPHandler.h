#pragma once

#include <functional>
#include <string_view>

#include "base/Event.h"
#include "platform/Consent.h"
#include "state/facades/Preference.h"

namespace Zelq::CMP {

using ConsentResult = Consent::Status;

// Asks the player for the choice about advertisements that the law wants, where it does.
class GoogleCMPHandler : public Object {
 public:
  static GoogleCMPHandler& Instance();

  // Whether ads may be personal in this run.
  static bool cmpConsent;
  static void ForceSetConsent(bool enable) { cmpConsent = enable; }

  // For testers: requests name this device as a test device, which may pretend to be in Europe.
  static constexpr Preference<bool> USE_DEBUG_MODE{"USE_DEBUG_MODE_2024"},
      IS_DEBUG_GEGOGRAPHY_EEA_ON{"GOOGLE_CMP_DEBUG_GEOGRAPHY"};

  // Any request has been answered on this device.
  static bool CONSENT_REQUESTED();

  // Answers once or twice: `Unknown` or `Required` while the form is on its way, then what came of it. It
  // always comes to an end; where it failed the game goes on as if nothing had to be asked.
  using Callback = std::function<void(ConsentResult)>;
  void SendRequest(Callback OnConsentCallback);
  // The player doesn't wait any longer. Whatever is answered later counts for nothing.
  void GiveUp();

  Event<ConsentResult, const std::string&> OnConsentInfoUpdateCallbackEvent;

  static std::string Get_IABTCF_AddtlConsent() { return Consent::AdditionalConsent(); }
  // Whether the published text names the advertising service among those that the player agreed to.
  static bool ContainAddtlConsentString(std::string_view addtlString);

 private:
  void OnConsentInfoUpdated(const Request<Nothing>& update);
  void OnFormCompleted(const Request<Nothing>& form);
  void HandleCallbackEvent(ConsentResult result, const std::string& error = {});

  Callback callback_;
  Request<Nothing> step_;
};

}  // namespace Zelq::CMP
