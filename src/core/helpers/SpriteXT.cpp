#include "core/helpers/SpriteXT.h"

SpritePointer SpriteXT::CreateSprite(const TexturePointer& texture) {
  if (!texture) return nullptr;
  auto sprite = std::make_shared<Sprite>();
  sprite->texture = texture;
  sprite->area = {0, 0, texture->size().x, texture->size().y};
  return sprite;
}
