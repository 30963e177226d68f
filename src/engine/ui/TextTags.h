#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

// What tags say of a part of a text, in bytes of the text without them, or its language: that lines don't
// break there.
struct TextMark {
  enum class Kind { Color, Size, Bold, Italic, Struck, Whole } kind;
  unsigned from, to;
  Color color = {};
  float size = 0;
};

// A text with `<b>`, `<i>`, `<color=#f0668a>` and `<size=40>`, up to `</b>` or the text's end, and with
// letters that a combining stroke strikes through. What makes no tag stays as it is written.
class TaggedText {
 public:
  explicit TaggedText(std::string_view text);

  std::string plain;
  std::vector<TextMark> marks;

 private:
  struct Open {
    std::string_view name;
    size_t mark;
  };

  // False: it is none.
  bool TakeTag(std::string_view tag);
  bool Close(std::string_view name);
  void StrikeLastLetter();
  unsigned length() const { return static_cast<unsigned>(plain.size()); }

  std::vector<Open> open_;
};
