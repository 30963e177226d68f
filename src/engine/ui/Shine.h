#pragma once

#include "engine/ui/Graphic.h"

// A glint that runs over the image on the same node from time to time: look here.
class Shine : public Graphic {
 public:
  static constexpr bool makesNode = false;

  float every = 3.2f;     // seconds from one to the next
  float crossing = 0.8f;  // seconds that each takes
  float strength = 0.6f;  // 1: white in its middle
  FIELDS(every, crossing, strength)

  Shine() { takesTouches = false; }
  void Draw(Painter& painter, Color tint) override;

 protected:
  void OnEnable() override;

 private:
  double since_ = 0;
};
