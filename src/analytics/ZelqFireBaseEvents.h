#pragma once

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "analytics/catalogue/VideoEvents.h"

// All that the game reports to the analytics service: one operation for each event, called by the screen
// where it happens. Where the player came from is told through the source fields of EventContext.
class ZelqFireBaseEvents : public StartEvents, public HomeEvents, public PopupEvents, public VideoEvents {};
