/*
 * Trims, resizes and stacks finished pictures. All of it relies on premultiplied pixels: alpha 0
 * means nothing is there, averages need no extra weighting, and laying over is one sum for each
 * byte. A picture's x and y are kept in step with its pixels, so that Lay can find the common area
 * of two pictures.
 */
#include "draw/Picture.h"

#include <algorithm>

namespace {

// A step of 1 checks a row; a step of the picture's width checks a column.
bool IsBlank(const uint32_t* from, int count, int step) {
  for (int i = 0; i < count; ++i)
    if (from[size_t(i) * step] >> 24) return false;
  return true;
}

// How much of each old pixel goes into a new one.
struct Share {
  int from;
  std::vector<float> weights;
};

// Weights fall off in a straight line from the new pixel's centre. From 4 pixels to 2, the first
// centre is 1 and the reach 2, so pixels 0, 1 and 2 weigh 0.75, 0.75 and 0.25 before the division.
// When enlarging, the reach stays 1, which blends neighbours.
std::vector<Share> Shares(int oldSize, int newSize) {
  double ratio = double(oldSize) / newSize, reach = std::max(1.0, ratio);
  std::vector<Share> shares;
  for (int i = 0; i < newSize; ++i) {
    double centre = (i + 0.5) * ratio;
    int from = std::max(0, int(centre - reach)), to = std::min(oldSize, int(std::ceil(centre + reach)));
    Share share{from, {}};
    float sum = 0;
    for (int k = from; k < to; ++k) {
      share.weights.push_back(std::max(0.0, 1 - std::abs(k + 0.5 - centre) / reach));
      sum += share.weights.back();
    }
    // Makes the weights add up to 1, also at the borders where some are cut off, so that an even
    // colour stays even.
    for (float& weight : share.weights) weight /= sum;
    shares.push_back(std::move(share));
  }
  return shares;
}

}  // namespace

Picture CutToContent(const Picture& picture) {
  int left = 0, top = 0, right = picture.width, bottom = picture.height;
  while (top < bottom && IsBlank(picture.Row(top), picture.width, 1)) ++top;
  while (bottom > top && IsBlank(picture.Row(bottom - 1), picture.width, 1)) --bottom;
  // Has to leave here: the loops for the columns have no limit of their own and stop only because
  // some pixel is not blank.
  if (top == bottom) return {};
  while (IsBlank(picture.Row(0) + left, picture.height, picture.width)) ++left;
  while (IsBlank(picture.Row(0) + right - 1, picture.height, picture.width)) --right;

  // Moves the corner by what was cut off, so the content keeps its place in the frame.
  Picture cut(picture.x + left, picture.y + top, right - left, bottom - top);
  for (int y = 0; y < cut.height; ++y) std::copy_n(picture.Row(y + top) + left, cut.width, cut.Row(y));
  return cut;
}

// Works across first and then down, which costs far less than weighing a whole square for each
// pixel. The place stays as it was; only the size changes.
Picture Resized(const Picture& picture, int width, int height) {
  std::vector<Share> across = Shares(picture.width, width), down = Shares(picture.height, height);
  // Kept as floats, so that rounding happens once, at the end.
  std::vector<float> narrow(size_t(width) * picture.height * 4);
  for (int y = 0; y < picture.height; ++y) {
    auto* from = reinterpret_cast<const uint8_t*>(picture.Row(y));
    float* to = narrow.data() + size_t(y) * width * 4;
    for (const Share& share : across) {
      for (size_t k = 0; k < share.weights.size(); ++k)
        for (int c = 0; c < 4; ++c) to[c] += from[(share.from + k) * 4 + c] * share.weights[k];
      to += 4;
    }
  }
  Picture resized(picture.x, picture.y, width, height);
  std::vector<float> sum(size_t(width) * 4);
  for (int y = 0; y < height; ++y) {
    // Starts at a half because the copy into bytes cuts off fractions; this makes it round.
    std::fill(sum.begin(), sum.end(), 0.5f);
    for (size_t k = 0; k < down[y].weights.size(); ++k) {
      const float* from = narrow.data() + (down[y].from + k) * width * 4;
      for (size_t i = 0; i < sum.size(); ++i) sum[i] += from[i] * down[y].weights[k];
    }
    std::copy(sum.begin(), sum.end(), reinterpret_cast<uint8_t*>(resized.Row(y)));
  }
  return resized;
}

void Lay(Picture& below, const Picture& above) {
  int left = std::max(below.x, above.x), right = std::min(below.x + below.width, above.x + above.width);
  int top = std::max(below.y, above.y), bottom = std::min(below.y + below.height, above.y + above.height);
  for (int y = top; y < bottom; ++y) {
    auto* to = reinterpret_cast<uint8_t*>(below.Row(y - below.y) + left - below.x);
    auto* from = reinterpret_cast<const uint8_t*>(above.Row(y - above.y) + left - above.x);
    for (int i = 0; i < (right - left) * 4; ++i) {
      // `i | 3` is the alpha byte of the pixel that byte i belongs to. A byte of 64 with alpha 128
      // over 255 gives 64 + 127 = 191.
      int rest = 255 - from[i | 3];
      to[i] = std::min(255, from[i] + (to[i] * rest + 127) / 255);
    }
  }
}
