#pragma once

#include <string>

#include "base/Fields.h"

// A record that the game keeps in a file of its own.
struct BaseScriptableObject {
  explicit BaseScriptableObject(std::string name) : fileName(std::move(name)) {}

  std::string fileName;
};
