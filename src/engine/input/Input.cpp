#include "engine/input/Input.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include <SDL2/SDL_keyboard.h>

#include "base/Find.h"
#include "engine/graphics/Window.h"
#include "engine/input/Presses.h"
#include "engine/input/Touches.h"

namespace {

// What was brought in and has not become a frame's yet.
struct Arrival {
  int finger;
  Touch::Phase phase;
  Vec2 position;
};
struct StrokeArrival {
  Input::Stroke stroke;
  bool goesUp = false;
};

struct State {
  std::vector<Arrival> arrivals;
  std::vector<Touch> touches;
  Vec2 pointer;

  std::vector<StrokeArrival> arrivingStrokes;
  std::vector<Input::Stroke> typed;
  std::vector<std::string> keysWentDown, keysDown;
  float arrivingWheel = 0, wheel = 0;
  std::function<void(std::string_view key)> systemTakesKey;
};
State state;

// A touch is one thing a frame. False: it has to wait for the next one.
bool Apply(const Arrival& arrival) {
  const auto touch = std::find_if(state.touches.begin(), state.touches.end(),
                                  [&](const Touch& each) { return each.finger == arrival.finger; });
  if (arrival.phase == Touch::Phase::Began) {
    if (touch != state.touches.end()) return false;
    state.touches.push_back({arrival.finger, arrival.phase, arrival.position, {}});
    return true;
  }
  if (touch == state.touches.end()) return true;
  if (touch->phase != Touch::Phase::Stationary && touch->phase != Touch::Phase::Moved) return false;
  touch->phase = arrival.phase;
  touch->moved += arrival.position - touch->position;
  touch->position = arrival.position;
  return true;
}

void BeginTouches() {
  std::erase_if(state.touches, [](const Touch& each) { return each.phase == Touch::Phase::Ended; });
  for (Touch& each : state.touches) each.phase = Touch::Phase::Stationary, each.moved = {};
  if (state.arrivals.empty()) return;
  std::vector<Arrival> waiting;
  for (const Arrival& arrival : state.arrivals) {
    const bool queues = std::any_of(waiting.begin(), waiting.end(),
                                    [&](const Arrival& each) { return each.finger == arrival.finger; });
    if (queues || !Apply(arrival)) waiting.push_back(arrival);
  }
  state.arrivals = std::move(waiting);
}

// One that is held repeats itself, which is typed again but isn't a new press, whoever took the first.
void GoDown(std::string key, const std::function<void(std::string_view key)>& systemTakesKey) {
  const bool repeats = Holds(state.keysDown, key);
  if (!repeats) state.keysDown.push_back(key);
  if (systemTakesKey) {
    if (!repeats) systemTakesKey(key);
    return;
  }
  if (!repeats) state.keysWentDown.push_back(key);
  state.typed.push_back({.key = std::move(key)});
}

void BeginKeys() {
  state.typed.clear();
  state.keysWentDown.clear();
  // What is typed while the system has the keys never becomes the game's.
  const auto systemTakesKey = state.systemTakesKey;
  for (auto& [stroke, goesUp] : std::exchange(state.arrivingStrokes, {})) {
    if (goesUp)
      std::erase(state.keysDown, stroke.key);
    else if (stroke.text.empty())
      GoDown(std::move(stroke.key), systemTakesKey);
    else if (!systemTakesKey)
      state.typed.push_back(std::move(stroke));
  }
}

}  // namespace

std::span<const Touch> Input::Touches() { return state.touches; }
Vec2 Input::Pointer() { return state.pointer; }
bool Input::KeyWentDown(std::string_view key) { return Holds(state.keysWentDown, key); }
bool Input::KeyIsDown(std::string_view key) { return Holds(state.keysDown, key); }
float Input::WheelMoved() { return state.wheel; }

void Input::LetSystemAnswer(std::function<void(std::string_view key)> takeKey) {
  state.systemTakesKey = std::move(takeKey);
  Presses::Changed();
}

void Input::BeginTyping(const Rect& area) {
  const auto whole = [](float value) { return static_cast<int>(std::lround(value)); };
  const Vec2 from = Window::FromScreen({area.x, area.top()}), to = Window::FromScreen({area.right(), area.y});
  const SDL_Rect kept{whole(from.x), whole(from.y), whole(to.x - from.x), whole(to.y - from.y)};
  SDL_SetTextInputRect(&kept);
  SDL_StartTextInput();
}
void Input::EndTyping() { SDL_StopTextInput(); }
std::span<const Input::Stroke> Input::Typed() { return state.typed; }

void Input::FingerDown(int finger, Vec2 position) {
  state.arrivals.push_back({finger, Touch::Phase::Began, position});
  state.pointer = position;
}
void Input::FingerMove(int finger, Vec2 position) {
  state.arrivals.push_back({finger, Touch::Phase::Moved, position});
  state.pointer = position;
}
void Input::FingerUp(int finger, Vec2 position) {
  state.arrivals.push_back({finger, Touch::Phase::Ended, position});
}
void Input::KeyDown(std::string_view key) { state.arrivingStrokes.push_back({{.key = std::string(key)}}); }
void Input::KeyUp(std::string_view key) {
  state.arrivingStrokes.push_back({{.key = std::string(key)}, true});
}
void Input::Wheel(float lines) { state.arrivingWheel += lines; }
void Input::TextTyped(std::string_view text) {
  if (!text.empty()) state.arrivingStrokes.push_back({{.text = std::string(text)}});
}

void Input::BeginFrame() {
  BeginTouches();
  BeginKeys();
  state.wheel = std::exchange(state.arrivingWheel, 0.0f);
}

void Input::Dispatch() { Touches::Dispatch(); }
