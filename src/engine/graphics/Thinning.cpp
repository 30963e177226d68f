#include "engine/graphics/Thinning.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <numbers>

namespace {

// Along the target's width. Fewer leave more to draw; more cost more than they save.
constexpr float tilesAcross = 48;
// Drivers work on blocks of so many pixels a side.
constexpr float block = 4;
// In a quad with fewer, nothing is worth finding.
constexpr int fewestTiles = 12;
// How far smoothing looks beyond a tile, in pixels of the level that is drawn.
constexpr float smoothing = 1.5f;

uint64_t Bits(int from, int to) { return ((uint64_t{1} << (to - from)) - 1) << from; }
float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

// A number that changes evenly across the view, as it does over the tiles: its value in the middle of the
// first, and its steps to the right and upwards.
struct Slope {
  float first, across, up;

  // Through three points of the view, with their values.
  Slope(const Vec2 (&places)[4], float a, float b, float c, Vec2 tile) {
    const Vec2 ab = places[1] - places[0], ac = places[2] - places[0];
    const Vec2 rise =
        Vec2{(b - a) * ac.y - (c - a) * ab.y, (c - a) * ab.x - (b - a) * ac.x} * (1 / Cross(ab, ac));
    const Vec2 toFirst = Vec2{-1, -1} + tile * 0.5f - places[0];
    first = a + rise.x * toFirst.x + rise.y * toFirst.y;
    across = rise.x * tile.x;
    up = rise.y * tile.y;
  }
  float At(int column, int row) const {
    return first + across * static_cast<float>(column) + up * static_cast<float>(row);
  }
  // How far it gets from there within the tile.
  float Reach() const { return (std::abs(across) + std::abs(up)) / 2; }
};

}  // namespace

void Thinning::Thin(const Painter& whole, Painter& lean) {
  lean.Begin();
  lean.materials_ = whole.materials_;
  for (size_t i = 0; i < whole.passes_.size(); ++i) {
    const Painter::Pass& pass = whole.passes_[i];
    BeginPass(pass.size);
    const auto batches = whole.BatchesOf(i);
    for (auto batch = batches.rbegin(); batch != batches.rend(); ++batch) {
      for (size_t quad = batch->quads; quad-- > 0;) Judge(whole, *batch, batch->firstQuad + quad);
    }

    lean.BeginPass(pass.target, pass.size, pass.background);
    lean.passes_.back().masked = pass.masked;
    // No two share a tile, so that any order will do; this one takes the fewest calls.
    std::ranges::sort(solids_, {},
                      [](const Rest& each) { return std::pair(each.batch->texture, each.batch->material); });
    for (const Rest& rest : solids_) Draw(whole, rest, false, lean);
    for (auto rest = blended_.rbegin(); rest != blended_.rend(); ++rest) Draw(whole, *rest, true, lean);
  }
}

void Thinning::BeginPass(Vec2 size) {
  size_ = {std::max(size.x, 1.f), std::max(size.y, 1.f)};
  const float side = std::ceil(size_.x / tilesAcross / block) * block;
  tile_ = {2 * side / size_.x, 2 * side / size_.y};
  columns_ = static_cast<int>(std::ceil(size_.x / side));
  for (std::vector<Row>* rows : {&hidden_, &seen_, &solid_})
    rows->assign(static_cast<size_t>(std::ceil(size_.y / side)), 0);
  blended_.clear();
  solids_.clear();
}

Thinning::Tiles Thinning::TilesUnder(const Vertex* corners) const {
  const auto rows = static_cast<int>(hidden_.size());
  Vec2 least{1, 1}, most{-1, -1};
  for (const Vertex& corner : std::span(corners, 4)) {
    const Vec2 place = corner.place();
    if (!(corner.depth > 0) || !std::isfinite(place.x + place.y)) return {0, 0, columns_, rows};
    least = {std::min(least.x, place.x), std::min(least.y, place.y)};
    most = {std::max(most.x, place.x), std::max(most.y, place.y)};
  }
  const auto index = [](float place, float tile, int count) {
    return static_cast<int>(std::clamp((place + 1) / tile, 0.f, static_cast<float>(count - 1)));
  };
  return {index(least.x, tile_.x, columns_), index(least.y, tile_.y, rows),
          index(most.x, tile_.x, columns_) + 1, index(most.y, tile_.y, rows) + 1};
}

void Thinning::Judge(const Painter& whole, const Painter::Batch& batch, size_t quad) {
  // A mask is drawn twice, and must be the same both times.
  if (batch.masking.step != Painter::MaskStep::Show) return blended_.push_back({&batch, quad, {}, true});

  const Vertex* corners = &whole.vertices_[4 * quad];
  const Tiles under = TilesUnder(corners);
  const Row columns = Bits(under.left, under.right);
  for (int row = under.bottom; row < under.top; ++row) seen_[row] = columns & ~hidden_[row];
  if ((under.right - under.left) * (under.top - under.bottom) >= fewestTiles) {
    const auto isOpaque = [](const Vertex& corner) { return corner.color >> 24 == 255; };
    const bool mayHide = batch.masking == Painter::Masking{} && std::all_of(corners, corners + 4, isOpaque);
    Sort(*whole.pictures_[quad], corners, under, mayHide);
    Keep(solid_, {&batch, quad, under}, solids_);
  }

  const auto isUntouched = [columns](Row row) { return row == columns; };
  if (std::all_of(seen_.begin() + under.bottom, seen_.begin() + under.top, isUntouched))
    blended_.push_back({&batch, quad, under, true});
  else
    Keep(seen_, {&batch, quad, under}, blended_);
}

