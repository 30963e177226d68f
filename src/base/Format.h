#pragma once

#include <concepts>
#include <string>
#include <string_view>

#include "base/Text.h"

// One thing to be put into a pattern.
class FormatValue {
 public:
  FormatValue(bool truth) : text_(truth ? "True" : "False") {}
  template <std::integral Whole>
  FormatValue(Whole number) : text_(std::to_string(number)), isNumber_(true) {}
  FormatValue(float number) : text_(ToText(number)), isNumber_(true) {}
  FormatValue(double number) : text_(ToText(number)), isNumber_(true) {}
  FormatValue(std::string_view text) : text_(text) {}
  FormatValue(const std::string& text) : text_(text) {}
  FormatValue(const char* text) : text_(text) {}

  const std::string& text() const { return text_; }
  bool isNumber() const { return isNumber_; }

 private:
  std::string text_;
  bool isNumber_ = false;
};

namespace detail {
std::string FillPattern(std::string_view pattern, const FormatValue* values, size_t count);
}

// Puts the values into the places of a pattern: "{0}" as it is, "{0:D2}" and "{0:00}" with leading zeros,
// "{0:0.0}" with decimals, "{0:N2}" with decimals and thousands separators, "{0:#,#}" with separators and
// nothing for 0. Halves are rounded away from zero. "{0} {0:coin|coins}" has a word for one, and another for
// any other number. What makes no sense stays as it is written.
template <class... Values>
std::string Format(std::string_view pattern, const Values&... values) {
  const FormatValue list[] = {FormatValue(values)..., FormatValue(false)};
  return detail::FillPattern(pattern, list, sizeof...(values));
}
