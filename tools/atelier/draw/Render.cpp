/*
 * Paints a drawing with cairo and returns its pixels. Render makes one layer for the visible part,
 * and Draw goes through the parts from the bottom up, skipping those outside the layer and handing
 * the others to DrawPart. Sharp marks go straight onto the layer; blurred ones, and groups that
 * need to be treated as one, are first drawn on a layer of their own and then blended in. Groups
 * lead back to Draw, with their transform multiplied onto the outer one.
 */
#include <algorithm>
#include <cstring>

#include <cairo.h>

#include "draw/Blur.h"
#include "draw/Picture.h"

namespace {

// Right and bottom are the first pixels outside, so widths are plain differences. Shared may
// return a box with negative sizes; ask IsEmpty before using it.
struct PixelBox {
  int left, top, right, bottom;

  int Width() const { return right - left; }
  int Height() const { return bottom - top; }
  bool IsEmpty() const { return right <= left || bottom <= top; }
  PixelBox Grown(int by) const { return {left - by, top - by, right + by, bottom + by}; }
  PixelBox Shared(const PixelBox& other) const {
    return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
            std::min(bottom, other.bottom)};
  }
};

// Rounds outwards and adds a pixel on each side for softened edges: 2.3 to 5.1 becomes 1 to 7.
PixelBox Pixels(const Box& box) {
  if (box.IsEmpty()) return {0, 0, 0, 0};
  return {int(std::floor(box.left)) - 1, int(std::floor(box.top)) - 1, int(std::ceil(box.right)) + 1,
          int(std::ceil(box.bottom)) + 1};
}

cairo_matrix_t Matrix(const Transform& t) { return {t.xx, t.yx, t.xy, t.yy, t.x0, t.y0}; }

// A part of the picture that is drawn on its own. Transforms lead to the pixels of the whole picture.
class Layer {
 public:
  // Members are set up in the order of their declaration, so `surface` has to stay declared before
  // `brush`, which is made from it.
  explicit Layer(PixelBox place, cairo_format_t format = CAIRO_FORMAT_ARGB32)
      : box(place),
        surface(cairo_image_surface_create(format, place.Width(), place.Height())),
        brush(cairo_create(surface)) {
    // Curves may stray a fifth of a pixel, twice cairo's default, which takes fewer straight
    // pieces.
    cairo_set_tolerance(brush, 0.2);
  }
  ~Layer() {
    cairo_destroy(brush);
    cairo_surface_destroy(surface);
  }
  Layer(const Layer&) = delete;
  Layer& operator=(const Layer&) = delete;

  cairo_t* Brush(const Transform& toPicture) const {
    // Takes off the layer's corner last: in a layer that starts at 100, pixel 105 lands in column
    // 5. The matrix is replaced and not added to, so nothing is left from the last call.
    cairo_matrix_t matrix = Matrix(Move({-double(box.left), -double(box.top)}) * toPicture);
    cairo_set_matrix(brush, &matrix);
    return brush;
  }
  // The flush makes cairo finish its pending drawing before the bytes are read or changed. After
  // changing them, call Touched before cairo draws on the layer again.
  uint8_t* Row(int row) const {
    cairo_surface_flush(surface);
    return cairo_image_surface_get_data(surface) + size_t(row) * cairo_image_surface_get_stride(surface);
  }
  void Touched() const { cairo_surface_mark_dirty(surface); }

  const PixelBox box;
  cairo_surface_t* const surface;

 private:
  cairo_t* const brush;
};

void Draw(const Layer& layer, const Drawing& drawing, const Transform& transform);

// Only adds to the brush's path; the caller strokes or fills it. Each contour needs its starting
// point.
void Trace(cairo_t* brush, const Path& path) {
  for (const Path::Contour& contour : path.Contours()) {
    const Points& p = contour.points;
    cairo_move_to(brush, p[0].x, p[0].y);
    for (size_t i = 1; i + 2 < p.size(); i += 3)
      cairo_curve_to(brush, p[i].x, p[i].y, p[i + 1].x, p[i + 1].y, p[i + 2].x, p[i + 2].y);
    if (contour.closed) cairo_close_path(brush);
  }
}

// The width counts in the units of the brush's current matrix. An empty list of dashes also
// switches off those of an earlier mark on the same brush.
void SetPen(cairo_t* brush, double width, const std::vector<double>& dashes = {}) {
  cairo_set_line_width(brush, width);
  cairo_set_line_join(brush, CAIRO_LINE_JOIN_ROUND);
  cairo_set_line_cap(brush, CAIRO_LINE_CAP_ROUND);
  cairo_set_dash(brush, dashes.data(), dashes.size(), 0);
}

