#pragma once

#include <algorithm>

// The first one whose `member` has the value; null when there is none.
template <class List, class Value, class Member>
auto* FindBy(List& list, const Value& value, Member member) {
  const auto found = std::ranges::find(list, value, member);
  return found == std::ranges::end(list) ? nullptr : &*found;
}

template <class List, class Value>
bool Holds(const List& list, const Value& value) {
  return std::ranges::find(list, value) != std::ranges::end(list);
}
