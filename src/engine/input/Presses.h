#pragma once

#include "base/Ref.h"

// Sees to it that a tap or the back key acts whole and once, or not at all: a frame has one press at most,
// and none counts while something holds them, as a popup does that comes or goes.
namespace Presses {

// Until it releases them, or is gone.
void Hold(const Object& holder);
void Release(const Object& holder);
bool AreHeld();

// For whoever delivers a press. False: it doesn't count.
bool Admit();

}  // namespace Presses
