#include "engine/graphics/Window.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include <SDL.h>

#include "base/Log.h"
#include "engine/graphics/GraphicsWorker.h"

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;

// Width by height of a tablet and of the tallest phone.
constexpr float widest = 3.0f / 4, narrowest = 9.0f / 22;

Vec2 DrawableSize() {
  int width = 0, height = 0;
  if (window) SDL_GL_GetDrawableSize(window, &width, &height);
  return {static_cast<float>(width), static_cast<float>(height)};
}

bool Refuse(std::string_view what) {
  LogError(std::string(what) + ": " + SDL_GetError());
  Window::Close();
  return false;
}

}  // namespace

bool Window::Open(const std::string& title, int width, int height) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return Refuse("no display");
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
  // A phone would turn the picture with every tilt.
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait");
  window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                            SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) return Refuse("the window could not be opened");
  context = SDL_GL_CreateContext(window);
  if (!context) return Refuse("no OpenGL ES 3");
  SDL_GL_SetSwapInterval(Hidden() ? 0 : 1);
  return true;
}

void Window::Close() {
  GraphicsWorker::End();
  if (context) SDL_GL_DeleteContext(context);
  if (window) SDL_DestroyWindow(window);
  context = nullptr;
  window = nullptr;
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

Rect Window::Area() {
  const Vec2 whole = DrawableSize();
  const float width = std::floor(std::min(whole.x, whole.y * widest));
  const float height = std::floor(std::min(whole.y, width / narrowest));
  return {std::floor((whole.x - width) / 2), std::floor((whole.y - height) / 2), width, height};
}

bool Window::HasBars() { return Size() != DrawableSize(); }

Vec2 Window::ToScreen(Vec2 fromUpperLeft) {
  int width = 1, height = 1;
  if (window) SDL_GetWindowSize(window, &width, &height);
  const Vec2 whole = DrawableSize();
  const Rect area = Area();
  return {fromUpperLeft.x * whole.x / static_cast<float>(width) - area.x,
          whole.y - fromUpperLeft.y * whole.y / static_cast<float>(height) - area.y};
}

Vec2 Window::FromScreen(Vec2 point) {
  int width = 1, height = 1;
  if (window) SDL_GetWindowSize(window, &width, &height);
  const Vec2 whole = DrawableSize();
  const Rect area = Area();
  return {(point.x + area.x) * static_cast<float>(width) / whole.x,
          (whole.y - area.y - point.y) * static_cast<float>(height) / whole.y};
}

void Window::Present() { SDL_GL_SwapWindow(window); }

bool Window::Hidden() {
  const char* driver = SDL_GetCurrentVideoDriver();
  return !driver || std::string_view(driver) == "offscreen" || std::string_view(driver) == "dummy";
}

SDL_Window* Window::Handle() { return window; }
