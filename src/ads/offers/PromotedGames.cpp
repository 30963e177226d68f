/*
 * Lists the other games to promote from the cached promotion data, and opens their links. A link
 * is followed only when the network is available and the address passes the check of its scheme
 * and characters.
 */
#include "ads/offers/PromotedGames.h"

#include <algorithm>

#include "base/Log.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"

namespace PromotedGames {

std::vector<PromotedGame> All() {
  std::vector<PromotedGame> games;
  for (int number = 1;; ++number) {
    const std::string key = ToText(number), file = "alsoplay_" + key + ".alsoplay";
    const Json& game = PromoCaching::AlsoPlayData[key];
    // The first number without an object ends the list: with "1" and "3" present, only "1" is
    // returned.
    if (!game.IsObject()) return games;
    games.push_back({game["campaign"].Text(), game["click_url"].Text(), Files::Data().PathOf(file),
                     Files::Data().PathOf("small" + file)});
  }
}

PromotedGame Offline() { return {"cupcake_lane_offline", ZelqGameConstants::DEFAULT_VALUES.AlsoPlayUrl}; }

bool IsSafeLink(std::string_view address) {
  constexpr std::string_view schemes[] = {"https://", "http://", "market://", "itms-apps://"};
  const std::string lower = ToLower(address);
  const auto begins = [&](std::string_view scheme) {
    return lower.starts_with(scheme) && lower.size() > scheme.size();
  };
  // Refuses blanks and control characters. As signed chars, the bytes of non-ASCII letters would
  // be negative and be refused as well.
  return std::ranges::any_of(schemes, begins) &&
         std::ranges::none_of(address, [](unsigned char each) { return each <= ' '; });
}

bool OpenLink(std::string_view address) {
  if (!ZelqGameConstants::NetworkAvailable(true)) return false;
  if (!IsSafeLink(address)) {
    LogWarning("a promotion's link is neither of the web nor of an app store");
    return false;
  }
  Device::OpenLink(address);
  return true;
}

}  // namespace PromotedGames
