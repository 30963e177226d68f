#include "draw/Blur.h"

#include <algorithm>
#include <cmath>

namespace {

std::vector<float> Kernel(double sigma) {
  int reach = std::max(1, int(std::ceil(sigma * 2.8)));
  std::vector<float> weights;
  float sum = 0;
  for (int i = -reach; i <= reach; ++i) {
    weights.push_back(std::exp(-i * i / (2 * sigma * sigma)));
    sum += weights.back();
  }
  for (float& weight : weights) weight /= sum;
  return weights;
}

void AddScaled(float* into, const float* from, float factor, int count) {
  for (int i = 0; i < count; ++i) into[i] += from[i] * factor;
}

}  // namespace

void Blur(Plane& plane, double sigma) {
  std::vector<float> weights = Kernel(sigma);
  int reach = weights.size() / 2;

  std::vector<float> padded(plane.width + 2 * reach);
  for (int y = 0; y < plane.height; ++y) {
    float* row = plane.Row(y);
    std::copy(row, row + plane.width, padded.begin() + reach);
    std::fill(row, row + plane.width, 0.f);
    for (size_t i = 0; i < weights.size(); ++i) AddScaled(row, padded.data() + i, weights[i], plane.width);
  }

  Plane blurred(plane.width, plane.height);
  for (int y = 0; y < plane.height; ++y)
    for (int from = std::max(0, y - reach); from <= std::min(plane.height - 1, y + reach); ++from)
      AddScaled(blurred.Row(y), plane.Row(from), weights[from - y + reach], plane.width);
  plane = std::move(blurred);
}

void EnlargedRow(const Plane& plane, int factor, int row, std::vector<float>& into) {
  into.resize(size_t(plane.width) * factor);
  if (factor == 1) {
    std::copy(plane.Row(row), plane.Row(row) + plane.width, into.begin());
    return;
  }
  // Cell centres lie between the pixels of the enlarged row.
  double place = std::clamp((row + 0.5) / factor - 0.5, 0.0, plane.height - 1.0);
  int above = place, below = std::min(above + 1, plane.height - 1);
  float share = place - above;
  std::vector<float> mixed(plane.width + 2);
  for (int i = 0; i < plane.width; ++i)
    mixed[i + 1] = std::lerp(plane.Row(above)[i], plane.Row(below)[i], share);
  mixed.front() = mixed[1];
  mixed.back() = mixed[plane.width];
  for (int i = 0; i < plane.width; ++i) {
    for (int step = 0; step < factor; ++step) {
      float offset = (step + 0.5f) / factor - 0.5f;
      float neighbour = offset < 0 ? mixed[i] : mixed[i + 2];
      into[i * factor + step] = mixed[i + 1] + (neighbour - mixed[i + 1]) * std::abs(offset);
    }
  }
}
