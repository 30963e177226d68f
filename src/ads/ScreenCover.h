#pragma once

#include "ads/ZelqAdHelper.h"
#include "state/facades/RunGlobals.h"

// Something has come to lie over the screen, or has gone: meanwhile there is no banner, and neither an offer
// nor a break comes up by itself.
inline void CoverScreen(bool isCovered) {
  RunGlobals::tutorialVisible = isCovered;
  ZelqAdHelper::ToggleBanner(!isCovered);
}
