#include "engine/graphics/TextureMemory.h"

#include <algorithm>
#include <chrono>
#include <cstdint>
#include <utility>
#include <vector>

#include <GLES3/gl3.h>

#include "base/Clock.h"
#include "engine/graphics/GraphicsWorker.h"

namespace {

// What a phone takes in within about two milliseconds.
constexpr long bytesPerFrame = 8 << 20;

// Kept free when the pages change their number: enough for the labels of a new screen.
constexpr int sparePages = 3;

// A picture that is carried to another place on the pages.
struct Move {
  Pages::Place from, to;
  int width, height;
};

// A texture that a worker thread gets the memory for.
struct Making {
  std::shared_ptr<DriverTexture> texture;
  std::future<void> end;
};

constexpr DriverTexture noPages{0, Pages::side, Pages::side, 0, PictureLevels::count};

struct Memory {
  Pages pages;
  DriverTexture shared = noPages;
  std::shared_ptr<DriverTexture> nextShared;  // made ahead, to take its place
  int pagesNeeded = 1;                        // by what has been claimed
  std::vector<Texture*> onPages, waiting;
  std::vector<Move> moves;
  std::vector<Making> makings;
  std::vector<std::shared_ptr<DriverTexture>> discarded;
  size_t bytes = 0;
  int64_t changes = 0;
  long budget = 0;
  bool lacks = false;
  // Nothing that is there may be missing in this frame, whatever it costs.
  bool inHaste = false;

