#pragma once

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

// Raised with the key after each change.
Event<const std::string&>& Changed();

}  // namespace AppSettings
