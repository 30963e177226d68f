/*
 * Seeds a Mersenne Twister and draws fractions and whole numbers from it. The seeding and both
 * conversions are written out with integer steps, since the standard distributions may differ
 * between libraries; changing any step changes every drawing made from a seed.
 */
#include "draw/Random.h"

#include <bit>

namespace {

// Spreads a small seed over the generator's whole state, so that neighbouring seeds give unlike drawings.
struct SpreadSeed {
  using result_type = uint32_t;
  uint32_t seed;

  template <typename Iterator>
  void generate(Iterator begin, Iterator end) const {
    size_t count = end - begin;
    auto mixed = [begin](size_t i, uint32_t factor) {
      return begin[i] ^ ((begin[i - 1] ^ begin[i - 1] >> 30) * factor);
    };
    begin[0] = 19650218;
    for (size_t i = 1; i < count; ++i) begin[i] = 1812433253u * (begin[i - 1] ^ begin[i - 1] >> 30) + i;
    for (size_t i = 1; i < count; ++i) begin[i] = mixed(i, 1664525) + seed;
    // The last word is carried round to the front, so that each round of mixing reaches the whole
    // ring.
    begin[0] = begin[count - 1];
    begin[1] = mixed(1, 1664525) + seed;
    for (size_t i = 2; i < count; ++i) begin[i] = mixed(i, 1566083941) - i;
    begin[0] = begin[count - 1];
    begin[1] = mixed(1, 1566083941) - 1;
    // Keeps the state from being all zeros, from which the generator would never get away.
    begin[0] = 0x80000000;
  }
};

}  // namespace

Random::Random(int seed) {
  SpreadSeed spread{uint32_t(seed)};
  numbers.seed(spread);
}

double Random::Share() {
  // 27 high and 26 low bits make 53, all that a double holds exactly, so the result stays below 1.
  // The high part is drawn first.
  uint64_t high = numbers() >> 5, low = numbers() >> 6;
  return double(high << 26 | low) / double(1ull << 53);
}

int Random::Below(int count) {
  // For a count of 5, three bits give 0 to 7, and 5 to 7 are drawn again; a remainder would favour
  // small numbers. The count must be at least 1, since 0 would shift by 32.
  int bits = std::bit_width(uint32_t(count));
  uint32_t number = numbers() >> (32 - bits);
  while (number >= uint32_t(count)) number = numbers() >> (32 - bits);
  return int(number);
}
