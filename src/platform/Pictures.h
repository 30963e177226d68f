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

// From PNG, JPEG or WebP; on any thread.
Result<Pixels> Decode(std::string_view file);

enum class PngKind { Opaque, Transparent };
// On any thread. An opaque one leaves the alpha out.
std::string EncodePng(const Pixels& pixels, PngKind kind);

// The same on a worker thread.
Request<Pixels> DecodeLater(std::string file);
Request<std::string> EncodePngLater(Pixels pixels, PngKind kind);

}  // namespace Pictures
