#include "core/helpers/DataFormatter.h"

std::string ZelqUtilities::DataFormatter::StrikeThrough(std::string_view word) {
  constexpr std::string_view stroke = "\u0336";
  const auto continues = [](char byte) { return (byte & 0xC0) == 0x80; };
  std::string struck;
  for (size_t i = 0; i < word.size(); ++i) {
    struck += word[i];
    if (i + 1 == word.size() || !continues(word[i + 1])) struck += stroke;
  }
  return struck;
}
