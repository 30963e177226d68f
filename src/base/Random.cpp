#include "base/Random.h"

namespace Random {

std::mt19937& Generator() {
  static std::mt19937 generator{std::random_device{}()};
  return generator;
}

void Seed(uint64_t seed) { Generator().seed(static_cast<std::mt19937::result_type>(seed)); }

int Below(int least, int limit) { return limit <= least ? least : Between(least, limit - 1); }

int Between(int least, int most) {
  if (most <= least) return least;
  return std::uniform_int_distribution<int>(least, most)(Generator());
}

float Between(float least, float most) {
  return least + (most - least) * std::uniform_real_distribution<float>(0, 1)(Generator());
}

}  // namespace Random
