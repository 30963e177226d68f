#pragma once

#include <string>

#include "engine/Node.h"

// Where nodes are on the screen, and what lies under a point of it. Points and rectangles are in pixels from
// the lower left corner.
namespace OnScreen {

// The frontmost node there that takes touches; null: a touch would reach no canvas.
Node* At(Vec2 point);
// The one that a finger there is meant for: a control that is smaller than a fingertip also takes what comes
// down beside it, where no other control lies.
Node* MeantBy(Vec2 finger);

// The part of the node's rectangle that can be seen: within the screen and all scroll views around it.
// Without extent when nothing of it can.
Rect VisibleArea(const Node& node);

// Why a tap in the middle of the node's visible area wouldn't work it: "it is behind card/close". Empty: it
// would.
std::string WhatStopsATap(const Node& node);

// A point of the screen, seen from the node's pivot.
Vec2 ToLocal(const Node& node, Vec2 point);

}  // namespace OnScreen
