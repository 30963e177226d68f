#include "engine/graphics/TextureMemory.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <utility>
#include <vector>

#include <GLES3/gl3.h>

#include "base/Clock.h"

namespace {

// What a phone takes in within about two milliseconds.
constexpr long bytesPerFrame = 8 << 20;

// A picture that is carried to another place on the pages.
struct Move {
  Pages::Place from, to;
  int width, height;
};

struct Memory {
  Pages pages;
  DriverTexture shared{0, Pages::side, Pages::side, 0, PictureLevels::count};
  std::vector<Texture*> onPages, waiting;
  std::vector<Move> moves;
  std::vector<std::unique_ptr<DriverTexture>> discarded;
  size_t bytes = 0;
  long budget = 0;
};

// Never destroyed: textures may outlive everything else at the end of the program.
Memory& Now() {
  static Memory& memory = *std::make_unique<Memory>().release();
  return memory;
}

size_t SizeOf(const DriverTexture& texture) {
  size_t pixels = 0;
  for (int level = 0; level < texture.levels; ++level)
    pixels += static_cast<size_t>(texture.width >> level) * static_cast<size_t>(texture.height >> level);
  return pixels * static_cast<size_t>(texture.layers) * 4;
}

void Create(DriverTexture& texture) {
  glGenTextures(1, &texture.handle);
  glBindTexture(GL_TEXTURE_2D_ARRAY, texture.handle);
  glTexStorage3D(GL_TEXTURE_2D_ARRAY, texture.levels, GL_RGBA8, texture.width, texture.height,
                 texture.layers);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER,
                  texture.levels > 1 ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  Now().bytes += SizeOf(texture);
}

void Delete(DriverTexture& texture) {
  if (!texture.handle) return;
  glDeleteTextures(1, &texture.handle);
  texture.handle = 0;
  Now().bytes -= SizeOf(texture);
}

void Carry(const DriverTexture& from, const DriverTexture& to, const std::vector<Move>& moves) {
  GLuint source = 0;
  glGenFramebuffers(1, &source);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, source);
  glBindTexture(GL_TEXTURE_2D_ARRAY, to.handle);
  for (int level = 0; level < to.levels; ++level) {
    for (const Move& move : moves) {
      glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, from.handle, level,
                                move.from.page);
      glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, move.to.x >> level, move.to.y >> level, move.to.page,
                          move.from.x >> level, move.from.y >> level, move.width >> level,
                          move.height >> level);
    }
  }
  glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
  glDeleteFramebuffers(1, &source);
}

// Gives the shared pages as many layers as they need, and carries their pictures over.
void ResizePages() {
  Memory& now = Now();
  const int needed = std::max(1, now.pages.count());
  if (needed == now.shared.layers && now.moves.empty()) return;
  for (int page = 0; now.moves.empty() && page < now.shared.layers; ++page)
    now.moves.push_back({{page, 0, 0}, {page, 0, 0}, Pages::side, Pages::side});
  DriverTexture old = now.shared;
  now.shared.layers = needed;
  Create(now.shared);
  if (old.handle) Carry(old, now.shared, now.moves);
  Delete(old);
  now.moves.clear();
}

}  // namespace

void TextureMemory::BeginFrame(Budget budget) {
  const bool unlimited = budget == Budget::Unlimited || Clock::Stepped();
  Now().budget = unlimited ? std::numeric_limits<long>::max() : bytesPerFrame;
  Tidy();
}

bool TextureMemory::Claim(Texture& texture) {
  if (!texture.waiting_.width()) return texture.held_;
  if (texture.claimed_) return true;
  if (!texture.inHaste_ && Now().budget <= 0) return texture.held_;
  Now().budget -= static_cast<long>(texture.waiting_.levels[0].bytes.size());
  return texture.claimed_ = true;
}

const Texture& TextureMemory::White() {
  static Texture white(Pixels{4, 4, std::vector<uint8_t>(64, 255)});
  Claim(white);
  return white;
}

void TextureMemory::Upload() {
  Memory& now = Now();
  ResizePages();
  std::erase_if(now.waiting, [&](Texture* texture) {
    if (!Claim(*texture) || !texture->claimed_) return false;
    DriverTexture& home = *texture->home_;
    if (!home.handle) Create(home);
    glBindTexture(GL_TEXTURE_2D_ARRAY, home.handle);
    GLint level = 0;
    for (const Pixels& pixels : texture->waiting_.levels) {
      glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, texture->place_.x >> level, texture->place_.y >> level,
                      texture->place_.page, pixels.width, pixels.height, 1, GL_RGBA, GL_UNSIGNED_BYTE,
                      pixels.bytes.data());
      ++level;
    }
    texture->waiting_ = {};
    texture->claimed_ = false;
    texture->held_ = true;
    return true;
  });
}

void TextureMemory::Discard() {
  for (const auto& texture : Now().discarded) Delete(*texture);
  Now().discarded.clear();
}

size_t TextureMemory::Bytes() { return Now().bytes; }

void TextureMemory::MakeTarget(Texture& texture) {
  if (!texture.home_->handle) Create(*texture.home_);
}

void TextureMemory::Await(Texture& texture) { Now().waiting.push_back(&texture); }

// Pictures of more than an eighth of a page lie alone.
void TextureMemory::Settle(Texture& texture) {
  const int width = texture.waiting_.width(), height = texture.waiting_.height();
  const bool small =
      width <= Pages::side && height <= Pages::side && width * height * 8 <= Pages::side * Pages::side;
  if (small) {
    texture.home_ = &Now().shared;
    Now().onPages.push_back(&texture);
    SetPlace(texture, Now().pages.Reserve(width, height));
  } else {
    texture.own_ = std::make_unique<DriverTexture>(DriverTexture{0, width, height, 1, PictureLevels::count});
    texture.home_ = texture.own_.get();
    SetPlace(texture, {});
  }
}

void TextureMemory::SetPlace(Texture& texture, const Pages::Place& place) {
  const Vec2 unit{1.0f / static_cast<float>(texture.home_->width),
                  1.0f / static_cast<float>(texture.home_->height)};
  const Vec2 upperLeft{static_cast<float>(place.x + PictureLevels::border),
                       static_cast<float>(place.y + PictureLevels::border)};
  texture.place_ = place;
  texture.step_ = {unit.x, -unit.y};
  texture.origin_ = Vec2{upperLeft.x, upperLeft.y + texture.size_.y} * unit;
}

void TextureMemory::Leave(Texture& texture) {
  Memory& now = Now();
  if (texture.own_) now.discarded.push_back(std::move(texture.own_));
  if (texture.home_ == &now.shared) {
    now.pages.Release(texture.place_);
    std::erase(now.onPages, &texture);
  }
  if (texture.waiting_.width()) std::erase(now.waiting, &texture);
}

// When the pages have become much emptier than they need to be, everything on them moves together.
void TextureMemory::Tidy() {
  Memory& now = Now();
  if (!now.moves.empty() || static_cast<float>(now.pages.count()) <= 2 * now.pages.used() + 2) return;
  const auto height = [](const Texture* texture) {
    return PictureLevels::Extent(static_cast<int>(texture->size_.y));
  };
  std::ranges::stable_sort(now.onPages, std::greater(), height);
  now.pages = {};
  for (Texture* texture : now.onPages) {
    const int width = PictureLevels::Extent(static_cast<int>(texture->size_.x));
    const Pages::Place from = texture->place_, to = now.pages.Reserve(width, height(texture));
    if (texture->held_) now.moves.push_back({from, to, width, height(texture)});
    SetPlace(*texture, to);
  }
}
