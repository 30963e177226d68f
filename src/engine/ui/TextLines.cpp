#include "engine/ui/TextLines.h"

#include <algorithm>
#include <cmath>
#include <cstring>

#include <pango/pangocairo.h>

#include "base/Text.h"
#include "engine/ui/Text.h"

namespace {

constexpr float largestPicture = 4000;  // a side, in pixels; what is larger is drawn coarser

float Units(int pango) { return static_cast<float>(pango) / PANGO_SCALE; }
int FromUnits(float units) { return static_cast<int>(std::lround(units * PANGO_SCALE)); }
Rect Units(const PangoRectangle& area) {
  return {Units(area.x), Units(area.y), Units(area.width), Units(area.height)};
}

PangoContext* NewContext() {
  PangoContext* context = pango_font_map_create_context(pango_cairo_font_map_get_default());
  // Nothing is rounded to pixels, so that lines break alike on all screens.
  cairo_font_options_t* options = cairo_font_options_create();
  cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
  cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_NONE);
  cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
  pango_cairo_context_set_font_options(context, options);
  cairo_font_options_destroy(options);
  pango_context_set_round_glyph_positions(context, FALSE);
  return context;
}

std::shared_ptr<PangoLayout> NewLayout(const std::string& font, const std::string& text) {
  static PangoContext* const context = NewContext();
  std::shared_ptr<PangoLayout> layout(pango_layout_new(context), g_object_unref);
  PangoFontDescription* description = pango_font_description_from_string(font.c_str());
  pango_layout_set_font_description(layout.get(), description);
  pango_font_description_free(description);
  pango_layout_set_text(layout.get(), text.data(), static_cast<int>(text.size()));
  return layout;
}

// Pictures among the letters; they keep their colours.
bool HasPictures(std::string_view text) {
  for (size_t i = 0; i + 2 < text.size(); ++i) {
    const auto first = static_cast<unsigned char>(text[i]), second = static_cast<unsigned char>(text[i + 1]);
    if (first == 0xf0 && second == 0x9f) return true;
    if (first == 0xe2 && second >= 0x98 && second <= 0x9e) return true;
  }
  return false;
}

guint16 Part(float value) { return static_cast<guint16>(std::lround(std::clamp(value, 0.0f, 1.0f) * 65535)); }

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
  copy.assign(static_cast<size_t>(count + 2 * radius + 1), 0);
  for (int i = 0; i < count; ++i) copy[static_cast<size_t>(i + radius)] = line[i * step];
  const int width = 2 * radius + 1;
  int sum = 0;
  for (int i = 0; i < width - 1; ++i) sum += copy[static_cast<size_t>(i)];
  for (int i = 0; i < count; ++i) {
    sum += copy[static_cast<size_t>(i + width - 1)];
    line[i * step] = static_cast<uint8_t>(sum / width);
    sum -= copy[static_cast<size_t>(i)];
  }
}

void Blur(cairo_surface_t* surface, float pixels) {
  const int radius = static_cast<int>(std::lround(pixels / 2));
  if (radius < 1) return;
  cairo_surface_flush(surface);
  uint8_t* bytes = cairo_image_surface_get_data(surface);
  const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
  const ptrdiff_t row = cairo_image_surface_get_stride(surface);
  std::vector<uint8_t> copy;
  for (int round = 0; round < 2; ++round) {
    for (int y = 0; y < height; ++y) BlurLine(bytes + y * row, width, 1, radius, copy);
    for (int x = 0; x < width; ++x) BlurLine(bytes + x, height, row, radius, copy);
  }
  cairo_surface_mark_dirty(surface);
}

Pixels Copy(cairo_surface_t* surface) {
  cairo_surface_flush(surface);
  const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
  const uint8_t* bytes = cairo_image_surface_get_data(surface);
  const auto row = static_cast<size_t>(cairo_image_surface_get_stride(surface));
  Pixels pixels{width, height,
                std::vector<uint8_t>(static_cast<size_t>(width) * static_cast<size_t>(height) * 4)};
  uint8_t* to = pixels.bytes.data();
  for (size_t y = 0; y < static_cast<size_t>(height); ++y) {
    const uint8_t* from = bytes + y * row;
    for (int x = 0; x < width; ++x, from += 4, to += 4) {
      uint32_t pixel;  // alpha, red, green, blue from the highest byte on
      std::memcpy(&pixel, from, 4);
      pixel = (pixel & 0xff00ff00) | (pixel >> 16 & 0xff) | (pixel & 0xff) << 16;
      std::memcpy(to, &pixel, 4);
    }
  }
  return pixels;
}

}  // namespace

