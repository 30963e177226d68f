#pragma once

#include "core/data/GameTypes.h"

class EndScreenNavigation;

// The fast track: while `FastTrackToggle` is on, Next may lead into a mode that has just opened.
namespace FastTrackModeHandler {

// Takes the place of Next in single player and multiplayer. `next` is the position of the level that would
// come.
void StartUnlockedMode(EndScreenNavigation& ways, GameMode played, int next);
// No popup announces a mode on this track, so the result screen reports its opening.
void ReportDuelsUnlock();
void ReportEventsUnlock();

}  // namespace FastTrackModeHandler
