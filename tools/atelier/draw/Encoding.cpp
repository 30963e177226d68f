/*
 * Turns pictures into WebP bytes and back, and writes them as PNG files. Pictures hold
 * premultiplied colours while WebP holds plain ones, so encoding divides by alpha and decoding
 * multiplies again; cairo takes the pixels as they are. Failures come out as exceptions.
 */
#include "draw/Encoding.h"

#include <stdexcept>

#include <cairo.h>
#include <webp/decode.h>
#include <webp/encode.h>

namespace {

// Divides with rounding: a part of 64 at alpha 128 gives (64 * 255 + 64) / 128 = 128. Alpha 0 must
// leave early, or it would be a divisor; the limit of 255 keeps a part from spilling into its
// neighbour.
uint32_t Unmultiplied(uint32_t pixel) {
  uint32_t alpha = pixel >> 24;
  if (alpha == 0 || alpha == 255) return pixel;
  auto part = [=](int shift) {
    return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
  };
  return alpha << 24 | part(16) | part(8) | part(0);
}

// The way back: 128 at alpha 128 gives 64. At alpha 0 every part becomes 0, as premultiplied
// pixels require.
uint32_t Multiplied(uint32_t pixel) {
  uint32_t alpha = pixel >> 24;
  if (alpha == 255) return pixel;
  auto part = [=](int shift) { return ((pixel >> shift & 255) * alpha + 127) / 255 << shift; };
  return alpha << 24 | part(16) | part(8) | part(0);
}

}  // namespace

std::string EncodeWebp(const Picture& picture) {
  WebPConfig config;
  WebPConfigPreset(&config, WEBP_PRESET_DRAWING, 88);
  config.method = 3;

  WebPPicture webp;
  WebPPictureInit(&webp);
  // Must be set before the allocation, which otherwise makes room for YUV planes instead of
  // `argb`.
  webp.use_argb = 1;
  webp.width = picture.width;
  webp.height = picture.height;
  if (!WebPPictureAlloc(&webp)) throw std::bad_alloc();
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x)
      webp.argb[size_t(y) * webp.argb_stride + x] = Unmultiplied(picture.Row(y)[x]);

  WebPMemoryWriter writer;
  WebPMemoryWriterInit(&writer);
  webp.writer = WebPMemoryWrite;
  webp.custom_ptr = &writer;
  bool isDone = WebPEncode(&config, &webp);
  std::string bytes(reinterpret_cast<char*>(writer.mem), writer.size);
  WebPMemoryWriterClear(&writer);
  WebPPictureFree(&webp);
  // Thrown only after both buffers are released, so that a refusal leaks nothing.
  if (!isDone) throw std::runtime_error("WebP refused a picture: error " + std::to_string(webp.error_code));
  return bytes;
}

Picture DecodeWebp(const std::string& bytes) {
  auto* data = reinterpret_cast<const uint8_t*>(bytes.data());
  int width = 0, height = 0;
  if (!WebPGetInfo(data, bytes.size(), &width, &height)) throw std::runtime_error("Not a WebP picture");
  // The header alone gives the size, so the decoder can write straight into the picture's own
  // pixels.
  Picture picture(0, 0, width, height);
  auto* pixels = reinterpret_cast<uint8_t*>(picture.pixels.data());
  // The bytes B, G, R, A read as 0xAARRGGBB on a little-endian machine.
  if (!WebPDecodeBGRAInto(data, bytes.size(), pixels, picture.pixels.size() * 4, width * 4))
    throw std::runtime_error("A damaged WebP picture");
  for (uint32_t& pixel : picture.pixels) pixel = Multiplied(pixel);
  return picture;
}

void SavePng(const Picture& picture, const std::filesystem::path& file) {
  auto* pixels = reinterpret_cast<unsigned char*>(const_cast<uint32_t*>(picture.pixels.data()));
  // The surface borrows the pixels and does not free them. If it cannot be made, it carries its
  // error into the write, so one check covers both.
  cairo_surface_t* surface = cairo_image_surface_create_for_data(pixels, CAIRO_FORMAT_ARGB32, picture.width,
                                                                 picture.height, picture.width * 4);
  cairo_status_t status = cairo_surface_write_to_png(surface, file.c_str());
  cairo_surface_destroy(surface);
  if (status != CAIRO_STATUS_SUCCESS)
    throw std::runtime_error(file.string() + ": " + cairo_status_to_string(status));
}
