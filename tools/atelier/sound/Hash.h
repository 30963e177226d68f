#pragma once

#include <cstdint>
#include <string_view>

namespace sound {

// FNV-1a: the same number for the same text on every machine.
constexpr uint64_t Hash(std::string_view text, uint64_t hash = 0xcbf29ce484222325) {
  for (const char sign : text) hash = (hash ^ static_cast<unsigned char>(sign)) * 0x100000001b3;
  return hash;
}

}  // namespace sound
