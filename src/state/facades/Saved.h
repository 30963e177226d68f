#pragma once

#include <algorithm>
#include <type_traits>

#include "base/Saturate.h"
#include "state/records/ScriptableObjectHolder.h"

// A façade's property that stands for one field of a saved record. It keeps no copy, and a change counts in
// memory only until the record is saved. Rules say what else happens when it is set.
template <auto field, class... Rules>
class Saved;

// ---- Rules
struct ReadOnly {};
template <int (*most)()>
struct AtMost {
  static int Adjust(int value) { return std::min(value, most()); }
};
struct AtLeastZero {
  static int Adjust(int value) { return value > 0 ? value : 0; }
};
struct SavesAtOnce {
  template <class T>
  static void After(const T&) {
    ScriptableObjectHolder::instance.SaveSilently(false);
  }
};

namespace detail {
inline PlayerStateScriptObj& RecordOf(PlayerStateScriptObj*) {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj;
}
inline GameDataScriptObj& RecordOf(GameDataScriptObj*) {
  return ScriptableObjectHolder::instance.GameDataScriptObj;
}
}  // namespace detail

template <class Record, class T, T Record::*field, class... Rules>
class Saved<field, Rules...> {
 public:
  // Numbers are read as values; texts, lists and records are the saved ones themselves.
  using Value = std::conditional_t<std::is_scalar_v<T>, T, T&>;

  Value operator*() const { return detail::RecordOf(static_cast<Record*>(nullptr)).*field; }
  operator Value() const { return **this; }
  T* operator->() const
    requires std::is_class_v<T>
  {
    return &**this;
  }

  const Saved& operator=(T value) const
    requires(!std::is_same_v<Rules, ReadOnly> && ...)
  {
    (Adjust<Rules>(value), ...);
    detail::RecordOf(static_cast<Record*>(nullptr)).*field = value;
    (After<Rules>(value), ...);
    return *this;
  }
  const Saved& operator+=(T amount) const { return *this = SaturatedSum<T>(**this, amount); }
  const Saved& operator-=(T amount) const { return *this = SaturatedDifference<T>(**this, amount); }
  const Saved& operator++() const { return *this += 1; }

  friend bool operator==(const Saved& property, const T& value) { return *property == value; }

 private:
  template <class Rule>
  static void Adjust(T& value) {
    if constexpr (requires { Rule::Adjust(value); }) value = Rule::Adjust(value);
  }
  template <class Rule>
  static void After(const T& value) {
    if constexpr (requires { Rule::After(value); }) Rule::After(value);
  }
};
