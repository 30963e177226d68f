#pragma once

#include "engine/Node.h"
#include "engine/input/FingerListeners.h"

// Brings the fingers on the screen to the controls under them.
namespace Touches {

// Called by the main loop, through Input::Dispatch.
void Dispatch();
// The player turns away: what her fingers hold is let go, and none of it was a tap.
void Break();

// A thumb that rests on the screen trembles a little; that isn't moving.
bool IsMoving(const Finger& finger);

// The node that a press on this one goes to: itself or the nearest one above it that can be pressed.
Node* PressedBy(const Node& node);
// What around the node is moving by itself, so that a press there would only stop it; null: nothing.
Node* Catcher(const Node& node);

}  // namespace Touches
