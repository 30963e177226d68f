#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "base/Event.h"

// What is set from outside for one run: by `--set KEY=VALUE`, by a script's `set`, by a developer's file. The
// stand-ins of the outside services read here how they shall behave.
namespace AppSettings {

std::string Get(std::string_view key, std::string_view otherwise = "");
double Number(std::string_view key, double otherwise);
bool Flag(std::string_view key, bool otherwise);

void Set(std::string_view key, std::string_view value);

// Makes keys known by a line beside whoever reads them, so that a misspelt one can be refused:
// `static const AppSettings::Known setting({"content.address"});`. A key that ends in "*" stands for all that
// begin so. `accepts` judges their values.
struct Known {
  explicit Known(std::initializer_list<std::string_view> keys,
                 bool (*accepts)(std::string_view value) = nullptr);
};
// For what a person has written. Throws std::invalid_argument when nobody reads that key, or not that value.
void Check(std::string_view key, std::string_view value);
// All known keys for that person to read, a line for each family.
std::string Help();

// Raised with the key after each change.
Event<const std::string&>& Changed();

}  // namespace AppSettings