// ---- what shapes are filled with

void SetSource(cairo_t* brush, Colour colour, double opacity, const Transform&) {
  cairo_set_source_rgba(brush, colour.red, colour.green, colour.blue, opacity);
}

// Takes over the gradient: the brush holds its own reference, so the caller's is given up here.
void SetGradient(cairo_t* brush, cairo_pattern_t* gradient, const std::vector<Stop>& stops, double opacity) {
  for (const Stop& stop : stops)
    cairo_pattern_add_color_stop_rgba(gradient, stop.at, stop.colour.red, stop.colour.green, stop.colour.blue,
                                      stop.opacity * opacity);
  cairo_set_source(brush, gradient);
  cairo_pattern_destroy(gradient);
}

void SetSource(cairo_t* brush, const LinearGradient& paint, double opacity, const Transform&) {
  SetGradient(brush, cairo_pattern_create_linear(paint.from.x, paint.from.y, paint.to.x, paint.to.y),
              paint.stops, opacity);
}

void SetSource(cairo_t* brush, const RadialGradient& paint, double opacity, const Transform&) {
  Point c = paint.centre;
  SetGradient(brush, cairo_pattern_create_radial(c.x, c.y, 0, c.x, c.y, paint.radius), paint.stops, opacity);
}

// Draws the tile once at its final size and lets cairo repeat it.
void SetSource(cairo_t* brush, const Pattern& paint, double opacity, const Transform& transform) {
  // Whole pixels, or the tiles would show seams.
  double scale = transform.Scale() * paint.transform.Scale();
  // A tile 10 wide at a scale of 1.25 would take 12.5 pixels; it gets 13, and `toTile` stretches
  // it by 1.3 to fill them.
  int width = std::max(1, int(std::lround(paint.width * scale)));
  int height = std::max(1, int(std::lround(paint.height * scale)));
  Transform toTile = Scale(width / paint.width, height / paint.height);
  Layer tile({0, 0, width, height});
  // The group fades the tile as a whole, so that overlapping marks in it do not show through each
  // other.
  Draw(tile, Group{.content = *paint.tile, .opacity = opacity}, toTile);

  cairo_pattern_t* pattern = cairo_pattern_create_for_surface(tile.surface);
  // Undoes the rounding, 10 / 13 in the example, and then places the tile. Cairo wants the
  // opposite direction, from the shape to the tile, hence the inversion.
  cairo_matrix_t fromTile = Matrix(paint.transform * Scale(paint.width / width, paint.height / height));
  cairo_matrix_invert(&fromTile);
  cairo_pattern_set_matrix(pattern, &fromTile);
  cairo_pattern_set_extend(pattern, CAIRO_EXTEND_REPEAT);
  cairo_set_source(brush, pattern);
  // The brush keeps the pattern and the pattern keeps the surface, so the pixels outlive `tile`.
  cairo_pattern_destroy(pattern);
}

// ---- light and shade

// What is blurred needs no more pixels than the blur leaves to be seen.
int Coarseness(double softness) { return softness < 3 ? 1 : softness < 6 ? 2 : softness < 14 ? 4 : 8; }

// The part of a layer that is blurred, in coarse pixels, with room for what the blur carries in from outside.
PixelBox CoarseBox(const Layer& layer, const PixelBox& wanted, double softness, int coarseness) {
  // A blur carries colour about three times its softness: with 10, shapes up to 30 pixels outside
  // the layer still count.
  int room = std::ceil(softness * 3);
  PixelBox box = wanted.Shared(layer.box.Grown(room));
  // Rounds down below zero as well: pixel -3 at a coarseness of 4 belongs to -1, where a plain
  // division would give 0.
  auto down = [coarseness](int pixel) { return int(std::floor(double(pixel) / coarseness)); };
  return {down(box.left), down(box.top), down(box.right) + 1, down(box.bottom) + 1};
}

// `channels` is the number of bytes in a pixel and `channel` the one to read. Values stay between
// 0 and 255.
Plane ReadPlane(const Layer& layer, int channel, int channels) {
  Plane plane(layer.box.Width(), layer.box.Height());
  for (int y = 0; y < plane.height; ++y) {
    const uint8_t* from = layer.Row(y) + channel;
    float* to = plane.Row(y);
    for (int x = 0; x < plane.width; ++x) to[x] = from[x * channels];
  }
  return plane;
}

