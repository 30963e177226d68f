#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "base/Random.h"

// Small things that are done with lists and maps everywhere.
class BetterList {
 public:
  template <class Map, class Key, class Value>
  static Map& AddOrUpdate(Map& map, Key&& key, Value&& value) {
    map.insert_or_assign(std::forward<Key>(key), std::forward<Value>(value));
    return map;
  }

  // False: an equal element is there already.
  template <class T>
  static bool AddSafely(std::vector<T>& list, const std::type_identity_t<T>& element) {
    if (std::ranges::find(list, element) != list.end()) return false;
    list.push_back(element);
    return true;
  }

  // No element keeps its place, so that the player always sees a change.
  template <class T>
  static std::vector<T>& Shuffle(std::vector<T>& list) {
    for (size_t i = list.size(); i-- > 1;) {
      std::swap(list[i], list[static_cast<size_t>(Random::Below(0, static_cast<int>(i)))]);
    }
    return list;
  }
};
