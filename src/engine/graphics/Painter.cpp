#include "engine/graphics/Painter.h"

#include <algorithm>

#include "engine/graphics/TextureMemory.h"

namespace {

float Sum(const std::array<float, 4>& row, Vec3 p) {
  return row[0] * p.x + row[1] * p.y + row[2] * p.z + row[3];
}

uint32_t Byte(float part) { return static_cast<uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); }

uint32_t Between(uint32_t a, uint32_t b, float t) {
  uint32_t result = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    const float from = static_cast<float>(a >> shift & 255), to = static_cast<float>(b >> shift & 255);
    result |= static_cast<uint32_t>(Lerp(from, to, t) + 0.5f) << shift;
  }
  return result;
}

}  // namespace

Projection Projection::Of(const Rect& shown) {
  return {{2 / shown.width, 0, 0, -1 - 2 * shown.x / shown.width},
          {0, 2 / shown.height, 0, -1 - 2 * shown.y / shown.height},
          {0, 0, 0, 1}};
}

void Painter::Begin() {
  vertices_.clear();
  pictures_.clear();
  materials_.clear();
  batches_.clear();
  passes_.clear();
  masks_.clear();
  masking_ = {};
}

void Painter::BeginPass(const TexturePointer& target, Vec2 size, Color background) {
  passes_.push_back({target, size, background, batches_.size(), false});
  SetView({});
}

void Painter::SetView(const Projection& projection, const Rect& part) {
  const Vec2 middle{2 * part.x + part.width - 1, 2 * part.y + part.height - 1};
  projection_ = projection;
  for (size_t i = 0; i < 4; ++i) {
    projection_.x[i] = projection.x[i] * part.width + projection.depth[i] * middle.x;
    projection_.y[i] = projection.y[i] * part.height + projection.depth[i] * middle.y;
  }
  slanted_.clear();
  clips_.assign(1, {std::max(-1.0f, 2 * part.x - 1), std::max(-1.0f, 2 * part.y - 1),
                    std::min(1.0f, 2 * part.right() - 1), std::min(1.0f, 2 * part.top() - 1)});
}

void Painter::Fill(Color color) {
  Pass& pass = passes_.back();
  const Clip& view = clips_.back();
  const bool whole = view.left <= -1 && view.bottom <= -1 && view.right >= 1 && view.top >= 1;
  if (whole && color.a >= 1 && pass.firstBatch == batches_.size()) {
    pass.background = color;
    return;
  }
  const Projection projection = std::exchange(projection_, {});
  Quad(nullptr,
       {{{{view.left, view.bottom, 0}, {}},
         {{view.left, view.top, 0}, {}},
         {{view.right, view.top, 0}, {}},
         {{view.right, view.bottom, 0}, {}}}},
       color);
  projection_ = projection;
}

bool Painter::Equals(const Painter& other) const {
  return passes_ == other.passes_ && batches_ == other.batches_ && materials_ == other.materials_ &&
         std::ranges::equal(std::as_bytes(std::span(vertices_)), std::as_bytes(std::span(other.vertices_)));
}

float Painter::Overdraw() const {
  float area = 0;  // twice that of the quads, in a view of 2 by 2
  for (size_t pass = 0; pass < passes_.size(); ++pass) {
    const Vec2 size = passes_[pass].size, window = passes_.back().size;
    const float share = size.x * size.y / (window.x * window.y);
    for (const Batch& batch : BatchesOf(pass)) {
      for (size_t quad = batch.firstQuad; quad < batch.firstQuad + batch.quads; ++quad) {
        const Vertex* corners = &vertices_[4 * quad];
        const Vec2 one = corners[2].place() - corners[0].place(),
                   other = corners[3].place() - corners[1].place();
        area += share * std::abs(one.x * other.y - one.y * other.x);
      }
    }
  }
  return area / 8;
}

std::span<const Painter::Batch> Painter::BatchesOf(size_t pass) const {
  const size_t end = pass + 1 == passes_.size() ? batches_.size() : passes_[pass + 1].firstBatch;
  return std::span(batches_).subspan(passes_[pass].firstBatch, end - passes_[pass].firstBatch);
}

