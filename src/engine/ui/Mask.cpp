#include "engine/ui/Mask.h"

#include "engine/ComponentKind.h"
#include "engine/ui/Graphic.h"

namespace {
const ComponentType<Mask> type;
}

void Mask::BeginDrawing(Painter& painter, const Surroundings&) {
  painter.BeginMask();
  if (auto* shape = Get<Graphic>()) shape->Draw(painter, {});
  painter.UseMask();
}
void Mask::EndDrawing(Painter& painter) { painter.EndMask(); }
