#pragma once

#include <algorithm>
#include <initializer_list>
#include <string_view>
#include <vector>

#include "base/Fields.h"

// An enumeration that scene files write by its names, in any case of letters: align="center". Declare
// `const ValueType& TypeOf(Tag<Align>);` beside the enumeration and define it with a static one of these.
template <class T>
class NamedEnum final : public detail::EnumType<T> {
 public:
  // In the order of the values, from 0.
  NamedEnum(std::initializer_list<std::string_view> names) : names_(names) {}

  bool Parse(void* value, std::string_view text) const override {
    for (size_t i = 0; i < names_.size(); ++i) {
      if (!Same(names_[i], text)) continue;
      *static_cast<T*>(value) = static_cast<T>(i);
      return true;
    }
    return false;
  }

 private:
  static bool Same(std::string_view a, std::string_view b) {
    const auto lower = [](char each) { return each >= 'A' && each <= 'Z' ? each + 32 : each; };
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [&](char x, char y) { return lower(x) == lower(y); });
  }

  std::vector<std::string_view> names_;
};
