#pragma once

#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <string>

#include "content/JsonText.h"

inline void WriteTable(const std::filesystem::path& folder, const std::string& name, const JsonText& json) {
  const std::filesystem::path file = folder / (name + ".json");
  std::filesystem::create_directories(file.parent_path());
  std::ofstream stream(file);
  stream << json.text << '\n';
  if (!stream.flush()) throw std::runtime_error("can't write " + file.string());
}
