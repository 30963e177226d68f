#pragma once

class Node;
class Object;

// What moves without an end and only for the eye: rays, drifting particles, glints, pulses. It rests where
// the player doesn't look, so that a frame can equal the one before it and need not be drawn.
namespace Decoration {

// Under a popup's veil, under a screen that covers it, and while the window has no focus.
bool Rests(const Node& node);
// The thing is a node or a component; anything else never rests.
bool Rests(const Object& thing);

// Called by the main loop.
void BeginFrame(bool hasFocus);

}  // namespace Decoration
