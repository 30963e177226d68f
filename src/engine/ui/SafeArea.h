#pragma once

#include "engine/Component.h"

// Keeps its node, which spans a canvas, away from notches and round corners.
class SafeArea : public Component {
 protected:
  void OnEnable() override { Fit(); }
  void OnLateFrame() override { Fit(); }

 private:
  void Fit();
};
