#include "base/Clock.h"

#include <algorithm>
#include <chrono>

namespace Clock {
namespace {

using Steady = std::chrono::steady_clock;

// A frame after a long halt (the app was in the background) must not fling everything to its end.
constexpr double longestFrame = 0.25;
// Every stepped run begins at the same moment: noon on the first of June 2024.
constexpr int64_t steppedStart = 1'717'243'200'000;

struct State {
  double gameTime = 0, realTime = 0;
  float deltaTime = 0, unscaledDeltaTime = 0, timeScale = 1;
  int64_t frameCount = 0;
  int64_t dateOffset = 0;
  double step = 0;
  Steady::time_point lastFrame = Steady::now();
} state;

double SecondsSinceLastFrame() {
  if (state.step > 0) return state.step;
  const auto now = Steady::now();
  const double seconds = std::chrono::duration<double>(now - state.lastFrame).count();
  state.lastFrame = now;
  return std::min(seconds, longestFrame);
}

}  // namespace

float DeltaTime() { return state.deltaTime; }
double GameTime() { return state.gameTime; }
float UnscaledDeltaTime() { return state.unscaledDeltaTime; }
double RealTime() { return state.realTime; }
int64_t FrameCount() { return state.frameCount; }
void SetTimeScale(float scale) { state.timeScale = std::max(scale, 0.0f); }

int64_t DeviceMilliseconds() {
  if (Stepped()) return steppedStart + state.dateOffset + static_cast<int64_t>(state.realTime * 1000);
  const auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
  return std::chrono::duration_cast<std::chrono::milliseconds>(sinceEpoch).count() + state.dateOffset;
}

void MoveDeviceDate(int64_t milliseconds) { state.dateOffset += milliseconds; }

void UseSteppedClock(int framesPerSecond) { state.step = 1.0 / framesPerSecond; }
bool Stepped() { return state.step > 0; }

void StoodStill() { state.lastFrame = Steady::now(); }

void BeginFrame() {
  const double seconds = SecondsSinceLastFrame();
  state.unscaledDeltaTime = static_cast<float>(seconds);
  state.deltaTime = state.unscaledDeltaTime * state.timeScale;
  state.realTime += seconds;
  state.gameTime += seconds * state.timeScale;
  ++state.frameCount;
}

}  // namespace Clock
