#include "engine/ui/Button.h"

#include "engine/ui/Image.h"

namespace {
const ComponentType<Button, Selectable> type;
}

void Button::BeginDrawing(Painter& painter, const Surroundings& around) {
  Selectable::BeginDrawing(painter, around);
  const SpritePointer& other = !around.interactable ? disabledPicture : pressed() ? pressedPicture : nullptr;
  auto* image = other ? Get<Image>() : nullptr;
  if (image) ownPicture_ = std::exchange(image->picture, other);
}

void Button::EndDrawing(Painter& painter) {
  if (ownPicture_) Get<Image>()->picture = std::exchange(ownPicture_, nullptr);
  Selectable::EndDrawing(painter);
}