// Mixes two channels in one multiplication, each with 16 bits to itself. The share runs from 0 to
// 256, and 255 * 256 + 128 still fits, so nothing spills over. The high pair is not shifted back,
// because its results already lie where alpha and green belong.
uint32_t Blend(uint32_t below, uint32_t redBlue, uint32_t alphaGreen, uint32_t share) {
  constexpr uint32_t half = 0x00800080, pair = 0x00ff00ff;
  uint32_t rest = 256 - share;
  uint32_t low = (((below & pair) * rest + redBlue * share + half) >> 8) & pair;
  uint32_t high = ((below >> 8) & pair) * rest + alphaGreen * share + half;
  return low | (high & ~pair);
}

// Blurs only the cover of the shape and colours it afterwards, which takes one channel instead of
// four. The paint must be a plain Colour, or std::get throws.
void DrawSoft(const Layer& layer, const Mark& mark, const Transform& transform, double softness,
              const PixelBox& bounds) {
  int coarseness = Coarseness(softness);
  PixelBox coarse = CoarseBox(layer, bounds, softness, coarseness);
  Layer shape(coarse, CAIRO_FORMAT_A8);
  cairo_t* brush = shape.Brush(Scale(1.0 / coarseness) * transform);
  Trace(brush, mark.path);
  SetPen(brush, mark.lineWidth, mark.dashes);
  mark.lineWidth > 0 ? cairo_stroke(brush) : cairo_fill(brush);
  Plane cover = ReadPlane(shape, 0, 1);
  // The blur counts in coarse pixels: a softness of 10 is drawn at a quarter of the size and
  // blurred by 2.5.
  Blur(cover, softness / coarseness);

  Colour colour = std::get<Colour>(mark.paint);
  auto byte = [](double part) { return uint32_t(std::lround(std::clamp(part, 0.0, 1.0) * 255)); };
  uint32_t redBlue = byte(colour.red) << 16 | byte(colour.blue), alphaGreen = 255 << 16 | byte(colour.green);
  // Brings a full cover of 255 to 256, the share at which Blend leaves nothing of what was below.
  float strength = std::min(1.0, mark.opacity) * 256 / 255;
  int originX = coarse.left * coarseness, originY = coarse.top * coarseness;
  // Limits the work to pixels that both the layer and the enlarged cover have.
  PixelBox box = layer.box.Shared({originX, originY, coarse.right * coarseness, coarse.bottom * coarseness});
  std::vector<float> row;
  for (int y = box.top; y < box.bottom; ++y) {
    EnlargedRow(cover, coarseness, y - originY, row);
    auto* to = reinterpret_cast<uint32_t*>(layer.Row(y - layer.box.top)) + box.left - layer.box.left;
    // The enlarged row starts at `originX` and the layer's row at its own left edge, so each needs
    // its own offset.
    const float* from = row.data() + box.left - originX;
    for (int x = 0; x < box.Width(); ++x)
      to[x] = Blend(to[x], redBlue, alphaGreen, uint32_t(from[x] * strength + 0.5f));
  }
  layer.Touched();
}

// Blurs the finished content as one picture. The channels are premultiplied, so they can be
// blurred apart without dark rims.
void DrawBlurred(const Layer& layer, const Group& group, const Transform& transform, double softness,
                 const PixelBox& bounds) {
  int coarseness = Coarseness(softness);
  PixelBox coarse = CoarseBox(layer, bounds, softness, coarseness);
  Layer content(coarse);
  Draw(content, group.content, Scale(1.0 / coarseness) * transform);

  std::vector<Plane> channels;
  for (int channel = 0; channel < 4; ++channel) {
    channels.push_back(ReadPlane(content, channel, 4));
    Blur(channels.back(), softness / coarseness);
  }
  int originX = coarse.left * coarseness, originY = coarse.top * coarseness;
  PixelBox box = layer.box.Shared({originX, originY, coarse.right * coarseness, coarse.bottom * coarseness});
  std::vector<float> rows[4];
  for (int y = box.top; y < box.bottom; ++y) {
    for (int channel = 0; channel < 4; ++channel)
      EnlargedRow(channels[channel], coarseness, y - originY, rows[channel]);
    uint8_t* to = layer.Row(y - layer.box.top) + 4 * (box.left - layer.box.left);
    for (int x = box.left - originX; x < box.right - originX; ++x, to += 4) {
      // Channel 3 is alpha. With an alpha of 127.5, half of what lies below stays: 200 under a
      // blurred 60 becomes 160.
      float rest = 1 - rows[3][x] / 255;
      for (int channel = 0; channel < 4; ++channel)
        to[channel] = std::min(255.f, to[channel] * rest + rows[channel][x] + 0.5f);
    }
  }
  layer.Touched();
}

// ---- marks and groups

