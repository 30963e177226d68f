#include "words/Pictures.h"

#include <numbers>
#include <string>

#include <cairo.h>

#include "work/Files.h"

namespace {

constexpr double turn = 2 * std::numbers::pi;

// All are drawn on a square of 100.
void RoundedSquare(cairo_t* pen, double top, double bottom) {
  constexpr double left = 1, right = 99, radius = 20;
  cairo_arc(pen, right - radius, bottom - radius, radius, 0, turn / 4);
  cairo_arc(pen, left + radius, bottom - radius, radius, turn / 4, turn / 2);
  cairo_arc(pen, left + radius, top + radius, radius, turn / 2, turn * 3 / 4);
  cairo_arc(pen, right - radius, top + radius, radius, turn * 3 / 4, turn);
  cairo_close_path(pen);
}

void Fill(cairo_t* pen, double grey, double opacity = 1) {
  cairo_set_source_rgba(pen, grey, grey, grey, opacity);
  cairo_fill(pen);
}

void Tile(cairo_t* pen) {
  RoundedSquare(pen, 1, 99);
  Fill(pen, 0.76);
  RoundedSquare(pen, 1, 93);
  Fill(pen, 1);
}

void Socket(cairo_t* pen) {
  RoundedSquare(pen, 1, 99);
  Fill(pen, 0.9);
  RoundedSquare(pen, 5, 99);
  Fill(pen, 1);
}

void Disc(cairo_t* pen) {
  cairo_arc(pen, 50, 50, 49, 0, turn);
  Fill(pen, 1);
}

// For the line, which needs a soft edge to be smooth at every slant.
void Nib(cairo_t* pen) {
  cairo_pattern_t* ink = cairo_pattern_create_radial(50, 50, 36, 50, 50, 46);
  cairo_pattern_add_color_stop_rgba(ink, 0, 1, 1, 1, 1);
  cairo_pattern_add_color_stop_rgba(ink, 1, 1, 1, 1, 0);
  cairo_set_source(pen, ink);
  cairo_paint(pen);
  cairo_pattern_destroy(ink);
}

void Plate(cairo_t* pen) {
  cairo_arc(pen, 50, 50, 49.5, 0, turn);
  cairo_set_source_rgba(pen, 1, 0.975, 0.98, 0.94);
  cairo_fill(pen);
  cairo_arc(pen, 50, 50, 48, 0, turn);
  cairo_set_source_rgb(pen, 0.95, 0.8, 0.55);
  cairo_set_line_width(pen, 0.55);
  cairo_stroke(pen);
}

void Shuffle(cairo_t* pen) {
  cairo_set_source_rgb(pen, 1, 1, 1);
  cairo_set_line_width(pen, 10);
  cairo_set_line_cap(pen, CAIRO_LINE_CAP_ROUND);
  cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
  for (const double end : {30, 70}) {
    cairo_move_to(pen, 12, 100 - end);
    cairo_curve_to(pen, 50, 100 - end, 42, end, 84, end);
    cairo_move_to(pen, 74, end - 13);
    cairo_line_to(pen, 88, end);
    cairo_line_to(pen, 74, end + 13);
  }
  cairo_stroke(pen);
}

std::string Png(int pixels, void (*draw)(cairo_t*)) {
  cairo_surface_t* paper = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, pixels, pixels);
  cairo_t* pen = cairo_create(paper);
  cairo_scale(pen, pixels / 100., pixels / 100.);
  draw(pen);
  std::string png;
  const auto append = [](void* to, const unsigned char* bytes, unsigned count) {
    static_cast<std::string*>(to)->append(bytes, bytes + count);
    return CAIRO_STATUS_SUCCESS;
  };
  cairo_surface_write_to_png_stream(paper, append, &png);
  cairo_destroy(pen);
  cairo_surface_destroy(paper);
  return png;
}

}  // namespace

void DrawPictures(const std::filesystem::path& folder) {
  WriteIfChanged(folder / "tile.png", Png(192, Tile));
  WriteIfChanged(folder / "socket.png", Png(192, Socket));
  WriteIfChanged(folder / "disc.png", Png(160, Disc));
  WriteIfChanged(folder / "nib.png", Png(48, Nib));
  WriteIfChanged(folder / "plate.png", Png(680, Plate));
  WriteIfChanged(folder / "shuffle.png", Png(96, Shuffle));
}
