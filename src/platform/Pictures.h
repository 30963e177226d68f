#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "base/Result.h"

// A picture in memory: rows from the top, four bytes a pixel (red, green, blue, alpha), the colours already
// multiplied with the alpha.
struct Pixels {
  int width = 0, height = 0;
  std::vector<uint8_t> bytes;
};

namespace Pictures {

// What a file's first bytes say of its picture; nothing when they are of no picture that we know, or too few.
struct Size {
  int64_t width = 0, height = 0;
};
Size SizeOf(std::string_view file);

// From PNG, JPEG or WebP; on any thread.
Result<Pixels> Decode(std::string_view file);

enum class PngKind { Opaque, Transparent };
// On any thread. An opaque one leaves the alpha out.
std::string EncodePng(const Pixels& pixels, PngKind kind);

// Decoding and encoding on a worker thread.
Request<Pixels> DecodeLater(std::string file);
Request<std::string> EncodePngLater(Pixels pixels, PngKind kind);

}  // namespace Pictures
