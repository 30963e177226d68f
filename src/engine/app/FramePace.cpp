/*
 * Spaces frames by a steady clock, unless the display's vertical sync already does it for a frame
 * that was presented.
 */
#include "engine/app/FramePace.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include <SDL_video.h>

#include "engine/graphics/Window.h"

namespace {

using Steady = std::chrono::steady_clock;

int rate = 60;

bool DisplayKeepsPace() {
  SDL_DisplayMode mode;
  if (Window::Hidden() || SDL_GL_GetSwapInterval() == 0) return false;
  if (SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(Window::Handle()), &mode) != 0) return false;
  // At a rate of 60, a display of 60 or 61 Hz, or a slower one, sets the pace; one of 144 Hz would
  // run too fast, so the thread sleeps instead. SDL reports 0 for an unknown rate.
  return mode.refresh_rate > 0 && mode.refresh_rate <= rate + 1;
}

}  // namespace

void FramePace::SetRate(int framesPerSecond) { rate = std::clamp(framesPerSecond, 1, 240); }
int FramePace::Rate() { return rate; }

void FramePace::WaitForNextFrame(bool wasPresented) {
  static Steady::time_point next = Steady::now();
  const Steady::duration frame = std::chrono::nanoseconds(std::chrono::seconds(1)) / rate;
  // After a frame that took too long the beat starts anew; nothing is caught up with.
  next = std::max(next + frame, Steady::now());
  if (wasPresented && DisplayKeepsPace())
    next = Steady::now();
  else
    std::this_thread::sleep_until(next);
}