TextLines::TextLines(const Text& label) : label_(label) {
  if (label.tags)
    ReadTags(label.text);
  else
    plain_ = label.text;
  hasColors_ |= HasPictures(plain_) || label.outline > 0 || label.shadowColor.a > 0;
  layout_ = NewLayout(label.font, plain_);
  SetSize(1);
  Place();
  paragraphs_ = extent_;
}

// ---- Tags

void TextLines::ReadTags(std::string_view text) {
  struct Open {
    std::string_view name;
    size_t mark;
  };
  constexpr std::string_view struck = "\u0336";  // strikes the letter before it through
  std::vector<Open> open;
  const auto length = [this] { return static_cast<unsigned>(plain_.size()); };

  // Whether it is a tag, and has been taken.
  const auto read = [&](std::string_view tag) {
    if (tag.starts_with('/')) {
      const auto opened = std::find_if(open.rbegin(), open.rend(),
                                       [&](const Open& each) { return each.name == tag.substr(1); });
      if (opened == open.rend()) return false;
      marks_[opened->mark].to = length();
      open.erase(std::next(opened).base());
      return true;
    }
    const size_t equals = tag.find('=');
    const std::string_view name = tag.substr(0, equals);
    std::string_view value = equals == tag.npos ? "" : tag.substr(equals + 1);
    if (value.size() > 1 && value.front() == '"' && value.back() == '"')
      value = value.substr(1, value.size() - 2);
    Mark mark{Mark::Kind::Bold, length(), ~0u};
    if (name == "color" && ParseColor(value, mark.color)) {
      mark.kind = Mark::Kind::Color;
      hasColors_ = true;
    } else if (name == "size" && ParseFloat(value).value_or(0) > 0) {
      mark.kind = Mark::Kind::Size;
      mark.size = *ParseFloat(value);
    } else if (name == "i") {
      mark.kind = Mark::Kind::Italic;
    } else if (name != "b") {
      return false;
    }
    open.push_back({name, marks_.size()});
    marks_.push_back(mark);
    return true;
  };

  while (!text.empty()) {
    const size_t close = text[0] == '<' ? text.find('>') : text.npos;
    if (close != text.npos && read(text.substr(1, close - 1))) {
      text.remove_prefix(close + 1);
    } else if (text.starts_with(struck)) {
      unsigned from = length();
      while (from > 0 && (plain_[--from] & 0xc0) == 0x80) continue;
      const bool goesOn =
          !marks_.empty() && marks_.back().kind == Mark::Kind::Struck && marks_.back().to == from;
      if (goesOn)
        marks_.back().to = length();
      else
        marks_.push_back({Mark::Kind::Struck, from, length()});
      text.remove_prefix(struck.size());
    } else {
      plain_.push_back(text[0]);
      text.remove_prefix(1);
    }
  }
}

// ---- Measures

void TextLines::SetSize(float share) {
  if (size_ == share) return;
  size_ = share;
  PangoAttrList* list = pango_attr_list_new();
  const auto add = [&](PangoAttribute* attribute, unsigned from = 0, unsigned to = ~0u) {
    attribute->start_index = from, attribute->end_index = to;
    pango_attr_list_insert(list, attribute);
  };
  add(pango_attr_size_new_absolute(FromUnits(label_.fontSize * share)));
  for (const Mark& mark : marks_) {
    const Color& color = mark.color;
    switch (mark.kind) {
      case Mark::Kind::Color:
        add(pango_attr_foreground_new(Part(color.r), Part(color.g), Part(color.b)), mark.from, mark.to);
        break;
      case Mark::Kind::Size:
        add(pango_attr_size_new_absolute(FromUnits(mark.size * share)), mark.from, mark.to);
        break;
      case Mark::Kind::Bold: add(pango_attr_weight_new(PANGO_WEIGHT_BOLD), mark.from, mark.to); break;
      case Mark::Kind::Italic: add(pango_attr_style_new(PANGO_STYLE_ITALIC), mark.from, mark.to); break;
      case Mark::Kind::Struck: add(pango_attr_strikethrough_new(TRUE), mark.from, mark.to); break;
    }
  }
  pango_layout_set_attributes(layout_.get(), list);
  pango_attr_list_unref(list);
}

