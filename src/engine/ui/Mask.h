#pragma once

#include "engine/ui/CanvasPart.h"

// Shows what is below its node only where the picture on the node itself is opaque: for round corners.
class Mask : public CanvasPart {
 public:
  Surrounds surrounds() const override { return Surrounds::Below; }
  bool Clips() const override { return true; }
  void BeginDrawing(Painter& painter, const Surroundings& around) override;
  void EndDrawing(Painter& painter) override;
};