// Takes the tiles in which the quad is clear out of `seen_`, and moves those which it hides to `solid_`.
void Thinning::Sort(const Texture& picture, const Vertex* corners, Tiles under, bool mayHide) {
  const Vec2 places[] = {corners[0].place(), corners[1].place(), corners[2].place(), corners[3].place()};
  const float turn = Cross(places[1] - places[0], places[2] - places[0]);
  const auto isAsDeep = [&](const Vertex& corner) {
    return std::abs(corner.depth - corners[0].depth) < 1e-5f * corner.depth;
  };
  if (!std::all_of(corners, corners + 4, isAsDeep) || !(std::abs(turn) > 1e-5f)) return;

  const auto texelOf = [&](const Vertex& corner) {
    return Vec2{(corner.u - picture.origin_.x) / picture.step_.x,
                picture.size_.y - (corner.v - picture.origin_.y) / picture.step_.y};
  };
  const Vec2 texels[] = {texelOf(corners[0]), texelOf(corners[1]), texelOf(corners[2]), texelOf(corners[3])};
  const Slope x(places, texels[0].x, texels[1].x, texels[2].x, tile_),
      y(places, texels[0].y, texels[1].y, texels[2].y, tile_);
  // A picture that is pulled out of shape is left alone.
  const Vec2 last = (places[3] + Vec2{1, 1} - tile_ * 0.5f) * Vec2{1 / tile_.x, 1 / tile_.y};
  const auto misses = [&](const Slope& slope, float value) {
    return std::abs(slope.first + slope.across * last.x + slope.up * last.y - value) > 1;
  };
  if (misses(x, texels[3].x) || misses(y, texels[3].y)) return;

  // Whether the quad has all of the tile that lies on the target, but for a hair.
  const auto fills = [&](int column, int row) {
    const Vec2 hair{0.2f / size_.x, 0.2f / size_.y};
    const Vec2 from{static_cast<float>(column) * tile_.x - 1, static_cast<float>(row) * tile_.y - 1};
    const Vec2 least = from + hair,
               most = Vec2{std::min(from.x + tile_.x, 1.f), std::min(from.y + tile_.y, 1.f)} - hair;
    for (size_t i = 0; i < 4; ++i) {
      const Vec2 edge = (places[(i + 1) % 4] - places[i]) * (turn > 0 ? 1.f : -1.f);
      const Vec2 outermost{edge.y > 0 ? most.x : least.x, edge.x > 0 ? least.y : most.y};
      if (Cross(edge, outermost - places[i]) < 0) return false;
    }
    return true;
  };

  const float texelsPerPixel = std::max(x.Reach(), y.Reach()) * 4 / (tile_.x * size_.x);
  const float margin = smoothing * std::clamp(texelsPerPixel * std::numbers::sqrt2_v<float>, 1.f, 4.f);
  const Vec2 reach{x.Reach() + margin, y.Reach() + margin};
  for (int row = under.bottom; row < under.top; ++row) {
    for (Row left = seen_[row]; left; left &= left - 1) {
      const int column = std::countr_zero(left);
      const Vec2 middle{x.At(column, row), y.At(column, row)};
      const Opacity::Kind kind = picture.opacity_.Within(middle.x - reach.x, middle.y - reach.y,
                                                         middle.x + reach.x, middle.y + reach.y);
      const bool hides = kind == Opacity::Kind::Solid && mayHide && fills(column, row);
      if (hides) solid_[row] |= Row{1} << column;
      if (hides || kind == Opacity::Kind::Clear) seen_[row] &= ~(Row{1} << column);
    }
    hidden_[row] |= solid_[row];
  }
}

// Gathers the rows' tiles into rectangles, and leaves the rows empty.
void Thinning::Keep(std::vector<Row>& rows, Rest rest, std::vector<Rest>& rests) const {
  const Tiles under = rest.tiles;
  for (int row = under.bottom; row < under.top; ++row) {
    while (rows[row]) {
      const int left = std::countr_zero(rows[row]), right = left + std::countr_one(rows[row] >> left);
      const Row run = Bits(left, right);
      int top = row;
      for (; top < under.top && (rows[top] & run) == run; ++top) rows[top] &= ~run;
      rest.tiles = {left, row, right, top};
      rests.push_back(rest);
    }
  }
}

void Thinning::Draw(const Painter& whole, const Rest& rest, bool blends, Painter& lean) const {
  const Vertex* corners = &whole.vertices_[4 * rest.quad];
  lean.masking_ = rest.batch->masking;
  lean.polygon_.assign(corners, corners + 4);
  if (!rest.isWhole) {
    const auto at = [](int tiles, float side) { return static_cast<float>(tiles) * side - 1; };
    const Painter::Edge edges[] = {{1, 0, -at(rest.tiles.left, tile_.x)},
                                   {-1, 0, at(rest.tiles.right, tile_.x)},
                                   {0, 1, -at(rest.tiles.bottom, tile_.y)},
                                   {0, -1, at(rest.tiles.top, tile_.y)}};
    for (const Painter::Edge edge : edges) {
      if (!lean.CutAlong(edge)) return;
    }
  }
  lean.Append(*whole.pictures_[rest.quad], lean.polygon_.data(), lean.polygon_.size(), rest.batch->material,
              blends);
}