  // Much emptier than they need to be.
  bool emptied() const { return static_cast<float>(pages.count()) > 2 * pages.used() + sparePages; }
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

void Make(DriverTexture& texture) {
  glGenTextures(1, &texture.handle);
  glBindTexture(GL_TEXTURE_2D_ARRAY, texture.handle);
  glTexStorage3D(GL_TEXTURE_2D_ARRAY, texture.levels, GL_RGBA8, texture.width, texture.height,
                 texture.layers);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER,
                  texture.levels > 1 ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

void Write(const DriverTexture& texture, const Pages::Place& place, const PictureLevels& picture) {
  glBindTexture(GL_TEXTURE_2D_ARRAY, texture.handle);
  GLint level = 0;
  for (const Pixels& pixels : picture.levels) {
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, place.x >> level, place.y >> level, place.page, pixels.width,
                    pixels.height, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixels.bytes.data());
    ++level;
  }
}

void Create(DriverTexture& texture) {
  Make(texture);
  Now().bytes += SizeOf(texture);
}

// Memory that the system hands out for the first time can take longer than a frame has. False: there is no
// worker to make the texture.
bool CreateLater(const std::shared_ptr<DriverTexture>& texture, PictureLevels& content) {
  const auto shared = std::make_shared<PictureLevels>(std::exchange(content, {}));
  std::future<void> end = GraphicsWorker::Run([texture, shared] {
    Make(*texture);
    if (shared->width()) Write(*texture, {}, *shared);
  });
  if (!end.valid()) {
    content = std::move(*shared);
    return false;
  }
  texture->beingMade = true;
  Now().makings.push_back({texture, std::move(end)});
  return true;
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
  const bool tidied = !now.moves.empty();
  const int needed = tidied ? now.pages.count() : now.pagesNeeded;
  const bool isMade = now.nextShared && !now.nextShared->beingMade;
  const bool fits =
      isMade && now.nextShared->layers >= needed && (tidied || now.nextShared->layers > now.shared.layers);
  if (isMade && !fits) now.discarded.push_back(std::exchange(now.nextShared, nullptr));
  if (!fits && !tidied && needed <= now.shared.layers) return;

  DriverTexture old = now.shared;
  for (int page = 0; !tidied && page < old.layers; ++page)
    now.moves.push_back({{page, 0, 0}, {page, 0, 0}, Pages::side, Pages::side});
  if (fits) {
    now.shared = *std::exchange(now.nextShared, nullptr);
  } else {
    now.shared.layers = needed;
    Create(now.shared);
  }
  if (old.handle) Carry(old, now.shared, now.moves);
  Delete(old);
  now.moves.clear();
  ++now.changes;
}

}  // namespace

void TextureMemory::BeginFrame(Budget budget) {
  Now().inHaste = budget != Budget::OneFrame || Clock::Stepped();
  Now().budget = bytesPerFrame;
  Now().lacks = false;
  TakeWhatWorkersMade(budget == Budget::Unlimited || Clock::Stepped());
  PreparePages();
}

void TextureMemory::TakeWhatWorkersMade(bool waits) {
  Memory& now = Now();
  std::erase_if(now.makings, [&](const Making& making) {
    if (waits) making.end.wait();
    if (making.end.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
    making.texture->beingMade = false;
    now.bytes += SizeOf(*making.texture);
    ++now.changes;
    return true;
  });
}

// There is always a page to spare: what the player has changed can't wait for one.
void TextureMemory::PreparePages() {
  Memory& now = Now();
  if (!now.moves.empty()) return;
  const bool grows = now.pages.count() >= now.shared.layers;
  if (now.inHaste || (now.nextShared && !now.nextShared->beingMade)) {
    if (now.emptied()) Tidy();
  } else if (!now.nextShared && now.shared.handle && (grows || now.emptied())) {
    DriverTexture next = noPages;
    next.layers =
        sparePages + (now.emptied() ? static_cast<int>(now.pages.used() * 1.25f) : now.pages.count());
    now.nextShared = std::make_shared<DriverTexture>(next);
    PictureLevels nothing;
    if (CreateLater(now.nextShared, nothing)) return;
    now.nextShared = nullptr;
    if (now.emptied()) Tidy();
  }
}

// Whether the driver has the page that it shall lie on.
bool TextureMemory::HasRoom(const Texture& texture) {
  return texture.own_ || texture.place_.page < Now().shared.layers;
}

bool TextureMemory::Claim(Texture& texture) {
  Memory& now = Now();
  if (texture.claimed_) return true;
  const bool beingMade = texture.own_ && texture.own_->beingMade;
  const bool mayWait = !texture.inHaste_ && !now.inHaste;
  if (!texture.waiting_.width() || beingMade || (mayWait && (now.budget <= 0 || !HasRoom(texture)))) {
    const bool shows = texture.held_ && !beingMade;
    now.lacks |= !shows;
    return shows;
  }
  now.budget -= static_cast<long>(texture.waiting_.levels[0].bytes.size());
  if (texture.home_ == &now.shared) now.pagesNeeded = std::max(now.pagesNeeded, texture.place_.page + 1);
  return texture.claimed_ = true;
}

bool TextureMemory::Lacks() { return Now().lacks; }

const Texture& TextureMemory::White() {
  static Texture white(Pixels{4, 4, std::vector<uint8_t>(64, 255)});
  Claim(white);
  return white;
}

void TextureMemory::Upload() {
  Memory& now = Now();
  for (Texture* texture : now.waiting) Claim(*texture);
  ResizePages();
  std::erase_if(now.waiting, [&](Texture* texture) {
    if (!texture->claimed_) return false;
    if (!texture->home_->handle) Create(*texture->home_);
    Write(*texture->home_, texture->place_, texture->waiting_);
    ++now.changes;
    texture->opacity_ = std::move(texture->waiting_.opacity);
    texture->waiting_ = {};
    texture->claimed_ = false;
    texture->held_ = true;
    return true;
  });
}

void TextureMemory::Discard() {
  std::erase_if(Now().discarded, [](const std::shared_ptr<DriverTexture>& texture) {
    if (!texture->beingMade) Delete(*texture);
    return !texture->beingMade;
  });
}

size_t TextureMemory::Bytes() { return Now().bytes; }
int64_t TextureMemory::Changes() { return Now().changes; }

void TextureMemory::MakeTarget(Texture& texture) {
  if (!texture.home_->handle) Create(*texture.home_);
}

void TextureMemory::Take(Texture& texture, PictureLevels picture) {
  const bool waited = texture.waiting_.width();
  texture.waiting_ = std::move(picture);
  if (!texture.home_) Settle(texture);
  if (!waited && texture.waiting_.width()) Now().waiting.push_back(&texture);
}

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
    texture.own_ = std::make_shared<DriverTexture>(DriverTexture{0, width, height, 1, PictureLevels::count});
    texture.home_ = texture.own_.get();
    SetPlace(texture, {});
    texture.opacity_ = texture.waiting_.opacity;
    const bool canWait = !texture.inHaste_ && !Clock::Stepped();
    texture.held_ = canWait && CreateLater(texture.own_, texture.waiting_);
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

// Everything on the pages moves together.
void TextureMemory::Tidy() {
  Memory& now = Now();
  const auto height = [](const Texture* texture) {
    return PictureLevels::Extent(static_cast<int>(texture->size_.y));
  };
  std::ranges::stable_sort(now.onPages, std::greater(), height);
  now.pages = {};
  now.pagesNeeded = 1;
  for (Texture* texture : now.onPages) {
    const int width = PictureLevels::Extent(static_cast<int>(texture->size_.x));
    const Pages::Place from = texture->place_, to = now.pages.Reserve(width, height(texture));
    if (texture->held_) now.moves.push_back({from, to, width, height(texture)});
    SetPlace(*texture, to);
    now.pagesNeeded = std::max(now.pagesNeeded, to.page + 1);
  }
}
