#pragma once

#include <string>

#include "engine/Geometry.h"

struct SDL_Window;

// The game's one window, and the drawing context that belongs to it. Where no display can be had it is a
// picture in memory, and everything else works the same.
namespace Window {

// False: there is no way to draw here; the log says why.
bool Open(const std::string& title, int width, int height);
void Close();

// The part of the window that the game fills, in pixels from the window's lower left corner: all of it,
// unless the window is wider than a tablet or narrower than the tallest phone. Everywhere else "the screen"
// means this part.
Rect Area();
inline Vec2 Size() { return {Area().width, Area().height}; }
bool HasBars();
// Where on the screen a point of the window lies, as the system's mouse and finger events give it.
Vec2 ToScreen(Vec2 fromUpperLeft);
// And back: where the system looks for it.
Vec2 FromScreen(Vec2 point);

// Shows what has been drawn.
void Present();

// True when nobody can see the window.
bool Hidden();
SDL_Window* Handle();

}  // namespace Window
