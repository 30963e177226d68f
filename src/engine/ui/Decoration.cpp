#include "engine/ui/Decoration.h"

#include "engine/input/Presses.h"
#include "engine/ui/Canvas.h"

namespace {

bool isFocused = true;
// The frontmost.
Ref<const Node> veil;

}  // namespace

bool Decoration::Rests(const Node& node) { return !isFocused || (veil && Canvases::LiesBehind(node, *veil)); }

bool Decoration::Rests(const Object& thing) {
  const auto* component = dynamic_cast<const Component*>(&thing);
  const Node* node = component ? &component->node() : dynamic_cast<const Node*>(&thing);
  return node && Rests(*node);
}

void Decoration::BeginFrame(bool hasFocus) {
  isFocused = hasFocus;
  const Ref<const Node> now = Canvases::FrontmostVeil();
  if (veil != now) Presses::Changed();  // a popup or a screen has come or gone, by whatever means
  veil = now;
}
