#include "engine/graphics/Texture.h"

#include "engine/graphics/Renderer.h"

Texture::Texture(Pixels pixels)
    : size_{static_cast<float>(pixels.width), static_cast<float>(pixels.height)},
      waiting_(std::move(pixels)) {}

Texture::~Texture() { Renderer::Release(handle_); }
