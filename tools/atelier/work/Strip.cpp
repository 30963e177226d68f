#include "work/Strip.h"

#include <fstream>
#include <memory>
#include <stdexcept>

#include <cairo.h>

#include "draw/Encoding.h"

namespace {

constexpr int width = 270, height = 480, gap = 12;

Picture LoadPng(const std::string& file) {
  const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> png(
      cairo_image_surface_create_from_png(file.c_str()), cairo_surface_destroy);
  if (cairo_surface_status(png.get()) != CAIRO_STATUS_SUCCESS) throw std::runtime_error("Can't read " + file);
  Picture picture(0, 0, cairo_image_surface_get_width(png.get()), cairo_image_surface_get_height(png.get()));
  const bool isOpaque = cairo_image_surface_get_format(png.get()) == CAIRO_FORMAT_RGB24;
  const auto* pixels = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(png.get()));
  const size_t stride = size_t(cairo_image_surface_get_stride(png.get())) / sizeof(uint32_t);
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x)
      picture.Row(y)[x] = pixels[size_t(y) * stride + size_t(x)] | (isOpaque ? 0xff000000 : 0);
  return picture;
}

}  // namespace

void MakeStrip(const Order& order) {
  const int count = int(order.names.size());
  Picture strip(0, 0, count * (width + gap) - gap, height);
  for (int i = 0; i < count; ++i) {
    Picture photograph = Resized(LoadPng(order.names[size_t(i)]), width, height);
    photograph.x = i * (width + gap);
    Lay(strip, photograph);
  }
  std::ofstream(order.folder / "screens.webp", std::ios::binary) << EncodeWebp(strip);
}
