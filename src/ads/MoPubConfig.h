#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Json.h"

// The ad units of a service that has one for each kind of ad and device: {"Phone": {"Banner": …}, "Tab": …}.
struct MoPubConfig {
  explicit MoPubConfig(const Json& json);

  // "Interstitial", "Exit", or else the banner's. Empty when there is none.
  std::string GetId(std::string_view type, bool isPhone) const;
  std::string PhoneBannerId() const { return GetId("Banner", true); }
  std::string PhoneInterstitialId() const { return GetId("Interstitial", true); }
  std::string PhoneExitAdId() const { return GetId("Exit", true); }
  std::string TabBannerId() const { return GetId("Banner", false); }
  std::string TabInterstitialId() const { return GetId("Interstitial", false); }
  std::string TabExitAdId() const { return GetId("Exit", false); }

  std::vector<std::string> BannerAdIds, InterstitialAdIds, ExitAdIds;
};
