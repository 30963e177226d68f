#pragma once

#include "base/Ref.h"

// Sees to it that a tap or the back key acts whole and once, on what the player aimed at, or not at all: a
// frame has one press at most, and none counts while something holds them, as a popup does that comes or
// goes, nor for a glance after it.
namespace Presses {

// Nobody can have aimed at what has been in its place for fewer seconds.
constexpr double aGlance = 0.3;

// Until it releases them, or is gone.
void Hold(const Object& holder);
void Release(const Object& holder);
// Something else lies under the fingers from now on. That is said of scenes, of holders and of whatever dims
// or covers the screen; new pictures, letters or prices in the old places say it themselves.
void Changed();
bool HaveChangedSince(double time);
bool AreHeld();

// For whoever delivers a press. False: it doesn't count.
bool Admit();
// The press didn't even begin.
void Refuse();
// So many didn't count: a script tries again, as people do.
int Refused();

}  // namespace Presses
