/*
 * Gathers a service's ad unit ids into one list for each kind of ad, filled in the order phone,
 * tablet, and picks one by kind and device.
 */
#include "ads/MoPubConfig.h"

MoPubConfig::MoPubConfig(const Json& json) {
  const auto add = [](std::vector<std::string>& ids, const Json& id) {
    if (!id.Text().empty()) ids.push_back(id.Text());
  };
  for (const char* device : {"Phone", "Tab"}) {
    add(BannerAdIds, json[device]["Banner"]);
    add(InterstitialAdIds, json[device]["Interstitial"]);
    add(ExitAdIds, json[device]["ExitAd"]);
  }
}

std::string MoPubConfig::GetId(std::string_view type, bool isPhone) const {
  const auto& ids = type == "Interstitial" ? InterstitialAdIds : type == "Exit" ? ExitAdIds : BannerAdIds;
  const size_t index = isPhone ? 0 : 1;
  // A list too short for the device's index gives an empty id, not a read past its end.
  return index < ids.size() ? ids[index] : "";
}
