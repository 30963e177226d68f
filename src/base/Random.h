#pragma once

#include <cstdint>
#include <iterator>
#include <random>

// The one generator that the whole game draws from. A script's run seeds it the same way each time.
namespace Random {

void Seed(uint64_t seed);
std::mt19937& Generator();

// A whole number from `least` up to, but without, `limit`.
int Below(int least, int limit);
// A whole number from `least` to `most`, both included.
int Between(int least, int most);
float Between(float least, float most);
// Any one of a list that isn't empty.
const auto& OneOf(const auto& list) {
  return list[static_cast<size_t>(Below(0, static_cast<int>(std::size(list))))];
}

}  // namespace Random
