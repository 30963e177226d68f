#pragma once

#include <cstdio>
#include <exception>
#include <filesystem>
#include <string_view>

// All of `main` for a program that makes one thing, into the folder that it is called with: `PROGRAM --to
// FOLDER`.
inline int RunMaker(int argc, char** argv, const char* whatItMakes,
                    void (*make)(const std::filesystem::path& folder)) {
  const std::filesystem::path program = std::filesystem::path(argv[0]).filename();
  if (argc != 3 || std::string_view(argv[1]) != "--to") {
    std::printf("%s --to FOLDER: %s\n", program.c_str(), whatItMakes);
    return 1;
  }
  try {
    make(argv[2]);
    return 0;
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s: %s\n", program.c_str(), error.what());
    return 1;
  }
}
