#pragma once

#include <cstddef>
#include <vector>

// A channel of a picture, or the coverage of a shape, as numbers.
struct Plane {
  int width = 0, height = 0;
  std::vector<float> values;

  Plane(int w, int h) : width(w), height(h), values(std::size_t(w) * h) {}
  float* Row(int row) { return values.data() + std::size_t(row) * width; }
  const float* Row(int row) const { return values.data() + std::size_t(row) * width; }
};

void Blur(Plane& plane, double sigma);

// One row of a plane that is seen enlarged by a whole factor, smoothly.
void EnlargedRow(const Plane& plane, int factor, int row, std::vector<float>& into);
