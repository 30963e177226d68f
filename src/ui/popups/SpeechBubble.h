#pragma once

#include "engine/Node.h"
#include "engine/Routine.h"

// How a speech bubble beside a control comes and goes.
namespace SpeechBubble {

void Grow(Node& bubble, float seconds);
// A third faster. Ends once it is too small to be read.
Routine Shrink(Node& bubble, float growingSeconds);

}  // namespace SpeechBubble
