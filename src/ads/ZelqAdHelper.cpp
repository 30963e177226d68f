/*
 * Holds the ad kit back until there is consent and a connection, keeps the ad clocks, and passes
 * requests on to the components that carry them out. The first helper installs itself as the
 * shared instance and puts the banner and the full-screen ads on its own node, where the static
 * calls find them. An answer about consent leads to StartWhenAllowed, which configures the kit and
 * then starts it. The kit's started event sets isAdSDKInitilized, and until then no video counts
 * as available and no interstitial is requested.
 */
#include "ads/ZelqAdHelper.h"

#include <utility>

#include "ads/AdBanner.h"
#include "ads/AdBreaks.h"
#include "ads/AdPacing.h"
#include "ads/AdRevenue.h"
#include "ads/FullScreenAds.h"
#include "ads/ZelqIronSourceSegment.h"
#include "analytics/GAHelper.h"
#include "base/Clock.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/services/GoogleCMPHandler.h"
#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "platform/Ads.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/Devices.h"

using Game = ZelqGameConstants;
using Zelq::CMP::GoogleCMPHandler;

namespace {

const ComponentType<ZelqAdHelper> type;

// Values of `ZelqConsentShown`.
constexpr int privacyPopupShown = 1, adsAllowed = 2;
// The game never learns the device's.
constexpr std::string_view advertisingID;

// Run at the first start and again when an interstitial fails because its unit never started, so
// both ask for the same units.
void StartKit() {
  std::vector units{Ads::Unit::Video, Ads::Unit::Interstitial};
  if (Devices::GetDeviceType() != Devices::DeviceType::IPAD) units.push_back(Ads::Unit::Banner);
  Ads::Start(Game::IRONSOURCE_CONFIG.AppKey, units);
}

}  // namespace

Ref<ZelqAdHelper> ZelqAdHelper::instance;
Event<> ZelqAdHelper::OnInterstitialAdClosed;
std::string ZelqAdHelper::MiniGameName, ZelqAdHelper::ActionType_STD, ZelqAdHelper::ActionType_WordConnect;

ZelqAdHelper& ZelqAdHelper::Create() {
  // OnCreate sets the instance, so it must have run by the time Add returns: the next line
  // dereferences it.
  if (!instance) World::Root().AddChild("ZelqAdHelper").Add<ZelqAdHelper>();
  return *instance;
}

void ZelqAdHelper::OnCreate() {
  // A second helper removes itself before it adds components or listeners, so no event is handled
  // twice.
  if (instance) return Destroy();
  instance = *this;
  node().Add<AdBanner>();
  node().Add<FullScreenAds>();
  Ads::On().started.Add(*this, &ZelqAdHelper::SdkInitializationCompletedEvent);
  Ads::On().interstitialLoadFailed.Add(*this, &ZelqAdHelper::InterstitialLoadFailedEvent);
  Ads::On().impression.Add(*this, AdRevenue::RecordLTVEvent);
  // Decided now: a second request would take the answer from a screen that puts the first question meanwhile.
  if (GoogleCMPHandler::CONSENT_REQUESTED()) After(2, &ZelqAdHelper::InitSDK);
}

void ZelqAdHelper::OnFrame() {
  // Both clocks stand still until play has begun; the second also stops once its popup has been
  // shown.
  if (!isIngameTimeStarted) return;
  interstitialTimer += Clock::DeltaTime();
  if (!ZelqPlayerState::PlayAndEarnPopupShown) PlayAndEarnTimer += Clock::DeltaTime();
}

void ZelqAdHelper::OnPause(bool paused) {
  if (isStartAsked_) Ads::SetPaused(paused);
}

// ---- The start of the kit

// The first question is asked by the title or the home screen; every later run learns the answer here.
void ZelqAdHelper::InitSDK() {
  // A screen may have started the kit during the two seconds before this call.
  if (isStartAsked_) return;
  GoogleCMPHandler::Instance().SendRequest([](Zelq::CMP::ConsentResult result) {
    using enum Zelq::CMP::ConsentResult;
    // With any other result the kit stays unstarted.
    if (result == NotRequired || result == Obtained) InitializeIronSource();
  });
}

void ZelqAdHelper::InitializeIronSource() {
  if (instance) instance->StartWhenAllowed();
}

// Only records the consent; the start itself goes through InitializeIronSource.
void ZelqAdHelper::SetConsentForAd() {
  Ads::SetConsent(true);
  Game::ZelqConsentShown = adsAllowed;
}

