#include "engine/ui/TextLines.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <pango/pangocairo.h>

#include "base/Text.h"
#include "engine/ui/Text.h"

namespace {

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

PangoContext* Context() {
  static PangoContext* const context = NewContext();
  return context;
}

int languageNumber = 0;

std::shared_ptr<PangoLayout> NewLayout(const std::string& font, const std::string& text) {
  std::shared_ptr<PangoLayout> layout(pango_layout_new(Context()), g_object_unref);
  PangoFontDescription* description = pango_font_description_from_string(font.c_str());
  if (const char* family = pango_font_description_get_family(description))
    pango_font_description_set_family(description, (std::string(family) + ",Noto Kufi Arabic").c_str());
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

// Names and messages of other players may hold anything.
bool IsSound(const std::string& text) { return g_utf8_validate(text.c_str(), -1, nullptr); }

// Which letters begin a phrase where the last one has ended it, as far as can be told without a dictionary.
enum class Script { Other, Kana, Kanji, Katakana, Mark };
Script ScriptOf(gunichar letter) {
  if (letter >= 0x3041 && letter <= 0x309f) return Script::Kana;
  if ((letter >= 0x30a1 && letter <= 0x30fa) || letter == 0x30fc) return Script::Katakana;
  if (letter >= 0x3400 && letter <= 0x9fff) return Script::Kanji;
  return g_unichar_isalnum(letter) ? Script::Other : Script::Mark;
}

// The Arabic font has so much air above and below that its lines would stand apart, and so much of it below
// that its letters would stand higher than a number beside them.
constexpr float arabicHeight = 0.66f, arabicBaseline = 0.77f;
bool HasArabicLetters(const PangoLayoutLine* line) {
  for (const GSList* each = line->runs; each; each = each->next) {
    const auto* run = static_cast<const PangoGlyphItem*>(each->data);
    if (run->item->analysis.script == PANGO_SCRIPT_ARABIC) return true;
  }
  return false;
}

bool IsLeftwards(PangoLayoutLine* line) {
  return pango_layout_line_get_resolved_direction(line) == PANGO_DIRECTION_RTL;
}

guint16 Part(float value) { return static_cast<guint16>(std::lround(std::clamp(value, 0.0f, 1.0f) * 65535)); }

}  // namespace

void TextLines::SetLanguage(const std::string& code) {
  pango_context_set_language(Context(), pango_language_from_string(code.c_str()));
  ++languageNumber;
}
int TextLines::LanguageNumber() { return languageNumber; }
bool TextLines::ReadsLeftwards(const std::string& text) {
  if (!IsSound(text)) return false;
  const char* at = text.c_str();
  while (*at && !g_unichar_isalpha(g_utf8_get_char(at))) at = g_utf8_next_char(at);
  return g_unichar_get_script(g_utf8_get_char(at)) == G_UNICODE_SCRIPT_ARABIC;
}

TextLines::TextLines(const Text& label) : label_(label) {
  if (label.tags) {
    TaggedText tagged(label.text);
    plain_ = std::move(tagged.plain);
    marks_ = std::move(tagged.marks);
  } else {
    plain_ = label.text;
  }
  MarkPhrases();
  MarkWords();
  hasColors_ = HasPictures(plain_) || label.outline > 0 || label.shadowColor.a > 0 ||
               std::ranges::count(marks_, TextMark::Kind::Color, &TextMark::kind) > 0;
  layout_ = NewLayout(label.font, plain_);
  SetSize(1);
  Place();
  paragraphs_ = extent_;
}

// Korean has spaces, but may be broken between any two syllables, which would part a number from its counter.
void TextLines::MarkWords() {
  constexpr char hangulBegin = '\xea', hangulEnd = '\xed';
  const auto isHangul = [](char byte) { return byte >= hangulBegin && byte <= hangulEnd; };
  if (std::ranges::none_of(plain_, isHangul)) return;
  for (size_t from = 0; from < plain_.size();) {
    const size_t to = std::min(plain_.find_first_of(" \n", from), plain_.size());
    if (std::ranges::any_of(std::string_view(plain_).substr(from, to - from), isHangul))
      marks_.push_back({TextMark::Kind::Whole, static_cast<unsigned>(from), static_cast<unsigned>(to)});
    from = to + 1;
  }
}

// Japanese has no spaces, and may be broken anywhere; it reads well if a line ends with the small words and
// endings that follow a noun or verb, which are written in kana of their own.
void TextLines::MarkPhrases() {
  constexpr char kanaBegin = '\xe3';
  if (plain_.find(kanaBegin) == plain_.npos || !IsSound(plain_)) return;
  unsigned from = 0;
  Script last = Script::Mark;
  const char* const begin = plain_.c_str();
  std::vector<TextMark> phrases;
  bool isJapanese = false;
  const auto end = [&](unsigned to) {
    if (to > from) phrases.push_back({TextMark::Kind::Whole, from, to});
    from = to;
  };
  for (const char* at = begin; *at; at = g_utf8_next_char(at)) {
    const gunichar letter = g_utf8_get_char(at);
    const Script script = ScriptOf(letter);
    isJapanese |= script == Script::Kana || script == Script::Katakana;
    // A polite お or ご belongs to the noun that follows.
    const Script next = ScriptOf(g_utf8_get_char(g_utf8_next_char(at)));
    const bool isPolite = (letter == U'お' || letter == U'ご') && next == Script::Kanji;
    const bool begins =
        last == Script::Kana && (isPolite || (script != Script::Kana && script != Script::Mark));
    if (begins || last == Script::Mark) end(static_cast<unsigned>(at - begin));
    last = isPolite ? Script::Kanji : script;
  }
  end(static_cast<unsigned>(plain_.size()));
  if (isJapanese) marks_.insert(marks_.end(), phrases.begin(), phrases.end());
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
  for (const TextMark& mark : marks_) {
    const Color& color = mark.color;
    switch (mark.kind) {
      case TextMark::Kind::Color:
        add(pango_attr_foreground_new(Part(color.r), Part(color.g), Part(color.b)), mark.from, mark.to);
        break;
      case TextMark::Kind::Size:
        add(pango_attr_size_new_absolute(FromUnits(mark.size * share)), mark.from, mark.to);
        break;
      case TextMark::Kind::Bold: add(pango_attr_weight_new(PANGO_WEIGHT_BOLD), mark.from, mark.to); break;
      case TextMark::Kind::Italic: add(pango_attr_style_new(PANGO_STYLE_ITALIC), mark.from, mark.to); break;
      case TextMark::Kind::Struck: add(pango_attr_strikethrough_new(TRUE), mark.from, mark.to); break;
      case TextMark::Kind::Whole:
        if (isWhole_) add(pango_attr_allow_breaks_new(FALSE), mark.from, mark.to);
        break;
    }
  }
  pango_layout_set_attributes(layout_.get(), list);
  pango_attr_list_unref(list);
}

// Otherwise a word may go on on the next line.
void TextLines::KeepWhole(bool words) {
  pango_layout_set_wrap(layout_.get(), words ? PANGO_WRAP_WORD : PANGO_WRAP_WORD_CHAR);
  if (isWhole_ == words) return;
  isWhole_ = words;
  const float share = size_;
  size_ = 0;
  SetSize(share);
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
    Rect area = Units(logical);
    if (HasArabicLetters(line)) area.height *= arabicHeight, area.y = -area.height * arabicBaseline;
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
    // Arabic lines begin below one another at the right, also where the whole of them stands at the left.
    const bool isIndented = label_.align == Align::Left && IsLeftwards(line.line);
    line.x = isIndented ? extent_.x - line.x : (room_.x - line.x) * 0.5f * static_cast<float>(label_.align);
    line.top += above;
    line.baseline += line.top;
  }
}

