/*
 * Turns a script's gestures into input events spread over frames: the starting calls send the
 * first event and set busy_, and Move sends the rest, one step per call.
 */
#include "engine/app/Hands.h"

#include <utility>

#include "base/Clock.h"
#include "engine/input/Input.h"

namespace {
constexpr int finger = 0;
}

// Needs at least two points, as MoveFinger reads the first two.
void Hands::Drag(std::vector<Vec2> points, double seconds) {
  Input::FingerDown(finger, points[0]);
  way_ = {std::move(points), Clock::RealTime(), seconds};
  busy_ = true;
}

void Hands::Press(std::string key) {
  Input::KeyDown(key);
  key_ = std::move(key);
  busy_ = true;
}

void Hands::Hold(const std::string& key, bool isDown) {
  isDown ? Input::KeyDown(key) : Input::KeyUp(key);
  busy_ = true;
}

void Hands::TurnWheel(Vec2 point, float steps) {
  Input::FingerMove(finger, point);
  Input::Wheel(steps);
  busy_ = true;
}

void Hands::Type(const std::string& text) {
  Input::TextTyped(text);
  busy_ = true;
}

void Hands::Move() {
  if (way_) {
    MoveFinger(*way_);
  } else if (!key_.empty()) {
    Input::KeyUp(std::exchange(key_, {}));
  } else {
    // Reached one call after the last event, which gives the game a frame to react before busy()
    // ends.
    busy_ = false;
  }
}

void Hands::MoveFinger(Way& way) {
  const Vec2 from = way.points[0], to = way.points[1];
  const double passed = Clock::RealTime() - way.beganAt;
  if (passed < way.seconds)
    return Input::FingerMove(finger, Lerp(from, to, static_cast<float>(passed / way.seconds)));
  // The first leg is dropped and the clock restarted, so three points at 1 second take two legs of
  // 1 second each. A tap has 0 seconds and lifts at the first Move.
  if (way.points.size() > 2) {
    way.points.erase(way.points.begin());
    way.beganAt = Clock::RealTime();
    return Input::FingerMove(finger, to);
  }
  Input::FingerUp(finger, to);
  way_.reset();
}
