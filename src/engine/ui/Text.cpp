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
  int language = TextLines::LanguageNumber();
  TextLines lines;

  // The last answer to a layout.
  float width = -1, height = 0;

  // The picture, and for what it was drawn.
  TexturePointer picture;
  Rect area;
  Vec2 room{-1, -1};
  Color color;
  float scale = 0;

  // Where it was last shown, and how large.
  struct Stand {
    float scale = 0;
    std::optional<Vec3> corner;
  } last;
};

Text::Text() = default;
Text::~Text() = default;

Text::Print& Text::Printed() const {
  if (print_ && print_->look == Look(*this) && print_->language == TextLines::LanguageNumber())
    return *print_;
  auto anew = std::make_unique<Print>(*this);
  if (print_) anew->scale = print_->scale, anew->last = print_->last;
  print_ = std::move(anew);
  return *print_;
}

void Text::SetText(std::string_view newText) {
  if (text == newText) return;
  text = newText;
  node().AskForLayout();
}

void Text::SetLanguage(const std::string& code) { TextLines::SetLanguage(code); }

Vec2 Text::PreferredSize() const { return text.empty() ? Vec2{} : Printed().lines.paragraphs(); }

float Text::PreferredHeight(float width) const {
  if (text.empty()) return 0;
  Print& print = Printed();
  if (print.width != width) print.width = width, print.height = print.lines.HeightAt(width);
  return print.height;
}

// ---- Drawing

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
  Print& print = Printed();
  const float scale = ScaleOf(node().world());
  if (scale <= 0) return;
  Renew(print, scale);
  print.last.scale = scale;
  if (!print.picture) return;

  const Placement& place = node().world();
  const Vec3 corner = Corner(print, place, scale);
  const Vec3 across = place.right * print.area.width, up = place.up * print.area.height;
  const Vec2 size = print.picture->size();
  const bool keepsColors = print.lines.HasColorsOfItsOwn();
  painter.Quad(print.picture,
               {{{corner, {0, 0}},
                 {corner + up, {0, size.y}},
                 {corner + across + up, size},
                 {corner + across, {size.x, 0}}}},
               tint * (keepsColors ? Color{1, 1, 1, color.a} : color));
}

// What grows or shrinks is drawn anew only when it has come to rest, or would look coarse.
void Text::Renew(Print& print, float scale) const {
  float wanted = print.scale;
  if (print.scale == 0)
    wanted = std::max(scale, RestingScale(node()));
  else if (AreAlike(scale, print.last.scale) || scale > 2 * print.scale)
    wanted = scale;
  // A number that flies in from before the player's nose isn't worth a picture larger than the screen.
  constexpr float largestLetters = 720;
  wanted = std::min(wanted, largestLetters / fontSize);

  const Rect rect = node().rect();
  const Vec2 room{rect.width, rect.height};
  const Color ink = print.lines.HasColorsOfItsOwn() ? Color{color.r, color.g, color.b, 1} : Color{};
  if (print.room == room && print.color == ink && AreAlike(wanted, print.scale)) return;
  print.lines.FitInto(room);
  const TextLines::Print drawn = print.lines.Draw(ink, wanted);
  print.picture = drawn.picture.width > 0 ? std::make_shared<Texture>(drawn.picture) : nullptr;
  print.area = drawn.area;
  print.room = room, print.color = ink, print.scale = wanted;
}

// The lower left one of its picture. Letters that stand still stand on whole pixels.
Vec3 Text::Corner(Print& print, const Placement& place, float scale) const {
  const Rect rect = node().rect();
  Vec3 corner = place.Apply({rect.x + print.area.x, rect.y + print.area.y, 0});
  const bool stands = !print.last.corner || *print.last.corner == corner;
  print.last.corner = corner;
  const bool isUpright = place.right.y == 0 && place.up.x == 0;
  if (!stands || !isUpright || !AreAlike(scale, print.scale)) return corner;
  const float pixels = Canvases::PixelsPerUnit();
  return {std::round(corner.x * pixels) / pixels, std::round(corner.y * pixels) / pixels, corner.z};
}

// ---- Typing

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
