#pragma once

#include <concepts>

#include "platform/Preferences.h"

// A property that is kept by its name among the device's preferences.
template <std::integral T>
class Preference {
 public:
  constexpr explicit Preference(const char* key, T otherwise = {}) : key_(key), otherwise_(otherwise) {}
  operator T() const { return Preferences::Int(key_, otherwise_); }
  const Preference& operator=(T value) const {
    Preferences::SetInt(key_, value);
    return *this;
  }

 private:
  const char* key_;
  T otherwise_;
};

// Only 1 is true.
template <>
inline Preference<bool>::operator bool() const {
  return Preferences::Int(key_, otherwise_ ? 1 : 0) == 1;
}
