#pragma once

#include <string>

#include "engine/graphics/Texture.h"

// The picture in a PNG, JPEG or WebP file. It is decoded while the game goes on: its size is known at once,
// and it shows nothing until it has come. A missing or broken one becomes a placeholder that nobody
// overlooks, and a line in the log.
TexturePointer LoadTexture(const std::string& path);

// A picture from the bytes of such a file; the name is for the log.
TexturePointer DecodeTexture(std::string file, const std::string& name);

// What stands for a picture that isn't there.
TexturePointer PlaceholderTexture();
