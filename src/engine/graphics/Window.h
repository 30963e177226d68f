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

// In pixels.
Vec2 Size();
// Shows what has been drawn.
void Present();

// True when nobody can see the window.
bool Hidden();
SDL_Window* Handle();

}  // namespace Window
