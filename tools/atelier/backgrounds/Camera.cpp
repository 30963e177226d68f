#include "backgrounds/Camera.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>

#include "draw/Blur.h"

namespace {

// Nothing here is in perfect focus, so fewer pixels than the screen's are enough to work with.
constexpr double scale = 2.0 / 3;
constexpr int width = 720, height = 1600;
// Film from just outside the picture is spread into it.
constexpr int rim = 40;

// Light as it is, not as a screen shows it: red, green, blue and cover of each pixel, side by side.
class Film {
 public:
  Film(int w, int h) : columns(w), rows(h), values(Memory()) { values.assign(size_t(w) * h * 4, 0); }
  Film(Film&&) = default;
  ~Film() {
    if (values.capacity() > 0) spare.push_back(std::move(values));
  }

  float* Row(int row) { return values.data() + size_t(row) * columns * 4; }
  const float* Row(int row) const { return values.data() + size_t(row) * columns * 4; }

  const int columns, rows;

 private:
  // Fresh memory for a film takes longer to get than what is done with it.
  static std::vector<float> Memory() {
    std::vector<float> memory;
    if (!spare.empty()) {
      memory = std::move(spare.back());
      spare.pop_back();
    }
    memory.reserve(largest);
    return memory;
  }

  static constexpr size_t largest = size_t(width + 2 * rim + 1) * (height + 2 * rim) * 4;
  static thread_local std::vector<std::vector<float>> spare;
  std::vector<float> values;
};
thread_local std::vector<std::vector<float>> Film::spare;

constexpr int columnsWithRim = width + 2 * rim, rowsWithRim = height + 2 * rim;
const Box viewWithRim = view.Grown(rim / scale);

int RowAt(double y) { return int(std::lround((y - view.top) * scale)) + rim; }

const std::array<float, 256>& LightOfByte() {
  static const std::array<float, 256> table = [] {
    std::array<float, 256> made;
    for (int i = 0; i < 256; ++i) made[i] = std::pow(i / 255.f, 2.2f);
    return made;
  }();
  return table;
}

uint8_t ByteOfLight(float light) {
  constexpr int steps = 4096;
  static const std::vector<uint8_t> table = [] {
    std::vector<uint8_t> made;
    for (int i = 0; i <= steps; ++i)
      made.push_back(uint8_t(std::lround(255 * std::pow(i / double(steps), 2 / 2.2))));
    return made;
  }();
  // By their roots the steps lie closest in the dark, where the eye sees differences best.
  return table[int(std::sqrt(std::clamp(light, 0.f, 1.f)) * steps + 0.5f)];
}

// With one pixel for `coarseness` by `coarseness` of the picture's.
Film Develop(const Drawing& drawing, int coarseness = 1) {
  Film light(columnsWithRim / coarseness, rowsWithRim / coarseness);
  Picture picture = Render(drawing, viewWithRim, scale / coarseness);
  for (int y = 0; y < picture.height; ++y) {
    const uint32_t* from = picture.Row(y);
    float* to = light.Row(y + picture.y) + picture.x * 4;
    for (int x = 0; x < picture.width; ++x, to += 4) {
      uint32_t pixel = from[x], alpha = pixel >> 24;
      if (alpha == 0) continue;
      float cover = alpha / 255.f;
      auto part = [&](int shift) {
        return LightOfByte()[std::min(255u, (pixel >> shift & 255) * 255 / alpha)] * cover;
      };
      to[0] = part(16);
      to[1] = part(8);
      to[2] = part(0);
      to[3] = cover;
    }
  }
  return light;
}

// Spreads every point of a picture into a disc, as a lens does. The radius may differ from row to row.
template <typename Radius>
Film ThroughLens(const Film& sharp, const Radius& radiusAt) {
  const int columns = sharp.columns, rows = sharp.rows;
  // Sums along each row, so that a whole row of a disc is one difference.
  Film sums(columns + 1, rows);
  for (int y = 0; y < rows; ++y) {
    const float* from = sharp.Row(y);
    float* to = sums.Row(y);
    for (int i = 0; i < columns * 4; ++i) to[i + 4] = to[i] + from[i];
  }

  Film spread(columns, rows);
  for (int y = 0; y < rows; ++y) {
    float radius = radiusAt(y);
    float* to = spread.Row(y);
    if (radius < 0.6f) {
      std::memcpy(to, sharp.Row(y), size_t(columns) * 16);
      continue;
    }
    float area = 0;
    int reach = int(radius);
    int margin = reach + 2;
    for (int dy = -reach; dy <= reach; ++dy) {
      float half = std::sqrt(radius * radius - dy * dy) + 0.5f;
      int whole = int(half);
      float rest = half - whole;
      area += 2 * half;
      // The disc covers the columns from x - half to x + half, the outermost ones in part.
      const float* row = sums.Row(std::clamp(y + dy, 0, rows - 1));
      const float *right = row + whole * 4, *left = row - whole * 4;
      for (int i = margin * 4; i < (columns - margin) * 4; ++i)
        to[i] += right[i] + (right[i + 4] - right[i]) * rest - left[i] + (left[i] - left[i - 4]) * rest;
    }
    for (int i = 0; i < columns * 4; ++i) to[i] /= area;
  }
  return spread;
}

// A drawing seen through the lens. The more it is blurred, the fewer pixels it needs.
class Blurred {
 public:
  Blurred(const Drawing& drawing, double blur)
      : factor(blur * scale < 4.5 ? 1 : 2),
        film(ThroughLens(Develop(drawing, factor),
                         [radius = float(blur * scale / factor)](int) { return radius; })) {}

