#include "engine/ui/ScratchSurface.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <sstream>
#include <utility>

#include "base/Jobs.h"
#include "base/Log.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/graphics/Painter.h"
#include "engine/ui/OnScreen.h"

namespace {

const ComponentType<ScratchSurface, Graphic> type;

constexpr int tileSide = 80;
constexpr uint8_t whole = 255;

float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }

float SquaredDistanceToLine(Vec2 point, Vec2 from, Vec2 to) {
  const Vec2 way = to - from;
  const float along = std::clamp(Dot(point - from, way) / std::max(Dot(way, way), 1e-6f), 0.f, 1.f);
  const Vec2 beside = point - (from + way * along);
  return Dot(beside, beside);
}

Vec2 Point(int x, int y) { return {static_cast<float>(x), static_cast<float>(y)}; }

}  // namespace

void ScratchSurface::OnCreate() {
  if (!picture) return;
  width_ = static_cast<int>(picture->texture->size().x);
  height_ = static_cast<int>(picture->texture->size().y);
  Renew();
  ReadPixels();
}

// A texture doesn't keep its pixels, so the file is decoded once more.
void ScratchSurface::ReadPixels() {
  const auto pixels = std::make_shared<Pixels>();
  const auto decode = [pixels, file = Resources::File(picture->path, {".png", ".webp", ".jpg"})] {
    std::ostringstream bytes;
    bytes << std::ifstream(file, std::ios::binary).rdbuf();
    if (Result<Pixels> decoded = Pictures::Decode(bytes.view())) *pixels = std::move(*decoded);
  };
  Jobs::Run(decode, [pixels, self = Ref(*this)] {
    if (!self) return;
    if (pixels->width != self->width_ || pixels->height != self->height_)
      return LogError("the foil " + self->picture->path + " can't be read");
    self->foil_ = std::move(*pixels);
  });
}

void ScratchSurface::Renew() {
  cover_.assign(IndexOf(0, height_), whole);
  erased_ = 0;
  tiles_.clear();
  for (int y = 0; y < height_; y += tileSide) {
    for (int x = 0; x < width_; x += tileSide)
      tiles_.push_back({x, y, std::min(tileSide, width_ - x), std::min(tileSide, height_ - y)});
  }
}

float ScratchSurface::Progress() const {
  return cover_.empty() ? 0 : static_cast<float>(erased_) / (static_cast<float>(cover_.size()) * whole);
}

Vec2 ScratchSurface::ToPixels(Vec2 local) const {
  const Rect area = node().rect();
  return Vec2{(local.x - area.x) / area.width, (area.top() - local.y) / area.height} * Point(width_, height_);
}

bool ScratchSurface::IsBareAt(Vec3 worldPoint) const {
  const Vec2 at = ToPixels(Flat(node().world().Inverse().Apply(worldPoint)));
  const Vec2 size = Point(width_, height_);
  if (!Rect{0, 0, size.x, size.y}.Contains(at)) return false;
  return cover_[IndexOf(static_cast<int>(at.x), static_cast<int>(at.y))] < whole / 2;
}

void ScratchSurface::Stroke(Vec2 fromOnScreen, Vec2 toOnScreen) {
  if (!interactable || node().rect().width <= 0 || node().rect().height <= 0) return;
  const Vec2 from = ToPixels(OnScreen::ToLocal(node(), fromOnScreen));
  const Vec2 to = ToPixels(OnScreen::ToLocal(node(), toOnScreen));
  for (Tile& tile : tiles_) Erase(tile, from, to);
  scratched.Raise(Progress());
}

void ScratchSurface::Erase(Tile& tile, Vec2 from, Vec2 to) {
  const float pixelsPerUnit = static_cast<float>(width_) / node().rect().width;
  const float radius = brushRadius * pixelsPerUnit, edge = std::max(1.f, softEdge * pixelsPerUnit);
  const Vec2 half = Point(tile.width, tile.height) * 0.5f;
  const float reach = radius + Length(half);
  if (SquaredDistanceToLine(Point(tile.x, tile.y) + half, from, to) > reach * reach) return;

  for (int y = tile.y; y < tile.y + tile.height; ++y) {
    for (int x = tile.x; x < tile.x + tile.width; ++x) {
      uint8_t& cover = cover_[IndexOf(x, y)];
      if (cover == 0) continue;
      const float squared = SquaredDistanceToLine(Point(x, y) + Vec2{0.5f, 0.5f}, from, to);
      if (squared >= radius * radius) continue;
      const auto left = static_cast<uint8_t>(whole * std::max(0.f, 1 - (radius - std::sqrt(squared)) / edge));
      if (left >= cover) continue;
      erased_ += cover - left;
      cover = left;
      tile.changed = true;
    }
  }
}

Pixels ScratchSurface::PixelsOf(const Tile& tile) const {
  Pixels pixels{tile.width, tile.height, {}};
  pixels.bytes.resize(static_cast<size_t>(tile.width) * tile.height * 4);
  uint8_t* to = pixels.bytes.data();
  for (int y = tile.y; y < tile.y + tile.height; ++y) {
    for (size_t i = IndexOf(tile.x, y); i < IndexOf(tile.x + tile.width, y); ++i) {
      for (size_t part = 0; part < 4; ++part)
        *to++ = static_cast<uint8_t>(foil_.bytes[i * 4 + part] * cover_[i] / whole);
    }
  }
  return pixels;
}

void ScratchSurface::OnLateFrame() {
  if (foil_.bytes.empty()) return;
  for (Tile& tile : tiles_) {
    if (!std::exchange(tile.changed, false)) continue;
    if (tile.texture)
      tile.texture->Fill(PictureLevels::Of(PixelsOf(tile)));
    else
      tile.texture = std::make_shared<Texture>(PixelsOf(tile));
  }
}

void ScratchSurface::Draw(Painter& painter, Color tint) {
  const Rect area = node().rect();
  const Vec2 unit{area.width / static_cast<float>(width_), area.height / static_cast<float>(height_)};
  for (const Tile& tile : tiles_) {
    const Vec2 lowerLeft = Point(tile.x, height_ - tile.y - tile.height);
    const auto corner = [&](int x, int y) -> Painter::Corner {
      const Vec2 place = Vec2{area.x, area.y} + (lowerLeft + Point(x, y)) * unit;
      return {node().world().Apply({place.x, place.y, 0}),
              tile.texture ? Point(x, y) : lowerLeft + Point(x, y)};
    };
    painter.Quad(
        tile.texture ? tile.texture : picture->texture,
        {corner(0, 0), corner(0, tile.height), corner(tile.width, tile.height), corner(tile.width, 0)},
        color * tint);
  }
}
