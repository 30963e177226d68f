#include "skin/Lettering.h"

#include <cairo.h>

namespace {

Path PathOf(const cairo_path_t& outline) {
  Path path;
  Points points;
  auto lineTo = [&](Point to) {
    Point from = points.back();
    for (Point point : {Mix(from, to, 1.0 / 3), Mix(from, to, 2.0 / 3), to}) points.push_back(point);
  };
  for (int i = 0; i < outline.num_data; i += outline.data[i].header.length) {
    const cairo_path_data_t* data = outline.data + i;
    auto point = [&](int index) { return Point{data[index].point.x, data[index].point.y}; };
    switch (data->header.type) {
      case CAIRO_PATH_MOVE_TO: points = {point(1)}; break;
      case CAIRO_PATH_LINE_TO: lineTo(point(1)); break;
      case CAIRO_PATH_CURVE_TO:
        for (int k : {1, 2, 3}) points.push_back(point(k));
        break;
      case CAIRO_PATH_CLOSE_PATH:
        if (points.size() > 1) path += Path({std::move(points), true});
        points = {{}};
        break;
    }
  }
  return path;
}

}  // namespace

Path Letters(const std::string& words, const Font& font, Point middle) {
  cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, 1, 1);
  cairo_t* brush = cairo_create(surface);
  cairo_select_font_face(brush, font.family,
                         font.isItalic ? CAIRO_FONT_SLANT_ITALIC : CAIRO_FONT_SLANT_NORMAL,
                         CAIRO_FONT_WEIGHT_BOLD);
  cairo_set_font_size(brush, font.size);
  cairo_move_to(brush, 0, 0);
  for (char letter : words) {
    cairo_text_path(brush, std::string(1, letter).c_str());
    cairo_rel_move_to(brush, font.tracking, 0);
  }
  double end = 0, line = 0;
  cairo_get_current_point(brush, &end, &line);
  cairo_path_t* outline = cairo_copy_path(brush);
  // Once more, now that its length is known.
  cairo_new_path(brush);
  cairo_translate(brush, middle.x - (end - font.tracking) / 2, middle.y);
  cairo_append_path(brush, outline);
  cairo_path_destroy(outline);
  cairo_identity_matrix(brush);
  outline = cairo_copy_path(brush);
  Path path = PathOf(*outline);
  cairo_path_destroy(outline);
  cairo_destroy(brush);
  cairo_surface_destroy(surface);
  return path;
}
