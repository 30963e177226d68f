#pragma once

#include <algorithm>
#include <string>
#include <string_view>

// The version that players see. It is compared as a decimal number, so 15.10 would be older than 15.9: after
// that comes 16.0.
constexpr std::string_view appVersion = "15.3";

// Where the content that goes with it lies on its server.
inline std::string ContentFolder() {
  std::string folder = "vel_dq/" + std::string(appVersion) + "/android/live";
  std::replace(folder.begin(), folder.end(), '.', '_');
  return folder;
}
