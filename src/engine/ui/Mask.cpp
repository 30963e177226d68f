#include "engine/ui/Mask.h"

#include "engine/ComponentKind.h"
#include "engine/ui/Graphic.h"

namespace {
const ComponentType<Mask> type;
}

void Mask::BeginDrawing(Painter& painter, const Surroundings&) {
  painter.BeginMask();
  if (auto* shape = Get<Graphic>()) {
    const Color own = std::exchange(shape->color, {});  // also one that can't be seen is a mask
    shape->Draw(painter, {});
    shape->color = own;
  }
  painter.UseMask();
}
void Mask::EndDrawing(Painter& painter) { painter.EndMask(); }
