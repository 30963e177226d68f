#include "engine/graphics/LoadTexture.h"

#include <fstream>
#include <functional>
#include <sstream>

#include "base/Jobs.h"
#include "base/Log.h"

namespace {

// What every phone's driver takes.
constexpr int64_t longestSide = 4096;

// Checks in a colour that the game has nowhere else.
Pixels Placeholder(int width, int height) {
  Pixels pixels{width, height, {}};
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      const bool dark = (x / 16 + y / 16) % 2 == 0;
      const uint8_t green = dark ? 0 : 190;
      pixels.bytes.insert(pixels.bytes.end(), {255, green, 255, 255});
    }
  }
  return pixels;
}

std::string ReadStart(const std::string& path, size_t bytes) {
  std::string start(bytes, '\0');
  std::ifstream file(path, std::ios::binary);
  file.read(start.data(), static_cast<std::streamsize>(bytes));
  start.resize(static_cast<size_t>(file.gcount()));
  return start;
}

std::string ReadWhole(const std::string& path) {
  std::ostringstream bytes;
  bytes << std::ifstream(path, std::ios::binary).rdbuf();
  return std::move(bytes).str();
}

// What a worker makes of a file.
struct Loaded {
  PictureLevels levels;
  std::string error;
};

Loaded Decode(std::string_view file, Pictures::Size promised) {
  Result<Pixels> picture = Pictures::Decode(file);
  if (picture && picture->width == promised.width && picture->height == promised.height)
    return {PictureLevels::Of(std::move(*picture)), {}};
  const int width = static_cast<int>(promised.width), height = static_cast<int>(promised.height);
  return {PictureLevels::Of(Placeholder(width, height)), picture ? "it has another size" : picture.error()};
}

void Deliver(Texture& texture, Loaded loaded, const std::string& name) {
  if (!loaded.error.empty()) {
    LogError("no picture " + name + ": " + loaded.error);
    texture.arrival().Fail(loaded.error);
  }
  texture.Fill(std::move(loaded.levels));
}

TexturePointer Load(Pictures::Size size, std::function<std::string()> content, const std::string& name) {
  if (size.width <= 0 || size.height <= 0 || size.width > longestSide || size.height > longestSide) {
    LogError("no picture " + name + ": nothing there that could be shown");
    return PlaceholderTexture();
  }
  const auto texture =
      std::make_shared<Texture>(Vec2{static_cast<float>(size.width), static_cast<float>(size.height)});
  const auto loaded = std::make_shared<Loaded>();
  const std::weak_ptr<Texture> waiting = texture;
  const auto work = [=] {
    const bool stillWanted = !waiting.expired();
    if (stillWanted) *loaded = Decode(content(), size);
  };
  Jobs::Run(work, [=] {
    const TexturePointer target = waiting.lock();
    if (target && loaded->levels.width()) Deliver(*target, std::move(*loaded), name);
  });
  return texture;
}

}  // namespace

TexturePointer PlaceholderTexture() {
  static std::weak_ptr<Texture> shared;
  if (const TexturePointer texture = shared.lock()) return texture;
  const auto texture = std::make_shared<Texture>(Vec2{128, 128});
  texture->arrival().Fail("there is no such picture");
  texture->Fill(PictureLevels::Of(Placeholder(128, 128)));
  shared = texture;
  return texture;
}

TexturePointer LoadTexture(const std::string& path) {
  // Most say how large they are at once; photographs may have a long preface.
  std::string start = ReadStart(path, 4096);
  if (start.size() == 4096 && Pictures::SizeOf(start).width == 0) start = ReadWhole(path);
  return Load(
      Pictures::SizeOf(start), [path] { return ReadWhole(path); }, path);
}

TexturePointer DecodeTexture(std::string file, const std::string& name) {
  const auto shared = std::make_shared<std::string>(std::move(file));
  return Load(
      Pictures::SizeOf(*shared), [shared] { return *shared; }, name);
}
