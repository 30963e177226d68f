#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/Event.h"

// The ad mediation kit: banners, interstitials and rewarded videos. What happens to them is told by events,
// always on the main thread. Settings: "ads.start"; "ads.video" and "ads.interstitial" for showing; the same
// with ".load", and "ads.banner.load", for whether there is one. A refused video closes without its reward.
namespace Ads {

enum class Unit { Video, Interstitial, Banner };

// What one showing has earned.
struct Impression {
  std::string adUnit, adNetwork, instanceName, precision, placement;
  // In US dollars.
  std::optional<double> revenue;
};

struct Events {
  Event<> started;
  Event<const Impression&> impression;

  Event<> videoOpened, videoClicked, videoClosed;
  // With the placement. Comes before the close; with the setting "ads.reward" = "late" after it.
  Event<const std::string&> videoRewarded;
  Event<const std::string&> videoShowFailed;

  Event<> interstitialReady, interstitialOpened, interstitialShown, interstitialClicked, interstitialClosed;
  Event<const std::string&> interstitialLoadFailed, interstitialShowFailed;

  Event<> bannerLoaded, bannerClicked;
  Event<const std::string&> bannerLoadFailed;
};
Events& On();

// Who watches, for the choice of ads.
struct Segment {
  int level = 0;
  std::vector<std::pair<std::string, std::string>> details;
};
void SetSegment(const Segment& segment);
void SetConsent(bool consent);
void SetUserId(std::string_view id);
void SetPaused(bool paused);
void WatchNetwork(bool watches);
void SetAdapterDebugging(bool isOn);

void Start(std::string_view appKey, const std::vector<Unit>& units);

bool IsVideoReady();
void ShowVideo(std::string_view placement);

// The error of a load that comes before the start.
inline constexpr const char* interstitialsNotStarted =
    "loadInterstitial can't be called before the Interstitial ad unit initialization completed successfully";
void LoadInterstitial();
bool IsInterstitialReady();
void ShowInterstitial(std::string_view placement);

void LoadBanner();
void ShowBanner();
void HideBanner();
// Loading, showing and hiding do nothing from then on.
void DestroyBanner();

}  // namespace Ads
