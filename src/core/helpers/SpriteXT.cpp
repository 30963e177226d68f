#include "core/helpers/SpriteXT.h"

#include "engine/graphics/LoadTexture.h"
#include "platform/Files.h"

SpritePointer SpriteXT::CreateSprite(const TexturePointer& texture, const std::string& name) {
  if (!texture) return nullptr;
  auto sprite = std::make_shared<Sprite>();
  sprite->name = name;
  sprite->texture = texture;
  sprite->area = {0, 0, texture->size().x, texture->size().y};
  return sprite;
}

SpritePointer SpriteXT::LoadPNG(const std::string& path) {
  std::optional<std::string> file = Files::Data().Read(path);
  return file ? CreateSprite(DecodeTexture(std::move(*file), path)) : nullptr;
}

RoutineFor<bool> SpriteXT::Arrive(SpritePointer picture) {
  const Texture& texture = *picture->texture;
  const auto arrival = co_await texture.arrival();
  while (arrival.done() && !texture.IsInMemory()) co_await NextFrame();
  co_return arrival.done();
}