  // A row as the whole picture has it.
  const float* Row(int y) {
    if (factor == 1) return film.Row(y);
    float at = std::clamp((y + 0.5f) / factor - 0.5f, 0.f, film.rows - 1.001f), down = at - int(at);
    const float *upper = film.Row(int(at)), *lower = film.Row(int(at) + 1);
    for (size_t i = 0; i < narrow.size(); ++i) narrow[i] = upper[i] + (lower[i] - upper[i]) * down;
    for (int x = 1; x + 1 < columnsWithRim; ++x) {
      const float *near = narrow.data() + x / 2 * 4, *far = near + (x % 2 ? 4 : -4);
      for (int c = 0; c < 4; ++c) wide[x * 4 + c] = near[c] * 0.75f + far[c] * 0.25f;
    }
    return wide.data();
  }

 private:
  int factor;
  Film film;
  std::vector<float> narrow = std::vector<float>(size_t(film.columns) * 4);
  std::vector<float> wide = std::vector<float>(size_t(columnsWithRim) * 4);
};

void Cover(Film& below, int y, const float* above) {
  float* to = below.Row(y);
  for (int i = 0; i < below.columns * 4; i += 4) {
    float rest = 1 - std::min(1.f, above[i + 3]);
    for (int c = 0; c < 4; ++c) to[i + c] = to[i + c] * rest + above[i + c];
  }
}

void Add(Film& picture, const Depth& depth) {
  if (!depth.things.IsEmpty()) {
    Blurred things(depth.things, depth.blur);
    for (int y = 0; y < picture.rows; ++y) Cover(picture, y, things.Row(y));
  }
  if (!depth.lights.IsEmpty()) {
    Blurred lights(depth.lights, depth.blur);
    for (int y = 0; y < picture.rows; ++y) {
      float* to = picture.Row(y);
      const float* from = lights.Row(y);
      for (int i = 0; i < picture.columns * 4; ++i) to[i] += from[i] * float(depth.power);
    }
  }
}

// What stands behind the ground, upside down. It blurs away from the line on which it stands.
Film Reflection(const Film& picture, int line) {
  Film mirrored(picture.columns, picture.rows);
  for (int y = line; y < picture.rows; ++y)
    std::memcpy(mirrored.Row(y), picture.Row(std::max(0, 2 * line - y)), size_t(picture.columns) * 16);
  for (int y = 0; y < line; ++y) std::memcpy(mirrored.Row(y), picture.Row(y), size_t(picture.columns) * 16);
  return ThroughLens(mirrored, [&](int y) { return y < line ? 0 : std::min(10.f, 3 + (y - line) * 0.04f); });
}

void AddGround(Film& picture, const Ground& ground) {
  if (ground.drawing.IsEmpty()) return;
  int line = RowAt(ground.line), feet = RowAt(1640);
  Film floor = ThroughLens(Develop(ground.drawing), [&](int y) {
    return float(ground.blur * scale) * std::clamp(float(feet - y) / (feet - line), 0.f, 1.f);
  });
  if (ground.shine > 0) {
    Film mirrored = Reflection(picture, line);
    for (int y = line; y < picture.rows; ++y) {
      // Seen from above the floor mirrors less than seen along it.
      float share = float(ground.shine) * std::max(0.f, 1 - 1.4f * (y - line) / (picture.rows - line));
      float* to = floor.Row(y);
      const float* from = mirrored.Row(y);
      for (int i = 0; i < picture.columns * 4; ++i) to[i] += (from[i] - to[i]) * share * to[i | 3];
    }
  }
  for (int y = 0; y < picture.rows; ++y) Cover(picture, y, floor.Row(y));
}

// Bright light spills over, in the lens and in the air.
void Bloom(Film& picture, float amount) {
  constexpr int step = 8;
  int columns = picture.columns / step, rows = picture.rows / step;
  for (int c = 0; c < 3; ++c) {
    Plane bright(columns, rows);
    for (int y = 0; y < rows * step; ++y)
      for (int x = 0; x < columns * step; ++x)
        bright.Row(y / step)[x / step] +=
            std::clamp(picture.Row(y)[x * 4 + c] - 0.8f, 0.f, 4.f) / (step * step);
    Blur(bright, 7);
    std::vector<float> row;
    for (int y = 0; y < rows * step; ++y) {
      EnlargedRow(bright, step, y, row);
      for (int x = 0; x < columns * step; ++x) picture.Row(y)[x * 4 + c] += row[x] * amount * 2;
    }
  }
}

// As on film, bright light runs softly into white.
float Exposed(float light) {
  constexpr float knee = 0.7f, room = 1 - knee;
  return light < knee ? light : 1 - room * std::exp((knee - light) / room);
}

Picture Printed(const Film& light, double vignette) {
  Picture picture(0, 0, width, height);
  for (int y = 0; y < height; ++y) {
    const float* from = light.Row(y + rim) + rim * 4;
    uint32_t* to = picture.Row(y);
    float down = (y - height * 0.46f) / (height * 0.62f);
    for (int x = 0; x < width; ++x, from += 4) {
      float across = (x - width * 0.5f) / (width * 0.85f), away = across * across + down * down;
      float shade = 1 - float(vignette) * std::min(1.f, away * away * 1.2f + away * 0.25f);
      auto part = [&](int c) { return uint32_t(ByteOfLight(Exposed(from[c] * shade))); };
      to[x] = 0xff000000 | part(0) << 16 | part(1) << 8 | part(2);
    }
  }
  return picture;
}

}  // namespace

Picture TakePicture(const Scene& scene) {
  Film picture(columnsWithRim, rowsWithRim);
  for (const Depth& depth : scene.behind) Add(picture, depth);
  AddGround(picture, scene.ground);
  for (const Depth& depth : scene.before) Add(picture, depth);
  Bloom(picture, float(scene.bloom));
  return Resized(Printed(picture, scene.vignette), int(view.Width()), int(view.Height()));
}
