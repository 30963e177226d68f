#include "content/JsonText.h"

#include <charconv>

JsonText::JsonText(double number) {
  char digits[32];
  text.assign(digits, std::to_chars(digits, digits + sizeof digits, float(number)).ptr);
}

JsonText::JsonText(std::string_view words) : text("\"") {
  for (char c : words) {
    if (c == '"' || c == '\\') text += '\\';
    text += c;
  }
  text += '"';
}

JsonText::JsonText(std::initializer_list<std::pair<const char*, JsonText>> members) : text("{") {
  for (const auto& [name, value] : members) {
    if (text.size() > 1) text += ',';
    text += JsonText(name).text + ":" + value.text;
  }
  text += '}';
}
