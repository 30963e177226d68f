/*
 * Pushes the node's rectangle, as four world corners, onto the painter's clips, and pops it once
 * drawing ends.
 */
#include "engine/ui/Clip.h"

#include "engine/ComponentKind.h"

namespace {
const ComponentType<Clip> type;
}

void Clip::BeginDrawing(Painter& painter, const Surroundings&) {
  Vec3 corners[4];
  node().WorldCorners(corners);
  painter.PushClip({corners[0], corners[1], corners[2], corners[3]});
}
void Clip::EndDrawing(Painter& painter) { painter.PopClip(); }
