#include "engine/app/Hands.h"

#include <utility>

#include "base/Clock.h"
#include "engine/input/Input.h"

namespace {
constexpr int finger = 0;
}

void Hands::Drag(Vec2 from, Vec2 to, double seconds) {
  way_ = {from, to, Clock::RealTime(), seconds};
  busy_ = true;
  Input::FingerDown(finger, from);
}

void Hands::Press(std::string key) {
  Input::KeyDown(key);
  key_ = std::move(key);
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
    busy_ = false;
  }
}

void Hands::MoveFinger(const Way& way) {
  const double passed = Clock::RealTime() - way.beganAt;
  if (passed < way.seconds)
    return Input::FingerMove(finger, Lerp(way.from, way.to, static_cast<float>(passed / way.seconds)));
  Input::FingerUp(finger, way.to);
  way_.reset();
}
