#pragma once

#include <filesystem>
#include <string>
#include <vector>

// What the atelier was asked for on the command line: the folder that the files go to, and the beginnings of
// the names of what is wanted. Without names all is wanted.
struct Order {
  std::filesystem::path folder;
  std::vector<std::string> names;

  bool Wants(const std::string& name) const;
};

// One of the atelier's commands. Each is a line in the table in main.cpp.
struct Command {
  const char* name;
  const char* makes;
  void (*run)(const Order&);
};
