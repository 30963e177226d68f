#pragma once

#include "engine/Component.h"

// Turns its node without end: rays behind a prize, the wheel that says that something takes its time.
class Turning : public Component {
 public:
  float degreesPerSecond = 30;
  FIELDS(degreesPerSecond)

 protected:
  void OnFrame() override;
};
