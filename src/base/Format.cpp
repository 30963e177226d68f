#include "base/Format.h"

#include <algorithm>

namespace {

// How many digits a number is shown with.
struct NumberShape {
  size_t leastWhole = 0, leastDecimals = 0, mostDecimals = 0;
  bool separators = false;
};

// "D2" and "N1": a letter and how many digits.
std::optional<NumberShape> NamedShape(std::string_view form) {
  const std::optional<int64_t> digits = form.size() == 1 ? std::nullopt : ParseWhole(form.substr(1));
  if (form.size() > 3 || (form.size() > 1 && digits.value_or(-1) < 0)) return {};
  switch (form[0]) {
    case 'D': return NumberShape{.leastWhole = static_cast<size_t>(std::max<int64_t>(digits.value_or(1), 1))};
    case 'N': {
      const auto decimals = static_cast<size_t>(digits.value_or(2));
      return NumberShape{1, decimals, decimals, true};
    }
    default: return {};
  }
}

// "00", "0.0" and "#,#": 0 stands for a digit that is always shown, # for one that may be missing.
std::optional<NumberShape> DrawnShape(std::string_view form) {
  if (form.find_first_not_of("0#,.") != form.npos || std::ranges::count(form, '.') > 1) return {};
  const size_t point = std::min(form.find('.'), form.size());
  const std::string_view whole = form.substr(0, point), decimals = form.substr(point);
  const auto zeros = [](std::string_view part) { return static_cast<size_t>(std::ranges::count(part, '0')); };
  return NumberShape{zeros(whole), zeros(decimals), decimals.empty() ? 0 : decimals.size() - 1,
                     Contains(whole, ",")};
}

void AddOne(std::string& digits) {
  for (size_t i = digits.size(); i-- > 0;) {
    if (digits[i] != '9') return void(++digits[i]);
    digits[i] = '0';
  }
  digits.insert(0, 1, '1');
}

std::string WithSeparators(std::string digits) {
  for (size_t i = digits.size(); i > 3;) digits.insert(i -= 3, 1, ',');
  return digits;
}

std::string ShowNumber(std::string_view number, const NumberShape& shape) {
  const bool negative = number.starts_with('-');
  if (negative) number.remove_prefix(1);
  const size_t point = std::min(number.find('.'), number.size());
  std::string whole{number.substr(0, point)};
  std::string decimals{number.substr(std::min(point + 1, number.size()))};

  if (decimals.size() > shape.mostDecimals) {
    const bool up = decimals[shape.mostDecimals] >= '5';
    std::string digits = whole + decimals.substr(0, shape.mostDecimals);
    if (up) AddOne(digits);
    whole = digits.substr(0, digits.size() - shape.mostDecimals);
    decimals = digits.substr(digits.size() - shape.mostDecimals);
  }
  while (decimals.size() > shape.leastDecimals && decimals.ends_with('0')) decimals.pop_back();
  decimals.resize(std::max(decimals.size(), shape.leastDecimals), '0');
  whole.erase(0, std::min(whole.find_first_not_of('0'), whole.size()));
  if (whole.size() < shape.leastWhole) whole.insert(0, shape.leastWhole - whole.size(), '0');

  const bool zero = (whole + decimals).find_first_not_of('0') == std::string::npos;
  std::string text = negative && !zero ? "-" : "";
  text += shape.separators ? WithSeparators(whole) : whole;
  if (!decimals.empty()) text += "." + decimals;
  return text;
}

// `place` is what stands between the braces.
std::optional<std::string> Fill(std::string_view place, const FormatValue* values, size_t count) {
  const size_t colon = std::min(place.find(':'), place.size());
  const std::string_view name = place.substr(0, colon);
  if (name.empty() || name.size() > 2 || name.find_first_not_of("0123456789") != name.npos) return {};
  const auto index = static_cast<size_t>(ParseWhole(name).value_or(0));
  if (index >= count) return {};
  const FormatValue& value = values[index];
  const std::string_view form = place.substr(std::min(colon + 1, place.size()));
  if (const size_t bar = form.find('|'); bar != form.npos)
    return std::string(value.text() == "1" ? form.substr(0, bar) : form.substr(bar + 1));
  if (colon == place.size() || !value.isNumber()) return value.text();
  if (form.empty()) return {};
  const std::optional<NumberShape> shape = std::isalpha(form[0]) ? NamedShape(form) : DrawnShape(form);
  const bool needsWhole = form[0] == 'D' && Contains(value.text(), ".");
  if (!shape || needsWhole || Contains(value.text(), "e")) return {};
  return ShowNumber(value.text(), *shape);
}

}  // namespace

std::string detail::FillPattern(std::string_view pattern, const FormatValue* values, size_t count) {
  std::string text;
  for (;;) {
    const size_t open = pattern.find('{');
    const size_t close = open == pattern.npos ? open : pattern.find('}', open);
    if (close == pattern.npos) return text.append(pattern);
    text += pattern.substr(0, open);
    const std::optional<std::string> filled = Fill(pattern.substr(open + 1, close - open - 1), values, count);
    const size_t taken = filled ? close + 1 : open + 1;
    text += filled ? *filled : "{";
    pattern.remove_prefix(taken);
  }
}
