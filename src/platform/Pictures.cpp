#include "platform/Pictures.h"

#include <memory>
#include <mutex>

#include <SDL_image.h>
#include <png.h>
#include <webp/decode.h>

#include "base/Jobs.h"

namespace Pictures {
namespace {

// A small file can claim to unfold into more than any phone has memory for.
constexpr int64_t mostPixels = 64'000'000;

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

int64_t Big(std::string_view bytes, size_t at, size_t count) {
  int64_t number = 0;
  for (size_t i = at; i < at + count; ++i) number = number << 8 | static_cast<uint8_t>(bytes[i]);
  return number;
}
int64_t Little(std::string_view bytes, size_t at, size_t count) {
  int64_t number = 0;
  for (size_t i = at + count; i-- > at;) number = number << 8 | static_cast<uint8_t>(bytes[i]);
  return number;
}

// Walks a JPEG's sections up to the one that says how large it is. The picture follows; before it may lie a
// small one, for lists.
std::string_view FromFrame(std::string_view file) {
  for (size_t at = 2; at + 9 <= file.size();) {
    const int64_t marker = Big(file, at, 2);
    const bool frame =
        marker >= 0xFFC0 && marker <= 0xFFCF && marker != 0xFFC4 && marker != 0xFFC8 && marker != 0xFFCC;
    if (frame) return file.substr(at);
    at += marker == 0xFFFF ? 1 : 2 + static_cast<size_t>(Big(file, at + 2, 2));
  }
  return {};
}

Size JpegSize(std::string_view file) {
  const std::string_view frame = FromFrame(file);
  return frame.empty() ? Size{} : Size{Big(frame, 7, 2), Big(frame, 5, 2)};
}

Size WebPSize(std::string_view file) {
  const std::string_view kind = file.substr(12, 4);
  if (kind == "VP8X") return {Little(file, 24, 3) + 1, Little(file, 27, 3) + 1};
  if (kind == "VP8 ") return {Little(file, 26, 2) & 0x3FFF, Little(file, 28, 2) & 0x3FFF};
  const int64_t sides = Little(file, 21, 4);
  return {(sides & 0x3FFF) + 1, (sides >> 14 & 0x3FFF) + 1};
}

uint8_t Multiply(uint8_t colour, uint8_t alpha) {
  const unsigned product = colour * alpha + 128u;
  return static_cast<uint8_t>((product + (product >> 8)) >> 8);
}

void Premultiply(Pixels& pixels) {
  for (size_t i = 0; i < pixels.bytes.size(); i += 4) {
    uint8_t* pixel = &pixels.bytes[i];
    if (pixel[3] == 255) continue;
    for (int channel = 0; channel < 3; ++channel) pixel[channel] = Multiply(pixel[channel], pixel[3]);
  }
}

// There is room for the border that a picture gets in the graphics memory: to move it would take longer.
Pixels Blank(int64_t width, int64_t height) {
  constexpr int64_t border = 12;
  Pixels pixels{static_cast<int>(width), static_cast<int>(height), {}};
  pixels.bytes.reserve(static_cast<size_t>((width + border) * (height + border) * 4));
  pixels.bytes.resize(static_cast<size_t>(width * height * 4));
  return pixels;
}

Result<Pixels> DecodePng(std::string_view file) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  Pixels pixels;
  if (png_image_begin_read_from_memory(&image, file.data(), file.size())) {
    image.format = PNG_FORMAT_RGBA;
    image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;  // they would else come out paler
    pixels = Blank(image.width, image.height);
    png_image_finish_read(&image, nullptr, pixels.bytes.data(), 0, nullptr);
  }
  if (PNG_IMAGE_FAILED(image))
    return Result<Pixels>::Failure(std::string("the picture is damaged: ") + image.message);
  Premultiply(pixels);
  return pixels;
}

Result<Pixels> DecodeJpeg(std::string_view file) {
  if (FromFrame(file).find("\xFF\xD9") == file.npos) return Result<Pixels>::Failure("the picture is cut off");
  static std::once_flag prepared;
  std::call_once(prepared, [] { IMG_Init(IMG_INIT_JPG); });
  SDL_RWops* source = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
  const Surface loaded(IMG_LoadJPG_RW(source), SDL_FreeSurface);
  SDL_RWclose(source);
  if (!loaded) return Result<Pixels>::Failure(std::string("the picture is damaged: ") + IMG_GetError());
  const Surface surface(SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface);
  if (!surface) return Result<Pixels>::Failure(SDL_GetError());

  Pixels pixels = Blank(surface->w, surface->h);
  const size_t row = static_cast<size_t>(surface->w) * 4;
  const auto* from = static_cast<const uint8_t*>(surface->pixels);
  for (auto to = pixels.bytes.begin(); to != pixels.bytes.end(); from += surface->pitch)
    to = std::copy(from, from + row, to);
  return pixels;
}

// Most of the game's pictures are of this kind, and large: the decoder multiplies the colours by itself, and
// shares the work with a second thread.
Result<Pixels> DecodeWebP(std::string_view file, const Size& size) {
  Pixels pixels = Blank(size.width, size.height);
  WebPDecoderConfig config;
  WebPInitDecoderConfig(&config);
  config.options.use_threads = 1;
  config.output.colorspace = MODE_rgbA;
  config.output.is_external_memory = 1;
  config.output.u.RGBA = {pixels.bytes.data(), pixels.width * 4, pixels.bytes.size()};
  const auto* bytes = reinterpret_cast<const uint8_t*>(file.data());
  if (WebPDecode(bytes, file.size(), &config) != VP8_STATUS_OK)
    return Result<Pixels>::Failure("the picture is damaged");
  return pixels;
}

// As a PNG keeps them: colours not multiplied, or no alpha at all.
std::vector<uint8_t> ForPng(const Pixels& pixels, PngKind kind) {
  std::vector<uint8_t> bytes;
  bytes.reserve(pixels.bytes.size());
  for (size_t i = 0; i + 3 < pixels.bytes.size(); i += 4) {
    const uint8_t* pixel = &pixels.bytes[i];
    const unsigned alpha = kind == PngKind::Opaque ? 255u : pixel[3];
    for (int channel = 0; channel < 3; ++channel) {
      const unsigned colour = alpha == 0 ? 0 : (pixel[channel] * 255u + alpha / 2) / alpha;
      bytes.push_back(static_cast<uint8_t>(std::min(colour, 255u)));
    }
    if (kind == PngKind::Transparent) bytes.push_back(pixel[3]);
  }
  return bytes;
}

}  // namespace

