#include "engine/ui/Button.h"

#include "engine/ui/Image.h"

namespace {
const ComponentType<Button, Selectable> type;
}

Image* Button::Face() const {
  if (Image* own = Get<Image>()) return own;
  const Node* first = node().child(0);
  return first ? first->Get<Image>() : nullptr;
}

void Button::BeginDrawing(Painter& painter, const Surroundings& around) {
  Selectable::BeginDrawing(painter, around);
  const SpritePointer& other = !around.interactable ? disabledPicture : pressed() ? pressedPicture : nullptr;
  Image* image = other ? Face() : nullptr;
  if (image) ownPicture_ = std::exchange(image->picture, other);
}

void Button::EndDrawing(Painter& painter) {
  if (ownPicture_) Face()->picture = std::exchange(ownPicture_, nullptr);
  Selectable::EndDrawing(painter);
}
