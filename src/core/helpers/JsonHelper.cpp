#include "core/helpers/JsonHelper.h"

#include "base/Text.h"

namespace ZelqPlugin::Utility {

bool JsonHelper::IsValidJson(std::string_view strInput) {
  const std::string_view text = Trim(strInput);
  if (text.empty()) return false;
  return (text.front() == '{' && text.back() == '}') || (text.front() == '[' && text.back() == ']');
}

std::string JsonHelper::FormatJson(std::string_view json) {
  std::string formatted;
  size_t depth = 0;
  bool quoted = false, escaped = false;
  const auto breakLine = [&] { formatted.append("\n").append(2 * depth, ' '); };
  for (const char each : json) {
    if (quoted) {
      formatted += each;
      quoted = escaped || each != '"';
      escaped = !escaped && each == '\\';
      continue;
    }
    quoted = each == '"';
    if (each == '}' || each == ']') {
      if (depth > 0) --depth;
      breakLine();
    }
    formatted += each;
    if (each == '{' || each == '[') ++depth;
    if (each == '{' || each == '[' || each == ',') breakLine();
  }
  return formatted;
}

}  // namespace ZelqPlugin::Utility
