#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// What becomes of each advertisement, and on which screen.
namespace ZelqFireBaseEvents {

void TriggerAdsEvents(AdType adType, AdStatus adStatus);
void LogAdClick(AdType adType);

}  // namespace ZelqFireBaseEvents
