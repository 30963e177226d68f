#pragma once

#include <limits>
#include <type_traits>

// Numbers that come from files and servers may be anything. What doesn't fit stops at the type's limit.

// What is no number at all becomes 0.
template <class To, class From>
constexpr To Saturated(From number) {
  using Limits = std::numeric_limits<To>;
  const auto exact = static_cast<long double>(number);
  if (exact >= static_cast<long double>(Limits::max())) return Limits::max();
  if (exact <= static_cast<long double>(Limits::lowest())) return Limits::lowest();
  return number == number ? static_cast<To>(number) : To{};
}

template <class T>
constexpr T SaturatedSum(T a, T b) {
  if constexpr (std::is_arithmetic_v<T>)
    return Saturated<T>(static_cast<long double>(a) + static_cast<long double>(b));
  else
    return a + b;
}

template <class T>
constexpr T SaturatedDifference(T a, T b) {
  return Saturated<T>(static_cast<long double>(a) - static_cast<long double>(b));
}
