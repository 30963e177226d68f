#include "engine/ui/InputField.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "engine/input/Input.h"
#include "engine/ui/OnScreen.h"

namespace {

const ComponentType<InputField, Selectable> type;

constexpr float caretWidth = 4;
constexpr double blinkTime = 1.06;

Ref<InputField> typedInto;  // one at a time

bool GoesOn(char byte) { return (byte & 0xc0) == 0x80; }

size_t Previous(const std::string& text, size_t place) {
  while (place > 0 && GoesOn(text[--place])) continue;
  return place;
}
size_t Next(const std::string& text, size_t place) {
  while (place < text.size() && ++place < text.size() && GoesOn(text[place])) continue;
  return place;
}
int Length(const std::string& text) {
  return static_cast<int>(std::count_if(text.begin(), text.end(), [](char each) { return !GoesOn(each); }));
}

char32_t Character(std::string_view bytes) {
  const auto first = static_cast<unsigned char>(bytes[0]);
  const int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : first >= 0xc0 ? 1 : 0;
  char32_t character = more == 0 ? first : first & (0x3fu >> more);
  for (size_t i = 1; i < bytes.size(); ++i)
    character = character << 6 | (static_cast<unsigned char>(bytes[i]) & 0x3fu);
  return character;
}
std::string Bytes(char32_t character) {
  const auto byte = [&](int shift, char32_t lead) {
    return static_cast<char>(lead | (character >> shift & (lead == 0x80 ? 0x3f : 0xff)));
  };
  if (character < 0x80) return {byte(0, 0)};
  if (character < 0x800) return {byte(6, 0xc0), byte(0, 0x80)};
  if (character < 0x10000) return {byte(12, 0xe0), byte(6, 0x80), byte(0, 0x80)};
  return {byte(18, 0xf0), byte(12, 0x80), byte(6, 0x80), byte(0, 0x80)};
}

}  // namespace

void InputField::OnCreate() {
  label->tags = false;
  label->wrap = manyLines;
  ShowText();
}

void InputField::SetText(std::string_view newText) {
  if (text == newText) return;
  SetTextQuietly(newText);
  changed.Raise(text);
}

void InputField::SetTextQuietly(std::string_view newText) {
  text = newText;
  caret_ = text.size();
  ShowText();
}

void InputField::ShowText() {
  caret_ = std::min(caret_, text.size());
  caretMovedAt_ = Clock::RealTime();
  if (!label) return;
  label->SetText(text);
  if (hint) hint->SetActive(text.empty());
  if (typingMark) typingMark->SetActive(typing_);
  KeepCaretInView();
}

// A text that is larger than its window moves along with the caret.
void InputField::KeepCaretInView() {
  Node& lines = label->node();
  if (!typing_) return lines.SetAnchoredPosition({});
  const Rect window = lines.parent()->rect(), caret = label->CaretAt(caret_);
  const Vec2 at = Vec2{caret.x, caret.y} + Flat(lines.localPosition());
  const auto beyond = [](float from, float length, float low, float high) {
    return std::min(0.0f, from - low) + std::max(0.0f, from + length - high);
  };
  Vec2 place = lines.anchoredPosition();
  if (manyLines) {
    // Lines are hidden above only while the others fill the window.
    const float spare = at.y - caret.y + label->CaretAt(text.size()).y - window.y;
    place.y -= std::max(beyond(at.y, caret.height, window.y, window.top()), std::min(spare, place.y));
  } else {
    place.x -= beyond(at.x, caretWidth, window.x, window.right());
  }
  lines.SetAnchoredPosition(place);
}

// ---- Typing

void InputField::BeginTyping() {
  // A phone's back key may have hidden the keyboard.
  if (typing_) return Input::BeginTyping(OnScreen::VisibleArea(node()));
  if (typedInto) typedInto->EndTyping();
  typedInto = this;
  typing_ = true;
  caret_ = text.size();
  Input::BeginTyping(OnScreen::VisibleArea(node()));
  ShowText();
}

void InputField::EndTyping() {
  if (!typing_) return;
  typing_ = false;
  typedInto = nullptr;
  Input::EndTyping();
  ShowText();
  ended.Raise(text);
}

void InputField::Tapped(const Finger& finger) {
  Node& lines = label->node();
  const size_t place = label->PlaceAt(OnScreen::ToLocal(lines, finger.position));
  const Vec2 stood = lines.anchoredPosition();
  BeginTyping();
  lines.SetAnchoredPosition(stood);  // and not at the end of a long text
  caret_ = place;
  ShowText();
}

void InputField::OnFrame() {
  if (!typing_) return;
  for (const Touch& touch : Input::Touches()) {
    const Node* under = touch.phase == Touch::Phase::Began ? OnScreen::At(touch.position) : &node();
    if (!under || (under != &node() && !under->IsBelow(node()))) return EndTyping();
  }
  const std::string before = text;
  bool moved = false;
  for (const Input::Stroke& stroke : Input::Typed()) {
    Type(stroke.text);
    moved |= Press(stroke.key);
  }
  if (moved || text != before) ShowText();
  if (text != before) changed.Raise(text);
  if ((Input::KeyWentDown("Return") && !manyLines) || Input::KeyWentDown("Escape")) EndTyping();
}

void InputField::Type(const std::string& typed) {
  for (size_t from = 0, to = 0; from < typed.size(); from = to) {
    to = Next(typed, from);
    if (longest > 0 && Length(text) >= longest) return;
    std::string bytes = typed.substr(from, to - from);
    if (filter) {
      const char32_t taken = filter(text, caret_, Character(bytes));
      if (!taken) continue;
      bytes = Bytes(taken);
    }
    text.insert(caret_, bytes);
    caret_ += bytes.size();
  }
}

// Whether the key did something.
bool InputField::Press(std::string_view key) {
  const size_t before = Previous(text, caret_), after = Next(text, caret_);
  if (key == "Backspace") return Erase(before, caret_), true;
  if (key == "Delete") return Erase(caret_, after), true;
  if (key == "Left") return caret_ = before, true;
  if (key == "Right") return caret_ = after, true;
  if (key == "Home") return caret_ = 0, true;
  if (key == "End") return caret_ = text.size(), true;
  if (key == "Return" && manyLines) return Type("\n"), true;
  return false;
}

void InputField::Erase(size_t from, size_t to) {
  text.erase(from, to - from);
  caret_ = from;
}

void InputField::EndDrawing(Painter& painter) {
  const double phase = std::fmod(Clock::RealTime() - caretMovedAt_, blinkTime);
  if (typing_ && phase < blinkTime / 2) {
    const Rect caret = label->CaretAt(caret_);
    const Placement& place = label->node().world();
    const auto corner = [&](float x, float y) { return Painter::Corner{place.Apply({x, y, 0}), {}}; };
    painter.Quad(nullptr,
                 {corner(caret.x, caret.y), corner(caret.x, caret.top()),
                  corner(caret.x + caretWidth, caret.top()), corner(caret.x + caretWidth, caret.y)},
                 label->color);
  }
  Selectable::EndDrawing(painter);
}
