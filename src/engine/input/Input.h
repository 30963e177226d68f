#pragma once

#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "engine/Geometry.h"

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended };
  int finger = 0;
  Phase phase = Phase::Began;
  Vec2 position;  // on the screen, in pixels from its lower left corner
  Vec2 moved;     // since the last frame
};

// What fingers, mouse and keys do in this frame. A mouse is a finger; a script's touches come in the same
// way.
namespace Input {

// In the order in which they came down.
std::span<const Touch> Touches();
// Where the mouse or the last finger is, pressed or not.
Vec2 Pointer();

// Keys by name: "Escape" (the device's back key), "Return", "Backspace", "Left", "Left Alt", "A" …
bool KeyWentDown(std::string_view key);
bool KeyIsDown(std::string_view key);
float WheelMoved();

// While something of the system's lies over the game, this listener gets the keys, which the game doesn't
// hear of. Null: the game has them again.
void LetSystemAnswer(std::function<void(std::string_view key)> takeKey);

// ---- For fields that the player types into
// Has typed texts come in, and shows the device's keyboard where there is one, such that it doesn't cover
// that part of the screen.
void BeginTyping(const Rect& area);
void EndTyping();
// A text in UTF-8, or a key that went down or repeated itself.
struct Stroke {
  std::string text, key;
};
// What was typed in this frame, in its order: a phone's keyboard corrects a word by erasing it and typing the
// right one, all at once.
std::span<const Stroke> Typed();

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
// Gives this frame's touches to the controls.
void Dispatch();

}  // namespace Input
