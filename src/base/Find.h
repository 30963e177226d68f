#pragma once

#include <algorithm>

#include "base/Saturate.h"

// The first one whose `member` has the value; null when there is none.
template <class List, class Value, class Member>
auto* FindBy(List& list, const Value& value, Member member) {
  const auto found = std::ranges::find(list, value, member);
  return found == std::ranges::end(list) ? nullptr : &*found;
}

// One field of all records, added up.
template <class Records, class Record, class Number>
Number SumOf(const Records& records, Number Record::*field) {
  Number sum{};
  for (const Record& each : records) sum = SaturatedSum(sum, each.*field);
  return sum;
}
