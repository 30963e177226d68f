#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Json.h"

// Reads numbers and lists from the texts that the makers write. What makes no sense counts as 0.
struct Values {
  static bool FloatTryParse(std::string_view text, float& result);
  // Digits and a point only.
  static float TryParseToFloat(std::string_view value);
  static int TryParseToInt(std::string_view value);

  // "2,20,40"
  static std::vector<int> WholeNumbers(std::string_view list);
  static std::vector<float> Numbers(std::string_view list);

  // The object in a built-in text.
  static Json LoadTextAsset(std::string_view path);
  static std::vector<int> GetIntList(const Json& json, std::string_view key);
};
