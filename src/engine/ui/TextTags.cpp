#include "engine/ui/TextTags.h"

#include <algorithm>

#include "base/Text.h"

using Kind = TextMark::Kind;

TaggedText::TaggedText(std::string_view text) {
  constexpr std::string_view stroke = "\u0336";  // stands behind the letter
  while (!text.empty()) {
    const size_t close = text[0] == '<' ? text.find('>') : text.npos;
    if (close != text.npos && TakeTag(text.substr(1, close - 1))) {
      text.remove_prefix(close + 1);
    } else if (text.starts_with(stroke)) {
      StrikeLastLetter();
      text.remove_prefix(stroke.size());
    } else {
      plain.push_back(text[0]);
      text.remove_prefix(1);
    }
  }
}

bool TaggedText::TakeTag(std::string_view tag) {
  if (tag.starts_with('/')) return Close(tag.substr(1));
  const size_t equals = tag.find('=');
  const std::string_view name = tag.substr(0, equals);
  std::string_view value = equals == tag.npos ? "" : tag.substr(equals + 1);
  if (value.size() > 1 && value.front() == '"' && value.back() == '"')
    value = value.substr(1, value.size() - 2);

  const float size = name == "size" ? ParseFloat(value).value_or(0) : 0;
  TextMark mark{Kind::Bold, length(), ~0u};
  if (name == "color" && ParseColor(value, mark.color)) {
    mark.kind = Kind::Color;
  } else if (name == "size" && size > 0) {
    mark.kind = Kind::Size;
    mark.size = size;
  } else if (name == "i") {
    mark.kind = Kind::Italic;
  } else if (name != "b") {
    return false;
  }
  open_.push_back({name, marks.size()});
  marks.push_back(mark);
  return true;
}

bool TaggedText::Close(std::string_view name) {
  const auto opened =
      std::find_if(open_.rbegin(), open_.rend(), [&](const Open& each) { return each.name == name; });
  if (opened == open_.rend()) return false;
  marks[opened->mark].to = length();
  open_.erase(std::next(opened).base());
  return true;
}

void TaggedText::StrikeLastLetter() {
  unsigned from = length();
  while (from > 0 && (plain[--from] & 0xc0) == 0x80) continue;
  const bool goesOn = !marks.empty() && marks.back().kind == Kind::Struck && marks.back().to == from;
  if (goesOn)
    marks.back().to = length();
  else
    marks.push_back({Kind::Struck, from, length()});
}
