#include <algorithm>
#include <cmath>
#include <cstring>

#include <pango/pangocairo.h>

#include "engine/ui/Text.h"
#include "engine/ui/TextLines.h"

namespace {

constexpr float largestPicture = 4000;  // a side, in pixels; what is larger is drawn coarser

// Cairo puts letters on whole pixels, which shows between small ones. These are drawn four times as wide, and
// narrowed.
constexpr int fine = 4;
constexpr float largeLetters = 60;

struct Surface {
  Surface(cairo_format_t format, int width, int height)
      : surface(cairo_image_surface_create(format, width, height)), pen(cairo_create(surface)) {}
  ~Surface() {
    cairo_destroy(pen);
    cairo_surface_destroy(surface);
  }
  Surface(const Surface&) = delete;
  Surface& operator=(const Surface&) = delete;

  cairo_surface_t* surface;
  cairo_t* pen;
};

// Each byte becomes the mean of those around it, along one line of a picture.
void BlurLine(uint8_t* line, int count, ptrdiff_t step, int radius, std::vector<uint8_t>& copy) {
  const int width = 2 * radius + 1;
  copy.assign(static_cast<size_t>(count) + static_cast<size_t>(width), 0);
  uint8_t* from = copy.data();
  for (int i = 0; i < count; ++i) from[i + radius] = line[i * step];
  int sum = 0;
  for (int i = 0; i < width - 1; ++i) sum += from[i];
  for (int i = 0; i < count; ++i) {
    sum += from[i + width - 1];
    line[i * step] = static_cast<uint8_t>(sum / width);
    sum -= from[i];
  }
}

void Blur(cairo_surface_t* surface, float pixels, int widening) {
  const int radius = static_cast<int>(std::lround(pixels / 2));
  if (radius < 1) return;
  cairo_surface_flush(surface);
  uint8_t* bytes = cairo_image_surface_get_data(surface);
  const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
  const ptrdiff_t row = cairo_image_surface_get_stride(surface);
  std::vector<uint8_t> copy;
  for (int round = 0; round < 2; ++round) {
    for (int y = 0; y < height; ++y) BlurLine(bytes + y * row, width, 1, radius * widening, copy);
    for (int x = 0; x < width; ++x) BlurLine(bytes + x, height, row, radius, copy);
  }
  cairo_surface_mark_dirty(surface);
}

// ---- From cairo's pixels to ours

uint32_t Load(const uint8_t* bytes) {
  uint32_t value;
  std::memcpy(&value, bytes, 4);
  return value;
}
// Cairo's have alpha, red, green and blue from the highest byte on.
uint32_t Ours(uint32_t pixel) { return (pixel & 0xff00ff00) | (pixel >> 16 & 0xff) | (pixel & 0xff) << 16; }
uint32_t MeanOfFine(const uint8_t* pixels) {
  constexpr uint32_t odd = 0x00ff00ff, half = 0x00020002;
  uint32_t low = half, high = half;
  for (int i = 0; i < fine; ++i) {
    const uint32_t pixel = Load(pixels + 4 * i);
    low += pixel & odd, high += pixel >> 8 & odd;
  }
  return (low >> 2 & odd) | (high >> 2 & odd) << 8;
}
uint32_t White(uint32_t alpha) { return alpha * 0x01010101; }
uint32_t MeanAlphaOfFine(const uint8_t* alphas) {
  return (2u + alphas[0] + alphas[1] + alphas[2] + alphas[3]) >> 2;
}

template <class Pixel>
Pixels Copy(cairo_surface_t* surface, int width, Pixel pixelAt) {
  cairo_surface_flush(surface);
  const int height = cairo_image_surface_get_height(surface);
  const auto row = static_cast<size_t>(cairo_image_surface_get_stride(surface));
  const uint8_t* from = cairo_image_surface_get_data(surface);
  Pixels pixels{width, height,
                std::vector<uint8_t>(static_cast<size_t>(width) * static_cast<size_t>(height) * 4)};
  uint8_t* to = pixels.bytes.data();
  for (int y = 0; y < height; ++y, from += row) {
    for (int x = 0; x < width; ++x, to += 4) {
      const uint32_t pixel = pixelAt(from, x);
      std::memcpy(to, &pixel, 4);
    }
  }
  return pixels;
}

Pixels Narrowed(cairo_surface_t* surface, int widening) {
  const int width = cairo_image_surface_get_width(surface) / widening;
  const bool colored = cairo_image_surface_get_format(surface) == CAIRO_FORMAT_ARGB32;
  if (colored && widening == fine)
    return Copy(surface, width, [](const uint8_t* row, int x) { return Ours(MeanOfFine(row + 16 * x)); });
  if (colored) return Copy(surface, width, [](const uint8_t* row, int x) { return Ours(Load(row + 4 * x)); });
  if (widening == fine)
    return Copy(surface, width,
                [](const uint8_t* row, int x) { return White(MeanAlphaOfFine(row + 4 * x)); });
  return Copy(surface, width, [](const uint8_t* row, int x) { return White(row[x]); });
}

}  // namespace

