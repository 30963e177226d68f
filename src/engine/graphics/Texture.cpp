#include "engine/graphics/Texture.h"

#include <stdexcept>

#include "base/Clock.h"
#include "engine/graphics/TextureMemory.h"

Texture::Texture(const Pixels& pixels)
    : Texture(Vec2{static_cast<float>(pixels.width), static_cast<float>(pixels.height)}) {
  inHaste_ = true;
  Fill(PictureLevels::Of(pixels));
}

Texture::Texture(Vec2 size) : size_(size) {}

Texture::Texture(Target target)
    : Texture(Vec2{static_cast<float>(target.width), static_cast<float>(target.height)}) {
  own_ = std::make_shared<DriverTexture>(DriverTexture{0, target.width, target.height});
  home_ = own_.get();
  step_ = {1 / size_.x, 1 / size_.y};
  held_ = true;
  arrival_.Finish({});
}

Texture::~Texture() { TextureMemory::Leave(*this); }

bool Texture::IsInMemory() const {
  // On the stepped clock nothing is ever late.
  return Clock::Stepped() || (held_ && !(own_ && own_->beingMade));
}

void Texture::Fill(PictureLevels levels) {
  if (levels.width() != PictureLevels::Extent(static_cast<int>(size_.x)) ||
      levels.height() != PictureLevels::Extent(static_cast<int>(size_.y)))
    throw std::logic_error("a texture is filled with a picture of another size");
  TextureMemory::Take(*this, std::move(levels));
  arrival_.Finish({});
}
