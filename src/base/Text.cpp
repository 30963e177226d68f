#include "base/Text.h"

#include <charconv>
#include <clocale>
#include <cmath>
#include <cwctype>

namespace {

constexpr std::string_view whiteSpace = " \t\r\n\v\f";

// Letters of every script, whatever the device's language: Turkish phones must not turn "i" into "İ".
locale_t AnyLanguage() {
  static const locale_t locale = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  return locale;
}

// Takes one character off the text. A byte that begins none is handed on as it is, marked by `valid`.
char32_t TakeCharacter(std::string_view& text, bool& valid) {
  const auto lead = static_cast<unsigned char>(text.front());
  const size_t length = lead < 0x80 ? 1 : lead >= 0xF0 ? 4 : lead >= 0xE0 ? 3 : lead >= 0xC2 ? 2 : 0;
  valid = length > 0 && length <= text.size();
  if (!valid) return text.remove_prefix(1), lead;
  char32_t character = length == 1 ? lead : lead & (0x7F >> length);
  for (size_t i = 1; i < length; ++i)
    character = character << 6 | (static_cast<unsigned char>(text[i]) & 0x3F);
  text.remove_prefix(length);
  return character;
}

void Append(std::string& text, char32_t character) {
  const auto add = [&](char32_t byte) { text.push_back(static_cast<char>(byte)); };
  if (character < 0x80) return add(character);
  if (character < 0x800) {
    add(0xC0 | character >> 6);
  } else {
    if (character < 0x10000) {
      add(0xE0 | character >> 12);
    } else {
      add(0xF0 | character >> 18);
      add(0x80 | (character >> 12 & 0x3F));
    }
    add(0x80 | (character >> 6 & 0x3F));
  }
  add(0x80 | (character & 0x3F));
}

std::string ChangeCase(std::string_view text, wint_t (*change)(wint_t, locale_t)) {
  std::string changed;
  changed.reserve(text.size());
  while (!text.empty()) {
    bool valid = false;
    const char32_t character = TakeCharacter(text, valid);
    if (valid)
      Append(changed, static_cast<char32_t>(change(character, AnyLanguage())));
    else
      changed.push_back(static_cast<char>(character));
  }
  return changed;
}

template <class Number>
std::optional<Number> Parse(std::string_view text) {
  text = Trim(text);
  const bool negative = text.starts_with('-');
  if (negative || text.starts_with('+')) text.remove_prefix(1);
  // Keeps out what from_chars would take beside numbers: a second sign, "inf" and "nan".
  if (text.empty() || !(text[0] == '.' || (text[0] >= '0' && text[0] <= '9'))) return {};
  const std::string signedText = (negative ? "-" : "") + std::string(text);
  Number number{};
  const char* end = signedText.data() + signedText.size();
  const auto [rest, error] = std::from_chars(signedText.data(), end, number);
  if (error != std::errc{} || rest != end) return {};
  return number;
}

template <class Number>
std::string Shortest(Number number) {
  char text[64];
  const Number size = std::fabs(number);
  const bool ordinary = size == 0 || (size >= Number(1e-5) && size < Number(1e15));
  const auto format = ordinary ? std::chars_format::fixed : std::chars_format::scientific;
  return {text, std::to_chars(text, text + sizeof text, number, format).ptr};
}

}  // namespace

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
  std::vector<std::string> pieces;
  for (size_t found; (found = text.find(separator)) != text.npos && !separator.empty();) {
    pieces.emplace_back(text.substr(0, found));
    text.remove_prefix(found + separator.size());
  }
  pieces.emplace_back(text);
  return pieces;
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string text;
  for (const std::string& piece : pieces) {
    if (&piece != &pieces.front()) text += separator;
    text += piece;
  }
  return text;
}

std::string_view Trim(std::string_view text) {
  const size_t first = text.find_first_not_of(whiteSpace);
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(whiteSpace) + 1 - first);
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
  return Join(Split(text, what), with);
}

bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

std::string ToLower(std::string_view text) { return ChangeCase(text, towlower_l); }
std::string ToUpper(std::string_view text) { return ChangeCase(text, towupper_l); }

std::optional<int64_t> ParseWhole(std::string_view text) { return Parse<int64_t>(text); }
std::optional<double> ParseNumber(std::string_view text) { return Parse<double>(text); }
std::optional<float> ParseFloat(std::string_view text) { return Parse<float>(text); }

std::string ToText(int64_t number) { return std::to_string(number); }
std::string ToText(double number) { return Shortest(number); }
std::string ToText(float number) { return Shortest(number); }
