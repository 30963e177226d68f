#pragma once

#include <memory>
#include <string>
#include <string_view>

// The sound files that are in use.
namespace Clips {

// 0: there is no such clip, which is logged once.
float SecondsOf(std::string_view clip);
// Null until a worker has read it; asking makes it read it.
std::shared_ptr<const std::string> Bytes(std::string_view clip);

}  // namespace Clips
