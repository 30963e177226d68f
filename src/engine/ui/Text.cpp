#include "engine/ui/Text.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <tuple>

#include "engine/ComponentKind.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TextLines.h"

namespace {

const ComponentType<Text, Graphic> type;

// All that decides how the letters look, but for the colour.
auto Look(const Text& label) {
  return std::tie(label.text, label.font, label.fontSize, label.smallestSize, label.align,
                  label.verticalAlign, label.wrap, label.tooLong, label.lineSpacing, label.tags,
                  label.outline, label.outlineColor, label.shadow, label.shadowBlur, label.shadowColor);
}
template <class... Parts>
std::tuple<std::remove_cvref_t<Parts>...> CopyOf(const std::tuple<Parts...>& parts) {
  return parts;
}

bool AreAlike(float a, float b) { return std::abs(a - b) < 0.005f * std::abs(b); }

}  // namespace

struct Text::Print {
  explicit Print(const Text& label) : look(CopyOf(Look(label))), lines(label) {}

  decltype(CopyOf(Look(std::declval<const Text&>()))) look;
  TextLines lines;

  // The last answer to a layout.
  float width = -1, height = 0;

  // The picture, and for what it was drawn.
  TexturePointer picture;
  Rect area;
  Vec2 room{-1, -1};
  Color color;
  float scale = 0;

  // As it was last shown: what moves or grows is drawn anew only when it has come to rest.
  float lastScale = 0;
  Vec3 lastPlace;
};

Text::Text() = default;
Text::~Text() = default;

Text::Print& Text::Printed() const {
  if (!print_ || print_->look != Look(*this)) {
    const std::optional<float> scale = print_ ? std::optional(print_->scale) : std::nullopt;
    const Vec3 place = print_ ? print_->lastPlace : Vec3{};
    print_ = std::make_unique<Print>(*this);
    print_->scale = print_->lastScale = scale.value_or(0);
    print_->lastPlace = place;
  }
  return *print_;
}

void Text::SetText(std::string_view newText) {
  if (text == newText) return;
  text = newText;
  node().AskForLayout();
}

Vec2 Text::PreferredSize() const { return text.empty() ? Vec2{} : Printed().lines.paragraphs(); }

float Text::PreferredHeight(float width) const {
  if (text.empty()) return 0;
  Print& print = Printed();
  if (print.width != width) print.width = width, print.height = print.lines.HeightAt(width);
  return print.height;
}

namespace {

float ScaleOf(const Placement& place) { return Length(Flat(place.right)) * Canvases::PixelsPerUnit(); }

// How large the node is when nothing between it and its canvas grows or shrinks.
float RestingScale(const Node& node) {
  const auto* canvas = node.GetAbove<Canvas>();
  return canvas ? ScaleOf(canvas->node().world()) : 0;
}

}  // namespace

void Text::Draw(Painter& painter, Color tint) {
  if (text.empty() || tint.a <= 0) return;
  const Placement& place = node().world();
  Print& print = Printed();

  const Rect rect = node().rect();
  const float scale = ScaleOf(place);
  if (scale <= 0) return;
  const bool rests = AreAlike(scale, print.lastScale);
  print.lastScale = scale;
  float wanted = print.scale;
  if (print.scale == 0)
    wanted = std::max(scale, RestingScale(node()));
  else if (rests || scale > 2 * print.scale)
    wanted = scale;

  const bool keepsColors = print.lines.HasColorsOfItsOwn();
  const Color ink = keepsColors ? Color{color.r, color.g, color.b, 1} : Color{};
  const Vec2 room{rect.width, rect.height};
  if (print.room != room || print.color != ink || !AreAlike(wanted, print.scale)) {
    print.lines.FitInto(room);
    const TextLines::Print drawn = print.lines.Draw(ink, wanted);
    print.picture = drawn.picture.width > 0 ? std::make_shared<Texture>(drawn.picture) : nullptr;
    print.area = drawn.area;
    print.room = room, print.color = ink, print.scale = wanted;
  }
  if (!print.picture) return;

  Rect area = print.area;
  area.x += rect.x, area.y += rect.y;
  Vec3 corner = place.Apply({area.x, area.y, 0});
  // Letters that stand still stand on whole pixels.
  const bool isUpright = place.right.y == 0 && place.up.x == 0;
  const bool stands = print.lastPlace == corner || print.lastPlace == Vec3{};
  print.lastPlace = corner;
  if (isUpright && stands && AreAlike(scale, print.scale)) {
    const float pixels = Canvases::PixelsPerUnit();
    corner.x = std::round(corner.x * pixels) / pixels, corner.y = std::round(corner.y * pixels) / pixels;
  }
  const Vec3 across = place.right * area.width, up = place.up * area.height;
  const Vec2 size = print.picture->size();
  painter.Quad(print.picture,
               {{{corner, {0, 0}},
                 {corner + up, {0, size.y}},
                 {corner + across + up, size},
                 {corner + across, {size.x, 0}}}},
               keepsColors ? Color{tint.r, tint.g, tint.b, tint.a * color.a} : tint * color);
}

Rect Text::CaretAt(size_t place) const {
  TextLines& lines = Printed().lines;
  const Rect rect = node().rect();
  lines.FitInto({rect.width, rect.height});
  Rect caret = lines.CaretAt(place);
  caret.x += rect.x, caret.y += rect.y;
  return caret;
}

size_t Text::PlaceAt(Vec2 point) const {
  TextLines& lines = Printed().lines;
  const Rect rect = node().rect();
  lines.FitInto({rect.width, rect.height});
  return lines.PlaceAt(point - Vec2{rect.x, rect.y});
}
