#include "engine/graphics/GraphicsWorker.h"

#include <memory>
#include <mutex>
#include <string>
#include <utility>

#include <GLES3/gl3.h>
#include <SDL.h>

#include "base/Jobs.h"
#include "base/Log.h"
#include "engine/graphics/Window.h"

namespace {

// A context draws into a window, and only one thread can use one at a time.
struct Context {
  SDL_Window* window = nullptr;
  SDL_GLContext context = nullptr;
  bool tried = false;
  std::mutex inUse;
};

Context& Second() {
  static Context second;
  return second;
}

bool Open(Context& second) {
  if (std::exchange(second.tried, true)) return second.context;
  SDL_GLContext first = SDL_GL_GetCurrentContext();
  if (!first) return second.tried = false;
  second.window = SDL_CreateWindow("", 0, 0, 16, 16, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
  SDL_GL_SetAttribute(SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
  if (second.window) second.context = SDL_GL_CreateContext(second.window);
  SDL_GL_SetAttribute(SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
  if (!second.context) LogWarning(std::string("large pictures may hold up a frame: ") + SDL_GetError());
  SDL_GL_MakeCurrent(Window::Handle(), first);
  return second.context;
}

}  // namespace

std::future<void> GraphicsWorker::Run(std::function<void()> work) {
  if (!Open(Second())) return {};
  const auto task = std::make_shared<std::packaged_task<void()>>([work = std::move(work)] {
    Context& second = Second();
    const std::lock_guard lock(second.inUse);
    if (!second.context) return;
    SDL_GL_MakeCurrent(second.window, second.context);
    work();
    glFinish();
    SDL_GL_MakeCurrent(second.window, nullptr);
    SDL_TLSCleanup();
  });
  Jobs::Run([task] { (*task)(); });
  return task->get_future();
}

void GraphicsWorker::End() {
  Context& second = Second();
  const std::lock_guard lock(second.inUse);
  if (second.context) SDL_GL_DeleteContext(second.context);
  if (second.window) SDL_DestroyWindow(second.window);
  second.context = nullptr;
  second.window = nullptr;
  second.tried = false;
}