Size SizeOf(std::string_view file) {
  if (file.size() < 32) return {};
  if (file.starts_with("\x89PNG")) return {Big(file, 16, 4), Big(file, 20, 4)};
  if (file.starts_with("\xFF\xD8")) return JpegSize(file);
  if (file.starts_with("RIFF") && file.substr(8, 4) == "WEBP") return WebPSize(file);
  return {};
}

Result<Pixels> Decode(std::string_view file) {
  const Size claimed = SizeOf(file);
  if (claimed.width == 0 || claimed.height == 0) return Result<Pixels>::Failure("this is no picture");
  if (claimed.width > mostPixels / claimed.height) return Result<Pixels>::Failure("the picture is too large");
  // Each is read as what it says it is: a library that guesses can be led astray by a file from afar.
  if (file.starts_with("RIFF")) return DecodeWebP(file, claimed);
  return file.starts_with("\x89PNG") ? DecodePng(file) : DecodeJpeg(file);
}

std::string EncodePng(const Pixels& pixels, PngKind kind) {
  const std::vector<uint8_t> bytes = ForPng(pixels, kind);
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(pixels.width);
  image.height = static_cast<png_uint_32>(pixels.height);
  image.format = kind == PngKind::Opaque ? PNG_FORMAT_RGB : PNG_FORMAT_RGBA;
  // Phones save while the game goes on: a little larger but several times as fast.
  image.flags = PNG_IMAGE_FLAG_FAST;
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
  std::string file(size, '\0');
  if (!png_image_write_to_memory(&image, file.data(), &size, 0, bytes.data(), 0, nullptr)) return {};
  file.resize(size);
  return file;
}

Request<Pixels> DecodeLater(std::string file) {
  Request<Pixels> request;
  auto decoded = std::make_shared<Result<Pixels>>(Result<Pixels>::Failure(""));
  Jobs::Run([file = std::move(file), decoded] { *decoded = Decode(file); },
            [request, decoded] {
              if (*decoded)
                request.Finish(std::move(**decoded));
              else
                request.Fail(decoded->error());
            });
  return request;
}

Request<std::string> EncodePngLater(Pixels pixels, PngKind kind) {
  Request<std::string> request;
  auto file = std::make_shared<std::string>();
  Jobs::Run([pixels = std::move(pixels), kind, file] { *file = EncodePng(pixels, kind); },
            [request, file] {
              if (file->empty())
                request.Fail("the picture could not be written");
              else
                request.Finish(std::move(*file));
            });
  return request;
}

}  // namespace Pictures
