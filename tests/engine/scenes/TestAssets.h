#pragma once

#include <chrono>
#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

#include <unistd.h>

#include "base/Log.h"
#include "engine/Resources.h"

// A folder of assets for one test, and what the log says meanwhile.
class TestAssets {
 public:
  TestAssets() {
    static int count = 0;
    folder_ = std::filesystem::temp_directory_path() /
              ("assets-" + std::to_string(getpid()) + "-" + std::to_string(++count));
    std::filesystem::create_directories(folder_);
    Resources::AddFolder(folder_.string());
    SetLogListener([this](LogKind, std::string_view line) { log.emplace_back(line); });
  }
  ~TestAssets() {
    SetLogListener({});
    std::filesystem::remove_all(folder_);
  }

  void Write(const std::string& path, std::string_view text) {
    std::filesystem::create_directories((folder_ / path).parent_path());
    std::ofstream(folder_ / path, std::ios::binary) << text;
    // Times of files are too coarse to tell two versions apart that are written in one test.
    std::filesystem::last_write_time(folder_ / path,
                                     std::filesystem::file_time_type() + std::chrono::seconds(++time_));
  }
  void Scene(const std::string& name, std::string_view inside) {
    Write("scenes/" + name + ".xml", "<Scene>\n" + std::string(inside) + "\n</Scene>");
  }

  bool Logged(std::string_view part) const {
    for (const std::string& line : log) {
      if (line.find(part) != line.npos) return true;
    }
    return false;
  }
  std::vector<std::string> log;

 private:
  std::filesystem::path folder_;
  int time_ = 0;
};