void TextLines::BreakAt(float width) {
  if (shortened_) {
    pango_layout_set_ellipsize(layout_.get(), PANGO_ELLIPSIZE_NONE);
    pango_layout_set_height(layout_.get(), -1);
    shortened_ = false;
  }
  if (brokenAt_ == width) return;
  brokenAt_ = width;
  pango_layout_set_width(layout_.get(), width > 0 ? FromUnits(width) : -1);
}

// Puts the lines one below the other, where the label's alignment wants them in its room.
void TextLines::Place() {
  lines_.clear();
  extent_ = {};
  float top = 0;
  const float spacing = std::abs(label_.lineSpacing);
  for (GSList* each = pango_layout_get_lines_readonly(layout_.get()); each; each = each->next) {
    auto* line = static_cast<PangoLayoutLine*>(each->data);
    PangoRectangle ink, logical;
    pango_layout_line_get_extents(line, &ink, &logical);
    const Rect area = Units(logical);
    lines_.push_back({line, area.width, -area.y, Units(ink), top, area.height});
    extent_.x = std::max(extent_.x, area.width);
    extent_.y = top + area.height;
    top += area.height * spacing;
  }
  if (label_.lineSpacing < 0) {
    for (size_t i = 0, k = lines_.size(); i + 1 < k; ++i) std::swap(lines_[i].top, lines_[--k].top);
  }

  const float above = (room_.y - extent_.y) * 0.5f * static_cast<float>(label_.verticalAlign);
  for (Line& line : lines_) {
    line.x = (room_.x - line.x) * 0.5f * static_cast<float>(label_.align);
    line.top += above;
    line.baseline += line.top;
  }
}

float TextLines::HeightAt(float width) {
  if (!label_.wrap || width >= paragraphs_.x) return paragraphs_.y;
  pango_layout_set_wrap(layout_.get(), PANGO_WRAP_WORD_CHAR);
  SetSize(1);
  BreakAt(width);
  Place();
  return extent_.y;
}

// A line's own height has room to spare.
bool TextLines::Fits(Vec2 room) const {
  const float spare = lines_.empty() ? 0 : lines_[0].height * 0.2f;
  return extent_.x <= room.x + 0.5f && extent_.y <= room.y + spare;
}

void TextLines::FitInto(Vec2 room) {
  room_ = room;
  pango_layout_set_wrap(layout_.get(), PANGO_WRAP_WORD_CHAR);
  const auto set = [&](float size) {
    SetSize(size);
    BreakAt(label_.wrap && (size != 1 || paragraphs_.x > room.x) ? room.x : 0);
    Place();
    return Fits(room);
  };
  if (set(1)) return;

  if (const float largest = label_.fontSize; label_.smallestSize > 0 && label_.smallestSize < largest) {
    // Whole words only, as long as they can be made to fit. Sizes in whole units share their letters.
    pango_layout_set_wrap(layout_.get(), PANGO_WRAP_WORD);
    float fitting = label_.smallestSize, tooLarge = largest;
    while (tooLarge - fitting > 1) {
      const float middle = std::floor((fitting + tooLarge) / 2);
      if (middle <= fitting) break;
      (set(middle / largest) ? fitting : tooLarge) = middle;
    }
    if (set(fitting / largest)) return;
    pango_layout_set_wrap(layout_.get(), PANGO_WRAP_WORD_CHAR);
    if (set(fitting / largest)) return;
  }
  if (label_.tooLong == TooLong::Ellipsis) Shorten();
}

