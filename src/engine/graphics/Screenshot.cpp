/*
 * Reads the window's pixels back through Renderer::Read and has SDL_image write them as a PNG.
 */
#include "engine/graphics/Screenshot.h"

#include <SDL_image.h>

#include "base/Log.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Window.h"

bool SaveScreenshot(const std::string& path) {
  const Vec2 size = Window::Size();
  Pixels pixels = Renderer::Read(0, 0, static_cast<int>(size.x), static_cast<int>(size.y));
  // The surface only borrows the bytes, so pixels must outlive it. It may be null, which counts as
  // not saved.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.bytes.data(), pixels.width, pixels.height,
                                                            32, pixels.width * 4, SDL_PIXELFORMAT_RGBA32);
  const bool saved = surface && IMG_SavePNG(surface, path.c_str()) == 0;
  if (!saved) LogError("no screenshot " + path + ": " + SDL_GetError());
  SDL_FreeSurface(surface);
  return saved;
}
