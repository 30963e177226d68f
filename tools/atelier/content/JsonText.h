#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

// A piece of JSON. Bigger ones are put together from smaller ones.
struct JsonText {
  std::string text = "null";

  JsonText() = default;
  JsonText(int number) : text(std::to_string(number)) {}
  JsonText(size_t number) : text(std::to_string(number)) {}
  JsonText(bool truth) : text(truth ? "true" : "false") {}
  JsonText(double number);
  JsonText(std::string_view words);
  JsonText(const std::string& words) : JsonText(std::string_view(words)) {}
  JsonText(const char* words) : JsonText(std::string_view(words)) {}
  JsonText(std::initializer_list<std::pair<const char*, JsonText>> members);
};

// A list of what `make` gives for each of them.
template <class Range, class Make>
JsonText ListOf(const Range& range, const Make& make) {
  JsonText list("");
  list.text = "[";
  for (const auto& each : range) {
    if (list.text.size() > 1) list.text += ',';
    list.text += JsonText(make(each)).text;
  }
  list.text += ']';
  return list;
}
template <class Range>
JsonText ListOf(const Range& range) {
  return ListOf(range, [](const auto& each) { return each; });
}
