#include "platform/PackedText.h"

#include <cstdint>

namespace {

using namespace std::string_view_literals;

// The stream's header (root object 1, version 1.0) and the beginning of a text that is object 1.
constexpr std::string_view beginning = "\x00\x01\0\0\0\xFF\xFF\xFF\xFF\x01\0\0\0\0\0\0\0\x06\x01\0\0\0"sv;
constexpr char end = 0x0B;

}  // namespace

std::string PackText(std::string_view text) {
  std::string bytes{beginning};
  size_t length = text.size();
  for (; length > 0x7F; length >>= 7) bytes.push_back(static_cast<char>(length | 0x80));
  bytes.push_back(static_cast<char>(length));
  return bytes.append(text) + end;
}

std::optional<std::string> UnpackText(std::string_view bytes) {
  if (!bytes.starts_with(beginning)) return {};
  bytes.remove_prefix(beginning.size());
  uint64_t length = 0;
  for (int shift = 0;; shift += 7) {
    if (bytes.empty() || shift > 28) return {};
    const auto byte = static_cast<unsigned char>(bytes.front());
    bytes.remove_prefix(1);
    length |= static_cast<uint64_t>(byte & 0x7F) << shift;
    if (byte < 0x80) break;
  }
  if (bytes.size() <= length || bytes[length] != end) return {};
  return std::string(bytes.substr(0, length));
}
