#pragma once

#include "engine/ui/CanvasPart.h"

// Shows what is below its node only within the node's rectangle, and lets it be touched only there.
class Clip : public CanvasPart {
 public:
  Surrounds surrounds() const override { return Surrounds::Below; }
  bool Clips() const override { return true; }
  void BeginDrawing(Painter& painter, const Surroundings& around) override;
  void EndDrawing(Painter& painter) override;
};
