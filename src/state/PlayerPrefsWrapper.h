#pragma once

#include <string_view>

// Numbers and flags that are kept among the preferences as texts.
class PlayerPrefsWrapper {
 public:
  static void SetInt(std::string_view key, int value);
  // 0 for a text that is no whole number.
  static int GetInt(std::string_view key, int defaultValue);
  static void SetBool(std::string_view key, bool value) { SetInt(key, value ? 1 : 0); }
  static bool GetBool(std::string_view key, bool defaultValue) {
    return GetInt(key, defaultValue ? 1 : 0) == 1;
  }
};