void TextLines::Shorten() {
  BreakAt(room_.x);
  const float height = lines_.empty() ? 0 : lines_[0].height;
  pango_layout_set_ellipsize(layout_.get(), PANGO_ELLIPSIZE_END);
  pango_layout_set_height(layout_.get(), label_.wrap ? FromUnits(room_.y + height * 0.2f) : -1);
  shortened_ = true;
  Place();
}

// ---- Drawing

TextLines::Print TextLines::Draw(Color color, float pixelsPerUnit) const {
  float left = 1e9f, right = -1e9f, top = 1e9f, bottom = -1e9f;  // downwards
  for (const Line& line : lines_) {
    if (line.ink.width <= 0) continue;
    left = std::min(left, line.x + line.ink.x), right = std::max(right, line.x + line.ink.right());
    top = std::min(top, line.baseline + line.ink.y),
    bottom = std::max(bottom, line.baseline + line.ink.top());
  }
  if (left > right) return {};
  const bool hasShadow = label_.shadowColor.a > 0;
  const float blur = hasShadow ? label_.shadowBlur * 1.5f : 0;
  const Vec2 shadow = hasShadow ? Vec2{label_.shadow.x, -label_.shadow.y} : Vec2{};
  const float around = label_.outline + 1 / pixelsPerUnit;
  left += std::min(0.0f, shadow.x - blur) - around, right += std::max(0.0f, shadow.x + blur) + around;
  top += std::min(0.0f, shadow.y - blur) - around, bottom += std::max(0.0f, shadow.y + blur) + around;

  const float scale =
      std::min({pixelsPerUnit, largestPicture / (right - left), largestPicture / (bottom - top)});
  // Whole pixels from the room's upper left corner.
  const float x = std::floor(left * scale), y = std::floor(top * scale);
  const int width = static_cast<int>(std::ceil(right * scale) - x),
            height = static_cast<int>(std::ceil(bottom * scale) - y);

  const auto prepare = [&](cairo_t* pen, Vec2 offset) {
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

  const Surface paper(CAIRO_FORMAT_ARGB32, width, height);
  if (hasShadow) {
    const Surface shade(CAIRO_FORMAT_A8, width, height);
    prepare(shade.pen, shadow);
    letters(shade.pen, pango_cairo_show_layout_line);
    outline(shade.pen);
    Blur(shade.surface, label_.shadowBlur * scale);
    const Color& dark = label_.shadowColor;
    cairo_set_source_rgba(paper.pen, dark.r, dark.g, dark.b, dark.a);
    cairo_mask_surface(paper.pen, shade.surface, 0, 0);
  }
  prepare(paper.pen, {});
  cairo_set_source_rgba(paper.pen, label_.outlineColor.r, label_.outlineColor.g, label_.outlineColor.b,
                        label_.outlineColor.a);
  outline(paper.pen);
  cairo_set_source_rgb(paper.pen, color.r, color.g, color.b);
  letters(paper.pen, pango_cairo_show_layout_line);

  const float unit = 1 / scale, pictureHeight = static_cast<float>(height);
  return {Copy(paper.surface),
          {x * unit, room_.y - (y + pictureHeight) * unit, static_cast<float>(width) * unit,
           pictureHeight * unit}};
}

// ---- Typing

Rect TextLines::CaretAt(size_t place) const {
  int number = 0, x = 0;
  pango_layout_index_to_line_x(layout_.get(), static_cast<int>(std::min(place, plain_.size())), FALSE,
                               &number, &x);
  const Line& line = lines_[std::min(static_cast<size_t>(number), lines_.size() - 1)];
  return {line.x + Units(x), room_.y - line.top - line.height, 0, line.height};
}

size_t TextLines::PlaceAt(Vec2 point) const {
  const float down = room_.y - point.y;
  const Line* nearest = &lines_[0];
  for (const Line& line : lines_) {
    const auto distance = [&](const Line& each) { return std::abs(each.top + each.height / 2 - down); };
    if (distance(line) < distance(*nearest)) nearest = &line;
  }
  int place = 0, further = 0;
  pango_layout_line_x_to_index(nearest->line, FromUnits(point.x - nearest->x), &place, &further);
  const char* at = plain_.c_str() + place;
  while (further-- > 0 && *at) at = g_utf8_next_char(at);
  return static_cast<size_t>(at - plain_.c_str());
}
