#pragma once

#include <algorithm>
#include <random>
#include <vector>

// Chance that gives the same drawing each time for the same seed, on every machine.
class Random {
 public:
  explicit Random(int seed);

  // From 0 up to 1.
  double Share();
  double From(double low, double high) { return low + (high - low) * Share(); }
  // From 0 to count - 1.
  int Below(int count);

  template <typename T>
  const T& OneOf(const std::vector<T>& choices) {
    return choices[Below(int(choices.size()))];
  }
  // `count` different ones, in any order.
  template <typename T>
  std::vector<T> Some(std::vector<T> choices, int count) {
    std::vector<T> some;
    for (; count > 0; --count) {
      int i = Below(int(choices.size()));
      some.push_back(choices[i]);
      choices[i] = choices.back();
      choices.pop_back();
    }
    return some;
  }

 private:
  std::mt19937 numbers;
};
