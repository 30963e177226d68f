#pragma once

#include <string>
#include <string_view>

namespace ZelqUtilities {

class DataFormatter {
 public:
  // For old prices: every character is struck through.
  static std::string StrikeThrough(std::string_view word);
};

}  // namespace ZelqUtilities