uint32_t Painter::Premultiplied(Color color) const {
  const uint32_t bytes = Byte(color.r * color.a) | Byte(color.g * color.a) << 8 |
                         Byte(color.b * color.a) << 16 | Byte(color.a) << 24;
  return bytes & opaqueParts_;
}

Painter::Vertex Painter::Project(const Texture& texture, const Corner& corner, uint32_t color) const {
  const Vec2 point = texture.DriverPoint(corner.texel);
  return {Sum(projection_.x, corner.place),
          Sum(projection_.y, corner.place),
          Sum(projection_.depth, corner.place),
          point.x,
          point.y,
          static_cast<float>(texture.place_.page),
          color};
}

void Painter::Quad(const TexturePointer& texture, const std::array<Corner, 4>& corners, Color tint,
                   const Material& material) {
  if (tint.a <= 0 || (texture && !TextureMemory::Claim(*texture))) return;
  const Texture& picture = texture ? *texture : TextureMemory::White();
  const uint32_t color = Premultiplied(tint);
  Vertex four[4];
  for (size_t i = 0; i < 4; ++i) four[i] = Project(picture, corners[i], color);
  Add(picture, four, 4, Remember(material));
}

void Painter::Quad(const TexturePointer& texture, const std::array<Corner, 4>& corners,
                   const std::array<Color, 4>& tints) {
  if (texture && !TextureMemory::Claim(*texture)) return;
  const Texture& picture = texture ? *texture : TextureMemory::White();
  Vertex four[4];
  for (size_t i = 0; i < 4; ++i) four[i] = Project(picture, corners[i], Premultiplied(tints[i]));
  Add(picture, four, 4, -1);
}

void Painter::Add(const Texture& texture, const Vertex* corners, size_t count, int material) {
  const Clip& clip = clips_.back();
  // A bit for each side of the clip, set where a corner lies beyond it.
  unsigned beyondAny = 0, beyondAll = 15;
  for (size_t i = 0; i < count; ++i) {
    const Vertex& each = corners[i];
    const unsigned beyond =
        (each.x < clip.left * each.depth ? 1u : 0) | (each.x > clip.right * each.depth ? 2u : 0) |
        (each.y < clip.bottom * each.depth ? 4u : 0) | (each.y > clip.top * each.depth ? 8u : 0);
    beyondAny |= beyond;
    beyondAll &= beyond;
  }
  if (beyondAll) return;
  if (beyondAny || clip.slanted)
    AddCut(texture, corners, count, material);
  else
    Append(texture, corners, count, material);
}

void Painter::AddCut(const Texture& texture, const Vertex* corners, size_t count, int material) {
  const Clip& clip = clips_.back();
  polygon_.assign(corners, corners + count);
  for (const Edge edge :
       {Edge{1, 0, -clip.left}, Edge{-1, 0, clip.right}, Edge{0, 1, -clip.bottom}, Edge{0, -1, clip.top}}) {
    if (!CutAlong(edge)) return;
  }
  for (size_t i = 0; i < clip.slanted; ++i) {
    if (!CutAlong(slanted_[i])) return;
  }
  Append(texture, polygon_.data(), polygon_.size(), material);
}

// Keeps what of the polygon lies within the edge; false when that is nothing.
bool Painter::CutAlong(Edge edge) {
  cut_.clear();
  for (size_t i = 0; i < polygon_.size(); ++i) {
    const Vertex &from = polygon_[i], &to = polygon_[(i + 1) % polygon_.size()];
    const float here = edge.Distance(from), there = edge.Distance(to);
    if (here >= 0) cut_.push_back(from);
    if ((here >= 0) == (there >= 0)) continue;
    const float t = here / (here - there);
    cut_.push_back({Lerp(from.x, to.x, t), Lerp(from.y, to.y, t), Lerp(from.depth, to.depth, t),
                    Lerp(from.u, to.u, t), Lerp(from.v, to.v, t), from.layer,
                    Between(from.color, to.color, t)});
  }
  polygon_.swap(cut_);
  return polygon_.size() >= 3;
}

