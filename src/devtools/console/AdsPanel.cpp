#include "ads/ZelqAdHelper.h"
#include "base/Format.h"
#include "base/Log.h"
#include "core/services/GoogleCMPHandler.h"
#include "devtools/console/Console.h"
#include "devtools/console/PanelBase.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::DevConsole {
namespace {

using Zelq::CMP::GoogleCMPHandler;

// Asks the ad helper for each kind of ad and shows its clocks; asks the consent kit, and makes it forget.
class AdsPanel final : public PanelBase {
 public:
  static constexpr std::string_view AD_PLACEMENT_ID = VideoPlacements::REWARD_BOX_ID_SP;
  static constexpr Preference<bool> CanShowDummyAds{"CAN_SHOW_DUMMY_REWARDS_ADS_999"};

  Ref<Toggle> dummyAds, rewardInterstitial, eeaGeography;
  Ref<Text> timerText, availabilityText, debugText, adsIdHint, adsIdText, placementText, consentText;

  void OnShowDummyAdsToggle(bool show) { CanShowDummyAds = show; }
  void OnRewardInterstitialValueChanged(bool value) { Console::ShowRewardInterstitialOnly = value; }
  void OnClickShowBanner() { ZelqAdHelper::ToggleBanner(true); }
  void OnClickHideBanner() { ZelqAdHelper::ToggleBanner(false); }
  void OnClickShowInterstitals() { ZelqAdHelper::CheckForInterstitial(ButtonName::none); }
  void OnClickShowRewards() {
    ZelqAdHelper::ShowRewardedVideo(*this, AD_PLACEMENT_ID,
                                    [this] { AddDebugText("nOnRewardCallback: RewardedVideoAdClosed"); });
  }
  void OnClickClearDebug() { debugText->SetText(""); }

  void OnClickToggleAdsId() {
    Console::TEST_ADS_IDS = !Console::TEST_ADS_IDS;
    adsIdHint->SetText("Change Ads ID before Intro Screen, and close the panel.");
    adsIdText->SetText(Format("{0}\nID: {1}", Console::TEST_ADS_IDS ? "Using Test Ads" : "Using Live Ads",
                              ZelqGameConstants::IRONSOURCE_CONFIG.AppKey));
    placementText->SetText(Format("SHOW REWARDED\nPLACEMENT ID: {0}", AD_PLACEMENT_ID));
  }

  void SendCMPConsent() {
    Log("GoogleCMPHandler: SendCMPConsent");
    GoogleCMPHandler::Instance().SendRequest({});
  }
  void ResetCMPConsent() {
    Log("GoogleCMPHandler: ResetCMPConsent");
    Consent::Reset();
  }
  void ShowConsentResult() {
    Log("GoogleCMPHandler: ShowConsentResult");
    consentText->SetText("Consent string = " + GoogleCMPHandler::Get_IABTCF_AddtlConsent());
  }

  FIELDS(dummyAds, rewardInterstitial, eeaGeography, timerText, availabilityText, debugText, adsIdHint,
         adsIdText, placementText, consentText, OnShowDummyAdsToggle, OnRewardInterstitialValueChanged,
         OnClickShowBanner, OnClickHideBanner, OnClickShowInterstitals, OnClickShowRewards, OnClickClearDebug,
         OnClickToggleAdsId, SendCMPConsent, ResetCMPConsent, ShowConsentResult)

 protected:
  void OnEnable() override {
    const bool isInEurope = GoogleCMPHandler::IS_DEBUG_GEGOGRAPHY_EEA_ON;
    dummyAds->SetOnQuietly(CanShowDummyAds);
    rewardInterstitial->SetOnQuietly(Console::ShowRewardInterstitialOnly);
    eeaGeography->SetOnQuietly(isInEurope);
    Log(Format("GoogleCMPHandler: GoogleCMPHandler.IS_DEBUG_GEGOGRAPHY_EEA_ON ON ENABLE{0}", isInEurope));
    Every(0, 0.8f, &AdsPanel::ShowTimer);
    Every(0, 1, &AdsPanel::ShowAvailability);
  }
  void OnDisable() override { CancelCalls(); }

 private:
  void ShowTimer() {
    timerText->SetText(Format("INTERSTITIAL TIME: {0}", static_cast<int>(ZelqAdHelper::interstitialTimer)));
  }
  void ShowAvailability() {
    availabilityText->SetText(Format("Rewarded: {0}        Interstitial: {1}",
                                     ZelqAdHelper::IsRewardedVideoAvailable(),
                                     ZelqAdHelper::IsRewardedInterstitialAvailable()));
  }
  void AddDebugText(const std::string& message) {
    debugText->SetText(debugText->text.empty() ? message : debugText->text + "\n\n" + message);
  }
};

const ComponentType<AdsPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
