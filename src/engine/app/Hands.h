#pragma once

#include <optional>
#include <string>

#include "engine/Geometry.h"

// The finger with which a script plays, and its keys. What they do takes some frames.
class Hands {
 public:
  void Tap(Vec2 point) { Drag(point, point, 0); }
  void Drag(Vec2 from, Vec2 to, double seconds);
  void Press(std::string key);
  void Type(const std::string& text);

  // Until the game has answered to what they did.
  bool busy() const { return busy_; }
  // Called in each frame while they are.
  void Move();

 private:
  struct Way {
    Vec2 from, to;
    double beganAt, seconds;
  };
  void MoveFinger(const Way& way);

  std::optional<Way> way_;
  std::string key_;
  bool busy_ = false;
};
