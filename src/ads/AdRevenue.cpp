#include "ads/AdRevenue.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "analytics/GAHelper.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "platform/Ads.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;

// In cents.
constexpr int CohortEventValues[] = {1, 2, 3, 4, 5, 10, 20, 30, 40, 50, 100, 200, 300, 400, 500};
constexpr int stepCount = std::size(CohortEventValues);

float Step(int index) { return static_cast<float>(CohortEventValues[index]); }

void AddToItsKind(std::string_view adUnit, float cents) {
  const std::string unit = ToLower(adUnit);
  if (Contains(unit, "banner"))
    Game::TotalBannerRevenueLTV += cents;
  else if (Contains(unit, "inter"))
    Game::TotalInterstitialRevenueLTV += cents;
  else if (Contains(unit, "rewarded"))
    Game::TotalRewardedRevenueLTV += cents;
}

// Where one impression passes several steps, the sums by kind go with the step of its own size.
void ReportStep(int index, float cents, std::string_view placement) {
  const float total = Game::TotalRevenueLTV;
  const int step = CohortEventValues[index];
  Game::LtvEventIndex = index;
  const bool isComplete =
      std::floor(total) == Step(index) || (index + 1 < stepCount && cents < Step(index + 1));
  if (!isComplete) return ZelqFireBaseEvents::LTVCohortEvents(step, total, placement, 0, 0, 0);
  ZelqFireBaseEvents::LTVCohortEvents(step, total, placement, Game::TotalBannerRevenueLTV,
                                      Game::TotalInterstitialRevenueLTV, Game::TotalRewardedRevenueLTV);
  Game::TotalBannerRevenueLTV = 0;
  Game::TotalInterstitialRevenueLTV = 0;
  Game::TotalRewardedRevenueLTV = 0;
}

}  // namespace

void AdRevenue::RecordLTVEvent(const Ads::Impression& impression) {
  const double revenue = impression.revenue.value_or(0);
  const auto cents = static_cast<float>(revenue * 100);
  const float total = cents + Game::TotalRevenueLTV;
  if (!std::isfinite(total) || revenue <= 0) return;

  AddToItsKind(impression.adUnit, cents);
  ZelqFireBaseEvents::AdValueEvent(impression.adUnit, static_cast<float>(revenue), impression.precision,
                                   total, impression.placement, impression);
  Game::TotalRevenueLTV = total;
  GAHelper::UserProperty("ad_ltv", ToText(total));

  const int reported = Game::LtvEventIndex;
  for (int index = std::clamp(reported, -1, stepCount) + 1; index < stepCount && total >= Step(index);
       ++index)
    ReportStep(index, cents, impression.placement);
  // Or a game that is killed would report them again.
  if (Game::LtvEventIndex != reported) ZelqPlayerState::Save(false);
}