// A fan of quads; where the corners don't suffice the last one stands twice.
void Painter::Append(const Texture& texture, const Vertex* corners, size_t count, int material, bool blends) {
  const bool joins = batches_.size() > passes_.back().firstBatch &&
                     batches_.back().texture == texture.home_ && batches_.back().material == material &&
                     batches_.back().masking == masking_ && batches_.back().blends == blends;
  if (!joins) batches_.push_back({texture.home_, material, masking_, vertices_.size() / 4, 0, blends});
  for (size_t i = 1; i + 1 < count; i += 2) {
    vertices_.insert(vertices_.end(),
                     {corners[0], corners[i], corners[i + 1], corners[std::min(i + 2, count - 1)]});
    pictures_.push_back(&texture);
    ++batches_.back().quads;
  }
}

int Painter::Remember(const Material& material) {
  if (material.kind == Material::Kind::Plain) return -1;
  if (materials_.empty() || materials_.back() != material) materials_.push_back(material);
  return static_cast<int>(materials_.size()) - 1;
}

void Painter::PushClip(const std::array<Vec3, 4>& corners) {
  std::array<Vertex, 4> seen{};
  for (size_t i = 0; i < 4; ++i) {
    seen[i].depth = Sum(projection_.depth, corners[i]);
    seen[i].x = Sum(projection_.x, corners[i]);
    seen[i].y = Sum(projection_.y, corners[i]);
  }
  Clip clip = clips_.back();
  const auto same = [](float a, float b) { return std::abs(a - b) < 1e-5f; };
  const bool upright = same(seen[0].x, seen[1].x) && same(seen[2].x, seen[3].x) &&
                       same(seen[0].y, seen[3].y) && same(seen[1].y, seen[2].y) &&
                       same(seen[0].depth, seen[2].depth) && seen[0].depth > 0;
  if (upright) {
    const auto [left, right] = std::minmax(seen[0].x / seen[0].depth, seen[2].x / seen[2].depth);
    const auto [bottom, top] = std::minmax(seen[0].y / seen[0].depth, seen[2].y / seen[2].depth);
    clip = {std::max(clip.left, left), std::max(clip.bottom, bottom), std::min(clip.right, right),
            std::min(clip.top, top), clip.slanted};
  } else {
    slanted_.resize(clip.slanted);
    for (size_t i = 0; i < 4; ++i) {
      const Vertex &a = seen[i], &b = seen[(i + 1) % 4];
      Edge edge{a.y * b.depth - b.y * a.depth, a.depth * b.x - b.depth * a.x, a.x * b.y - b.x * a.y};
      if (edge.Distance(seen[(i + 2) % 4]) < 0) edge = {-edge.x, -edge.y, -edge.depth};
      slanted_.push_back(edge);
    }
    clip.slanted += 4;
  }
  clips_.push_back(clip);
}

void Painter::PopClip() { clips_.pop_back(); }

void Painter::BeginMask() {
  masks_.push_back({batches_.size(), 0});
  masking_.step = MaskStep::Mark;
  passes_.back().masked = true;
}

void Painter::UseMask() {
  masks_.back().end = batches_.size();
  masking_.step = MaskStep::Show;
  ++masking_.depth;
}

void Painter::EndMask() {
  --masking_.depth;
  Replay(masks_.back(), MaskStep::Unmark);
  masks_.pop_back();
}

void Painter::BeginSpriteMasks() {
  spriteMasks_.first = batches_.size();
  masking_.step = MaskStep::MarkForSprites;
  passes_.back().masked = true;
}

void Painter::UseSpriteMasks() {
  spriteMasks_.end = batches_.size();
  masking_.step = MaskStep::Show;
}

void Painter::EndSpriteMasks() {
  masking_.interaction = MaskInteraction::None;
  Replay(spriteMasks_, MaskStep::UnmarkForSprites);
}

void Painter::Replay(MaskBatches batches, MaskStep step) {
  for (size_t i = batches.first; i < batches.end; ++i) {
    batches_.push_back(batches_[i]);
    batches_.back().masking.step = step;
  }
}
