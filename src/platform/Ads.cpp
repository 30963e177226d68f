#include "platform/Ads.h"

#include <algorithm>

#include "base/AppSettings.h"
#include "platform/Outbox.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace Ads {
namespace {

using Kind = SystemSheet::Kind;
using When = SystemSheet::When;

struct State {
  std::vector<Unit> units;
  bool interstitialReady = false;
  enum class Banner { None, Loading, Loaded, Destroyed } banner = Banner::None;
  bool bannerWanted = false;
  SheetAnswer bannerSheet;
} state;

struct Price {
  const char* unit;
  double revenue;
};
constexpr Price prices[] = {{"rewarded_video", 0.012}, {"interstitial", 0.006}, {"banner", 0.0004}};

bool Has(Unit unit) { return std::ranges::find(state.units, unit) != state.units.end(); }

void Earn(Unit unit, std::string_view placement) {
  const Price& price = prices[static_cast<size_t>(unit)];
  On().impression.Raise({.adUnit = price.unit,
                         .adNetwork = "house",
                         .instanceName = std::string("house_") + price.unit,
                         .precision = "BID",
                         .placement = std::string(placement),
                         .revenue = AppSettings::Number("ads.revenue", price.revenue)});
}

// What the player sees, and whether it was watched to the end.
void PlayVideo(const std::string& placement, std::function<void(bool watched)> then) {
  const SheetAnswer answer = SystemSheets::Show(
      {.kind = Kind::Video,
       .title = "Your reward is on its way",
       .text = placement,
       .buttons = {{"close", "Close", When::AfterCountdown}, {"skip", "Close", When::DuringCountdown}},
       .backButton = "close",
       .countdown = static_cast<float>(AppSettings::Number("ads.video.seconds", 5))});
  answer.ThenForever(
      [then = std::move(then)](const SheetAnswer& pressed) { then(pressed.answer() == "close"); });
}

void EndVideo(const std::string& placement, bool watched) {
  const bool rewardFirst = AppSettings::Get("ads.reward") != "late";
  if (watched && rewardFirst) On().videoRewarded.Raise(placement);
  On().videoClosed.Raise();
  if (watched && !rewardFirst) On().videoRewarded.Raise(placement);
}

void DrawBanner() {
  if (!state.bannerWanted || state.banner != State::Banner::Loaded) return;
  state.bannerSheet.Abandon();
  state.bannerSheet = SystemSheets::Show({.kind = Kind::Banner, .title = "Advertisement"});
  Earn(Unit::Banner, "");
  state.bannerSheet.ThenForever([](const SheetAnswer& pressed) {
    if (!pressed.done()) return;
    On().bannerClicked.Raise();
    StandIn::After(0, DrawBanner);
  });
}

}  // namespace

Events& On() {
  static Events events;
  return events;
}

void SetSegment(const Segment& segment) {
  Json::Members details;
  for (const auto& [name, value] : segment.details) details.emplace_back(name, value);
  Outbox::Send("ads", {{"segment", segment.level}, {"details", std::move(details)}});
}
void SetConsent(bool consent) { Outbox::Send("ads", {{"consent", consent}}); }
void SetUserId(std::string_view id) { Outbox::Send("ads", {{"userId", id}}); }
void SetPaused(bool paused) { Outbox::Send("ads", {{"paused", paused}}); }
void WatchNetwork(bool watches) { Outbox::Send("ads", {{"watchesNetwork", watches}}); }
void SetAdapterDebugging(bool isOn) { Outbox::Send("ads", {{"adapterDebugging", isOn}}); }

void Start(std::string_view appKey, const std::vector<Unit>& units) {
  Outbox::Send("ads", {{"start", appKey}});
  StandIn::Respond("ads.start", [units](const StandIn::Manner& manner) {
    if (manner.ending != Ending::Done) return;
    state.units = units;
    On().started.Raise();
  });
}

bool IsVideoReady() { return Has(Unit::Video) && StandIn::MannerOf("ads.video.load").ending == Ending::Done; }

void ShowVideo(std::string_view placementName) {
  const std::string placement{placementName};
  if (!IsVideoReady()) return On().videoShowFailed.Raise("no video is ready");
  StandIn::Respond("ads.video", [placement](const StandIn::Manner& manner) {
    if (manner.ending == Ending::Failed) return On().videoShowFailed.Raise(manner.words);
    On().videoOpened.Raise();
    Earn(Unit::Video, placement);
    if (manner.ending == Ending::Refused) return EndVideo(placement, false);
    PlayVideo(placement, [placement](bool watched) { EndVideo(placement, watched); });
  });
}

void LoadInterstitial() {
  if (!Has(Unit::Interstitial)) return On().interstitialLoadFailed.Raise(interstitialsNotStarted);
  StandIn::Respond("ads.interstitial.load", [](const StandIn::Manner& manner) {
    if (manner.ending != Ending::Done) return On().interstitialLoadFailed.Raise(manner.words);
    state.interstitialReady = true;
    On().interstitialReady.Raise();
  });
}

bool IsInterstitialReady() { return state.interstitialReady; }

void ShowInterstitial(std::string_view placementName) {
  const std::string placement{placementName};
  if (!std::exchange(state.interstitialReady, false))
    return On().interstitialShowFailed.Raise("no interstitial is ready");
  StandIn::Respond("ads.interstitial", [placement](const StandIn::Manner& manner) {
    if (manner.ending != Ending::Done) return On().interstitialShowFailed.Raise(manner.words);
    On().interstitialOpened.Raise();
    On().interstitialShown.Raise();
    Earn(Unit::Interstitial, placement);
    const SheetAnswer answer = SystemSheets::Show(
        {.kind = Kind::Interstitial,
         .title = "Advertisement",
         .text = placement,
         .buttons = {{"close", "Close", When::AfterCountdown}, {"visit", "Find out more"}},
         .backButton = "close",
         .countdown = static_cast<float>(AppSettings::Number("ads.interstitial.seconds", 2))});
    answer.ThenForever([](const SheetAnswer& pressed) {
      if (pressed.answer() == "visit") On().interstitialClicked.Raise();
      On().interstitialClosed.Raise();
    });
  });
}

void LoadBanner() {
  if (!Has(Unit::Banner) || state.banner != State::Banner::None) return;
  state.banner = State::Banner::Loading;
  StandIn::Respond("ads.banner.load", [](const StandIn::Manner& manner) {
    if (state.banner != State::Banner::Loading) return;
    state.banner = manner.ending == Ending::Done ? State::Banner::Loaded : State::Banner::None;
    if (manner.ending != Ending::Done) return On().bannerLoadFailed.Raise(manner.words);
    On().bannerLoaded.Raise();
    DrawBanner();
  });
}

void ShowBanner() {
  if (!std::exchange(state.bannerWanted, true)) DrawBanner();
}

void HideBanner() {
  state.bannerWanted = false;
  state.bannerSheet.Abandon();
}

void DestroyBanner() {
  HideBanner();
  state.banner = State::Banner::Destroyed;
}

}  // namespace Ads
