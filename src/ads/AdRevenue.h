#pragma once

namespace Ads {
struct Impression;
}

// What the ads shown to this player have earned, and the steps of that which the makers want to hear of.
namespace AdRevenue {

void RecordLTVEvent(const Ads::Impression& impression);

}  // namespace AdRevenue
