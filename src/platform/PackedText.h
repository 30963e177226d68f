#pragma once

#include <optional>
#include <string>
#include <string_view>

// The game's ".bin" files: one text as the only object of an MS-NRBF stream.
std::string PackText(std::string_view text);

// None: these bytes hold no such text. Whatever follows the end of the stream is ignored.
std::optional<std::string> UnpackText(std::string_view bytes);
