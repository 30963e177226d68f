#pragma once

#include "engine/Geometry.h"

// The surface that the game is shown on, in pixels from its lower left corner.
namespace Screen {

Vec2 Size();
// What no notch, round corner or system bar covers.
Rect SafeArea();

// Called by the main loop whenever the window or the device changes. Where the device doesn't say what is
// covered, it is a notch as high as the setting "screen.notch".
void Set(Vec2 size);
void Set(Vec2 size, const Rect& safeArea);

}  // namespace Screen
