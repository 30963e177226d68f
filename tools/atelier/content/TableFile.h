#pragma once

#include <filesystem>
#include <fstream>

#include "content/JsonText.h"

inline void WriteTable(const std::filesystem::path& folder, const std::string& name, const JsonText& json) {
  const std::filesystem::path file = folder / (name + ".json");
  std::filesystem::create_directories(file.parent_path());
  std::ofstream(file) << json.text << '\n';
}
