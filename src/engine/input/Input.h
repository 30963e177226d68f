#pragma once

#include <span>
#include <string_view>

#include "engine/Geometry.h"

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Canceled };
  int finger = 0;
  Phase phase = Phase::Began;
  Vec2 position;  // on the screen, in pixels from its lower left corner
  Vec2 moved;     // since the last frame
};

// What fingers, mouse and keys do in this frame. A mouse is a finger; a script's touches come in the same
// way.
namespace Input {

std::span<const Touch> Touches();

// Keys by name: "Escape" (the device's back key), "Return", "Backspace", "Left", "Left Alt", "a" …
bool KeyWentDown(std::string_view key);
bool KeyIsDown(std::string_view key);
float WheelMoved();

// While off, no control takes a touch: for transitions that must not be disturbed.
void SetTouchesReachControls(bool reach);
bool TouchesReachControls();

// ---- For whoever brings the input in: the window, or a script
void FingerDown(int finger, Vec2 position);
void FingerMove(int finger, Vec2 position);
void FingerUp(int finger, Vec2 position);
void KeyDown(std::string_view key);
void KeyUp(std::string_view key);
void Wheel(float lines);
void TextTyped(std::string_view text);

// Called by the main loop: what was brought in since the last frame becomes this frame's.
void BeginFrame();
// Gives this frame's touches, keys and text to the controls.
void Dispatch();

}  // namespace Input
