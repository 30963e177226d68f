#pragma once

#include <memory>

#include "base/Request.h"
#include "engine/Geometry.h"
#include "engine/graphics/Pages.h"
#include "engine/graphics/PictureLevels.h"
#include "platform/Pictures.h"

class Texture;
using TexturePointer = std::shared_ptr<Texture>;

// One of the driver's own textures: the pages that small pictures share, or a large picture alone.
struct DriverTexture {
  unsigned handle = 0;
  int width = 0, height = 0, layers = 1, levels = 1;
  bool beingMade = false;  // by a worker thread; until then nobody else may touch it
};

// A picture that can be drawn. Small ones, labels too, share pages with others, so that neighbours on the
// screen go to the driver together. It leaves the graphics memory with its last holder.
class Texture {
 public:
  // Can be drawn at once.
  explicit Texture(const Pixels& pixels);
  // Is still on its way, and shows nothing until it has been filled.
  explicit Texture(Vec2 size);
  // What cameras draw into.
  struct Target {
    int width, height;
  };
  explicit Texture(Target target);
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  // In pixels.
  Vec2 size() const { return size_; }
  // Takes the place of what it showed; in the same size, unless it showed nothing yet. It may take some
  // frames until it is seen, when many come together.
  void Fill(PictureLevels levels);
  // The picture would be seen if it were drawn now.
  bool IsInMemory() const;
  // Has come, or failed to come: then it shows a placeholder.
  const Request<Nothing>& arrival() const { return arrival_; }

 private:
  friend class TextureMemory;
  friend class Painter;
  friend class Renderer;
  friend class Thinning;

  // Where a point, in pixels from the lower left corner, lies in the driver's texture.
  Vec2 DriverPoint(Vec2 texel) const { return origin_ + texel * step_; }

  Vec2 size_;
  PictureLevels waiting_;  // on its way into the graphics memory
  bool inHaste_ = false;   // it goes there in any case when it is drawn
  bool claimed_ = false;   // it goes there with this frame
  bool held_ = false;      // something of it is there already

  Opacity opacity_;  // of what is seen of it

  std::shared_ptr<DriverTexture> own_;
  DriverTexture* home_ = nullptr;
  Pages::Place place_;  // on the shared pages
  Vec2 origin_, step_;
  Request<Nothing> arrival_;
};
