#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"

namespace ZelqPlugin::Utility {

// For the developer console.
class JsonHelper {
 public:
  // Only looks at the brackets around it.
  static bool IsValidJson(std::string_view strInput);
  // The same text with line breaks and indentation.
  static std::string FormatJson(std::string_view json);
};

}  // namespace ZelqPlugin::Utility

// A list that is saved as a record.
template <class T>
struct SerializableList {
  std::vector<T> list;
  FIELDS(list)
};
