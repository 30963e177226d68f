#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/Geometry.h"

// The finger with which a script plays, and its keys. What they do takes some frames.
class Hands {
 public:
  void Tap(Vec2 point) { Drag({point, point}, 0); }
  // So many seconds from each point to the next.
  void Drag(std::vector<Vec2> points, double seconds);
  void Press(std::string key);
  void Hold(const std::string& key, bool isDown);
  void TurnWheel(Vec2 point, float steps);
  void Type(const std::string& text);

  // Until the game has answered to what they did.
  bool busy() const { return busy_; }
  // Called in each frame while they are.
  void Move();

 private:
  struct Way {
    std::vector<Vec2> points;  // the first is the one that the finger has last been at
    double beganAt, seconds;
  };
  void MoveFinger(Way& way);

  std::optional<Way> way_;
  std::string key_;
  bool busy_ = false;
};