float TextLines::HeightAt(float width) {
  if (!label_.wrap || width >= paragraphs_.x) return paragraphs_.y;
  SetSize(1);
  for (const bool words : {true, false}) {
    KeepWhole(words);
    BreakAt(width);
    Place();
    if (extent_.x <= width + 0.5f) break;
  }
  return extent_.y;
}

// A line's own height has room to spare.
bool TextLines::Fits(Vec2 room) const {
  const float spare = lines_.empty() ? 0 : lines_[0].height * 0.2f;
  return extent_.x <= room.x + 0.5f && extent_.y <= room.y + spare;
}

void TextLines::FitInto(Vec2 room) {
  room_ = room;
  // Whole words only, as long as they can be made to fit.
  const bool canShrink = label_.smallestSize > 0 && label_.smallestSize < label_.fontSize;
  KeepWhole(true);
  const auto set = [&](float size) {
    SetSize(size);
    BreakAt(label_.wrap && (size != 1 || paragraphs_.x > room.x) ? room.x : 0);
    Place();
    return Fits(room);
  };
  if (set(1)) return Balance();

  if (const float largest = label_.fontSize; canShrink) {
    // Sizes in whole units share their letters.
    float fitting = label_.smallestSize, tooLarge = largest;
    while (tooLarge - fitting > 1) {
      const float middle = std::floor((fitting + tooLarge) / 2);
      if (middle <= fitting) break;
      (set(middle / largest) ? fitting : tooLarge) = middle;
    }
    if (set(fitting / largest)) return Balance();
    KeepWhole(false);
    if (set(fitting / largest)) return;
  } else {
    KeepWhole(false);
    if (set(1)) return Balance();
  }
  if (label_.tooLong == TooLong::Ellipsis) Shorten();
}

// Centred lines are about equally long, so that no word, or half a Japanese one, is left for the last.
void TextLines::Balance() {
  const size_t count = lines_.size();
  if (label_.align != Align::Center || count < 2 || brokenAt_ <= 0) return;
  const float widest = brokenAt_;
  const bool usual = isWhole_;
  const auto isEnough = [&](float width) {
    BreakAt(width);
    Place();
    return lines_.size() == count && extent_.x <= width + 0.5f;
  };
  KeepWhole(true);
  float enough = widest, tooNarrow = widest / 2;
  while (enough - tooNarrow > label_.fontSize / 4) {
    const float middle = (enough + tooNarrow) / 2;
    (isEnough(middle) ? enough : tooNarrow) = middle;
  }
  if (enough == widest) KeepWhole(usual);
  BreakAt(enough);
  Place();
}

void TextLines::Shorten() {
  BreakAt(room_.x);
  const float height = lines_.empty() ? 0 : lines_[0].height;
  pango_layout_set_ellipsize(layout_.get(), PANGO_ELLIPSIZE_END);
  pango_layout_set_height(layout_.get(), label_.wrap ? FromUnits(room_.y + height * 0.2f) : -1);
  shortened_ = true;
  Place();
}

// ---- Typing

Rect TextLines::CaretAt(size_t place) const {
  int number = 0, x = 0;
  const int index = static_cast<int>(std::min(place, plain_.size()));
  pango_layout_index_to_line_x(layout_.get(), index, FALSE, &number, &x);
  const Line& line = lines_[std::min(static_cast<size_t>(number), lines_.size() - 1)];
  // For Pango every line ends at its right.
  const bool isAtEnd = index >= line.line->start_index + line.line->length;
  if (isAtEnd && IsLeftwards(line.line)) x = 0;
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