void ZelqAdHelper::StartWhenAllowed() {
  // Several callers can arrive while a retry is pending. Dropping that one leaves a single chain
  // of retries.
  CancelCalls(&ZelqAdHelper::StartWhenAllowed);
  if (isStartAsked_) return;
  // Offline, it tries again every second until there is a connection.
  if (!Device::IsOnline()) return After(1, &ZelqAdHelper::StartWhenAllowed);
  // Getting here after the popup counts as the permission, so 1 becomes 2. With neither value the
  // kit is not started.
  if (Game::ZelqConsentShown == privacyPopupShown) Game::ZelqConsentShown = adsAllowed;
  if (Game::ZelqConsentShown != adsAllowed) return;

  // Set before the kit is touched, so that a further call turns back above and pauses are passed
  // on from here.
  isStartAsked_ = true;
  GAHelper::UserProperty("advertising_id", advertisingID);
  Preferences::SetText("adid", advertisingID);
  ZelqIronSourceSegment::InitSegment();
  Ads::SetConsent(GoogleCMPHandler::cmpConsent);
  Ads::SetUserId(advertisingID);
  StartKit();
  Ads::WatchNetwork(true);
  Ads::SetAdapterDebugging(false);
}

void ZelqAdHelper::SdkInitializationCompletedEvent() {
  // StartKit can run more than once, but only the first started event loads the banner and takes
  // the break.
  if (std::exchange(isAdSDKInitilized, true)) return;
  Get<AdBanner>()->LoadBanner();
  CheckForInterstitial(ButtonName::none);
}

void ZelqAdHelper::InterstitialLoadFailedEvent(const std::string& error) {
  if (isStartAsked_ && Contains(error, Ads::interstitialsNotStarted)) StartKit();
}

bool ZelqAdHelper::AreAdsRemoved() { return ZelqPlayerState::RemoveAds == 1 || Game::UnlockAllOutfits; }

// ---- Videos

Request<Nothing> ZelqAdHelper::ShowRewardedVideo(const Object& owner, std::string_view currentReward,
                                                 std::function<void()> pay) {
  // Creates the helper if need be, whereas the calls below do nothing without one.
  return Create().Get<FullScreenAds>()->AskForVideo(owner, currentReward, std::move(pay));
}

bool ZelqAdHelper::IsRewardedVideoAvailable() { return isAdSDKInitilized && Ads::IsVideoReady(); }
bool ZelqAdHelper::IsRewardedInterstitialAvailable() {
  // An interstitial may stand in for a video only while the game's constants allow it with a 1.
  return isAdSDKInitilized && Ads::IsInterstitialReady() && Game::RewardedInterstitial == 1;
}

bool ZelqAdHelper::IsVideoUnderWay() { return instance && instance->Get<FullScreenAds>()->IsBusy(); }

void ZelqAdHelper::RetryRewardedVideo() {
  if (instance) instance->Get<FullScreenAds>()->RetryVideo();
}
void ZelqAdHelper::GiveUpRewardedVideo() {
  if (instance) instance->Get<FullScreenAds>()->GiveUpSearch();
}

// ---- Interstitials

void ZelqAdHelper::CheckForInterstitial(ButtonName buttonName) {
  if (instance) instance->Get<FullScreenAds>()->TakeBreak(buttonName);
}

void ZelqAdHelper::RequestForInterstitial() {
  // One request at a time, and none while a loaded interstitial still waits to be shown.
  if (!isAdSDKInitilized || Game::isInterstitialRequested || Game::isInterstitialLoaded) return;
  if (!Device::IsOnline()) return;
  Game::isInterstitialRequested = true;
  Ads::LoadInterstitial();
}

std::string ZelqAdHelper::GetPlacementName(ButtonName button) { return AdPacing::PlacementOf(button); }

bool ZelqAdHelper::AdTimerCompleted(bool isIngame) {
  if (!isIngame) return AdPacing::ForOpenScreen().HasPassed();
  // The assignment is meant: the flag survives only if the level's clock has passed, and is
  // cleared otherwise.
  if (AdBreaks::isFromLetsTry) return AdBreaks::isFromLetsTry = AdPacing::InLevel().HasPassed();
  return CanShowPlayAndEarnPopup() || AdPacing::InLevel().HasPassed(AdBreaks::Collection().TimerValue);
}

bool ZelqAdHelper::CanShowPlayAndEarnPopup() {
  // The popup comes due TimerValue seconds ahead of its own timer: with 300 and 60, once
  // PlayAndEarnTimer reaches 240.
  return PlayAndEarnTimer >= static_cast<float>(SaturatedDifference<int>(
                                 Game::PlayAndEarnPopupTimer, AdBreaks::Collection().TimerValue)) &&
         ZelqPlayerState::CanShowPlayAndEarnFlow() && !ZelqPlayerState::PlayAndEarnPopupShown;
}

// ---- The banner

void ZelqAdHelper::ToggleBanner(bool isOn) {
  if (instance) instance->Get<AdBanner>()->Toggle(isOn);
}
bool ZelqAdHelper::CanShowBanerAd() { return AdBanner::HasRoom(); }
void ZelqAdHelper::DestroyBanners() {
  if (instance) instance->Get<AdBanner>()->Remove();
}