void DrawPart(const Layer& layer, const Mark& mark, const Transform& transform, const PixelBox& bounds) {
  // Softness is measured in pixels from here on. Up to a quarter of a pixel it is not worth a
  // blur, and the mark is drawn sharp.
  double softness = mark.softness * transform.Scale();
  if (softness > 0.25) return DrawSoft(layer, mark, transform, softness, bounds);
  cairo_t* brush = layer.Brush(transform);
  // Comes after Brush, since cairo ties a pattern to the matrix in force when it becomes the
  // source.
  std::visit([&](const auto& paint) { SetSource(brush, paint, mark.opacity, transform); }, mark.paint);
  Trace(brush, mark.path);
  SetPen(brush, mark.lineWidth, mark.dashes);
  // Both calls also clear the path, so the next mark starts afresh.
  mark.lineWidth > 0 ? cairo_stroke(brush) : cairo_fill(brush);
}

// Takes away what is already on the layer, so it belongs after the content. The operator stays set
// on this brush, which suits a layer that is not drawn on again.
void Erase(const Layer& layer, const Path& shape, double margin, const Transform& transform) {
  cairo_t* brush = layer.Brush(transform);
  cairo_set_operator(brush, CAIRO_OPERATOR_DEST_OUT);
  cairo_set_source_rgb(brush, 0, 0, 0);
  Trace(brush, shape);
  // Half of a stroke lies outside the outline, so twice the margin reaches just as far as the
  // margin.
  SetPen(brush, 2 * margin);
  if (margin > 0) cairo_stroke_preserve(brush);
  cairo_fill(brush);
}

void DrawPart(const Layer& layer, const Group& group, const Transform& outer, const PixelBox& bounds) {
  Transform transform = outer * group.transform;
  double softness = group.softness * transform.Scale();
  if (softness > 0.25) return DrawBlurred(layer, group, transform, softness, bounds);
  bool isPlain = group.opacity >= 1 && group.inside.IsEmpty() && group.outside.IsEmpty();
  // With nothing to apply to the whole, the content can go straight onto the layer below.
  if (isPlain) return Draw(layer, group.content, transform);

  // On its own layer the content fades as one, and erasing does not touch what was painted before.
  // Draw has checked that this box is not empty.
  Layer own(bounds.Shared(layer.box));
  Draw(own, group.content, transform);
  if (!group.outside.IsEmpty()) Erase(own, group.outside, group.margin, transform);

  // Without a transform, one unit is one pixel, and the layer's content lands exactly on its own
  // box.
  cairo_t* brush = layer.Brush({});
  cairo_save(brush);
  cairo_set_source_surface(brush, own.surface, own.box.left, own.box.top);
  if (!group.inside.IsEmpty()) {
    // This is the same brush with a new matrix. The source keeps the place it was given above;
    // only the clip follows the transform.
    Trace(layer.Brush(transform), group.inside);
    cairo_clip(brush);
  }
  cairo_paint_with_alpha(brush, group.opacity);
  // Lifts the clip, which would otherwise cut off everything painted later.
  cairo_restore(brush);
}

void Draw(const Layer& layer, const Drawing& drawing, const Transform& transform) {
  for (const auto& part : drawing.AllParts()) {
    // The stored box decides whether a part is drawn at all and how large its extra layers get, so
    // a box that is too small cuts off paint.
    PixelBox bounds = Pixels(transform(part->bounds));
    if (bounds.Shared(layer.box).IsEmpty()) continue;
    std::visit([&](const auto& what) { DrawPart(layer, what, transform, bounds); }, part->what);
  }
}

}  // namespace

Picture Render(const Drawing& drawing, const Box& frame, double scale) {
  // Brings the frame's corner to 0 and then scales: with a left edge of 10 and a scale of 2, x =
  // 15 lands on pixel 10.
  Transform toPicture = Scale(scale) * Move({-frame.left, -frame.top});
  PixelBox whole{0, 0, int(std::lround(frame.Width() * scale)), int(std::lround(frame.Height() * scale))};
  PixelBox box = Pixels(toPicture(drawing.Bounds())).Shared(whole);
  // An empty drawing, or one outside the frame, gives a picture without pixels.
  if (box.IsEmpty()) return {};

  Layer layer(box);
  Draw(layer, drawing, toPicture);
  // The box is already in pixels of the frame, so its corner is the picture's place.
  Picture picture(box.left, box.top, box.Width(), box.Height());
  for (int y = 0; y < picture.height; ++y)
    std::memcpy(picture.Row(y), layer.Row(y), size_t(picture.width) * 4);
  // The boxes are generous, so blank rows and columns may remain at the edges.
  return CutToContent(picture);
}