// All that has ink, with its outline and its shadow; downwards from the room's upper left corner.
Rect TextLines::Inked() const {
  float left = 1e9f, right = -1e9f, top = 1e9f, bottom = -1e9f;
  for (const Line& line : lines_) {
    if (line.ink.width <= 0) continue;
    left = std::min(left, line.x + line.ink.x), right = std::max(right, line.x + line.ink.right());
    top = std::min(top, line.baseline + line.ink.y);
    bottom = std::max(bottom, line.baseline + line.ink.top());
  }
  if (left > right) return {};
  if (label_.shadowColor.a > 0) {
    const Vec2 shadow{label_.shadow.x, -label_.shadow.y};
    const float blur = label_.shadowBlur * 1.5f;
    left += std::min(0.0f, shadow.x - blur), right += std::max(0.0f, shadow.x + blur);
    top += std::min(0.0f, shadow.y - blur), bottom += std::max(0.0f, shadow.y + blur);
  }
  const float outline = label_.outline;
  return {left - outline, top - outline, right - left + 2 * outline, bottom - top + 2 * outline};
}

TextLines::Print TextLines::Draw(Color color, float pixelsPerUnit) const {
  const Rect inked = Inked();
  if (inked.width <= 0) return {};
  const float scale = std::min({pixelsPerUnit, largestPicture / inked.width, largestPicture / inked.height});
  // Whole pixels from the room's upper left corner, and one more around for soft edges.
  const float x = std::floor(inked.x * scale) - 1, y = std::floor(inked.y * scale) - 1;
  const int width = static_cast<int>(std::ceil(inked.right() * scale) - x) + 1;
  const int height = static_cast<int>(std::ceil(inked.top() * scale) - y) + 1;
  const int widening = label_.fontSize * size_ * scale < largeLetters ? fine : 1;

  const auto prepare = [&](cairo_t* pen, Vec2 offset) {
    cairo_scale(pen, widening, 1);
    cairo_translate(pen, -x, -y);
    cairo_scale(pen, scale, scale);
    cairo_translate(pen, offset.x, offset.y);
    cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_width(pen, 2 * label_.outline);
  };
  const auto letters = [&](cairo_t* pen, auto draw) {
    for (const Line& line : lines_) {
      cairo_move_to(pen, line.x, line.baseline);
      draw(pen, line.line);
    }
  };
  const auto outline = [&](cairo_t* pen) {
    if (label_.outline <= 0) return;
    letters(pen, pango_cairo_layout_line_path);
    cairo_stroke(pen);
  };

  // Without colours of its own it is white, and only its alpha counts.
  const Surface paper(hasColors_ ? CAIRO_FORMAT_ARGB32 : CAIRO_FORMAT_A8, width * widening, height);
  if (label_.shadowColor.a > 0) {
    const Surface shade(CAIRO_FORMAT_A8, width * widening, height);
    prepare(shade.pen, {label_.shadow.x, -label_.shadow.y});
    letters(shade.pen, pango_cairo_show_layout_line);
    outline(shade.pen);
    Blur(shade.surface, label_.shadowBlur * scale, widening);
    const Color& dark = label_.shadowColor;
    cairo_set_source_rgba(paper.pen, dark.r, dark.g, dark.b, dark.a);
    cairo_mask_surface(paper.pen, shade.surface, 0, 0);
  }
  prepare(paper.pen, {});
  const Color& edge = label_.outlineColor;
  cairo_set_source_rgba(paper.pen, edge.r, edge.g, edge.b, edge.a);
  outline(paper.pen);
  cairo_set_source_rgb(paper.pen, color.r, color.g, color.b);
  letters(paper.pen, pango_cairo_show_layout_line);

  const float unit = 1 / scale, pictureHeight = static_cast<float>(height);
  return {Narrowed(paper.surface, widening),
          {x * unit, room_.y - (y + pictureHeight) * unit, static_cast<float>(width) * unit,
           pictureHeight * unit}};
}
